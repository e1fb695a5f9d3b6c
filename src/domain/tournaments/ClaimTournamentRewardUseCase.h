/*
 * Passes a reward's id to the tournaments repository and hands back what was collected.
 */
#pragma once

#include "domain/core/IUseCase.h"
#include "domain/tournaments/ITournamentsRepository.h"

namespace Norvane::Domain::Tournaments {

// The id goes to the repository as it is, without a check for an empty one.
struct ClaimTournamentRewardCommand {
    QString rewardId;
};

/// Collects a prize.
class ClaimTournamentRewardUseCase
    : public Core::IUseCase<ClaimTournamentRewardCommand, PromoTournamentRewardCollected> {
public:
    explicit ClaimTournamentRewardUseCase(std::shared_ptr<ITournamentsRepository> tournaments)
        : tournaments_(std::move(tournaments))
    {
    }

    Base::Task<PromoTournamentRewardCollected> Execute(ClaimTournamentRewardCommand command) override
    {
        // The repository's own task is returned, so its failure reaches the caller unchanged.
        return tournaments_->ClaimTournamentReward(command.rewardId);
    }

private:
    std::shared_ptr<ITournamentsRepository> tournaments_;
};

}  // namespace Norvane::Domain::Tournaments
