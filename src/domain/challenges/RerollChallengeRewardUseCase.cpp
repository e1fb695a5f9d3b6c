/*
 * Rerolls a challenge, paid with skippies if the player can afford it and otherwise with a
 * rewarded film. Execute settles the payment first and only then asks the repository. A film whose
 * reroll failed is remembered in a flag, so that the next attempt need not show another.
 */
#include "domain/challenges/RerollChallengeRewardUseCase.h"

#include "base/json/EnumUtils.h"
#include "base/time/Clock.h"
#include "domain/ads/IAdsClient.h"
#include "domain/ads/IAdsRepository.h"
#include "domain/ads/RewardedVideoExceptions.h"
#include "domain/challenges/IChallengesRepository.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"
#include "domain/config/IConfigRepository.h"
#include "domain/services/IReachability.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Domain::Challenges {

RerollChallengeRewardUseCase::RerollChallengeRewardUseCase(std::shared_ptr<IChallengesRepository> challenges,
                                                           std::shared_ptr<Ads::IAdsClient> ads,
                                                           std::shared_ptr<Ads::IAdsRepository> adTimes,
                                                           std::shared_ptr<Config::IConfigRepository> config,
                                                           std::shared_ptr<Users::ICurrentUserDataRepository> user,
                                                           std::shared_ptr<Services::IReachability> reachability,
                                                           std::shared_ptr<Base::Clock> clock)
    : challenges_(std::move(challenges)),
      ads_(std::move(ads)),
      adTimes_(std::move(adTimes)),
      config_(std::move(config)),
      user_(std::move(user)),
      reachability_(std::move(reachability)),
      clock_(std::move(clock))
{
}

// Needs a price above 0 and a wallet that has arrived and covers it; a price of 50 is met by
// exactly 50 skippies.
bool RerollChallengeRewardUseCase::CanUseSkippies(ChallengesCategoryIds categoryId) const
{
    if (!user_->SkippiesEnabled())
        return false;
    const int price = PriceInSkippies(categoryId);
    const auto wallet = user_->Wallet().Latest();
    return price > 0 && wallet && wallet->skippies >= price;
}

int RerollChallengeRewardUseCase::PriceInSkippies(ChallengesCategoryIds categoryId) const
{
    // A category without an entry costs 0, which CanUseSkippies takes as not payable in skippies.
    const int* price = config_->Content().challengesSkippiesCost.Find(Base::EnumUtils::EnumToString(categoryId));
    return price ? *price : 0;
}

Base::Task<> RerollChallengeRewardUseCase::Execute(RerollChallengeCommand command)
{
    const bool useSkippies = CanUseSkippies(command.categoryId);
    // The order of the checks matters: paying with skippies leaves a remembered film untouched,
    // while the other way uses it up.
    if (!useSkippies && !std::exchange(hasWatched_, false))
        co_await WatchVideo();
    try {
        co_await challenges_->RerollChallenge(command.challengeId, command.categoryId, useSkippies);
    } catch (...) {
        // Keeps the film just spent, or one still left from before when skippies were to pay. It
        // is not tied to a challenge, so it counts for whichever is rerolled next.
        hasWatched_ = hasWatched_ || !useSkippies;
        throw;
    }
}

Base::Task<> RerollChallengeRewardUseCase::WatchVideo()
{
    // Both checks come before the film, so a missing connection or film ends the reroll with its
    // own exception and nothing is sent.
    if (!reachability_->IsReachable())
        throw Communication::Exceptions::BadRequestException();
    if (!ads_->IsRewardedVideoReady())
        throw Ads::RewardedVideoNotReadyException();
    const bool isWatched = co_await ads_->ShowRewardedVideo(QStringLiteral("video_reroll_challenge"));
    // Set before the result is looked at, so a film broken off counts as shown too.
    adTimes_->SetRewardedVideoShownTime(clock_->Now());
    if (!isWatched)
        throw Ads::RewardedVideoNotCompletedException();
}

}  // namespace Norvane::Domain::Challenges
