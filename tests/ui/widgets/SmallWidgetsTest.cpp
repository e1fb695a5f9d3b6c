/*
 * Small widgets are created from their layouts on a shared stage and tried one at a time:
 * switches, a time plate, a padlock, a stamp card, links and buttons with a condition. Most tests
 * act on the widget, let time pass and read its state. Requests that leave the widgets, such as
 * opening a link or offering VIP, are collected in `outside`, where the tests count them.
 */
#include "support/PopupServices.h"
#include "ui/widgets/Stage.h"
#include "ui/widgets/gated/ButtonExtVipAndLevelRequired.h"
#include "ui/widgets/indicators/LinkOpener.h"
#include "ui/widgets/indicators/Lockpad.h"
#include "ui/widgets/indicators/StampsContainer.h"
#include "ui/widgets/indicators/TimerPad.h"
#include "ui/widgets/switches/BasicSwitch.h"
#include "ui/widgets/switches/FancyToggleSwitch.h"
#include "ui/widgets/switches/ToggleExt.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Widgets {
namespace {

struct SmallWidgets : testing::Test {
    SmallWidgets()
    {
        Navigation::Route home, game;
        home.path = QStringLiteral("Main");
        game.path = QStringLiteral("Game");
        // The popup services are bound before `Outside` is resolved and before a widget is created
        // from the same scope.
        BindPopupServices(stage.scope, {{QStringLiteral("MainScene"), {home, game}, {}}});
        outside = stage.scope.Resolve<Outside>();
    }
    template <class T>
    T& Make(const char* layout)
    {
        return *stage.host->Create<T>(QString::fromUtf8(layout), stage.scope,
                                      stage.host->Root().LayerItem(Layer::Screens));
    }

    Stage stage;
    std::shared_ptr<Outside> outside;
};

}  // namespace

TEST_F(SmallWidgets, ASwitchTellsItsStateAndEveryChange)
{
    auto& pair = Make<BasicSwitch>("PairSwitch");
    QList<int> told;
    const Base::Disposable listening = pair.OnSwitch().SafeSubscribe([&told](int state) { told << state; });
    pair.OnLeftOptionSelect();
    pair.OnRightOptionSelect();
    pair.OnRightOptionSelect();
    // The second choice of the right side changes nothing, so it is not told.
    EXPECT_EQ(told, (QList<int>{BasicSwitch::LEFT, BasicSwitch::RIGHT}));
}

TEST_F(SmallWidgets, ASlidingSwitchIgnoresHastyTaps)
{
    auto& fancy = Make<FancyToggleSwitch>("SlidingSwitch");
    fancy.Click();
    stage.Pass(700);
    fancy.Click();
    // The second click comes 700 ms after the first and is ignored. At 900 ms the switch accepts
    // clicks again, which shows that the ignored click did not prolong the wait.
    EXPECT_EQ(fancy.State().Value(), FancyToggleSwitch::Right);
    stage.Pass(200);
    fancy.Click();
    EXPECT_EQ(fancy.State().Value(), FancyToggleSwitch::Left);
}

TEST_F(SmallWidgets, AToggleClicksWhoeverChangesIt)
{
    auto& toggle = Make<ToggleExt>("ToggleSwitch");
    // Setting the stored state right after creation makes no sound. Of the three calls below, the
    // click turns the toggle off and the next one turns it on, each with a sound; the last changes
    // nothing and is silent.
    toggle.SetIsChecked(true);  // as stored
    stage.Pass(20);
    toggle.Click();
    toggle.SetIsChecked(true);
    toggle.SetIsChecked(true);
    EXPECT_EQ(stage.device->played.count(QStringLiteral("toggleButton_click")), 2);
}

TEST_F(SmallWidgets, ATimerPadCountsHoursAndMinutes)
{
    auto& pad = Make<TimerPad>("TimerPlate");
    const qint64 now = stage.clock->DeviceTimeMs() / 1000;
    // 7265 seconds are 2 hours, 1 minute and 5 seconds, and the seconds are cut off. After 66
    // more, 7199 are left, which reads 01h 59m.
    pad.Show(now + 7265);
    EXPECT_EQ(pad.timerText(), u"02h 01m");
    stage.Pass(66 * 1000);
    EXPECT_EQ(pad.timerText(), u"01h 59m");
    // 66 of these 96 seconds are already gone, so the moment passes during the next minute. The
    // plate then stays visible at zero; it hides when it is given a moment that has already
    // passed.
    pad.SetTimestamp(now + 96);
    stage.Pass(60 * 1000);
    EXPECT_EQ(pad.timerText(), u"00h 00m");
    EXPECT_EQ(pad.opacity(), 1);
    pad.SetTimestamp(now);
    EXPECT_EQ(pad.opacity(), 0);
}

