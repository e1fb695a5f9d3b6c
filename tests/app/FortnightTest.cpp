// Two weeks of a player who comes every day.

#include "app/TappedEvening.h"
#include "domain/bonuses/ICashbackRepository.h"
#include "domain/bonuses/IVideoDeltaBannerRepository.h"
#include "domain/gamesetup/gamesplayclient/IGamesPlayClientService.h"
#include "domain/services/AppLifecycleService.h"
#include "screens/bonuses/AdminBonusView.h"
#include "screens/bonuses/CashbackView.h"
#include "screens/bonuses/FreeCoinsTileView.h"
#include "screens/bonuses/RegAdventBonusView.h"
#include "screens/bonuses/SocialProgressiveBonusView.h"
#include "screens/bonuses/StampCardStorePopupView.h"
#include "screens/bonuses/VideoBonusView.h"
#include "screens/challenges/ChallengeBox.h"
#include "screens/challenges/ChallengesView.h"
#include "screens/lobby/TopBarView.h"
#include "screens/notifications/TopBarNotification.h"
#include "screens/store/SkippiesView.h"
#include "screens/store/StoreView.h"
#include "screens/store/VideoShopChipsView.h"
#include "support/Campaigns.h"
#include "ui/popups/XpBoosterActivatedPopup.h"
#include "ui/widgets/chests/MiniGameView.h"

#include <gtest/gtest.h>
#include <QElapsedTimer>
#include <QRegularExpression>

namespace Norvane::App {

using namespace Domain::Bonuses;
using namespace Domain::GameSetup::GamesPlayClient;
using Domain::Users::ICurrentUserDataRepository;
using Standin::Deed;
using UI::Widgets::MiniGameView;

namespace {

/// Comes every morning and takes whatever the game gives.
struct DailyGuest : TappedEvening {
    // The campaigns are copied into the phone before they are moved into the member, because a
    // base class is initialised before the members. The promised wallet starts as a copy of the
    // account's, which the base class has set up by then.
    explicit DailyGuest(std::shared_ptr<UI::Campaigns> itsCampaigns = std::make_shared<UI::Campaigns>())
        : TappedEvening({.welcomesPlayers = true}, SmallPhone(itsCampaigns)),
          campaigns(std::move(itsCampaigns)),
          promised(account->wallet)
    {
    }
    static Phone SmallPhone(const std::shared_ptr<UI::Campaigns>& campaigns)
    {
        Phone phone;
        // Half the default size each way, so the buttons have to be within reach on a small screen
        // too.
        phone.size = {270, 480};
        phone.install = [campaigns](Base::Scope& scope) {
            scope.BindInstance<Domain::Analytics::IBrazeSdk>(campaigns);
        };
        return phone;
    }

    /// The screens have promised him what he has, and he has nothing else.
    void ExpectPaid(const char* giver)
    {
        // Three wallets have to agree: the backend's, the one the game shows, and the sum of what
        // the screens have promised. The result of the wait is ignored on purpose, as the checks
        // below tell which of them differs. A failed one returns, so only what was paid correctly
        // is counted.
        const auto user = game.Get<ICurrentUserDataRepository>();
        Until([&] { return account->wallet == promised && *user->Wallet().Latest() == promised; });
        ASSERT_EQ(account->wallet.chips, promised.chips) << giver;
        ASSERT_EQ(account->wallet.skippies, promised.skippies) << giver;
        ASSERT_EQ(*user->Wallet().Latest(), promised) << giver;
        ++taken[giver];
    }
    static int NumberIn(QString text)
    {
        static const QRegularExpression other(QStringLiteral("[^0-9]"));
        // Drops whatever is not a digit: "1,900" becomes 1900. A text without digits gives 0, and
        // a minus sign is lost, so callers subtract costs themselves.
        return text.remove(other).toInt();
    }

    /// Layouts move in real time, and a finger misses what moves.
    static void AwaitRest(const QQuickItem& item)
    {
        QPointF place;
        // Compares the place in the scene with that of 50 real milliseconds before, and ends once
        // both are the same. The game's clock does not move meanwhile.
        do {
            place = item.mapToScene({});
            QElapsedTimer time;
            time.start();
            while (time.elapsed() < 50)
                QCoreApplication::processEvents();
        } while (item.mapToScene({}) != place);
    }

