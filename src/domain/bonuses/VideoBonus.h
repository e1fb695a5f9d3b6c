#pragma once

#include "domain/items/Item.h"

namespace Norvane::Domain::Bonuses {

struct VideoBonusStep {
    int index = 0;  ///< the first is 1
    int reward = 0;
    std::vector<int> allRewards;  ///< what the chests can show, the real one among them
    bool isClaimed = false;
    bool isClaimable = false;  ///< its film has been watched
    Items::MiniGameId miniGameId = Items::MiniGameId::Chests;

    /// A prize that comes without chests of its own gets some that go with it.
    static std::vector<int> RewardsAround(int reward, int step);
};

/// The day's ladder: a film or some skippies open a chest of coins on each step.
struct VideoBonus {
    std::vector<VideoBonusStep> steps;
    int skippiesCost = 0;
    qint64 resetAt = 0;  ///< Unix seconds
    int currentProgress = 0;
    int maxProgress = 0;

    /// The next step to claim; the last one when all are.
    const VideoBonusStep* GetCurrentVideoBonusStep() const;
    bool HasOpenStep() const { return currentProgress < maxProgress; }
    /// Moves on to that many claimed steps.
    void SetProgress(int progress);
    void MakeClaimable();
    bool IsClaimable() const
    {
        const VideoBonusStep* step = GetCurrentVideoBonusStep();
        return step && step->isClaimable;
    }
};

}  // namespace Norvane::Domain::Bonuses