TEST_F(SmallWidgets, APadlockFallsOffOnce)
{
    auto& lock = Make<Lockpad>("Padlock");
    // The lock is still visible while the task runs, and hidden once it has completed. Keeping the
    // task lets the test see its end.
    const Base::Task<> unlocking = lock.Unlock(false);
    EXPECT_TRUE(lock.isVisible());
    stage.Pass(400);
    EXPECT_TRUE(unlocking.IsCompleted());
    EXPECT_FALSE(lock.isVisible());
    auto& other = Make<Lockpad>("Padlock");
    const Base::Task<> cutOff = other.Unlock(false);
    // The lock is deleted in the middle of its fall. Time then goes on, so that anything still
    // waiting on the animation has to cope with the missing widget.
    delete &other;
    stage.Pass(400);
}

TEST_F(SmallWidgets, StampsFillRowsFromTheTop)
{
    StampsContainer card;
    stage.Put(card, *stage.host->Root().LayerItem(Layer::Screens), {0, 0, 500, 500});
    // Twelve stamps stand in rows of 5, 5 and 2, with the first five already collected. Stamp 5 is
    // therefore the next to be stamped and the first of the second row.
    card.Init(12, 5);
    EXPECT_EQ(card.RowsCount(), 3);
    const auto stamps = card.findChildren<StampCoin*>();
    ASSERT_EQ(stamps.size(), 12);
    EXPECT_FALSE(stamps[5]->isStamped());
    card.CollectStamp();
    EXPECT_TRUE(stamps[5]->isStamped());
    EXPECT_GT(stamps[5]->y(), stamps[4]->y());
    // The gap to the left of stamp 10 equals the gap to the right of stamp 11, so the left edge of
    // one and the right edge of the other add up to the card's width of 500.
    EXPECT_NEAR(stamps[10]->x() + stamps[11]->x() + stamps[11]->width(), 500, 1);  // the short row stands in the middle
    // 5 + 1 + 8 is 14, two more than the card holds. The surplus is ignored and the full card
    // still lights up.
    for (int i = 0; i < 8; ++i)
        card.CollectStamp();
    stage.Pass(2000);
    EXPECT_TRUE(stamps.front()->isGlowing() && stamps.back()->isGlowing());

    // The prize is taken, and the next card comes, while this one lights up.
    card.Init(2, 1);
    card.CollectStamp();
    // A new `Init` may delete the old stamps, so the last one is held by a `QPointer`. It may be
    // gone or still there, but it must not glow after its card was replaced.
    const QPointer<StampCoin> full = card.findChildren<StampCoin*>().back();
    card.Init(5, 0);
    stage.Pass(2000);
    EXPECT_FALSE(full && full->isGlowing());
}

TEST_F(SmallWidgets, LinksLeadToWebPagesOnly)
{
    auto& text = Make<LinkOpener>("LinkText");
    for (const char* link : {"https://example.com/terms", "file:///etc/passwd", "market://details?id=x",
                             "javascript:alert(1)", "https:", "example.com", ""})
        text.Open(QString::fromUtf8(link));
    // A link needs both a web scheme and a host. "https:" has no host, "example.com" no scheme,
    // and the file, market and script links have other schemes, so one request is left.
    EXPECT_EQ(outside->asked, QStringList{QStringLiteral("https://example.com/terms")});
}

TEST_F(SmallWidgets, AVipButtonIsForVipPlayers)
{
    auto& button = Make<ButtonExtVipRequired>("VipButton");
    int clicks = 0;
    QObject::connect(&button, &ButtonExtVipRequired::click, [&clicks] { ++clicks; });
    const auto navigation = stage.scope.Resolve<Navigation::NavigationService>();
    const auto go = [&](const char* path) {
        navigation->NavigateTo(QString::fromUtf8(path)).Forget();
        stage.Pass(1000);
    };
    go("MainScene:Main");
    button.Click();
    // Without membership a click is not passed on. On the main screen it leads to the VIP offer;
    // in a game it shows a toast and the number of requests stays at 1.
    EXPECT_EQ(outside->asked, QStringList{QStringLiteral("vip")});
    go("MainScene:Game");
    button.Click();
    EXPECT_EQ(outside->asked.size(), 1);
    EXPECT_TRUE(stage.host->Root().findChild<Popups::Toast*>());
    EXPECT_EQ(clicks, 0);
    // A membership that ends a minute from now is enough, and the button that already exists
    // follows it.
    outside->membership.OnNext({QStringLiteral("player"), stage.clock->DeviceTimeMs() / 1000 + 60});
    button.Click();
    EXPECT_EQ(clicks, 1);
}

TEST_F(SmallWidgets, ALevelButtonOpensAtItsLevel)
{
    auto& button = Make<ButtonExtVipAndLevelRequired>("LevelButton");
    // Without a call to `Init` no level is required, so the button starts unlocked.
    EXPECT_FALSE(button.isLocked());
    const auto user = stage.scope.Resolve<Domain::Users::FakeCurrentUserDataRepository>();
    user->SignIn(QStringLiteral("player"), 9);
    button.Init(10);
    EXPECT_TRUE(button.isLocked() && !button.isOn());
    // Reaching the level exactly is enough: 9 is below 10 and locks, 10 opens. The button follows
    // the player's data, with no second `Init`.
    user->SignIn(QStringLiteral("player"), 10);
    EXPECT_TRUE(!button.isLocked() && button.isOn());
}

}  // namespace Norvane::UI::Widgets
