/*
 * Keeps the claimed and claimable flags of a ladder of steps. Both marking methods lean on the
 * same order: the first unclaimed step in the list is the current one, and it alone can be opened.
 * The pointer handed out leads into the vector of steps, so it holds only until that changes.
 */
#include "domain/bonuses/VideoBonus.h"

#include <algorithm>

namespace Norvane::Domain::Bonuses {

// The casts cut off fractions: 105 on step 1 gives 105 - 73 = 32, 105 - 31 = 74, then 105 itself
// and 1000.
std::vector<int> VideoBonusStep::RewardsAround(int reward, int step)
{
    const int top = step == 1 ? 1000 : step == 2 ? 1200 : step == 3 ? 1500 : 10000;
    return {reward - static_cast<int>(reward * 0.7), reward - static_cast<int>(reward * 0.3), reward, top};
}

/// By its place, not by its number: a prize of a later version may be missing in between.
const VideoBonusStep* VideoBonus::GetCurrentVideoBonusStep() const
{
    const auto next =
        std::find_if(steps.begin(), steps.end(), [](const VideoBonusStep& step) { return !step.isClaimed; });
    if (next != steps.end())
        return &*next;
    return steps.empty() ? nullptr : &steps.back();
}

void VideoBonus::SetProgress(int progress)
{
    currentProgress = progress;
    for (VideoBonusStep& step : steps) {
        step.isClaimed = step.index <= progress;
        // A step that was opened stays so until it is claimed.
        step.isClaimable = step.isClaimable && !step.isClaimed;
    }
}

void VideoBonus::MakeClaimable()
{
    const VideoBonusStep* current = GetCurrentVideoBonusStep();
    for (VideoBonusStep& step : steps)
        step.isClaimable = &step == current && !step.isClaimed;
}

}  // namespace Norvane::Domain::Bonuses
