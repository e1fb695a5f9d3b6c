/*
 * Describes a level's reward and the answer to claiming it, with the interface that makes the
 * claim.
 */
#pragma once

#include "base/task/Task.h"
#include "domain/generic/reward/Reward.h"

namespace Norvane::Domain::Bonuses {

struct LevelUpReward {
    // Compared with the player's own level, in the last claimed reward, to tell whether a claim is
    // due.
    int level = 0;
    Generic::Reward::Reward rewardConfig;
    NORVANE_RECORD(LevelUpReward, level, rewardConfig)
};

struct LevelUpBonus {
    bool collected = false;
    LevelUpReward reward;
    NORVANE_RECORD(LevelUpBonus, collected, reward)
};

class ILevelUpBonusRepository {
public:
    virtual ~ILevelUpBonusRepository() = default;

    virtual Base::Task<LevelUpBonus> ClaimLevelUpBonus() = 0;
    /// The experience at which each level begins, in their order.
    virtual Base::Task<std::vector<int>> GetXpTable() = 0;
};

}  // namespace Norvane::Domain::Bonuses
