/*
 * Balance widgets and reward flights are tested together, since a flight reports its amount on a
 * balance. The fixture signs a player in with a known wallet and opens the main screen; each test
 * then creates the balances it needs and changes the wallet, navigates or starts a flight. Results
 * are read from the amount pads, the sounds the device was asked to play and the store tabs that
 * the navigator noted.
 */
#include "ui/widgets/Stage.h"
#include "ui/widgets/balance/BaseBalance.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Widgets {
namespace {

QString Q(const char* text) { return QString::fromLatin1(text); }

// Builds one scene with a main screen that opens on start and two modals over it. The tests need
// both, because a tap on a balance acts differently in the store, in another modal and with none
// open.
Navigation::RouteTable Modals()
{
    const auto modal = [](const char* name) {
        Navigation::Route route;
        route.path = Q(name);
        route.view = Q("EmptyModal");
        route.isModal = true;
        return route;
    };
    Navigation::Route main;
    main.path = Q("Main");
    main.view = Q("EmptyModal");
    main.activateOnStart = true;
    return {{Q("MainScene"), {main, modal("Store"), modal("Inbox")}, {}}};
}

struct RewardsTest : testing::Test {
    // The wallet is filled before a balance exists, so a new balance starts from 1500 and has no
    // change to report.
    RewardsTest()
    {
        player->SignIn(Q("me"));
        player->wallet.OnNext({1500, 40});
        player->skippiesEnabled = true;
        Go("MainScene:Main");
    }
    template <class T>
    T* Show(const char* layout)
    {
        return stage.host->Create<T>(Q(layout), stage.scope, stage.host->Root().LayerItem(Layer::Screens));
    }
    void Go(const char* path)
    {
        navigation->NavigateTo(Q(path)).Forget();
        stage.Pass(1000);
    }
    // Lists the amounts of the pads that hang on the balance at this moment, sign included. An
    // empty list means that none is showing.
    static QStringList PadsOn(const BaseBalance& balance)
    {
        QStringList amounts;
        for (QQuickItem* child : balance.GetBalanceAmountTextPos()->childItems())
            if (const auto* pad = qobject_cast<CurrencyPad*>(child))
                amounts << pad->amount();
        return amounts;
    }

