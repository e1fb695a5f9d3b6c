#pragma once

#include "screens/home/BaseGameBoardView.h"
#include "ui/widgets/timer/FormattedCountDownTimer.h"

namespace Norvane::UI::Home {

/// The match that the player has asked for, as the board shows it.
struct GameBoardData {
    QString poolId;
    QString presetId;
    QString gameMode;
    int players = 0;
    int bestOf = 0;
    int bet = 0;
    int pointsToWin = 0;
};

/// A board for online matches. It counts down how long the player's experience booster still works.
class DynamicGameBoardView : public BaseGameBoardView {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Widgets::FormattedCountDownTimer*, xpBoosterExpireTimer, SetXpBoosterExpireTimer)

public:
    using BaseGameBoardView::BaseGameBoardView;

    void Construct(Base::Scope& scope) override;
    void Init(const BoardPools& pools) override;

    Base::Observable<GameBoardData> OnClick() const { return onClick_; }

protected:
    void OnPlay(const GameRoomTileView& tile) override;

private:
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    Base::Subject<GameBoardData> onClick_;
};

}  // namespace Norvane::UI::Home
