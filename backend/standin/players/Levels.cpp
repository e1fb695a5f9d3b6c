#include "standin/players/Levels.h"

#include <algorithm>

namespace Norvane::Standin::Levels {

const std::vector<int>& XpTable()
{
    static const std::vector<int> table = [] {
        std::vector<int> thresholds{0, 10};  // the tutorial is worth the second level
        for (int level = 2; level < highest; ++level)
            thresholds.push_back(thresholds.back() + 60 + 40 * level);
        return thresholds;
    }();
    return table;
}

Domain::Profile::XP At(int xp)
{
    const std::vector<int>& table = XpTable();
    const auto next = std::upper_bound(table.begin(), table.end(), xp);
    Domain::Profile::XP result;
    result.currentXp = xp;
    result.level = static_cast<int>(next - table.begin());
    result.previousLevelAt = *std::prev(next);
    result.nextLevelAt = next == table.end() ? std::max(xp, table.back()) + 1 : *next;
    return result;
}

std::vector<Domain::Items::Item> RewardsFor(int level)
{
    using Domain::Items::ItemType;
    Domain::Items::Item chips;
    chips.id = QStringLiteral("chips");
    chips.type = ItemType::ChipPack;
    chips.durability = QStringLiteral("consumable");
    chips.amount = level % 5 == 0 ? level * 1000 : level * 250;
    std::vector<Domain::Items::Item> rewards{chips};
    if (level % 5 == 0) {
        Domain::Items::Item skippies = chips;
        skippies.id = QStringLiteral("skippies");
        skippies.type = ItemType::SkippiesPack;
        skippies.amount = level;
        rewards.push_back(skippies);
    }
    if (level % 10 == 0) {
        Domain::Items::Item booster = chips;
        booster.id = QStringLiteral("xp-booster");
        booster.type = ItemType::Booster;
        booster.amount.reset();
        booster.lifeTime = level * 360;
        rewards.push_back(booster);
    }
    return rewards;
}

}  // namespace Norvane::Standin::Levels
