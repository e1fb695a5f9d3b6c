#pragma once

#include "domain/store/Item.h"

#include <optional>

namespace Norvane::Domain::Challenges {

enum class ChallengesCategoryIds { Achievements, Daily, Weekly };
NORVANE_ENUM(ChallengesCategoryIds, {ChallengesCategoryIds::Achievements, "Achievements", "general"},
             {ChallengesCategoryIds::Daily, "Daily", "daily"}, {ChallengesCategoryIds::Weekly, "Weekly", "weekly"})

struct ChallengeGames {
    QString game;
    QString mode;  ///< null for any
    NORVANE_RECORD(ChallengeGames, game, mode)
};

struct ChallengeReward {
    std::vector<Store::Item> items;
    NORVANE_RECORD(ChallengeReward, items)
};

/// A challenge, or an achievement with its milestones.
struct Challenge {
    QString id;  ///< the wire name of its ChallengeId; for a challenge with "_" and more behind it
    ChallengesCategoryIds categoryId = ChallengesCategoryIds::Achievements;
    int currentProgress = 0;
    int levelsCompleted = 0;
    std::vector<int> breakpoints;
    int takenRewards = 0;
    qint64 expiresAt = 0;  ///< Unix seconds
    QString rerollStatus;
    QString lockStatus;
    std::vector<ChallengeReward> rewards;
    std::optional<std::vector<ChallengeGames>> games;
    NORVANE_RECORD(Challenge, id, categoryId, currentProgress, levelsCompleted, breakpoints, takenRewards, expiresAt,
                   rerollStatus, lockStatus, rewards, games)

    bool IsGameRelated() const { return games.has_value(); }
    bool IsModeRelated() const { return games && !games->empty() && !games->front().mode.isNull(); }
    /// The progress that completes a challenge; nothing completes one without steps.
    int Target() const { return breakpoints.empty() ? 0 : breakpoints.front(); }
    int RewardAmount() const
    {
        return rewards.empty() || rewards.front().items.empty() ? 0 : rewards.front().items.front().amount;
    }
    bool IsComplete() const { return Target() > 0 && currentProgress >= Target(); }
    bool IsTaken() const { return takenRewards != 0; }
    /// A reward waits for the player.
    bool IsClaimable() const { return IsComplete() && !IsTaken(); }
};

/// All challenges of one kind, in the server's order.
struct ChallengeCategory {
    ChallengesCategoryIds id = ChallengesCategoryIds::Achievements;
    std::vector<Challenge> challenges;
    NORVANE_RECORD(ChallengeCategory, id, challenges)
};

}  // namespace Norvane::Domain::Challenges
