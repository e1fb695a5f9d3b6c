/*
 * Checks how a weekly reroll is paid for: with skippies when they are enabled and suffice,
 * otherwise with a rewarded video. The fixture builds the use case once over shared fakes, and the
 * tests change the fields of those fakes between calls. What was paid is read from the ids noted
 * by the repository and from the films noted by the cinema. Rerolls stay open until the test
 * answers through `challenges->answer`.
 */
#include "application/FixedConfig.h"
#include "base/time/ManualClock.h"
#include "domain/ads/IAdsClient.h"
#include "domain/ads/IAdsRepository.h"
#include "domain/ads/RewardedVideoExceptions.h"
#include "domain/challenges/FakeChallengesRepository.h"
#include "domain/challenges/RerollChallengeRewardUseCase.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"
#include "domain/services/IReachability.h"
#include "domain/users/FakeCurrentUserDataRepository.h"

#include <gtest/gtest.h>

namespace Norvane::Domain::Challenges {
namespace {

// Plays three roles in one object, so the fixture passes the same pointer three times and a test
// sets readiness, watching and reachability in one place.
struct Cinema : Ads::IAdsClient, Ads::IAdsRepository, Services::IReachability {
    void Init(const QString&) override {}
    bool IsBannerEnabledFromConfig() const override { return false; }
    bool IsInterstitialReady() const override { return false; }
    bool IsInterstitialEnabledFromConfig() const override { return false; }
    Base::Task<> ShowInterstitial(QString) override { return Base::CompletedTask(); }
    bool IsRewardedVideoReady() const override { return isReady; }
    Base::Task<bool> ShowRewardedVideo(QString placementId) override
    {
        shown << placementId;
        return Base::CompletedTask(isWatched);
    }
    QString GetAdvertisingId() const override { return {}; }
    int GetInterstitialMinLevel() const override { return 0; }
    int GetInterstitialIntervalTime() const override { return 0; }
    int GetRewardedVideoIntervalTime() const override { return 0; }
    double GetInterstitialProbability() const override { return 0; }
    const std::vector<QString>& GetDailyBonusPlacementIds() const override { return placements; }
    Base::Milliseconds GetInterstitialShownTime() const override { return {}; }
    Base::Milliseconds GetRewardedVideoShownTime() const override { return shownTime; }
    void SetInterstitialShownTime(Base::Milliseconds) override {}
    void SetRewardedVideoShownTime(Base::Milliseconds time) override { shownTime = time; }
    bool IsReachable() const override { return isReachable; }

    bool isReady = true;
    bool isWatched = true;
    bool isReachable = true;
    QStringList shown;
    std::vector<QString> placements;
    // Starts below zero, so a test can tell a time that was written from one that was not.
    Base::Milliseconds shownTime{-1};
};

struct RerollTest : testing::Test {
    Base::Task<> Reroll()
    {
        return useCase.Execute({QStringLiteral("weeklyPlayGame_1"), ChallengesCategoryIds::Weekly});
    }

    std::shared_ptr<FakeChallengesRepository> challenges = std::make_shared<FakeChallengesRepository>();
    std::shared_ptr<Cinema> cinema = std::make_shared<Cinema>();
    std::shared_ptr<Tests::FixedConfig> config = std::make_shared<Tests::FixedConfig>();
    std::shared_ptr<Users::FakeCurrentUserDataRepository> user =
        std::make_shared<Users::FakeCurrentUserDataRepository>();
    // Declared last because members are initialised in order of declaration and this one takes the
    // pointers above.
    RerollChallengeRewardUseCase useCase{
        challenges, cinema, cinema, config, user, cinema, std::make_shared<Base::ManualClock>()};
};

TEST_F(RerollTest, SkippiesPayWhenThereAreEnoughForThatKind)
{
    auto& costs = config->response.content.challengesSkippiesCost;
    // Only the daily kind has a price at first. The first case below therefore shows that an
    // affordable daily price of 5 does not count for a weekly reroll.
    costs[QStringLiteral("daily")] = 5;
    // The balance of 9 is the boundary: a weekly cost of 9 can be paid, one of 10 cannot, and a
    // cost of 0 counts as no offer.
    user->wallet.OnNext({0, 9});
    struct Case {
        bool isEnabled;
        int weeklyCost;  ///< -1 for none
        bool canPay;
    };
    for (const Case& one :
         {Case{true, -1, false}, {false, 5, false}, {true, 0, false}, {true, 10, false}, {true, 9, true}}) {
        SCOPED_TRACE(one.weeklyCost);
        user->skippiesEnabled = one.isEnabled;
        // The price stays in the config from one case to the next, so the case without a weekly
        // price has to come first.
        if (one.weeklyCost >= 0)
            costs[QStringLiteral("weekly")] = one.weeklyCost;
        EXPECT_EQ(useCase.CanUseSkippies(ChallengesCategoryIds::Weekly), one.canPay);
    }
    // Relies on the last case, which left skippies enabled at a cost of 9. The task is let go
    // because nobody answers the repository here.
    Reroll().Forget();
    EXPECT_EQ(challenges->rerolledForSkippies.size(), 1);
    EXPECT_TRUE(cinema->shown.isEmpty());
}

TEST_F(RerollTest, AWatchedVideoPaysUntilItHasBroughtAnotherChallenge)
{
    // One obstacle at a time: each is removed before the next is set, so each exception has a
    // single cause.
    cinema->isReachable = false;
    EXPECT_THROW(Reroll().Result(), Communication::Exceptions::BadRequestException);
    cinema->isReachable = true;
    cinema->isReady = false;
    EXPECT_THROW(Reroll().Result(), Ads::RewardedVideoNotReadyException);
    cinema->isReady = true;
    cinema->isWatched = false;
    EXPECT_THROW(Reroll().Result(), Ads::RewardedVideoNotCompletedException);
    // A film that was broken off still sets the shown time, but brings no reroll.
    EXPECT_GE(cinema->shownTime.count(), 0);
    EXPECT_TRUE(challenges->rerolledForVideo.isEmpty());

    cinema->isWatched = true;
    const Base::Task<> failing = Reroll();
    // The film was watched and the reroll sent, but the server fails it, so the payment is still
    // unspent.
    challenges->answer.TrySetException(Base::ApplicationException(QStringLiteral("no answer")));
    EXPECT_THROW(failing.Result(), Base::ApplicationException);
    const Base::Task<> again = Reroll();
    // One film broken off and one watched make two. The second attempt adds none, since it uses
    // the payment left by the failed one.
    EXPECT_EQ(cinema->shown.size(), 2);
    // Asked for while `again` is still unanswered, this reroll needs a film of its own: three
    // films in all, and three rerolls sent, namely the failed one, its repeat and this one.
    Reroll().Forget();
    EXPECT_EQ(cinema->shown, QStringList(3, QStringLiteral("video_reroll_challenge"))) << "each film pays once";
    EXPECT_EQ(challenges->rerolledForVideo.size(), 3);
}

}  // namespace
}  // namespace Norvane::Domain::Challenges
