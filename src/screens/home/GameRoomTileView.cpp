/*
 * Fills one match tile from its pool and keeps it up to date through subscriptions to the
 * language, the game mode and the player's level. Whether the tile is locked follows the level
 * alone, while the chains are a separate picture that Lock and Unlock may show differently for a
 * while. Init has to come after Construct, whose services it uses.
 */
#include "screens/home/GameRoomTileView.h"

#include "base/injection/Scope.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::UI::Home {

namespace {

/// How long the match is. All but the beginners are also told of how many games.
QString LengthKey(PresetIds tier, GameTileType type)
{
    const QString side = type == GameTileType::LEFT ? QStringLiteral("LEFT") : QStringLiteral("RIGHT");
    // Every tier but the beginners shares the rookies' texts: Advanced on the right gives
    // GAME_BOARD/ROOKIES_RIGHT.
    return (tier == PresetIds::Beginners ? QStringLiteral("GAME_BOARD/BEGINNERS_")
                                         : QStringLiteral("GAME_BOARD/ROOKIES_")) +
           side;
}

}  // namespace

void GameRoomTileView::Construct(Base::Scope& scope)
{
    ButtonExt::Construct(scope);
    tweens_ = scope.Resolve<Base::Tweens>();
    home_ = scope.Resolve<Domain::PersistentData::HomePersistentRepository>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
}

void GameRoomTileView::Init(const DynamicPoolSettingsConfig& pool, PresetIds tier, GameTileType type)
{
    pool_ = pool;
    type_ = type;
    gamePointsByMode_ = GamePointsByMode(pool);
    const auto& room = pool.roomSettings;
    if (tier != PresetIds::Beginners)
        SetLengthValues({room.game.matchPoints});
    // Before the subscription to the level, whose handler compares with it.
    SetLevelUnlock(room.requirements.minLevel);
    Own(localization_->OnLanguageChanged().SafeSubscribe([this] { WriteAmounts(); }));
    Own(home_->Data().GameMode.SafeSubscribe([this](const QString& mode) {
        const auto points = gamePointsByMode_.find(mode);
        SetPointsToWin(points == gamePointsByMode_.end() ? 0 : points->second);
    }));
    // As long as no level is known, the tile counts as locked.
    if (!user_->Xp().Latest()) {
        SetIsLocked(true);
        SetChainsShown(1);
    }
    Own(user_->Xp().SafeSubscribe([this](const Domain::Profile::XP& xp) {
        // The unlocking level itself is enough: with 5, level 4 is locked and level 5 is open.
        SetIsLocked(xp.level < levelUnlock());
        // A running unlock animation is not cut short by news of the level.
        if (!chains_.IsActive())
            SetChainsShown(isLocked() ? 1 : 0);
    }));
    SetLengthKey(LengthKey(tier, type));  // the last one: now the layout writes it all
}

void GameRoomTileView::WriteAmounts()
{
    const auto write = [this](int amount) {
        return amount > 0 ? localization_->GetLocalizedAmount(amount) : QString();
    };
    const auto& transactions = pool_.roomSettings.transactions;
    // The reward of first place; a pool without one gives 0, and so an empty text.
    const auto* winner = transactions.placementRewards.Find(QStringLiteral("1"));
    SetBetAmountText(write(transactions.bet));
    SetRewardText(write(winner ? winner->amount : 0));
}

void GameRoomTileView::Lock()
{
    // Otherwise a running unlock would go on to take the chains away again.
    chains_.Kill();
    SetChainsShown(1);
}

void GameRoomTileView::Unlock()
{
    // A tile that the player's level does not open keeps its chains.
    if (isLocked())
        return;
    if (lockpad())
        lockpad()->Unlock(false).Forget();
    chains_ = tweens_->To([this] { return chainsShown(); }, [this](double value) { SetChainsShown(value); }, 0, 0.25);
    chains_.SetDelay(0.25).BindTo(*this);
}

}  // namespace Norvane::UI::Home

#include "moc_GameRoomTileView.cpp"
