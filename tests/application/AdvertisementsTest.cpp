/*
 * Checks how FullScreenAds serves two units through loads, failures and shows, with a scripted
 * network and a clock moved by hand. The tests call the ads directly, while Tell plays the
 * network's part and passes them its events. One test follows a fixed story, the other a random
 * one in which no wait may stay open.
 */
#include "base/random/Random.h"
#include "base/time/ManualClock.h"
#include "infrastructure/ads/FullScreenAds.h"

#include <gtest/gtest.h>

namespace Norvane::Infrastructure::Ads {
namespace {

using namespace std::chrono_literals;
using Domain::Ads::AdEvent;

const QString oldUnit = QStringLiteral("old");
const QString newUnit = QStringLiteral("new");

/// Does what a test tells it to.
struct ScriptedNetwork : Domain::Ads::IAdNetwork {
    const Domain::Ads::AdUnits& Units() const override { return units; }
    // Stays empty, as Tell hands the events straight to the ads.
    Base::Observable<AdEvent> Events() const override { return {}; }
    void Initialize(const QString&, const std::vector<QString>&) override {}
    void Load(const QString& unit) override { asked << unit; }
    bool IsReady(const QString& unit) const override { return ready.contains(unit); }
    void Show(const QString& unit, const QString&) override
    {
        EXPECT_TRUE(shown.isNull()) << "one advertisement over another";
        // One load is good for one show: the unit is ready again only after another Loaded event.
        ready.removeAll(unit);
        shown = unit;
    }
    bool IsOnScreen() const override { return !shown.isNull(); }
    void LoadBanner(const QString&) override {}
    void ShowBanner(const QString&) override {}
    void DestroyBanner(const QString&) override {}
    double BannerHeight() const override { return 0; }

    Domain::Ads::AdUnits units{{}, {oldUnit, newUnit}, {}};
    // Units that can be shown now, and every unit asked for with Load, in order.
    QStringList ready, asked;
    // Null means that nothing is on the screen.
    QString shown;
};

struct AdvertisementsTest : testing::Test {
    void Tell(AdEvent::Kind kind, const QString& unit)
    {
        // The state changes before the event is passed on, so ads that ask the network while
        // handling it find the new state. Hidden or DisplayFailed for a unit that is not shown
        // clears nothing, yet the ads still hear of it.
        if (kind == AdEvent::Kind::Loaded && !network->ready.contains(unit))
            network->ready << unit;
        if ((kind == AdEvent::Kind::Hidden || kind == AdEvent::Kind::DisplayFailed) && network->shown == unit)
            network->shown = QString();
        AdEvent event;
        event.kind = kind;
        event.unit = unit;
        ads.On(event);
    }
    bool IsAvailable() const { return ads.Availability().Latest().value(); }

    std::shared_ptr<ScriptedNetwork> network = std::make_shared<ScriptedNetwork>();
    std::shared_ptr<Base::ManualClock> clock = std::make_shared<Base::ManualClock>();
    // Declared last, because it is built from the network and the clock above.
    FullScreenAds ads{network, clock, network->units.rewardedVideo};
};

TEST_F(AdvertisementsTest, AreGivenUpOnlyWhenBothUnitsHaveFailedAndThenTriedAgain)
{
    ads.Load();
    Tell(AdEvent::Kind::LoadFailed, oldUnit);
    Tell(AdEvent::Kind::Loaded, newUnit);
    EXPECT_TRUE(IsAvailable());
    const auto showing = ads.Show({});
    EXPECT_EQ(network->shown, newUnit);
    // The second wait is over at once with isShown false, while the first stays open until Hidden.
    EXPECT_FALSE(ads.Show({}).Result().isShown) << "the first one goes on";
    Tell(AdEvent::Kind::Rewarded, newUnit);
    Tell(AdEvent::Kind::Hidden, newUnit);
    EXPECT_TRUE(showing.Result().isRewarded);

    Tell(AdEvent::Kind::LoadFailed, oldUnit);
    Tell(AdEvent::Kind::LoadFailed, newUnit);
    EXPECT_FALSE(IsAvailable());
    network->asked.clear();
    clock->Advance(6s);
    EXPECT_EQ(network->asked, (QStringList{oldUnit, newUnit}));

    // Once the line is whole again, nobody waits for the end of a long pause.
    for (int failure = 0; failure < 6; ++failure) {
        // After each of the first five rounds 5min pass, but only 1s after the sixth, so the
        // requests counted below come from TryNow and not from the clock.
        Tell(AdEvent::Kind::LoadFailed, oldUnit);
        Tell(AdEvent::Kind::LoadFailed, newUnit);
        clock->Advance(failure < 5 ? 5min : 1s);
    }
    network->asked.clear();
    ads.TryNow();
    EXPECT_EQ(network->asked, (QStringList{oldUnit, newUnit}));
}

TEST_F(AdvertisementsTest, EndEveryWaitOnceInWhateverOrderTheNetworkSpeaks)
{
    // The fixed seed makes each run the same, so a failure can be repeated.
    Base::Random chance(7);
    // Loaded stands twice, so it is drawn in two of six cases and there is more often something to
    // show.
    const AdEvent::Kind kinds[] = {AdEvent::Kind::Loaded,        AdEvent::Kind::Loaded,   AdEvent::Kind::LoadFailed,
                                   AdEvent::Kind::DisplayFailed, AdEvent::Kind::Rewarded, AdEvent::Kind::Hidden};
    int rewarded = 0;
    for (int evening = 0; evening < 2000; ++evening) {
        std::vector<Base::Task<FullScreenAds::End>> waits;
        for (int step = 0; step < 20; ++step) {
            const QString unit = chance.Next(2) == 0 ? oldUnit : newUnit;
            if (chance.Next(4) == 0)
                waits.push_back(ads.Show({}));
            else
                Tell(kinds[chance.Next(6)], unit);
            if (chance.Next(10) == 0)
                clock->Advance(10s);
        }
        network->shown = QString();  // the app was sent away, and nobody tells of the end
        // Ends the waits that no event has ended. The same ads serve all 2000 evenings, so nothing
        // may be left over for the next.
        ads.EndWhatIsLost();
        for (const auto& wait : waits) {
            ASSERT_TRUE(wait.IsCompleted());
            rewarded += wait.Result().isRewarded;
        }
    }
    // Makes sure that the random order often leads to a reward; otherwise waits that all end with
    // nothing would pass too.
    EXPECT_GT(rewarded, 100);
}

}  // namespace
}  // namespace Norvane::Infrastructure::Ads