    /// Tells him how something works, for the first time.
    void Learn()
    {
        // Searched from the root, as the explanation lies over the screen it belongs to. Where
        // there is none, as on later visits, this does nothing.
        const auto gotIt = [this] { return Button(&Root(), "PIGGY_BANK/TUTORIAL_VIEW/GOT_IT"); };
        if (!gotIt())
            return;
        Tap(gotIt());
        ASSERT_TRUE(game.Reaches([&] { return !gotIt(); }, 1s));
    }
    /// Whatever lies over the lobby goes.
    void GoHome()
    {
        // What celebrates something over a screen takes the key first, and fades away in real time.
        QElapsedTimer patience;
        // One press of the key may close only one layer, so it is repeated for up to five real
        // seconds. The check after the loop then tells whether everything has gone.
        for (patience.start(); game.Navigation().CurrentModalController() && patience.elapsed() < 5000;) {
            game.PressEscape();
            Pass(500ms);
        }
        ASSERT_FALSE(game.Navigation().CurrentModalController());
        ASSERT_TRUE(Until([&] { return !Find<UI::Popups::XpBoosterActivatedPopup>(); }));
        // Banners do not go by that key. Each is closed by its own button until no more is found.
        while (const auto* banner = Find<UI::Notifications::TopBarNotification>()) {
            Tap(Button(banner, "close"));
            Pass(500ms);
        }
    }
    UI::Lobby::TopBarView& TopBar() { return *Find<UI::Lobby::TopBarView>(); }

    // ---- what there is

    void TakeGifts(const QVariantList& gifts, const QQuickItem* button, const char* giver)
    {
        // The amounts are read before the tap, while the screen still shows them. Boosters and VIP
        // time are not in the wallet, so their kinds are remembered and looked up in the profile
        // after the payment.
        QStringList kinds;
        for (const QVariant& entry : gifts) {
            const QVariantMap gift = entry.toMap();
            const int amount = NumberIn(gift[QStringLiteral("text")].toString());
            kinds << gift[QStringLiteral("kind")].toString();
            if (kinds.back() == u"chips")
                promised.chips += amount;
            else if (kinds.back() == u"skippies")
                promised.skippies += amount;
        }
        Tap(button);
        ExpectPaid(giver);
        const auto user = game.Get<ICurrentUserDataRepository>();
        EXPECT_TRUE(!kinds.contains(u"booster") || user->XpBoosterActive());
        EXPECT_TRUE(!kinds.contains(u"vip") || user->Profile().Latest()->vip.GetExpireAt() > backend.NowSeconds());
    }

    void OpenDayOfCalendar()
    {
        // Once the button is gone there is nothing more to open, so the later days of the
        // fortnight pass without a gift.
        const auto* button = TopBar().regAdventBonusButton();
        if (!button->isVisible())
            return;
        ASSERT_TRUE(button->isReady());
        Tap(button);
        const auto* calendar = Await<UI::Bonuses::RegAdventBonusView>();
        ASSERT_TRUE(calendar);
        // The number of days opened so far is also the index of today's: 0 on the first day, 6 on
        // the seventh and last.
        const int day = taken["calendar"];
        if (day == 6)
            Show(QStringLiteral("calendar-last-day"));
        TakeGifts(calendar->days()[day].toMap()[QStringLiteral("gifts")].toList(), Button(calendar), "calendar");
    }

    void OpenChest(const char* giver)
    {
        ASSERT_TRUE(Until([&] {
            const auto* chests = Find<MiniGameView>();
            return chests && chests->areChestsOn();
        })) << giver;
        const auto* chests = Find<MiniGameView>();
        Tap(chests, {0.5, 0.47});
        // What the chest holds shows only after the tap, so unlike other gifts it is added to the
        // promise afterwards. The wallet is compared once the chests have gone.
        ASSERT_TRUE(Until([&] { return !chests->rewardText().isEmpty(); })) << giver;
        promised.chips += NumberIn(chests->rewardText());
        ASSERT_TRUE(Until([&] { return !Find<MiniGameView>(); }));
        ExpectPaid(giver);
    }

