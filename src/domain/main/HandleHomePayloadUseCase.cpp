/*
 * Runs what is due when the player comes to the home view and answers whether to offer him the
 * rating pop-up. The previous navigation picks the steps, which run one after another: the
 * training event, the interstitial, the match and lobby events, then the rating check. They share
 * one try block, so a Base::Exception from one drops those after it, and the result goes back as
 * it stands. The time of the last interstitial and the count of rating offers go to repositories,
 * where they hold back later ones.
 */
#include "domain/main/HandleHomePayloadUseCase.h"

#include "base/log/Log.h"
#include "base/random/Random.h"
#include "base/time/Clock.h"
#include "domain/ads/IAdsClient.h"
#include "domain/ads/IAdsRepository.h"
#include "domain/ads/IAdsService.h"
#include "domain/analytics/IAnalyticsService.h"
#include "domain/analytics/IBrazeService.h"
#include "domain/membership/IMembershipRepository.h"
#include "domain/persistentdata/OnboardingPersistentRepository.h"
#include "domain/persistentdata/RateUsPersistentRepository.h"
#include "domain/persistentdata/SinglePlayerGamePersistentRepository.h"
#include "domain/services/IReachability.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/utils/AppVersion.h"
#include "domain/utils/VipUtil.h"

#include <QCoreApplication>

