/*
 * These tests run a countdown widget against the clock of a stage, which moves on when a test
 * calls `Pass`. A test hands the timer a moment to end at, taken from the server time, either as a
 * number or through an observable, then lets time pass and reads the text, the visibility and the
 * number of completions. The later tests cover what interrupts a countdown: a changed device
 * clock, a hidden parent and an explicit `HideTimer`.
 */
#include "domain/localization/ILocalizationService.h"
#include "ui/navigation/View.h"
#include "ui/widgets/Stage.h"
#include "ui/widgets/timer/FormattedCountDownTimer.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Widgets {

using namespace std::chrono_literals;

namespace {

struct CountDownTest : testing::Test {
    CountDownTest()
    {
        completions = timer->OnCompleted().SafeSubscribe([this] { ++completed; });
    }
    // Turns a distance from now into a moment in server seconds. The timer takes such moments, not
    // lengths, so a negative argument gives one that has passed.
    qint64 In(int seconds) const
    {
        return stage.scope.Resolve<Domain::Utils::TimeService>()->GetServerTimeS() + seconds;
    }
    QString Text() const { return timer->timerText()->text(); }

    mutable Stage stage;
    // Needs `stage`, so it has to stay below it. `completions` is declared last and so goes first,
    // before the counter and the stage that its callback and timer depend on.
    FormattedCountDownTimer* timer = stage.host->Create<FormattedCountDownTimer>(
        QStringLiteral("CountDown"), stage.scope, stage.host->Root().LayerItem(Layer::Screens));
    int completed = 0;
    Base::Disposable completions;
};

TEST_F(CountDownTest, WritesTheTimeThatIsLeft)
{
    // 86405 is 86400 + 5, so a day is split off and 00:00:05 is left; 25509 is 7 * 3600 + 5 * 60 +
    // 9.
    for (const auto& [seconds, text] : {std::pair{86399, "23:59:59"},
                                        {86405, "1 day 00:00:05"},
                                        {2 * 86400 + 3 * 3600 + 15, "2 days 03:00:15"},
                                        {25509, "07:05:09"}}) {
        // The second argument lets a start replace a countdown that is still running. No time
        // passes between the rounds, so without it the first text would stay.
        timer->StartTimerFromLong(In(seconds), true);
        EXPECT_EQ(Text(), QString::fromLatin1(text));
    }
    timer->StartTimerFromLong(In(3 * 86400), true);
    // The new language has to reach the text at once, with no restart and no tick. Arabic has one
    // plural for 3 and another form for 30, hence the two checks.
    stage.scope.Resolve<Domain::Localization::ILocalizationService>()->SetLanguage(QStringLiteral("ar")).Forget();
    EXPECT_EQ(Text(), QStringLiteral("3 أيام 00:00:00"));
    timer->StartTimerFromLong(In(30 * 86400), true);
    EXPECT_EQ(Text(), QStringLiteral("30 يوم 00:00:00"));
}

TEST_F(CountDownTest, IsRightAgainWhenTheDevicesClockWasSet)
{
    const auto time = stage.scope.Resolve<Domain::Utils::TimeService>();
    for (const std::chrono::hours change : {-2h, 2h}) {
        timer->StartTimerFromLong(In(3600), true);
        const qint64 now = time->GetServerTimeMs();
        // The device clock jumps while the real wait is one second. The date header below then
        // reports the server time as `now` + 1000, from which the time service can work out its
        // offset again.
        stage.clock->SetDeviceTimeMs(stage.clock->DeviceTimeMs() + Base::Milliseconds(change).count());
        stage.Pass(1000);
        const QDateTime serverTime = QDateTime::fromMSecsSinceEpoch(now + 1000, Qt::UTC);
        time->SetDateHeaderValue(QLocale::c().toString(serverTime, QStringLiteral("ddd, dd MMM yyyy HH:mm:ss 'GMT'")));
        stage.Pass(1000);
        // Two passes of 1000 ms leave 3600 - 2 = 3598 seconds, whichever way the clock was set.
        EXPECT_EQ(Text(), u"00:59:58");
    }
}

TEST_F(CountDownTest, TellsOfItsEndOnce)
{
    const Base::BehaviorSubject<qint64> expireAt(In(3));
    std::vector<qint64> followed;
    // Skips the value held at the moment of subscribing, so that the list starts with the
    // countdown itself.
    const auto following = timer->CountDownTime().Skip(1).SafeSubscribe(
        [&](std::chrono::seconds left) { followed.push_back(left.count()); });
    timer->StartTimerFromObservable(expireAt);
    stage.Pass(1000);
    timer->StartTimerFromLong(In(100));  // not while it counts
    // The same moment sent again does not restart the count: 3 appears once in `followed`.
    expireAt.OnNext(expireAt.Value());
    stage.Pass(2500);
    EXPECT_EQ(Text(), u"00:00:00");
    // After 3.5 seconds the text is already at zero, but the completion comes later, within the
    // next pass.
    EXPECT_EQ(completed, 0);
    stage.Pass(5000);
    EXPECT_EQ(completed, 1);
    EXPECT_TRUE(timer->isVisible());
    EXPECT_EQ(followed, (std::vector<qint64>{3, 2, 1, 0}));

    expireAt.OnNext(In(10));
    stage.Pass(1000);
    expireAt.OnNext(In(20));  // takes the other's place
    // 16 seconds after the first of these two moments was set, its 10 seconds are over, but the
    // second one ends at 1 + 20 = 21. A completion here would mean that the replaced countdown was
    // still alive.
    stage.Pass(15000);
    EXPECT_EQ(completed, 1);
    timer->StartTimerFromLong(In(2), true);
    EXPECT_EQ(followed.back(), 2);
    // The forced start has cut the timer off from the observable. If it still listened, it would
    // now count to 60 and the second completion would not come within 4 seconds.
    expireAt.OnNext(In(60));
    stage.Pass(4000);
    EXPECT_EQ(completed, 2);
}

TEST_F(CountDownTest, HidesWhenTheMomentHasPassed)
{
    timer->StartTimerFromLong(In(-1));
    EXPECT_FALSE(timer->isVisible());
    timer->StartTimerFromLong(In(5));
    EXPECT_TRUE(timer->isVisible());
    timer->HideTimer();
    EXPECT_FALSE(timer->IsTimerStarted());
    stage.Pass(10000);
    // Hiding ends the countdown without completing it, even after its moment has gone by.
    EXPECT_EQ(completed, 0);
}

TEST_F(CountDownTest, GoesOnWhenItsTabIsShownAgain)
{
    QQuickItem tab(stage.host->Root().LayerItem(Layer::Screens));
    timer->setParentItem(&tab);
    timer->StartTimerFromLong(In(20));
    tab.setVisible(false);
    stage.Pass(5000);
    EXPECT_FALSE(timer->IsTimerStarted());
    tab.setVisible(true);
    // The end moment is kept while the tab is hidden, so the text is right as soon as the tab
    // shows, before any tick: 20 - 5 = 15.
    EXPECT_EQ(Text(), u"00:00:15");
    stage.Pass(1000);
    EXPECT_EQ(Text(), u"00:00:14");
    timer->HideTimer();
    tab.setVisible(false);
    tab.setVisible(true);
    // A countdown ended by `HideTimer` must not be revived by its parent becoming visible.
    EXPECT_FALSE(timer->IsTimerStarted());
    // The tab is a local and goes before the timer, so the timer leaves it first.
    timer->setParentItem(nullptr);
}

TEST_F(CountDownTest, GoesOnUnderAnotherScreen)
{
    Navigation::View screen(stage.host->Root().LayerItem(Layer::Screens));
    screen.Construct(stage.scope);
    timer->setParentItem(&screen);
    timer->StartTimerFromLong(In(20));
    screen.Hide();
    stage.Pass(5000);
    screen.Show();
    EXPECT_EQ(Text(), u"00:00:15");
    screen.Hide();
    timer->HideTimer();
    EXPECT_FALSE(timer->IsTimerStarted());
    timer->setParentItem(nullptr);
}

}  // namespace
}  // namespace Norvane::UI::Widgets
