/*
 * Adds the booster countdown to a board and, on play, publishes the chosen match through OnClick:
 * mode and player count come from the saved choice, the rest from the tile.
 */
#include "screens/home/DynamicGameBoardView.h"

#include "base/injection/Scope.h"
#include "ui/widgets/timer/XpBoosterTime.h"

namespace Norvane::UI::Home {

void DynamicGameBoardView::Construct(Base::Scope& scope)
{
    BaseGameBoardView::Construct(scope);
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
}

void DynamicGameBoardView::Init(const BoardPools& pools)
{
    BaseGameBoardView::Init(pools);
    Widgets::ShowXpBoosterTime(*xpBoosterExpireTimer(), user_);
}

void DynamicGameBoardView::OnPlay(const GameRoomTileView& tile)
{
    const auto& choice = HomeStore()->Data();
    const auto& room = tile.Pool().roomSettings;
    // Filled by position: the last four are all int, so a swapped pair would still compile.
    onClick_.OnNext({tile.Pool().id, room.presetId, choice.GameMode.Value(), choice.PlayerCount.Value(),
                     room.game.matchPoints, room.transactions.bet, tile.pointsToWin()});
}

}  // namespace Norvane::UI::Home

#include "moc_DynamicGameBoardView.cpp"
