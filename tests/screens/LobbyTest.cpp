/*
 * Drives the lobby through a simulated stage and compares its tabs, badges, top bar and news with
 * what the services report. The fixture binds the services and a small route table, Open() goes to
 * the home place and finds the views, and the tests then push values into the shared corners and
 * read the views back. The view, top bar and tab pointers are null until Open() has run. Time
 * passes only as the tests let it, through Pass or the clock.
 */
#include "domain/persistentdata/OnboardingPersistentRepository.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/lobby/MetagameNavigator.h"
#include "screens/lobby/MetagameRepository.h"
#include "screens/lobby/MetagameView.h"
#include "screens/lobby/RegisterTypes.h"
#include "screens/lobby/TopBarView.h"
#include "screens/match/MatchPlaces.h"
#include "screens/notifications/RegisterTypes.h"
#include "screens/settings/RegisterTypes.h"
#include "support/LobbyCorners.h"
#include "support/PopupServices.h"
#include "ui/widgets/Stage.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Lobby {
namespace {

using Domain::Challenges::Challenge;
using Widgets::NavigationBarToggle;

// One scene holds all the routes. Only the metagame gets a view name; the other screens are left
// with an empty one, which is enough to move between them and to ask for the current controller's
// name.
Navigation::RouteTable Routes()
{
    // Keeps what follows the first colon of the place's path, because the scene's name is already
    // the key of the table entry: "A:B" becomes "B".
    const auto screen = [](const QString& path, const char* view = "") {
        Navigation::Route route;
        route.path = path.section(QLatin1Char(':'), 1);
        route.view = QString::fromUtf8(view);
        return route;
    };
    Navigation::Route inbox;
    inbox.path = QStringLiteral("Inbox");
    inbox.isModal = true;
    return {{QStringLiteral("MainScene"),
             {screen(Places::main.Path()), screen(Places::metagame.Path(), "Metagame"), screen(Places::events.Path()),
              screen(Places::tournament.Path()), screen(Places::home.Path()), screen(Places::leagues.Path()),
              screen(Games::Match::Places::game.Path()), inbox},
             {}}};
}

/// The lobby with its home tab open. Some of its other places have no screen yet.
struct LobbyTest : testing::Test, Widgets::Stage {
    LobbyTest()
    {
        // The fixture is built anew for every test, but the types need registering once per
        // process, hence the static with its comma expression.
        [[maybe_unused]] static const bool registered =
            (RegisterTypes(), Notifications::RegisterTypes(), Settings::RegisterTypes(), true);
        // Everything has to be bound before the navigation service is resolved at the end.
        BindPopupServices(scope, Routes());
        corners = BindLobbyCorners(scope);
        scope.Bind<Domain::PersistentData::OnboardingPersistentRepository>();
        scope.Bind<MetagameRepository>();
        scope.BindTo<Domain::Main::IMetagameNavigator, MetagameNavigator>();
        navigation = scope.Resolve<Navigation::NavigationService>();
    }

    // Goes home, lets a second pass and then collects the pointers the other helpers use. Tests
    // that need a value to be there from the beginning set it before calling this.
    void Open()
    {
        navigation->GoTo(Places::home).Forget();
        Pass(1000);
        // The current controller is that of the home place, and the lobby around it belongs to its
        // parent. The cast is unchecked, so the parent has to be the route with the "Metagame"
        // view.
        view = static_cast<MetagameView*>(navigation->CurrentViewController()->Parent()->GetView());
        topBar = view->findChild<TopBarView*>();
        // Tab() uses the enum value as an index into this list, so the toggles must be found in
        // the order of NavigationBarTabType.
        tabs = view->findChildren<NavigationBarToggle*>();
    }

    // A hidden badge reads as an empty string, whatever text it still holds. The item must contain
    // a badge, as the pointer is not tested.
    QString Badge(const QQuickItem& item) const
    {
        const auto* badge = item.findChild<Widgets::Badge*>();
        return badge->isVisible() ? badge->badgeText() : QString();
    }
    NavigationBarToggle& Tab(Widgets::NavigationBarTabType type) { return *tabs[static_cast<qsizetype>(type)]; }
    QPointF MiddleOf(const QQuickItem& item) const { return item.mapToScene(item.boundingRect().center()); }
    QString Current() const { return navigation->CurrentViewController()->ControllerName(); }
    // Lists the indices of all the selected tabs, so that two lit at once would show as "0 2" and
    // none as an empty string, instead of one hiding the other.
    QString Selected() const
    {
        QStringList selected;
        for (qsizetype i = 0; i < tabs.size(); ++i) {
            if (tabs[i]->isSelected())
                selected << QString::number(i);
        }
        return selected.join(u' ');
    }

