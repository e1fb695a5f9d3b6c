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
};

}  // namespace Norvane::Domain::Challenges
