#pragma once

#include "domain/items/Item.h"

#include <algorithm>

namespace Norvane::Domain::Bonuses {

struct SocialProgressiveBonusReward {
    int step = 0;  ///< the first is 1
    std::vector<Items::Item> items;
    NORVANE_RECORD(SocialProgressiveBonusReward, step, items)

    int GetAmount() const { return items.empty() ? 0 : items.front().amount.value_or(0); }
};

/// The coin trail: one coin after the other, with a pause between them. Times are Unix seconds on the server's clock.
struct SocialProgressiveBonus {
    int currentProgress = 0;  ///< the coins that are claimed
    int maxProgress = 0;
    qint64 resetAt = 0;
    qint64 cooldown = 0;  ///< from when the next coin may be claimed; 0 for at once
    std::vector<SocialProgressiveBonusReward> rewards;

    /// Of the next coin; of the last one when all are claimed.
    SocialProgressiveBonusReward GetCurrentReward() const
    {
        const auto next = std::find_if(rewards.begin(), rewards.end(),
                                       [this](const auto& reward) { return reward.step == currentProgress + 1; });
        if (next != rewards.end())
            return *next;
        return rewards.empty() ? SocialProgressiveBonusReward() : rewards.back();
    }
    bool IsAllClaimed() const { return currentProgress >= maxProgress; }
    /// The server names a pause behind the last coin too, but nothing follows it; 0 then, and for at once.
    qint64 NextCoinAt() const { return IsAllClaimed() ? 0 : cooldown; }
    bool IsClaimable(qint64 now) const { return !IsAllClaimed() && now > cooldown; }
};

}  // namespace Norvane::Domain::Bonuses
