#pragma once

#include "domain/ads/IAdsService.h"
#include "domain/bonuses/IVideoDeltaBannerRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Domain::Bonuses {

/// Earns the chips that a banner offers, by a film or for skippies, and gives their amount.
class ClaimVideoDeltaBannerUseCase : public Base::Owner {
public:
    ClaimVideoDeltaBannerUseCase(std::shared_ptr<IVideoDeltaBannerRepository> repository,
                                 std::shared_ptr<Ads::IAdsService> ads,
                                 std::shared_ptr<Users::ICurrentUserDataRepository> user)
        : repository_(std::move(repository)), ads_(std::move(ads)), user_(std::move(user))
    {
    }

    /// Fails with a RewardedVideoNotReadyException when there is nothing left to claim, and with a
    /// RewardedVideoNotCompletedException when the player has closed the film early.
    Base::Task<int> Execute();

private:
    std::shared_ptr<IVideoDeltaBannerRepository> repository_;
    std::shared_ptr<Ads::IAdsService> ads_;
    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
};

}  // namespace Norvane::Domain::Bonuses
