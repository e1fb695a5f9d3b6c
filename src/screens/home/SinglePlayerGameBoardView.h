/*
 * Turns a press on a room tile into the payload of a training match and sends it to the
 * subscribers of OnClick.
 */
#pragma once

#include "screens/home/BaseGameBoardView.h"
#include "screens/match/SinglePlayerDominoView.h"

namespace Norvane::UI::Home {

/// The board for matches against bots, which cost nothing.
class SinglePlayerGameBoardView : public BaseGameBoardView {
    Q_OBJECT

public:
    using Payload = Games::Match::SinglePlayerDominoViewPayload;
    using BaseGameBoardView::BaseGameBoardView;

    Base::Observable<Payload> OnClick() const { return onClick_; }

protected:
    void OnPlay(const GameRoomTileView& tile) override
    {
        // Read at the moment of the press, so the latest player count and mode go along with the
        // tile's points.
        const auto& choice = HomeStore()->Data();
        onClick_.OnNext({choice.PlayerCount.Value(), choice.GameMode.Value(), tile.pointsToWin()});
    }

private:
    Base::Subject<Payload> onClick_;
};

}  // namespace Norvane::UI::Home
