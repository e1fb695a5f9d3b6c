/*
 * Claims the next step of the progressive bonus, with an interstitial before it when every
 * condition agrees. Execute asks the ads client whether one is ready and enabled, then
 * ShouldShowInterstitial weighs the player, the placement, chance and time. When one of them says
 * no, the claim is made at once.
 */
#include "domain/bonuses/ClaimSocialProgressiveBonusUseCase.h"

#include <algorithm>

namespace Norvane::Domain::Bonuses {

ClaimSocialProgressiveBonusUseCase::ClaimSocialProgressiveBonusUseCase(
    std::shared_ptr<ISocialProgressiveBonusRepository> repository, std::shared_ptr<Ads::IAdsRepository> adsRepository,
    std::shared_ptr<Ads::IAdsClient> adsClient, std::shared_ptr<Users::ICurrentUserDataRepository> user,
    std::shared_ptr<Membership::IMembershipRepository> membership, std::shared_ptr<Utils::VipUtil> vipUtil,
    std::shared_ptr<Base::Clock> clock, std::shared_ptr<Base::Random> random)
    : repository_(std::move(repository)),
      adsRepository_(std::move(adsRepository)),
      adsClient_(std::move(adsClient)),
      user_(std::move(user)),
      membership_(std::move(membership)),
      vipUtil_(std::move(vipUtil)),
      clock_(std::move(clock)),
      random_(std::move(random))
{
}

Base::Task<SocialProgressiveBonus> ClaimSocialProgressiveBonusUseCase::Execute(SocialProgressiveBonusCommand command)
{
    // Step 3 gives progressiveBonus_3, which must stand in the repository's list of daily
    // placements for an advertisement to show.
    const QString placementId = QStringLiteral("progressiveBonus_%1").arg(command.currentProgress);
    if (adsClient_->IsInterstitialReady() && adsClient_->IsInterstitialEnabledFromConfig() &&
        ShouldShowInterstitial(placementId)) {
        co_await adsClient_->ShowInterstitial(placementId);
        adsRepository_->SetInterstitialShownTime(clock_->Now());
    }
    co_return co_await repository_->ClaimSocialProgressiveBonus();
}

bool ClaimSocialProgressiveBonusUseCase::ShouldShowInterstitial(const QString& placementId) const
{
    const auto profile = user_->Profile().Latest();
    const auto membership = membership_->GetMembership().Latest();
    const auto& placements = adsRepository_->GetDailyBonusPlacementIds();
    // Evaluated from left to right, so a random number is drawn only for a known player of
    // sufficient level at a listed placement. With a probability of 0.25, a draw of 0.2 passes and
    // one of 0.3 does not. An unknown profile rules the advertisement out; an unknown membership
    // does not.
    return profile && profile->level >= adsRepository_->GetInterstitialMinLevel() &&
           std::find(placements.begin(), placements.end(), placementId) != placements.end() &&
           random_->NextDouble() <= adsRepository_->GetInterstitialProbability() &&
           adsRepository_->IsTimeForInterstitial(clock_->Now()) && !(membership && vipUtil_->IsVip(*membership));
}

}  // namespace Norvane::Domain::Bonuses
