#pragma once

#include "domain/challenges/Challenge.h"

namespace Norvane::Domain::Challenges {

class IChallengesRepository {
public:
    virtual ~IChallengesRepository() = default;
    /// The achievement of which the player has reached a milestone last, if he has.
    virtual std::optional<Challenge> GetLatestMilestoneReachedAchievement() const = 0;
};

}  // namespace Norvane::Domain::Challenges