    void TakeFreeCoins()
    {
        const auto* tile = Find<UI::Bonuses::FreeCoinsTileView>();
        ASSERT_TRUE(tile->isReady());
        Tap(tile);
        const auto* films = Await<UI::Bonuses::VideoBonusView>();
        const auto* trail = Await<UI::Bonuses::SocialProgressiveBonusView>();
        ASSERT_TRUE(films && trail);
        for (qsizetype box = 0; box < films->boxes().size(); ++box) {
            ASSERT_TRUE(Until([&] { return Button(films) != nullptr; }));
            // Where the button asks for skippies the film is paid for with them. That is read
            // before the tap, which may change what the button offers next.
            promised.skippies -= films->action() == u"skippies" ? films->skippiesCost() : 0;
            Tap(Button(films));
            OpenChest("film");
        }
        while (trail->buttonState() != u"done") {
            ASSERT_TRUE(Until([&] { return trail->buttonState() == u"claim"; }));
            promised.chips += NumberIn(trail->rewardAmount());
            // The amount is part of the label, so this finds the button of the very step whose
            // reward has just been added.
            const QString collect = QStringLiteral("Collect ") + trail->rewardAmount();
            Tap(Button(trail, [&](const QQuickItem& button) { return button.property("text").toString() == collect; }));
            ExpectPaid("coin trail");
            // The next step becomes claimable only after a while, so half an hour passes after
            // each. With four steps a day that makes two hours.
            Sleep(30min);
        }
        EXPECT_FALSE(tile->isReady());
        EXPECT_GT(tile->timeLeft(), u"10") << "in hours: there is nothing before tomorrow";
    }

    void GoShopping()
    {
        Tap(TopBar().buyCoinsButton());
        const auto* offer = Await<UI::Store::VideoShopChipsView>();
        ASSERT_TRUE(offer);
        Learn();
        for (int film = 0; film < 3; ++film) {
            ASSERT_TRUE(Until([&] { return offer->isBonusAvailable(); }));
            promised.chips += NumberIn(offer->reward());
            // A film costs skippies only when the offer says they can be used; otherwise it adds
            // chips and takes nothing.
            promised.skippies -= offer->canUseSkippies() ? offer->skippiesCost() : 0;
            Tap(offer);
            ExpectPaid("film in the store");
        }
        Find<UI::Store::StoreView>()->tabSelector()->Tap(2);
        const ButtonExt* pack = nullptr;
        // The cards of the newly chosen tab may not be there yet. The condition itself keeps the
        // one it has found.
        ASSERT_TRUE(game.Reaches([&] { return (pack = ProductCard("skippies-1")) != nullptr; }, 1s));
        const QVariantMap product = pack->property("product").toMap();
        // A purchase moves both currencies, and both are checked in one go: the price leaves the
        // chips, the amount joins the skippies.
        promised.chips -= NumberIn(product[QStringLiteral("price")].toString());
        promised.skippies += NumberIn(product[QStringLiteral("amount")].toString());
        Tap(pack);
        ExpectPaid("purchase");
        ASSERT_TRUE(Until([&] { return !Find<UI::Store::StoreView>()->isCelebrating(); }));
        // Three films are all there is for a day.
        EXPECT_FALSE(offer->isBonusAvailable());
        const auto* card = Find<UI::Bonuses::StampCardStorePopupView>();
        // The card is full only on some days: the fourteen purchases of the fortnight fill it
        // twice.
        if (!card->isFull())
            return;
        const auto* collect = Button(card, "BUTTON/COLLECT");
        ASSERT_TRUE(collect);
        // The button may still be moving in real time, and a tap would then miss it.
        AwaitRest(*collect);
        Tap(collect);
        OpenChest("stamp card");
        EXPECT_FALSE(card->isFull());
    }
    const ButtonExt* ProductCard(const char* id)
    {
        // Goes by the product's id, not by its place or label. Null while the card has not been
        // made.
        return Button(Find<UI::Store::SkippiesView>(), [id](const QQuickItem& card) {
            return card.property("product").toMap()[QStringLiteral("id")].toString() == QLatin1String(id);
        });
    }

