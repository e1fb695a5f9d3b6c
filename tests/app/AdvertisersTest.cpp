// The whole game with advertisers who say whatever they like.

#include "app/Evening.h"
#include "base/log/Log.h"
#include "domain/ads/IAdNetwork.h"
#include "domain/ads/IAdsClient.h"
#include "domain/performanceanalyzer/IHardware.h"
#include "ui/navigation/InGameScreens.h"

#include <gtest/gtest.h>

namespace Norvane::App {

using Domain::Ads::AdEvent;

namespace {

const std::array<QString, 2> interstitials{QStringLiteral("old"), QStringLiteral("new")};
const std::array<QString, 2> films{QStringLiteral("old film"), QStringLiteral("new film")};

/// Says what the test wants it to.
struct Advertisers : Domain::Ads::IAdNetwork {
    const Domain::Ads::AdUnits& Units() const override { return units; }
    Base::Observable<AdEvent> Events() const override { return events; }
    void Initialize(const QString&, const std::vector<QString>&) override { Tell(AdEvent::Kind::Initialized, {}); }
    void Load(const QString&) override {}
    bool IsReady(const QString& unit) const override { return ready.contains(unit); }
    void Show(const QString& unit, const QString& placementId) override
    {
        EXPECT_TRUE(onScreen.isNull()) << "one advertisement over another";
        placements << placementId;
        // Showing uses the unit up: it is ready again only after another Loaded.
        ready.remove(unit);
        onScreen = unit;
        onShow(placementId);
    }
    bool IsOnScreen() const override { return !onScreen.isNull(); }
    void LoadBanner(const QString&) override {}
    void ShowBanner(const QString&) override {}
    void DestroyBanner(const QString&) override {}
    double BannerHeight() const override { return 0; }

    void Tell(AdEvent::Kind kind, const QString& unit)
    {
        if (kind == AdEvent::Kind::Loaded)
            ready.insert(unit);
        // Only the unit on the screen can leave it. A Hidden for another unit, which the random
        // events do send, changes nothing here but is still passed on. The state is set before the
        // event goes out, so a listener that asks IsOnScreen gets the new answer.
        if ((kind == AdEvent::Kind::Hidden || kind == AdEvent::Kind::DisplayFailed) && onScreen == unit)
            onScreen = QString();
        AdEvent event;
        event.kind = kind;
        event.unit = unit;
        events.OnNext(event);
    }

    const Domain::Ads::AdUnits units{interstitials, films, {}};
    Base::Subject<AdEvent> events;
    QSet<QString> ready, placements;
    QString onScreen;
    // Has to be set before the first Show, since calling an empty std::function throws.
    std::function<void(const QString&)> onShow;
};

// The test expects the log to call this device a TABLET, although its screen is given as only 5
// inches.
struct Tablet : Domain::PerformanceAnalyzer::IHardware {
    bool IsAndroid() const override { return false; }
    bool IsHandheld() const override { return true; }
    QString DeviceModel() const override { return QStringLiteral("iPad 9"); }
    double ScreenInches() const override { return 5; }
    int MemoryMegabytes() const override { return 4096; }
    QString OperatingSystem() const override { return QStringLiteral("iPadOS"); }
};

}  // namespace

// Throws random events and requests at a running game for 2000 turns and then asks whether each
// request has ended. That nothing covers a match or another advertisement is checked inside the
// network, at the moment of each Show.
TEST(Advertisers, NeverCoverAMatchAndKeepNobodyWaiting)
{
    const Base::LogCapture log;
    Evening evening;
    const auto network = std::make_shared<Advertisers>();
    Game game(evening, {}, {.install = [&network](Base::Scope& scope) {
                  scope.BindInstance<Domain::Ads::IAdNetwork>(network);
                  scope.BindInstance<Domain::PerformanceAnalyzer::IHardware>(std::make_shared<Tablet>());
              }});
    const QString betweenRounds = QStringLiteral("singlePlayerRoundEnd");
    // During a match only the pause between rounds may carry an advertisement; on other screens
    // each placement will do.
    network->onShow = [&](const QString& placementId) {
        EXPECT_TRUE(placementId == betweenRounds || !UI::Navigation::IsInGame(game.Screen()));
    };
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
    EXPECT_TRUE(game.Reaches([&] { return log.Contains(QStringLiteral(R"("deviceType":"TABLET")")); }, 1s));

    const auto client = game.Get<Domain::Ads::IAdsClient>();
    // A fixed seed, so that a failure can be met again.
    Base::Random chance(7);
    // Loaded stands twice, so that a third of the events make a unit ready and there is enough to
    // show.
    const AdEvent::Kind kinds[] = {AdEvent::Kind::Loaded,        AdEvent::Kind::Loaded,   AdEvent::Kind::LoadFailed,
                                   AdEvent::Kind::DisplayFailed, AdEvent::Kind::Rewarded, AdEvent::Kind::Hidden};
    // Kind and unit are drawn apart, so a unit may be called hidden or rewarded that was never
    // shown.
    const auto sayAnything = [&] {
        const auto& units = chance.Next(3) == 0 ? films : interstitials;
        network->Tell(kinds[chance.Next(6)], units[static_cast<std::size_t>(chance.Next(2))]);
    };
    std::vector<Base::Task<>> waits;
    std::vector<Base::Task<bool>> filmWaits;
    for (int turn = 0; turn < 2000; ++turn) {
        // Turns 250, 750, 1250 and 1750 begin a match, and 499, 999, 1499 and 1999 lead home, so
        // the events fall on the lobby as well as on the table.
        if (turn % 500 == 250)
            game.Begin({QStringLiteral("draw"), 2, 50});
        if (turn % 500 == 499)
            game.Navigation().GoTo(UI::Lobby::Places::home, {}).Forget();
        if (chance.Next(4) == 0)
            waits.push_back(client->ShowInterstitial(QStringLiteral("gameOver")));
        else if (chance.Next(8) == 0 && !UI::Navigation::IsInGame(game.Screen()))
            filmWaits.push_back(client->ShowRewardedVideo(QStringLiteral("video_shop_chips")));
        else
            sayAnything();
        // The condition never holds, so the full 300 ms pass; 2000 turns make ten minutes of play.
        game.PlayUntil([] { return false; }, 300ms);
    }
    // No more requests from the test here: these events only give the waits that are still open
    // their chance to end.
    for (int turn = 0; turn < 200; ++turn)
        sayAnything();
    const auto hasEnded = [](const auto& wait) { return wait.IsCompleted(); };
    EXPECT_TRUE(std::all_of(waits.begin(), waits.end(), hasEnded));
    EXPECT_TRUE(std::all_of(filmWaits.begin(), filmWaits.end(), hasEnded));
    // Without these two the rules above could hold merely because nothing was ever shown.
    EXPECT_TRUE(network->placements.contains(betweenRounds));
    EXPECT_TRUE(network->placements.contains(QStringLiteral("gameOver")));
}

}  // namespace Norvane::App