    std::shared_ptr<LobbyCorners> corners;
    std::shared_ptr<Navigation::NavigationService> navigation;
    MetagameView* view = nullptr;
    TopBarView* topBar = nullptr;
    QList<NavigationBarToggle*> tabs;
};

// The same model serves the daily and weekly challenges and the achievements, so this helper feeds
// all three.
Challenge Daily(int progress, int completed, int taken)
{
    Challenge challenge;
    challenge.currentProgress = progress;
    challenge.levelsCompleted = completed;
    challenge.takenRewards = taken;
    challenge.rerollStatus = QStringLiteral("enabled");
    return challenge;
}

// Full means 500 here, unless the test overwrites the maximum.
Domain::Bonuses::Cashback PiggyBank(int amount)
{
    Domain::Bonuses::Cashback cashback;
    cashback.accumulatedAmount = amount;
    cashback.maxAccumulatedAmount = 500;
    return cashback;
}

}  // namespace

// The cases run in order on one open lobby, and each starts from what the earlier ones left.
// Moving or removing one changes what the next should expect.
TEST_F(LobbyTest, PointsToWhatIsNew)
{
    using Type = Widgets::NavigationBarTabType;
    LobbyCorners& its = *corners;
    // The bank is empty before the lobby opens, so that the 500 sent later is a change from not
    // full to full.
    its.cashback.OnNext(PiggyBank(0));
    Open();
    const struct {
        const char* what;
        std::function<void()> happens;
        const char* challenges;  // the badges
        const char* chats;
        // Signed entries in the order they were recorded, repeats included: two emissions in one
        // case can both report "-missionReward". A bank going from 500 to 501 adds nothing, while
        // one emptied and filled again is announced a second time.
        const char* news;
    } cases[] = {
        {"two rewards to take",
         [&] {
             // Each of the two has one level completed and no reward taken, which makes the badge
             // "2".
             its.daily.OnNext({Daily(3, 1, 0), Daily(3, 1, 0)});
         },
         "2", "", "+missionReward -newMission"},
        {"a weekly one begun", [&] { its.weekly.OnNext({Daily(2, 0, 0)}); }, "2", "", "+missionReward"},
        {"rewards taken",
         [&] {
             // The second has completed 2 and taken 1 and still adds nothing to the badge. The
             // achievements in the top bar count differently: there the difference itself is
             // summed.
             its.daily.OnNext({Daily(3, 1, 1), Daily(3, 2, 1)});
         },
         "", "", "-missionReward"},
        {"new ones", [&] { its.weekly.OnNext({}), its.daily.OnNext({Daily(0, 0, 0)}); }, "", "",
         "-missionReward -missionReward +newMission"},
        {"letters", [&] { its.globalChats.OnNext(3), its.privateChats.OnNext(2); }, "", "5", "+newMessage"},
        {"letters read", [&] { its.globalChats.OnNext(0), its.privateChats.OnNext(0); }, "", "", ""},
        {"a full piggy bank", [&] { its.cashback.OnNext(PiggyBank(500)); }, "", "", "+cashback"},
        {"still full", [&] { its.cashback.OnNext(PiggyBank(501)); }, "", "", ""},
        {"full again", [&] { its.cashback.OnNext(PiggyBank(0)), its.cashback.OnNext(PiggyBank(500)); }, "", "",
         "+cashback"},
        {"a prize", [&] { its.tournamentRewards.OnNext({{}}); }, "", "", "+tournamentReward"},
    };
    for (const auto& [what, happens, challenges, chats, news] : cases) {
        // Clearing first leaves only the news of this case. No time passes between the emission
        // and the checks, so badges and news must follow at once.
        its.news.clear();
        happens();
        EXPECT_EQ(Badge(Tab(Type::Challenges)), QString::fromUtf8(challenges)) << what;
        EXPECT_EQ(Badge(*view->chatsButton()), QString::fromUtf8(chats)) << what;
        EXPECT_EQ(its.news.join(u' '), QString::fromUtf8(news)) << what;
    }
}