    /// An evening at the tables. After some a present waits at home.
    void Play()
    {
        const auto piggyBank = game.Get<ICashbackRepository>()->GetCashback();
        const int saved = piggyBank.Latest()->accumulatedAmount;
        // Reports two games, a win and 2500 chips won straight to the backend instead of playing.
        // The chips are only a deed to be counted: the promise is not raised, so the wallet must
        // not grow by them.
        for (const auto& [deed, amount] : {std::pair(Deed::Kind::PlayGame, 1), std::pair(Deed::Kind::PlayGame, 1),
                                           std::pair(Deed::Kind::WinGame, 1), std::pair(Deed::Kind::WinChips, 2500)})
            backend.deeds.OnNext({*account, deed, amount, QStringLiteral("draw"), {}});
        // These deeds save 350 more, up to a ceiling of 1000: 0 becomes 350, but 700 becomes 1000
        // and not 1050.
        const int now = std::min(saved + 350, 1000);
        ASSERT_TRUE(game.Reaches([&] { return piggyBank.Latest()->accumulatedAmount == now; }, 1s));
        Pass(1s);
        // The present does not come each day; over the fortnight it is expected once.
        if (const auto* present = Find<UI::Bonuses::AdminBonusView>())
            TakeGifts(present->gifts(), Button(present, "BUTTON/COLLECT"), "present");
    }
    void BreakPiggyBank()
    {
        const auto* button = TopBar().cashbackButton();
        if (!button->isReady())
            return;
        Tap(button);
        const auto* bank = Await<UI::Bonuses::CashbackView>();
        ASSERT_TRUE(bank && bank->isClaimable());
        Learn();
        // Only the part before the slash is what has been saved; the part after it would otherwise
        // be read into the same number.
        promised.chips += NumberIn(bank->progressText().section(QLatin1Char('/'), 0, 0));
        // It takes three taps to break the bank, with a little time between them. The payment is
        // checked only after the last.
        for (int blow = 0; blow < 3; ++blow) {
            Tap(bank->money());
            Pass(100ms);
        }
        ExpectPaid("piggy bank");
        EXPECT_FALSE(button->isReady());
    }
    void TakeMissions()
    {
        Tap(Button(&Root(), "NAVIGATION_BAR/MISSIONS"));
        const auto* missions = Await<UI::Challenges::ChallengesView>();
        ASSERT_TRUE(missions);
        const std::array badges{missions->dailyBadge(), missions->weeklyBadge()};
        for (std::size_t tab = 0; tab < badges.size(); ++tab) {
            missions->tabs()->Tap(static_cast<int>(tab));
            // A tab's badge stays visible as long as something on it can be claimed, so the loop
            // needs no count of its own.
            while (badges[tab]->isVisible()) {
                const QQuickItem* claim = nullptr;
                ASSERT_TRUE(
                    game.Reaches([&] { return (claim = Button(missions, "CHALLENGES/CLAIM_BUTTON")) != nullptr; }, 1s));
                // Climbs from the button to the box that encloses it, because the reward is
                // written there. The button has to lie inside such a box for this to end.
                const QQuickItem* box = claim;
                while (!qobject_cast<const UI::Challenges::ChallengeBox*>(box))
                    box = box->parentItem();
                promised.chips += NumberIn(box->property("reward").toString());
                Tap(claim);
                ExpectPaid("mission");
                // Until this box has gone the next search could find the same button again and
                // count its reward twice.
                ASSERT_TRUE(Until([&] { return !box->isVisible(); }));
            }
        }
        Tap(Button(&Root(), "NAVIGATION_BAR/HOME"));
    }
    void FollowCampaign()
    {
        const auto banner = game.Get<IVideoDeltaBannerRepository>()->GetVideoDeltaBanner().AsTask();
        ASSERT_TRUE(Ends(banner));
        Pass(5s);  // for the next film
        promised.chips += banner.Result().rewardAmount;
        // Taken off only if he can afford it; with too few skippies the film is expected to cost
        // nothing.
        promised.skippies -= promised.skippies >= banner.Result().skippiesCost ? banner.Result().skippiesCost : 0;
        // Stands for a tap on the campaign's message: the game hears of it through the same object
        // that is bound as its campaign SDK.
        campaigns->clicks.OnNext({{}, QStringLiteral("video")});
        ExpectPaid("campaign");
    }
    /// A match that brings him a new level.
    void RiseALevel()
    {
        // The line that the night has broken comes back in real time.
        ASSERT_TRUE(game.Reaches(
            [&] {
                // A match can begin only with a client that is connected and idle.
                const auto client = game.Get<IGamesPlayClientService>()->CurrentPlayClient();
                return client && client->CurrentState() == EGameClientState::Idle;
            },
            1s));
        const int level = account->claimedLevel;
        game.Begin({QStringLiteral("block"), 2, 50, true});
        ASSERT_TRUE(game.ComesTo(QStringLiteral("MatchSummary")));
        // The account has to go beyond the level it had before the match, and to have claimed all
        // it has reached.
        ASSERT_TRUE(Until([&] { return account->claimedLevel > level; }));
        EXPECT_EQ(account->claimedLevel, account->xp.level);
        // A real match moves chips in ways no screen has promised, so here the game's wallet is
        // compared with the account's alone. That is also why this comes after the daily counts.
        const auto wallet = game.Get<ICurrentUserDataRepository>()->Wallet();
        EXPECT_TRUE(Until([&] { return *wallet.Latest() == account->wallet; }));
    }

