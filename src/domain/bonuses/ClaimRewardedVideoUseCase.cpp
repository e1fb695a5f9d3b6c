/*
 * Grants a rewarded bonus in one of two ways, for skippies or for a film. Execute checks the
 * connection first, then follows the way that the command names and does not fall back on the
 * other. Both end in the same repository claim, whose flag tells how it was paid; a film closed
 * early ends without a claim.
 */
#include "domain/bonuses/ClaimRewardedVideoUseCase.h"

#include "domain/ads/RewardedVideoExceptions.h"
#include "domain/bonuses/SkippiesPayment.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"

namespace Norvane::Domain::Bonuses {

ClaimRewardedVideoUseCase::ClaimRewardedVideoUseCase(std::shared_ptr<Ads::IAdsClient> adsClient,
                                                     std::shared_ptr<Ads::IAdsRepository> adsRepository,
                                                     std::shared_ptr<IBonusesRepository> bonuses,
                                                     std::shared_ptr<Users::ICurrentUserDataRepository> user,
                                                     std::shared_ptr<Services::IReachability> reachability,
                                                     std::shared_ptr<Base::Clock> clock)
    : adsClient_(std::move(adsClient)),
      adsRepository_(std::move(adsRepository)),
      bonuses_(std::move(bonuses)),
      user_(std::move(user)),
      reachability_(std::move(reachability)),
      clock_(std::move(clock))
{
}

bool ClaimRewardedVideoUseCase::CanUseSkippies() const
{
    const auto offer = bonuses_->ShopChips().Latest();
    return offer && CanPayWithSkippies(*user_, offer->skippiesCost);
}

Base::Task<bool> ClaimRewardedVideoUseCase::Execute(ClaimRewardedVideoCommand command)
{
    if (!reachability_->IsReachable())
        throw Communication::Exceptions::BadRequestException();
    if (command.useSkippies) {
        // Asked again at the moment of payment, because the balance or the offer may have changed
        // since the button was drawn. An offer that is not known yet counts as one that cannot be
        // paid.
        if (!CanUseSkippies())
            throw Communication::Exceptions::PaymentRequiredException();
        co_await bonuses_->ClaimRewardedVideo(command.rewardedBonusType, true);
        co_return true;
    }
    if (!adsClient_->IsRewardedVideoReady())
        throw Ads::RewardedVideoNotReadyException();
    const bool isEarned = co_await adsClient_->ShowRewardedVideo(command.placementId);
    // Noted before the claim and whether or not the film was earned, so a film closed early, or a
    // claim that fails, still counts as shown.
    adsRepository_->SetRewardedVideoShownTime(clock_->Now());
    if (isEarned)
        co_await bonuses_->ClaimRewardedVideo(command.rewardedBonusType, false);
    co_return isEarned;
}

}  // namespace Norvane::Domain::Bonuses