TEST_F(LobbyTest, LightsTheEventsWhileATournamentRuns)
{
    using Type = Widgets::NavigationBarTabType;
    // Active hours are compared in seconds, while the device clock gives milliseconds. The
    // division rounds down, so a tournament starting at this second has already begun.
    const qint64 now = clock->DeviceTimeMs() / 1000;
    const auto running = [](const char* id, qint64 from, qint64 to) {
        Domain::Tournaments::TournamentResponse tournament;
        tournament.id = QString::fromUtf8(id);
        tournament.info.tileData.poolSettings.activeHours = {{from, to}};
        return tournament;
    };
    // The first ends at this very second, and the second lasts 100 seconds from it, well beyond
    // the one second that Open() lets pass. The list is assigned, not emitted, so it is set before
    // the lobby opens.
    corners->tournaments = {running("over", now - 100, now), running("on", now, now + 100)};
    Open();
    EXPECT_TRUE(Tab(Type::Events).isAnimated());
    EXPECT_TRUE(corners->news.contains(QStringLiteral("+activeTournament-on")));
    EXPECT_FALSE(corners->news.contains(QStringLiteral("+activeTournament-over")));
}

// Sends the same present twice, before and after the carousel tutorial is marked as done, and only
// the second may add an action. The log shows it, and since the capture keeps its lines, the
// negative check has to come first.
TEST_F(LobbyTest, OffersTheHousesPresentOnlyAfterTheFirstSteps)
{
    const auto overlays = scope.Resolve<Popups::OverlayManagerService>();
    Open();
    const Base::LogCapture log;
    Domain::Bonuses::AdminBonus present;
    present.isActive = present.isReady = true;
    corners->adminBonus.OnNext(present);
    clock->Advance(Base::Milliseconds(300));
    EXPECT_FALSE(log.Contains(QStringLiteral("Action added")));
    scope.Resolve<Domain::PersistentData::OnboardingPersistentRepository>()->Data().IsCarouselTutorialDone = true;
    corners->adminBonus.OnNext(present);
    clock->Advance(Base::Milliseconds(300));
    EXPECT_TRUE(log.Contains(QStringLiteral("Action added")));
}

TEST_F(LobbyTest, TabsFollowThePlayerHoweverHeMoves)
{
    using Type = Widgets::NavigationBarTabType;
    Open();
    // Index 2 is the home tab and index 0 the events tab.
    EXPECT_EQ(Selected(), u"2");
    // Drops the sounds made while opening, so that the list below holds only those of the taps.
    device->played.clear();
    Tap(MiddleOf(Tab(Type::Events)));
    // The second tap hits a tab that was just chosen, and must neither sound again nor lead
    // elsewhere.
    Tap(MiddleOf(Tab(Type::Events)));
    EXPECT_EQ(Current(), u"Events");
    EXPECT_EQ(device->played, QStringList{QStringLiteral("navigationButton_click")});
    Pass(1000);
    EXPECT_EQ(Selected(), u"0");
    // Here the places are reached without a tap. A tournament lights the events tab and the
    // leagues light the home tab, and the selection must be right without waiting.
    for (const auto& [path, selected] :
         {std::pair{Places::tournament.Path(), "0"}, {Places::home.Path(), "2"}, {Places::leagues.Path(), "2"}}) {
        navigation->NavigateTo(path).Forget();
        EXPECT_EQ(Selected(), QString::fromUtf8(selected)) << path.toStdString();
    }
    EXPECT_FALSE(Tab(Type::Social).isOn()) << "there is no such screen yet";
    // Routes() has an entry for the inbox but none for a shop.
    EXPECT_FALSE(topBar->buyCoinsButton()->isOn());
    EXPECT_TRUE(topBar->inboxButton()->isOn());

    // The spot is measured while the tab is still shown, then tapped during a match, where it must
    // no longer lead to the events.
    const QPointF events = MiddleOf(Tab(Type::Events));
    navigation->GoTo(Games::Match::Places::game).Forget();
    Tap(events);
    EXPECT_EQ(Current(), u"Game");
}

