/*
 * Hands the claim straight to the repository and returns its task unchanged, so the claimed bonus,
 * or the failure, reaches the caller from there.
 */
#pragma once

#include "domain/bonuses/IAdminBonusRepository.h"

namespace Norvane::Domain::Bonuses {

/// Takes the house's present.
class ClaimAdminBonusUseCase {
public:
    explicit ClaimAdminBonusUseCase(std::shared_ptr<IAdminBonusRepository> repository)
        : repository_(std::move(repository))
    {
    }

    Base::Task<AdminBonus> Execute() { return repository_->ClaimAdminBonus(); }

private:
    std::shared_ptr<IAdminBonusRepository> repository_;
};

}  // namespace Norvane::Domain::Bonuses