    void Sleep(std::chrono::seconds span)
    {
        const auto lifecycle = game.scope.Resolve<Domain::Services::AppLifecycleService>();
        // The device's time jumps in one go while the game is paused, as on a phone that lies
        // asleep. The two seconds after waking let the game catch up.
        lifecycle->SetPaused(true);
        clock->SetDeviceTimeMs(clock->DeviceTimeMs() + Base::Milliseconds(span).count());
        lifecycle->SetPaused(false);
        Pass(2s);
    }
    /// Until eight o'clock. Every third night the device ends the game.
    void SleepUntilMorning(int day)
    {
        constexpr qint64 dayLength = 24 * 60 * 60;
        const qint64 now = backend.NowSeconds();
        // Goes to the next midnight and eight hours on. At 10:00 that is 14 + 8 = 22 hours, and at
        // 01:00 it is 23 + 8 = 31. Each night thus crosses exactly one midnight and counts as one
        // new day.
        Sleep(std::chrono::seconds((now / dayLength + 1) * dayLength + 8 * 60 * 60 - now));
        // The game starts anew after days 3, 6, 9 and 12; on the other nights it merely wakes up.
        if (day % 3 != 0)
            return;
        game.Start();
        Pass(1s);
        ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
        Pass(2s);
    }

    std::shared_ptr<UI::Campaigns> campaigns;
    Domain::Profile::Wallet promised;
    std::map<std::string, int> taken;  ///< how often he has got something, by its giver
};

}  // namespace

TEST(Fortnight, BringsEveryBonusOnceToWhoeverComesDaily)
{
    DailyGuest guest;
    ASSERT_TRUE(guest.isAtHome);
    // The seed comes from the environment and is 0 when FIRST is not set. Another value tries the
    // visits in another order.
    Base::Random chance(qEnvironmentVariableIntValue("FIRST"));
    for (int day = 1; day <= 14; ++day) {
        SCOPED_TRACE(day);
        std::vector steps{&DailyGuest::OpenDayOfCalendar, &DailyGuest::TakeFreeCoins, &DailyGuest::GoShopping,
                          &DailyGuest::Play};
        chance.Shuffle(steps);
        // These two stay behind the shuffled steps, because they collect what the deeds of Play()
        // have brought.
        steps.insert(steps.end(), {&DailyGuest::BreakPiggyBank, &DailyGuest::TakeMissions});
        // The campaign is followed twice on one day, and both times have to pay.
        if (day == 4)
            steps.insert(steps.end(), {&DailyGuest::FollowCampaign, &DailyGuest::FollowCampaign});
        for (const auto step : steps) {
            guest.GoHome();
            (guest.*step)();
            // A failed ASSERT leaves only the step it stands in, so the test has to stop here by
            // itself. Otherwise later steps would go on from a wallet that is already wrong.
            ASSERT_FALSE(testing::Test::HasFailure());
        }
        guest.SleepUntilMorning(day);
    }
    // Daily givers are written as 14 times their daily share, such as 14 * 4 = 56 for the coin
    // trail. Missions and purchases are left out of the counts, though each of their payments has
    // been checked.
    const std::map<std::string, int> given{
        {"calendar", 7},   {"campaign", 2}, {"coin trail", 14 * 4}, {"film", 14 * 3}, {"film in the store", 14 * 3},
        {"piggy bank", 5}, {"present", 1},  {"stamp card", 2}};
    for (const auto& [giver, times] : given)
        EXPECT_EQ(guest.taken[giver], times) << giver;
    guest.RiseALevel();
}

}  // namespace Norvane::App
