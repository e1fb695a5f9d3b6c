/*
 * Runs the navigation service over a small table of routes, with test views that count themselves
 * and a clock that the tests move by hand. A path goes through the service and its scene loader to
 * a chain of controllers, one for each part between the slashes, and modals named after # stand
 * above it. Because living rises and falls with the views, a test can tell that no view was left
 * behind or built twice. Some tests play single cases; others try every short order or many random
 * ones and compare the result with what is expected.
 */
#include "base/log/Log.h"
#include "base/random/Random.h"
#include "base/time/ManualClock.h"
#include "ui/core/QmlHost.h"
#include "ui/core/RegisterTypes.h"
#include "ui/navigation/NavigationExceptions.h"
#include "ui/navigation/NavigationService.h"
#include "ui/navigation/SequenceQueue.h"

#include <gtest/gtest.h>

#include <QCoreApplication>

namespace Norvane::UI::Navigation {
namespace {

using namespace std::chrono_literals;

// Views alive right now. It is shared by the tests, so the fixture sets it to 0 before it opens
// the first screen.
int living = 0;

class NavigationTestView : public View {
    Q_OBJECT

public:
    NavigationTestView() { ++living; }
    ~NavigationTestView() override { --living; }
    // any_cast throws for a payload that is not a QString, which one test uses on purpose.
    void OnPayload(const std::any& payload) override { text = std::any_cast<QString>(payload); }
    QString text;
};

// Leaves the question open until a test answers it, so that other requests can come in between.
class SlowInterceptor : public GoBackInterceptor {
public:
    Base::Task<InterceptorResult> Execute() override
    {
        // A new source for each question, as a task can be completed only once and the old answer
        // would count for the next.
        answer = Base::TaskCompletionSource<InterceptorResult>();
        return answer.GetTask();
    }
    // Cancelling answers with a default result, which does not let the player leave.
    void Cancel() override { answer.TrySetResult(InterceptorResult()); }
    static InterceptorResult Accepted()
    {
        InterceptorResult result;
        result.success = true;
        return result;
    }
    Base::TaskCompletionSource<InterceptorResult> answer;
};

struct NavigationTest : testing::Test {
    std::shared_ptr<Base::ManualClock> clock = std::make_shared<Base::ManualClock>();
    std::shared_ptr<SlowInterceptor> interceptor = std::make_shared<SlowInterceptor>();
    Base::Scope application;
    std::unique_ptr<NavigationService> navigation;

    NavigationTest()
    {
        static const bool registered = [] {
            RegisterTypes();
            qmlRegisterType<NavigationTestView>("Norvane", 1, 0, "NavigationTestView");
            return true;
        }();
        EXPECT_TRUE(registered);
        application.BindInstance<Base::Clock>(clock);
        application.Bind<Base::Tweens>();
        application.Bind<ViewQueues>();
        navigation = std::make_unique<NavigationService>(
            std::make_shared<SceneLoader>(Table(), application, clock, std::make_shared<QmlHost>()));
        living = 0;
        Go("MainScene:Main/Lobby/Home");
    }

    ~NavigationTest() override
    {
        // The service goes first, then Settle deletes the views it has let go; only after that is
        // 0 the right count.
        navigation.reset();
        Settle();
        EXPECT_EQ(living, 0);
    }

    Route Screen(const char* path, const char* goBack = "")
    {
        Route route;
        route.path = QString::fromUtf8(path);
        route.view = QStringLiteral("NavigationLayout");
        route.goBackPath = QString::fromUtf8(goBack);
        return route;
    }
    Route Modal(const char* name, bool isOpaque = false)
    {
        Route route = Screen(name);
        route.isModal = true;
        route.isOpaqueModal = isOpaque;
        return route;
    }

    RouteTable Table()
    {
        Route main = Screen("Main", "MainScene:Main/Lobby/Home");
        main.activateOnStart = true;
        Route game = Screen("Main/Game", "MainScene:Main/Lobby/Home");
        // The same object every time, so that a test can reach the question being asked; Bonus
        // shares it.
        game.interceptor = [this](Base::Scope&) { return interceptor; };
        Route lobby = Screen("Main/Lobby");
        // The lobby is seen only while it is the current screen itself and hides when a child such
        // as Home stands.
        lobby.showHideOnChildNavigation = true;
        Route missing = Screen("Main/Missing");
        missing.view = QStringLiteral("NotThereYet");
        Route bonus = Modal("Bonus");
        bonus.interceptor = game.interceptor;
        return {
            {QStringLiteral("MainScene"),
             {main, lobby, Screen("Main/Lobby/Home"), Screen("Main/Lobby/Events"), game, Screen("Main/Game/Table"),
              missing, Modal("Store", true), Modal("Profile"), Modal("Inbox"), bonus},
             {}},
            {QStringLiteral("LoginScene"), {Screen("Login", "MainScene:Main/Lobby/Home"), Screen("Login/Email")}, {}}};
    }

