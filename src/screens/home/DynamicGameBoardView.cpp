#include "screens/home/DynamicGameBoardView.h"

#include "base/injection/Scope.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::UI::Home {

void DynamicGameBoardView::Construct(Base::Scope& scope)
{
    BaseGameBoardView::Construct(scope);
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
}

void DynamicGameBoardView::Init(const BoardPools& pools)
{
    BaseGameBoardView::Init(pools);
    Own(user_->Xp().SafeSubscribe([this](const Domain::Profile::XP& xp) {
        if (user_->XpBoosterActive())
            xpBoosterExpireTimer()->StartTimerFromLong(xp.xpBooster.expiresAt, true);
        else
            xpBoosterExpireTimer()->HideTimer();
    }));
    Own(xpBoosterExpireTimer()->OnCompleted().SafeSubscribe([this] { xpBoosterExpireTimer()->HideTimer(); }));
}

void DynamicGameBoardView::OnPlay(const GameRoomTileView& tile)
{
    const auto& choice = HomeStore()->Data();
    const auto& room = tile.Pool().roomSettings;
    onClick_.OnNext({tile.Pool().id, room.presetId, choice.GameMode.Value(), choice.PlayerCount.Value(),
                     room.game.matchPoints, room.transactions.bet, tile.pointsToWin()});
}

}  // namespace Norvane::UI::Home
