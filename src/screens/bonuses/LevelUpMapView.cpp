/*
 * Builds the list of level rewards once from the configuration, then follows the player's
 * experience to set his level, his progress and his row. The rows have to be there before the
 * subscription, as the row is looked up in them.
 */
#include "screens/bonuses/LevelUpMapView.h"

#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "domain/config/IConfigRepository.h"
#include "domain/generic/reward/Reward.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/users/ICurrentUserDataRepository.h"

#include <algorithm>

namespace Norvane::UI::Bonuses {

using Domain::Generic::Reward::ItemType;

namespace {

// Each beginning belongs to the tier that it opens: level 9 is tier 1, levels 10 to 29 are tier 2,
// and 70 and above are tier 6.
int TierOf(int level)
{
    constexpr int beginnings[] = {10, 30, 40, 50, 70};
    return 1 + static_cast<int>(std::upper_bound(std::begin(beginnings), std::end(beginnings), level) - beginnings);
}

LevelReward RewardOf(const Domain::Config::LevelUp& levelUp, const Domain::Localization::ILocalizationService& texts)
{
    qint64 chips = 0;
    qint64 skippies = 0;
    qint64 booster = 0;  // seconds
    for (const auto& item : levelUp.items) {
        // The try stands inside the loop, so an item of an unknown type is logged and skipped
        // while the others still count. Items of the same type add up.
        try {
            switch (Base::EnumUtils::StringToEnum<ItemType>(item.type)) {
            case ItemType::ChipPack: chips += item.amount; break;
            case ItemType::SkippiesPack: skippies += item.amount; break;
            case ItemType::Booster: booster += item.lifeTime; break;
            default: break;
            }
        } catch (const Base::Exception& error) {  // a thing of a later version
            Base::Log::Exception(error);
        }
    }
    const auto amount = [&texts](qint64 count) { return count > 0 ? texts.GetLocalizedAmount(count) : QString(); };
    return {levelUp.level, TierOf(levelUp.level), amount(chips), amount(skippies),
            booster > 0 ? texts.GetLocalizedLifetime(booster).trimmed() : QString()};
}

}  // namespace

void LevelUpMapView::Construct(Base::Scope& scope)
{
    const auto texts = scope.Resolve<Domain::Localization::ILocalizationService>();
    const auto config = scope.Resolve<Domain::Config::IConfigRepository>();
    auto levels = config->Transactions().bonus.levelUp;
    // Descending order is what lets the search below stop at the first row that is not above the
    // player's level.
    std::sort(levels.begin(), levels.end(), [](const auto& a, const auto& b) { return a.level > b.level; });
    for (const auto& level : levels)
        levels_.Add(RewardOf(level, *texts));

    Own(scope.Resolve<Domain::Users::ICurrentUserDataRepository>()->Xp().SafeSubscribe(
        [this](const Domain::Profile::XP& xp) {
            SetLevel(xp.level);
            const int span = xp.nextLevelAt - xp.previousLevelAt;
            // From 1000 to 3000, 1500 points give 0.25. The test of span avoids a division by
            // zero.
            SetProgress(span > 0 ? std::clamp((xp.currentXp - xp.previousLevelAt) / double(span), 0.0, 1.0) : 0);
            const auto reached = std::find_if(levels_.begin(), levels_.end(),
                                              [&xp](const LevelReward& row) { return row.level <= xp.level; });
            // With rows for 50, 40 and 30, level 45 gives row 1. Level 20 finds none, so the end,
            // 3, is cut to the last row, 2. An empty list gives -1.
            SetCurrentRow(std::min(static_cast<int>(reached - levels_.begin()), levels_.Count() - 1));
        }));
}

}  // namespace Norvane::UI::Bonuses

#include "moc_LevelUpMapView.cpp"
