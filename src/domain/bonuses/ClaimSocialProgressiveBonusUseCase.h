/*
 * Declares the claim of a progressive bonus step that an interstitial may precede. What the
 * decision needs, from profile and membership to time and chance, comes in through the
 * constructor, and the class adds no state of its own between calls.
 */
#pragma once

#include "base/random/Random.h"
#include "base/time/Clock.h"
#include "domain/ads/IAdsClient.h"
#include "domain/ads/IAdsRepository.h"
#include "domain/bonuses/ISocialProgressiveBonusRepository.h"
#include "domain/membership/IMembershipRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/utils/VipUtil.h"

namespace Norvane::Domain::Bonuses {

struct SocialProgressiveBonusCommand {
    // Only builds the placement's name: it can change whether an advertisement shows, but not
    // which coin is taken, since the repository's claim has no argument.
    int currentProgress = 0;  ///< the step that is claimed
};

/// Takes the next coin of the trail, now and then after an advertisement.
class ClaimSocialProgressiveBonusUseCase : public Base::Owner {
public:
    ClaimSocialProgressiveBonusUseCase(std::shared_ptr<ISocialProgressiveBonusRepository> repository,
                                       std::shared_ptr<Ads::IAdsRepository> adsRepository,
                                       std::shared_ptr<Ads::IAdsClient> adsClient,
                                       std::shared_ptr<Users::ICurrentUserDataRepository> user,
                                       std::shared_ptr<Membership::IMembershipRepository> membership,
                                       std::shared_ptr<Utils::VipUtil> vipUtil, std::shared_ptr<Base::Clock> clock,
                                       std::shared_ptr<Base::Random> random);

    Base::Task<SocialProgressiveBonus> Execute(SocialProgressiveBonusCommand command);

private:
    // Can draw a random number, so two calls under the same conditions may differ; ask once for
    // each claim.
    bool ShouldShowInterstitial(const QString& placementId) const;

    std::shared_ptr<ISocialProgressiveBonusRepository> repository_;
    std::shared_ptr<Ads::IAdsRepository> adsRepository_;
    std::shared_ptr<Ads::IAdsClient> adsClient_;
    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Membership::IMembershipRepository> membership_;
    std::shared_ptr<Utils::VipUtil> vipUtil_;
    // Gives both the time noted for a shown advertisement and the time tested before the next.
    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<Base::Random> random_;
};

}  // namespace Norvane::Domain::Bonuses