    // Comes first because the members below are resolved from its scope.
    Stage stage{Modals()};
    std::shared_ptr<Domain::Users::FakeCurrentUserDataRepository> player =
        stage.scope.Resolve<Domain::Users::FakeCurrentUserDataRepository>();
    std::shared_ptr<Navigation::NavigationService> navigation = stage.scope.Resolve<Navigation::NavigationService>();
    std::shared_ptr<StandingNavigator> navigator = stage.scope.Resolve<StandingNavigator>();
    std::shared_ptr<RewardAnimationService> rewards = stage.scope.Resolve<RewardAnimationService>();
};

TEST_F(RewardsTest, ABalanceTellsWhatWasSpent)
{
    const auto* chips = Show<MyBalance>("ChipsPurse");
    player->wallet.OnNext({2000, 40});
    EXPECT_EQ(chips->balanceAmountText()->text(), u"2,000");
    // A gain changes the number but puts up no pad; a reward flight announces its own gain.
    EXPECT_EQ(PadsOn(*chips), QStringList());
    player->SignOut();
    // The empty wallet of a signed-out player must not be taken for spending. The pad compares
    // 1500 with the last amount of the signed-in player, 2000, and so reads -500.
    player->wallet.OnNext({});
    player->SignIn(Q("me"));
    player->wallet.OnNext({1500, 40});
    EXPECT_EQ(PadsOn(*chips), QStringList(Q("-500")));
    EXPECT_EQ(chips->balanceAmountText()->text(), u"1,500");
    stage.Pass(2400);
    EXPECT_EQ(PadsOn(*chips), QStringList());
}

TEST_F(RewardsTest, ABalanceLeadsToTheStore)
{
    using Domain::Store::StoreTabs;
    const auto* chips = Show<MyBalance>("ChipsPurse");
    const auto* skippies = Show<SkippiesBalance>("SkippiesPurse");
    int turned = 0;
    QObject::connect(skippies, &SkippiesBalance::onSkippiesBalanceClicked, [&] { ++turned; });
    // Clicks the balance and returns the store tabs opened by this click alone, hence the
    // clearing. It also checks that the number of sounds equals the number of tabs, so a click
    // that leads nowhere is silent.
    const auto tap = [this](const BaseBalance& balance) {
        const qsizetype sounds = stage.device->played.size();
        navigator->storeTabs.clear();
        balance.balanceButton()->Click();
        EXPECT_EQ(stage.device->played.size() - sounds, qsizetype(navigator->storeTabs.size()));
        return navigator->storeTabs;
    };
    // On the main screen the chips lead nowhere, while the skippies open their tab.
    EXPECT_EQ(tap(*chips), std::vector<StoreTabs>());
    EXPECT_EQ(tap(*skippies), std::vector{StoreTabs::Skippies});
    Go("*#Store");
    EXPECT_EQ(tap(*chips), std::vector<StoreTabs>());
    EXPECT_EQ(turned, 0);
    EXPECT_EQ(tap(*skippies), std::vector<StoreTabs>());
    // Inside the store the skippies balance emits its signal and opens nothing, since the store is
    // already there.
    EXPECT_EQ(turned, 1);
    Go("*#Inbox");
    EXPECT_EQ(tap(*chips), std::vector{StoreTabs::Store});
    // From another modal the chips do lead to the store, and that modal is closed on the way.
    EXPECT_FALSE(navigation->CurrentModalController());

    player->skippiesEnabled = false;
    EXPECT_FALSE(Show<SkippiesBalance>("SkippiesPurse")->isVisible());
}

TEST_F(RewardsTest, CoinsFlyOneByOneAndAreHeardLanding)
{
    const auto* chips = Show<MyBalance>("ChipsPurse");
    int hits = 0;
    int completions = 0;
    RewardAnimationSettings settings;
    settings.startTransform = stage.host->Root().LayerItem(Layer::Screens);
    settings.endTransform = chips->GetBalanceAmountTextPos();
    settings.onCollisionCallback = [&] { ++hits; };
    settings.onCompleteCallback = [&] { ++completions; };
    settings.hasPad = true;
    settings.rewardAmount = 250;
    // `QPointer` becomes null if the flight is deleted, so holding it does not depend on how long
    // the flight lives.
    QPointer<ParticlesWithMagnet> flight = rewards->ShowWithAnimation(settings);
    EXPECT_EQ(PadsOn(*chips), QStringList(Q("+250")));
    stage.Pass(850);
    // Coins leave one after another: nine are in the air after 850 ms and the tenth has joined by
    // 950.
    EXPECT_EQ(flight->particles().size(), 9);
    stage.Pass(100);
    EXPECT_EQ(flight->particles().size(), 10);
    stage.Pass(2000);
    EXPECT_EQ(hits, 10);
    EXPECT_EQ(completions, 1);
    EXPECT_EQ(PadsOn(*chips), QStringList());
    const QStringList& played = stage.device->played;
    // Stops the test if the count is off, because the lines below read single entries of the list.
    ASSERT_EQ(played.size(), 12);
    EXPECT_EQ(played[0], u"coinCollection_start");
    EXPECT_EQ(played[1], u"coinCollection_first_coin");
    EXPECT_TRUE(played[2].startsWith(u"coinCollection_coins_"));
    EXPECT_EQ(played.last(), u"coinCollection_last_coin");

    rewards->ShowWithAnimation(settings);
    stage.Pass(1200);
    rewards->HideAllParticles();
    stage.Pass(2000);
    // The counters run on from the first flight's 10 hits and 1 completion. Fewer than 20 means
    // that coins were removed before landing, and a flight cut short neither completes nor leaves
    // its pad behind.
    EXPECT_LT(hits, 20);
    EXPECT_EQ(completions, 1);
    EXPECT_EQ(PadsOn(*chips), QStringList());
}

TEST_F(RewardsTest, SkippiesFindTheirBalance)
{
    // No balance is on the screen yet and no target is given, so this reward has nowhere to
    // appear. It must not turn up later on the balance created next.
    rewards->ShowWithoutAnimation(5, ParticlesType::Skippies, nullptr, true);
    const auto* skippies = Show<SkippiesBalance>("SkippiesPurse");
    rewards->ShowWithoutAnimation(5, ParticlesType::Skippies, nullptr, false);
    rewards->ShowWithoutAnimation(5, ParticlesType::Cup, skippies->GetBalanceAmountTextPos(), false);
    // With no target the second reward finds the skippies balance by itself. The cups are given
    // the same place but add no pad, so a single +5 is left.
    EXPECT_EQ(PadsOn(*skippies), QStringList(Q("+5")));

    RewardAnimationSettings settings;
    settings.type = ParticlesType::Skippies;
    // A flight without a starting point is refused with an exception. A missing end is accepted,
    // because the balance for the type can be looked up.
    EXPECT_THROW(rewards->ShowWithAnimation(settings), Base::ArgumentException);
    settings.startTransform = stage.host->Root().LayerItem(Layer::Screens);
    EXPECT_TRUE(rewards->ShowWithAnimation(settings));
}

}  // namespace
}  // namespace Norvane::UI::Widgets