    void Settle()
    {
        // Two seconds outlast the transitions; no event loop runs here, so views given to
        // deleteLater have to be deleted by hand.
        clock->Advance(2s);
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    }
    void Go(const char* path, std::any payload = {})
    {
        const Base::Task<> task = navigation->NavigateTo(QString::fromUtf8(path), std::move(payload));
        Settle();
        // Result throws what the navigation has thrown, so a faulted task cannot pass unseen.
        task.Result();
    }
    QString Current() const { return navigation->CurrentViewController()->CurrentPath(); }
    static QString TextOf(const ViewControllerPtr& controller)
    {
        return static_cast<const NavigationTestView*>(controller->GetView())->text;
    }
};

TEST_F(NavigationTest, OnlyTheLastControllerGetsThePayload)
{
    // Main, Lobby and Home; later Main, Game and Table, so the count stays at 3.
    EXPECT_EQ(living, 3);
    const Base::LogCapture log;
    Go("MainScene:Main/Game/Table", QStringLiteral("bet"));
    EXPECT_TRUE(log.Contains(QStringLiteral("Main/Game/Table")));
    EXPECT_FALSE(log.Contains(QStringLiteral("bet"))) << "a payload may hold a link's secrets";
    EXPECT_EQ(Current(), u"MainScene:Main/Game/Table");
    EXPECT_EQ(TextOf(navigation->CurrentViewController()), u"bet");
    EXPECT_EQ(living, 3);
    // The star keeps the current screen and opens only the modal behind the #.
    Go("*#Profile", QStringLiteral("me"));
    EXPECT_EQ(Current(), u"MainScene:Main/Game/Table");
    EXPECT_EQ(TextOf(navigation->CurrentModalController()), u"me");
}

TEST_F(NavigationTest, APathThatLeadsNowhereChangesNothing)
{
    // The last path names a real modal, but it belongs to the other scene.
    for (const char* path : {"MainScene:Main/Lobby/Nowhere", "NoScene:Main", "*#NoModal", "MainScene:../../etc#Store",
                             "LoginScene:Login#Store"}) {
        EXPECT_THROW(navigation->NavigateTo(QString::fromUtf8(path)).Result(), NoControllerFoundException) << path;
        EXPECT_EQ(Current(), u"MainScene:Main/Lobby/Home");
    }
    const Base::LogCapture log;
    // Here the route is known and only its layout is not: the task does not fail, a warning is
    // logged and the old screen stays.
    Go("MainScene:Main/Missing");
    EXPECT_EQ(Current(), u"MainScene:Main/Lobby/Home");
    EXPECT_EQ(log.Count(Base::LogLevel::Warning), 1);
    // Requests from outside are held to stricter rules: *#Store is refused here though NavigateTo
    // opens it.
    for (const char* path : {"*#Store", "*", "*#Store#Profile"})
        EXPECT_THROW(navigation->NavigateFromOutside(QString::fromUtf8(path)).Result(), NavigationException) << path;
}

TEST_F(NavigationTest, AnOpaqueModalHidesTheScreensOnceItStands)
{
    const ViewControllerPtr home = navigation->CurrentViewController();
    const Base::Task<> opening = navigation->NavigateTo(QStringLiteral("*#Store"));
    // While the modal is still coming in, the screen behind it has to be seen.
    EXPECT_TRUE(home->GetView()->isVisible());
    Settle();
    EXPECT_FALSE(home->GetView()->isVisible());
    Go("*#Profile");
    Go("*#Store", QStringLiteral("again"));  // open already, but not on top
    EXPECT_EQ(Current(), u"MainScene:Main/Lobby/Home");
    EXPECT_EQ(TextOf(navigation->CurrentModalController()), u"again");
    navigation->CurrentModalController()->GetView()->Exit();
    EXPECT_TRUE(home->GetView()->isVisible());
    EXPECT_TRUE(navigation->IsModalActive(QStringLiteral("Profile")));
    EXPECT_THROW(navigation->CloseModal(QStringLiteral("Store")), NoControllerFoundException);
}

TEST_F(NavigationTest, APayloadOfTheWrongKindIsNoReasonToFall)
{
    const Base::LogCapture log;
    // The view's any_cast throws on an int; the modal opens nevertheless and can still be closed.
    Go("*#Profile", 5);
    EXPECT_EQ(log.Count(Base::LogLevel::Exception), 1);
    EXPECT_TRUE(navigation->IsModalActive(QStringLiteral("Profile")));
    navigation->CurrentModalController()->GetView()->Exit();
    EXPECT_FALSE(navigation->IsModalActive(QStringLiteral("Profile")));
}

TEST_F(NavigationTest, ModalsLeaveOneAfterTheOtherUntilANewOneComes)
{
    const int screens = living;
    // Unlike Settle, lets exactly the given time pass and tells how many views are left.
    const auto pass = [this](Base::Milliseconds time) {
        clock->Advance(time);
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
        return living;
    };
    Go("*#Profile");
    Go("*#Inbox");
    navigation->CloseAllModals();
    // After 600 ms both views still exist, after 900 ms both are gone.
    EXPECT_EQ(pass(600ms), screens + 2);
    EXPECT_EQ(pass(300ms), screens);

    Go("*#Profile");
    navigation->CloseModal(QStringLiteral("Profile"));
    navigation->NavigateTo(QStringLiteral("*#Inbox")).Forget();
    // No time passes here: the new Inbox takes away the leaving Profile at once, else two modals
    // would be counted.
    EXPECT_EQ(pass(0ms), screens + 1);
    navigation->CloseModal(QStringLiteral("Inbox"));  // still coming in
    navigation->NavigateTo(QStringLiteral("*#Inbox")).Forget();
    EXPECT_EQ(pass(0ms), screens + 1);
}

TEST_F(NavigationTest, ModalsOpenAndCloseInAnyOrder)
{
    const int screens = living;
    const QStringList names = {QStringLiteral("Profile"), QStringLiteral("Inbox")};
    constexpr int steps = 5;
    // Five steps of five kinds make 5^5 = 3125 orders, and order is read as a number in base 5
    // from its lowest digit. 0 and 1 open Profile and Inbox, 2 and 3 close them, 4 waits. So 11,
    // digits 1, 2, 0, 0, 0, opens Inbox, finds no Profile to close and asks for Profile three
    // times.
    for (int order = 0; order < 3125; ++order) {  // each step is one of five
        int open = 0;
        for (int step = 0, rest = order; step < steps; ++step, rest /= 5) {
            if (rest % 5 == 4) {
                clock->Advance(150ms);
                continue;
            }
            const QString& name = names[rest % 5 % 2];
            if (rest % 5 < 2)
                navigation->NavigateTo(QStringLiteral("*#") + name).Forget();
            else if (navigation->IsModalActive(name))
                navigation->CloseModal(name);
        }
        Settle();
        for (const QString& name : names)
            open += navigation->IsModalActive(name) ? 1 : 0;
        ASSERT_EQ(living, screens + open) << order;
        navigation->CloseAllModals();
        Settle();
        ASSERT_EQ(living, screens) << order;
    }
}

TEST_F(NavigationTest, BackAsksTheScreenFirst)
{
    Go("MainScene:Main/Game");
    const Base::Task<> first = navigation->GoBack();
    const Base::Task<> second = navigation->GoBack();  // cancels the question
    Settle();
    EXPECT_TRUE(first.IsCompleted() && second.IsCompleted());
    EXPECT_EQ(Current(), u"MainScene:Main/Game");
    const Base::Task<> third = navigation->GoBack();
    // The answer names no path, so the route's own goBackPath, Home, is taken.
    interceptor->answer.TrySetResult(SlowInterceptor::Accepted());
    Settle();
    EXPECT_EQ(Current(), u"MainScene:Main/Lobby/Home");
    const Base::Task<> failing = navigation->NavigateTo(QStringLiteral("MainScene:Main/Game"));
    Settle();
    const Base::Task<> fourth = navigation->GoBack();
    interceptor->answer.TrySetException(Base::ArgumentException());
    EXPECT_THROW(fourth.Result(), Base::ArgumentException);
    // Cancel alone would leave the failed answer in place; only a new Execute gives a task that is
    // not completed.
    navigation->GoBack().Forget();
    EXPECT_FALSE(interceptor->answer.IsCompleted());  // asked again, not only cancelled
    interceptor->Cancel();
}

TEST_F(NavigationTest, AModalMayLeadHome)
{
    Go("*#Profile");
    Go("*#Bonus");
    const Base::Task<> back = navigation->GoBack();
    InterceptorResult home = SlowInterceptor::Accepted();
    // The screen is Home already, so what this path has to do is close both modals.
    home.path = Path(QStringLiteral("MainScene:Main/Lobby/Home"));
    interceptor->answer.TrySetResult(home);
    Settle();
    EXPECT_TRUE(back.IsCompleted());
    EXPECT_FALSE(navigation->CurrentModalController());
    EXPECT_EQ(Current(), u"MainScene:Main/Lobby/Home");
}

TEST_F(NavigationTest, TheSavedStateComesBackWithItsPayloadsAndModals)
{
    EXPECT_THROW(navigation->NavigateToLastSavedState(true).Result(), NoSavedStateFoundException);
    Go("MainScene:Main/Lobby/Events", QStringLiteral("cup"));
    Go("*#Inbox", QStringLiteral("letters"));
    navigation->SaveNavigationState();
    // Closing the modals and changing the scene makes sure that what comes back can come only from
    // the saved state.
    navigation->CloseAllModals();
    Go("LoginScene:Login/Email");
    const Base::Task<> replay = navigation->NavigateToLastSavedState(true);
    Settle();
    EXPECT_TRUE(replay.IsCompleted() && !replay.IsFaulted());
    EXPECT_EQ(Current(), u"MainScene:Main/Lobby/Events");
    EXPECT_EQ(TextOf(navigation->CurrentViewController()), u"cup");
    EXPECT_EQ(TextOf(navigation->CurrentModalController()), u"letters");
}

/// What the player should see after each request, told in the simplest way.
struct ExpectedScreens {
    QString current;
    QStringList modals;

