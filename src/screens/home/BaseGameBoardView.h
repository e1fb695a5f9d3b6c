#pragma once

#include "screens/home/GameModePickerView.h"
#include "screens/home/GameRoomTileView.h"

namespace Norvane::UI::Home {

/// One tier's board in the home's carousel: two matches to choose from, alone or with a partner, and the game mode.
class BaseGameBoardView : public Widget {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Home::GameRoomTileView*, leftGameTile, SetLeftGameTile)
    NORVANE_SETTING(Norvane::UI::Home::GameRoomTileView*, rightGameTile, SetRightGameTile)
    NORVANE_SETTING(Norvane::UI::Home::GameModePickerView*, gameModePicker, SetGameModePicker)
    /// "singlePlayer", "beginners", "rookies" or "advanced".
    NORVANE_VALUE(QString, tierId, SetTierId)
    NORVANE_VALUE(QString, titleKey, SetTitleKey)
    /// Null while both matches are locked.
    NORVANE_VALUE(Norvane::UI::Home::GameRoomTileView*, selectedTile, SetSelectedTile)
    /// A board beside the front one comes to the front with a tap anywhere on it.
    NORVANE_VALUE(bool, isInFront, SetIsInFront)
    NORVANE_VALUE(double, shown, SetShown)  ///< from 0 to 1
    // While the carousel turns the board lags behind: degrees, clockwise.
    NORVANE_VALUE(double, handleAngle, SetHandleAngle)
    NORVANE_VALUE(double, boardAngle, SetBoardAngle)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;
    virtual void Init(const BoardPools& pools);

    /// The board's place among the tiers.
    int Index() const { return pools_.index; }
    const BoardPools& Pools() const { return pools_; }

    Q_INVOKABLE void Play();
    Q_INVOKABLE void OnTileSelect(Norvane::UI::Home::GameRoomTileView* tile, bool playSound);
    Q_INVOKABLE void Approach() { onBoardClick_.OnNext(Index()); }
    Base::Observable<int> OnBoardClick() const { return onBoardClick_; }

    /// Remembers the chosen match; of the board in front it is the one that a search is made for.
    void UpdatePersistentData();

    /// Swings with the carousel: its content moves that fast, in units per second.
    void PlaySidewaysMoveTween(double velocity);

    void LockBoard();
    void UnlockBoard();

protected:
    virtual void OnPlay(const GameRoomTileView& tile) = 0;
    const std::shared_ptr<Domain::PersistentData::HomePersistentRepository>& HomeStore() const { return home_; }

private:
    void ChooseTile();
    void Swing(double handles, double board, double seconds);

    std::shared_ptr<Base::Tweens> tweens_;
    std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home_;
    std::shared_ptr<Audio::AudioService> audio_;
    BoardPools pools_;
    Base::Subject<int> onBoardClick_;
    Base::Sequence swing_;
    int swingsTo_ = 0;  ///< -1, 0 or 1
};

}  // namespace Norvane::UI::Home
