/*
 * Holds a bonus with its list of items and adds up the rewards by item type. The getters share one
 * private Sum, which is told the type to match and the field to add: amount for the packs,
 * lifeTime for what runs for a while.
 */
#pragma once

#include "base/json/OrderedMap.h"
#include "domain/items/Item.h"

namespace Norvane::Domain::Bonuses {

struct AdminBonusReward {
    std::vector<Items::Item> items;
    // By the language's two letters.
    Base::OrderedMap<QString, QString> customTitle;
    Base::OrderedMap<QString, QString> customText;
    NORVANE_RECORD(AdminBonusReward, items, customTitle, customText)
};

/// A present from the house.
struct AdminBonus {
    bool isActive = false;
    bool isReady = false;
    AdminBonusReward reward;

    qint64 GetChipsRewardAmount() const { return Sum(Items::ItemType::ChipPack, &Items::Item::amount); }
    qint64 GetSkippiesRewardAmount() const { return Sum(Items::ItemType::SkippiesPack, &Items::Item::amount); }
    // Seconds.
    qint64 GetVipRewardAmount() const { return Sum(Items::ItemType::Vip, &Items::Item::lifeTime); }
    qint64 GetBoosterRewardAmount() const { return Sum(Items::ItemType::Booster, &Items::Item::lifeTime); }

private:
    // An item without a value counts as 0. With chip packs of 500 and 200, a chip pack without an
    // amount and a Vip item, the chips come to 500 + 200 + 0 + 0 = 700.
    qint64 Sum(Items::ItemType type, std::optional<int> Items::Item::*what) const
    {
        qint64 sum = 0;
        for (const Items::Item& item : reward.items)
            sum += item.type == type ? (item.*what).value_or(0) : 0;
        return sum;
    }
};

}  // namespace Norvane::Domain::Bonuses
