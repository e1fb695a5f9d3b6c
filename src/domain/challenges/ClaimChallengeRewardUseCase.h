/*
 * Hands a claim command on to the challenges repository, taking it apart into id and category. It
 * keeps no state of its own between calls.
 */
#pragma once

#include "domain/challenges/ChallengeCommands.h"
#include "domain/challenges/IChallengesRepository.h"
#include "domain/core/IUseCase.h"

namespace Norvane::Domain::Challenges {

/// Collects the reward of a completed challenge.
class ClaimChallengeRewardUseCase : public Core::IUseCase<ClaimChallengeCommand> {
public:
    explicit ClaimChallengeRewardUseCase(std::shared_ptr<IChallengesRepository> challenges)
        : challenges_(std::move(challenges))
    {
    }

    // The repository's task is returned as it is, so the caller awaits the claim itself and meets
    // its failure directly.
    Base::Task<> Execute(ClaimChallengeCommand command) override
    {
        return challenges_->ClaimChallenge(command.challengeId, command.categoryId);
    }

private:
    std::shared_ptr<IChallengesRepository> challenges_;
};

}  // namespace Norvane::Domain::Challenges