TEST_F(LobbyTest, TheRoomBehindTurnsWithTheBoards)
{
    Open();
    const auto shared = scope.Resolve<MetagameRepository>();
    // The middle, 0.5, gives no shift, and 0.25 gives 0.5 - 0.25 = 0.25. Both 1.5 and 0 are
    // expected at -0.5, where plain subtraction would give -1 and 0.5. All these values are exact
    // in binary, so they can be compared with EXPECT_EQ.
    for (const auto& [position, shift] : {std::pair{0.25F, 0.25}, {1.5F, -0.5}, {0.0F, -0.5}, {0.5F, 0.0}}) {
        shared->carouselScrollX = position;
        EXPECT_EQ(view->backgroundShift(), shift) << position;
    }
}

TEST_F(LobbyTest, ThePiggyBankShowsHowFullItIs)
{
    Open();
    CashbackButton& piggyBank = *topBar->cashbackButton();
    int state = 0;
    // Keeps only the last number played. It is not reset between cases, so a case that plays
    // nothing still shows the number of the one before.
    QObject::connect(&piggyBank, &CashbackButton::played, &piggyBank, [&state](int now) { state = now; });
    // The largest int, so that the pause does not run out during the test.
    const qint64 never = std::numeric_limits<int>::max();
    // Exactly half, 250 of 500, is still state 1, and one more coin makes it 2. A maximum of 0
    // shows as full but is not ready, and neither is a full bank during its pause.
    const struct {
        int amount, maximum;
        qint64 pauseUntil;
        int state;
        bool isReady;
    } cases[] = {{250, 500, 0, 1, false},
                 {251, 500, 0, 2, false},
                 {500, 500, 0, 3, true},
                 {0, 0, 0, 3, false},
                 {500, 500, never, 3, false}};
    for (const auto& [amount, maximum, pauseUntil, expected, isReady] : cases) {
        auto cashback = PiggyBank(amount);
        cashback.maxAccumulatedAmount = maximum;
        cashback.timeToNextBonus = pauseUntil;
        corners->cashback.OnNext(cashback);
        Pass(15000);
        EXPECT_EQ(state, expected) << amount;
        EXPECT_EQ(piggyBank.isReady(), isReady) << amount;
    }
}

TEST_F(LobbyTest, TheCalendarIsThereWhileItHoldsSomething)
{
    Open();
    const RegAdventBonusButton& calendar = *topBar->regAdventBonusButton();
    EXPECT_FALSE(calendar.isVisible());
    const qint64 now = clock->DeviceTimeMs() / 1000;
    // Time left is rounded up to whole days: 90000 seconds are a little over one day and give 2,
    // 86400 give 1, and a single second still gives 1. No time left, all 7 days collected or an
    // inactive calendar each hide it.
    const struct {
        qint64 secondsLeft;
        int daysCollected;
        bool isActive;
        int days;  // 0 while it is hidden
    } cases[] = {{90000, 1, true, 2}, {86400, 1, true, 1}, {1, 6, true, 1},
                 {0, 1, true, 0},     {90000, 7, true, 0}, {90000, 1, false, 0}};
    for (const auto& [secondsLeft, daysCollected, isActive, days] : cases) {
        Domain::Bonuses::RegAdventBonusModel model;
        model.expiresAt = now + secondsLeft;
        model.daysCollected = daysCollected;
        model.totalDays = 7;
        corners->calendar.OnNext({isActive, model});
        EXPECT_EQ(calendar.isVisible() ? calendar.daysLeft() : 0, days) << secondsLeft;
    }
}

TEST_F(LobbyTest, TheTopBarTellsWhatIsToBeHad)
{
    Open();
    // Rewards not yet taken are summed: (3 - 1) + (2 - 2) + (1 - 0) = 3.
    corners->achievements.OnNext({Daily(0, 3, 1), Daily(0, 2, 2), Daily(0, 1, 0)});
    EXPECT_EQ(topBar->unclaimedAchievements(), 3);
    corners->letters.OnNext(12);
    EXPECT_EQ(Badge(*topBar->inboxButton()), u"12");
    EXPECT_TRUE(corners->news.contains(QStringLiteral("+newNotification")));
    Domain::Bonuses::VideoShopChips offer;
    // Both a film left within the limit and a loaded film are needed, so only the last pair offers
    // the bonus.
    for (const auto& [filmsLeft, isFilmReady] : {std::pair{0, true}, {2, false}, {2, true}}) {
        offer.requirements.limit = filmsLeft;
        corners->shopChips.OnNext(offer);
        corners->video.OnNext(isFilmReady);
        EXPECT_EQ(topBar->hasVideoBonus(), filmsLeft > 0 && isFilmReady);
    }
}

}  // namespace Norvane::UI::Lobby
