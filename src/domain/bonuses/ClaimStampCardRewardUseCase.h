/*
 * Passes the claim on to the repository and returns its task as it is; the task carries no value,
 * only completion or failure.
 */
#pragma once

#include "domain/bonuses/IStampCardRepository.h"

namespace Norvane::Domain::Bonuses {

/// Takes what the full stamp card gives.
class ClaimStampCardRewardUseCase {
public:
    explicit ClaimStampCardRewardUseCase(std::shared_ptr<IStampCardRepository> repository)
        : repository_(std::move(repository))
    {
    }

    Base::Task<> Execute() { return repository_->ClaimStampCard(); }

private:
    std::shared_ptr<IStampCardRepository> repository_;
};

}  // namespace Norvane::Domain::Bonuses