namespace Norvane::Domain::Main {

namespace {

const QString tag = QStringLiteral("[HomePayload]: ");
constexpr int quickGamePoints = 75;
constexpr int mostRatingOffers = 3;

}  // namespace

HandleHomePayloadUseCase::HandleHomePayloadUseCase(
    std::shared_ptr<Ads::IAdsRepository> adsRepository, std::shared_ptr<Ads::IAdsClient> adsClient,
    std::shared_ptr<Users::ICurrentUserDataRepository> user,
    std::shared_ptr<Membership::IMembershipRepository> membership, std::shared_ptr<Utils::VipUtil> vipUtil,
    std::shared_ptr<Analytics::IAnalyticsService> analytics, std::shared_ptr<Analytics::IBrazeService> braze,
    std::shared_ptr<PersistentData::RateUsPersistentRepository> rateUs,
    std::shared_ptr<PersistentData::SinglePlayerGamePersistentRepository> training,
    std::shared_ptr<PersistentData::OnboardingPersistentRepository> onboarding,
    std::shared_ptr<Services::IReachability> reachability, std::shared_ptr<Utils::TimeService> time,
    std::shared_ptr<Base::Clock> clock, std::shared_ptr<Base::Random> random)
    : adsRepository_(std::move(adsRepository)),
      adsClient_(std::move(adsClient)),
      user_(std::move(user)),
      membership_(std::move(membership)),
      vipUtil_(std::move(vipUtil)),
      analytics_(std::move(analytics)),
      braze_(std::move(braze)),
      rateUs_(std::move(rateUs)),
      training_(std::move(training)),
      onboarding_(std::move(onboarding)),
      reachability_(std::move(reachability)),
      time_(std::move(time)),
      clock_(std::move(clock)),
      random_(std::move(random))
{
}

// The payload is taken by value, so the coroutine keeps its own copy across every co_await.
Base::Task<HandleHomePayloadResult> HandleHomePayloadUseCase::Execute(HomeViewPayload payload)
{
    const auto from = payload.previousNavigation;
    const bool hasFinished = from == PreviousNavigation::GAME_FINISHED;
    const bool hasLeft = from == PreviousNavigation::GAME_LEAVE || from == PreviousNavigation::SINGLE_PLAYER_LEAVE;
    HandleHomePayloadResult result;
    try {
        if (from == PreviousNavigation::SINGLE_PLAYER_LEAVE)
            co_await SendTrainingLeft();
        // Until the tutorials are done, neither the interstitial nor the GameFinished event
        // happens. An empty navigation equals none of the values above, so from holds one wherever
        // it is dereferenced below.
        if (onboarding_->AreOnBoardingsTutorialsDone() && (hasFinished || hasLeft)) {
            const bool hasFailed = co_await ShowInterstitial(*from);
            // False also covers an interstitial that was not due, so the event is held back only
            // when showing one was tried and failed.
            if (!hasFailed)
                co_await SendGameFinished(payload);
        }
        // An empty navigation passes this test too, so the lobby events go out then as well.
        if (from != PreviousNavigation::FROM_DUEL_INVITE) {
            co_await braze_->SendEvent(QStringLiteral("GameLobbyOpened"));
            co_await braze_->SendEvent(QStringLiteral("GameLobbyOpened2"));
        }
        if (hasFinished)
            result.shouldShowRateUsPopUp = co_await ShouldAskForRating(payload.isWinner);
    } catch (const Base::Exception& error) {
        Base::Log::Warning(tag + error.Message());
    }
    co_return result;
}

Base::Task<> HandleHomePayloadUseCase::SendTrainingLeft()
{
    // 74 points make a quick game, 75 a normal one.
    const QString game = training_->gamePoints < quickGamePoints ? QStringLiteral("trainingQuickGame")
                                                                 : QStringLiteral("trainingNormalGame");
    QVariantMap parameters{{QStringLiteral("singlePlayerState"), QStringLiteral("leave")},
                           {QStringLiteral("gameName"), game},
                           {QStringLiteral("isRematch"), false},
                           {QStringLiteral("matchMode"), training_->mode},
                           {QStringLiteral("playersPerTeam"), training_->playersPerTeam}};
    return analytics_->SendEvent(QStringLiteral("training"), parameters);
}

Base::Task<> HandleHomePayloadUseCase::SendGameFinished(HomeViewPayload payload)
{
    QVariantMap parameters{
        {QStringLiteral("matchName"), payload.matchName},
        {QStringLiteral("matchFinalResult"), payload.isWinner ? QStringLiteral("won") : QStringLiteral("lost")}};
    return braze_->SendEvent(QStringLiteral("GameFinished"), parameters);
}

// ---- the advertisement

Base::Task<bool> HandleHomePayloadUseCase::ShowInterstitial(PreviousNavigation from)
{
    // No connection, no loaded interstitial or one switched off by the config is no failure: the
    // answer is false, and the caller goes on to send GameFinished.
    if (!reachability_->IsReachable() || !adsClient_->IsInterstitialReady() ||
        !adsClient_->IsInterstitialEnabledFromConfig())
        co_return false;
    bool isDue = IsInterstitialDue();
    // The membership is awaited only once level and time allow an interstitial, which spares the
    // wait in the other cases.
    if (isDue) {
        const Membership::Membership vip = co_await membership_->GetMembership().AsTask();
        isDue = !vipUtil_->IsVip(vip);
    }
    // Chance plays a part only after a finished game; after leaving one, an interstitial that is
    // due is shown. With a probability of 0.25, a draw of 0.25 still shows it and 0.26 does not.
    if (isDue && from == PreviousNavigation::GAME_FINISHED)
        isDue = random_->NextDouble() <= adsRepository_->GetInterstitialProbability();
    Base::Log::Info(tag + QStringLiteral("Should you see interstitial: %1").arg(isDue));
    if (!isDue)
        co_return false;
    try {
        co_await adsClient_->ShowInterstitial(QStringLiteral("gameOver"));
        // Reached only when showing did not throw, so a failed attempt does not put off the next
        // one. IsInterstitialDue measures by the same clock.
        adsRepository_->SetInterstitialShownTime(clock_->Now());
    } catch (const Ads::InterstitialShowException& error) {
        // Only this exception becomes the answer true. Others derived from Base::Exception reach
        // the catch in Execute and end the remaining steps there.
        Base::Log::Info(tag + error.Message());
        co_return true;
    }
    co_return false;
}

bool HandleHomePayloadUseCase::IsInterstitialDue() const
{
    // Without known experience there is no level to compare, and nothing is due.
    const auto xp = user_->Xp().Latest();
    return xp && xp->level >= adsRepository_->GetInterstitialMinLevel() &&
           adsRepository_->IsTimeForInterstitial(clock_->Now());
}

// ---- the rating

Base::Task<bool> HandleHomePayloadUseCase::ShouldAskForRating(bool isWinner)
{
    // The stored limits are tested before the fetch, so a loss or a used-up offer costs no
    // request.
    if (!isWinner || !MayAskForRating())
        co_return false;
    co_await user_->FetchAllUserData();  // the match that he has just won counts too
    const auto stats = user_->Stats().Latest();
    // The first win is not enough: with gamesWon at 1 the answer is no, at 2 it may be yes.
    // Missing stats count as no.
    if (!stats || stats->games.pellworth.gamesWon < 2)
        co_return false;
    auto& offers = rateUs_->Data().RateUsTimesOpened;
    // Counts the offer when it is granted, whether or not the player then rates. From 0, three
    // offers bring it to 3, and MayAskForRating refuses from then on.
    offers = offers.Value() + 1;
    co_return true;
}

bool HandleHomePayloadUseCase::MayAskForRating() const
{
    const auto& past = rateUs_->Data();
    const QString version = Utils::VersionIn(QCoreApplication::applicationVersion()).toString();
    // A new app version lifts only the first of these conditions; the count of offers runs on
    // across versions.
    return past.LastReviewedVersion.Value() != version && past.RateUsTimesOpened.Value() < mostRatingOffers &&
           time_->GetDifferenceWithServerTime(past.RateUsTimeStamp.Value(), Utils::DateKind::Local) < 1;
}

}  // namespace Norvane::Domain::Main
