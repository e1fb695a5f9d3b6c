#pragma once

#include "base/reactive/Observable.h"

namespace Norvane::Domain::Tutorials {

/// Which tutorials the player has behind him, by their wire names.
class ITutorialRepository {
public:
    virtual ~ITutorialRepository() = default;
    /// A tutorial's table is on the screen.
    virtual bool IsInTutorial() const = 0;
    virtual void SetIsInTutorial(bool isInTutorial) = 0;
    /// Counts as completed from the call on, unless that fails.
    virtual Base::Task<> CompleteTutorial(QString tutorial) = 0;
    virtual Base::Task<> ClaimRewardTutorial() = 0;
    /// The current list at once, then every new one.
    virtual Base::Observable<std::vector<QString>> GetCompletedTutorials() const = 0;

    /// Whether the first one is behind him, played or skipped.
    bool HasLearntToPlay() const;
};

}  // namespace Norvane::Domain::Tutorials