    // Splits the path at the #, so MainScene:Main/Lobby#Store asks for that screen and for Store.
    void Open(const QString& path)
    {
        const QString screen = path.section(QLatin1Char('#'), 0, 0);
        const QString modal = path.section(QLatin1Char('#'), 1);
        // A modal already on top makes the whole request void, even its screen: with Inbox on top
        // of the game, MainScene:Main/Lobby/Home#Inbox leaves the game where it is.
        if (!modal.isEmpty() && !modals.isEmpty() && modals.last() == modal)
            return;
        if (screen != u"*" && screen != current) {
            // Modals stay through a change of screen but not through a change of scene.
            if (screen.section(QLatin1Char(':'), 0, 0) != current.section(QLatin1Char(':'), 0, 0))
                modals.clear();
            current = screen;
        }
        if (!modal.isEmpty()) {
            modals.removeOne(modal);
            modals.append(modal);
        }
    }
    // A modal goes first; without one, the ways back in the route table lead Home, as the test
    // answers the Game screen's question with yes.
    void GoBack()
    {
        if (!modals.isEmpty())
            modals.removeLast();
        else
            current = QStringLiteral("MainScene:Main/Lobby/Home");
    }
};

TEST_F(NavigationTest, EveryWayLeadsWhereItShould)
{
    const QStringList paths = {
        QStringLiteral("MainScene:Main/Lobby/Home"),   QStringLiteral("MainScene:Main/Lobby/Events"),
        QStringLiteral("MainScene:Main/Lobby"),        QStringLiteral("MainScene:Main/Game/Table"),
        QStringLiteral("MainScene:Main/Game"),         QStringLiteral("LoginScene:Login/Email"),
        QStringLiteral("MainScene:Main/Lobby#Store"),  QStringLiteral("MainScene:Main/Lobby/Home#Inbox"),
        QStringLiteral("MainScene:Main/Game#Profile"), QStringLiteral("LoginScene:Login")};
    ExpectedScreens expected{Current(), {}};
    // The fixed seed makes a failure repeatable.
    Base::Random random(11);
    QStringList way;
    for (int round = 0; round < 1000; ++round) {
        for (int i = random.Next(1, 4); i > 0; --i) {  // the later ones come while the first still runs
            way << paths[random.Next(static_cast<int>(paths.size()))];
            expected.Open(way.last());
            navigation->NavigateTo(way.last()).Forget();
            clock->Advance(Base::Milliseconds(random.Next(20)));
        }
        Settle();
        if (random.Next(3) == 0) {
            way << QStringLiteral("back");
            expected.GoBack();
            navigation->GoBack().Forget();
            interceptor->answer.TrySetResult(SlowInterceptor::Accepted());
            Settle();
        }
        ASSERT_EQ(Current(), expected.current) << way.join(u' ').toStdString();
        const ViewControllerPtr top = navigation->CurrentModalController();
        // With no modal open, value is asked for index -1 and gives an empty string, which matches
        // the absent controller.
        ASSERT_EQ(top ? top->ControllerName() : QString(), expected.modals.value(expected.modals.size() - 1));
        // One view for each modal and each part of the path: MainScene:Main/Lobby/Home with Inbox
        // open has two slashes, so 1 + 2 + 1 = 4.
        ASSERT_EQ(living, expected.modals.size() + expected.current.count(u'/') + 1) << way.join(u' ').toStdString();
        // Store is opaque and hides the screens, so their visibility is compared only without it.
        if (!expected.modals.contains(QStringLiteral("Store"))) {
            const ViewController* current = navigation->CurrentViewController().get();
            for (const ViewController* each = current; each; each = each->Parent())
                ASSERT_EQ(each->GetView()->isVisible(), each == current || each->ControllerName() != u"Lobby")
                    << each->ControllerName().toStdString() << " after " << way.join(u' ').toStdString();
        }
        way = {expected.current};
    }
}

TEST_F(NavigationTest, WhoeverHasGoneWantsToGoNowhere)
{
    // Until the new beginning is done, another request is dropped; afterwards the same path works
    // again.
    navigation->BeginAnewAt(QStringLiteral("LoginScene:Login")).Forget();
    navigation->NavigateTo(QStringLiteral("MainScene:Main/Game/Table")).Forget();  // a match that was just found
    Settle();
    EXPECT_EQ(Current(), u"LoginScene:Login");
    Go("MainScene:Main/Game/Table");
    EXPECT_EQ(Current(), u"MainScene:Main/Game/Table");
}

/// Any order of requests, also while others run, leaves one visible way from the root to the current screen.
TEST_F(NavigationTest, RandomRequestsLeaveASoundTree)
{
    const std::vector<const char*> paths = {"MainScene:Main/Lobby/Home",
                                            "MainScene:Main/Lobby/Events",
                                            "MainScene:Main/Game/Table",
                                            "MainScene:Main/Lobby",
                                            "LoginScene:Login/Email",
                                            "*#Store",
                                            "*#Profile",
                                            "MainScene:Main/Lobby/Home#Inbox"};
    Base::Random random(7);
    for (int round = 0; round < 400; ++round) {
        for (int i = random.Next(1, 4); i > 0; --i) {
            if (random.Next(5) == 0)
                navigation->GoBack(random.Next(2) == 0).Forget();
            else
                navigation->NavigateTo(QString::fromUtf8(paths[static_cast<std::size_t>(random.Next(8))])).Forget();
            clock->Advance(Base::Milliseconds(random.Next(300)));
        }
        // A GoBack may have left a question open on the Game screen, and the round cannot settle
        // before it is answered.
        interceptor->answer.TrySetResult(SlowInterceptor::Accepted());
        Settle();
        int active = 0;
        for (const ViewController* controller = navigation->CurrentViewController().get(); controller;
             controller = controller->Parent())
            active += controller->GetView() ? 1 : 0;
        int modals = 0;
        for (const char* name : {"Store", "Profile", "Inbox"})
            modals += navigation->IsModalActive(QString::fromUtf8(name)) ? 1 : 0;
        // More living views would be leaked ones, fewer would be missing from the tree.
        ASSERT_EQ(living, active + modals) << "round " << round << " at " << Current().toStdString();
        ASSERT_EQ(modals > 0, navigation->CurrentModalController() != nullptr);
    }
    Go("MainScene:Main/Lobby/Events");
    EXPECT_EQ(Current(), u"MainScene:Main/Lobby/Events");
}

}  // namespace
}  // namespace Norvane::UI::Navigation

#include "NavigationTest.moc"
