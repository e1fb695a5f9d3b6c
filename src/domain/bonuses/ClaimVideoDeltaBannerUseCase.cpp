/*
 * Claims a banner's chips, for skippies when the wallet covers the cost and for a film otherwise.
 */
#include "domain/bonuses/ClaimVideoDeltaBannerUseCase.h"

#include "domain/ads/RewardedVideoExceptions.h"

namespace Norvane::Domain::Bonuses {

Base::Task<int> ClaimVideoDeltaBannerUseCase::Execute()
{
    const VideoDeltaBanner banner = co_await repository_->GetVideoDeltaBanner().AsTask();
    if (!banner.CanBeClaimed())
        throw Ads::RewardedVideoNotReadyException();
    // Banners take skippies also from players who pay with them nowhere else.
    const auto wallet = user_->Wallet().Latest();
    // At a cost of 5, a wallet of 5 pays and one of 4 leads to the film, as does a cost below 1.
    const bool useSkippies = banner.skippiesCost >= 1 && wallet && wallet->skippies >= banner.skippiesCost;
    if (!useSkippies) {
        const bool isEarned = co_await ads_->ShowRewardedVideo(QStringLiteral("engage_banner"));
        if (!isEarned)
            throw Ads::RewardedVideoNotCompletedException();
    }
    co_await repository_->ClaimVideoDeltaBanner(useSkippies);
    // Taken from the banner read before the claim, not from the claim's answer.
    co_return banner.rewardAmount;
}

}  // namespace Norvane::Domain::Bonuses
