/*
 * Carries a challenge's id and category from the caller to the use cases that claim its reward or
 * reroll it.
 */
#pragma once

#include "domain/challenges/Challenge.h"

namespace Norvane::Domain::Challenges {

struct ClaimChallengeCommand {
    QString challengeId;
    ChallengesCategoryIds categoryId = ChallengesCategoryIds::Daily;
};

struct RerollChallengeCommand {
    QString challengeId;
    ChallengesCategoryIds categoryId = ChallengesCategoryIds::Daily;
};

}  // namespace Norvane::Domain::Challenges
