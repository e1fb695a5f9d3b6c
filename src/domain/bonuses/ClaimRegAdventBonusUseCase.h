/*
 * Forwards the claim to the repository and returns its task untouched; what it yields is one day's
 * reward with its items, not the whole calendar.
 */
#pragma once

#include "domain/bonuses/IRegAdventBonusRepository.h"

namespace Norvane::Domain::Bonuses {

/// Takes the day's gift from the calendar.
class ClaimRegAdventBonusUseCase {
public:
    explicit ClaimRegAdventBonusUseCase(std::shared_ptr<IRegAdventBonusRepository> repository)
        : repository_(std::move(repository))
    {
    }

    Base::Task<RegAdventBonusReward> Execute() { return repository_->ClaimRegAdventBonus(); }

private:
    std::shared_ptr<IRegAdventBonusRepository> repository_;
};

}  // namespace Norvane::Domain::Bonuses
