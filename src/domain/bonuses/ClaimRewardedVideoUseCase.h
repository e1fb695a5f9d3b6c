#pragma once

#include "base/time/Clock.h"
#include "domain/ads/IAdsClient.h"
#include "domain/ads/IAdsRepository.h"
#include "domain/bonuses/IBonusesRepository.h"
#include "domain/services/IReachability.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Domain::Bonuses {

struct ClaimRewardedVideoCommand {
    RewardedBonusType rewardedBonusType = RewardedBonusType::RewardedVideoShopChips;
    QString placementId;
    /// As the button said that the player has tapped.
    bool useSkippies = false;
};

/// Earns a reward by a film, or pays skippies for it.
class ClaimRewardedVideoUseCase : public Base::Owner {
public:
    ClaimRewardedVideoUseCase(std::shared_ptr<Ads::IAdsClient> adsClient,
                              std::shared_ptr<Ads::IAdsRepository> adsRepository,
                              std::shared_ptr<IBonusesRepository> bonuses,
                              std::shared_ptr<Users::ICurrentUserDataRepository> user,
                              std::shared_ptr<Services::IReachability> reachability,
                              std::shared_ptr<Base::Clock> clock);

    /// Whether the player's skippies pay for the store's free chips.
    bool CanUseSkippies() const;
    /// False when the player has closed the film early. Fails without a connection with a BadRequestException, without
    /// a film with a RewardedVideoNotReadyException, and when the skippies have gone meanwhile with a
    /// PaymentRequiredException.
    Base::Task<bool> Execute(ClaimRewardedVideoCommand command);

private:
    std::shared_ptr<Ads::IAdsClient> adsClient_;
    std::shared_ptr<Ads::IAdsRepository> adsRepository_;
    std::shared_ptr<IBonusesRepository> bonuses_;
    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Services::IReachability> reachability_;
    std::shared_ptr<Base::Clock> clock_;
};

}  // namespace Norvane::Domain::Bonuses
