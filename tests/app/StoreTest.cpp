// The store: whatever is paid for arrives, once, and nothing else is paid for.

#include "app/LobbyEvening.h"
#include "domain/core/UseCaseRunner.h"
#include "domain/persistentdata/OnboardingPersistentRepository.h"
#include "domain/store/GetStoreProductsUseCase.h"
#include "screens/advertisements/HouseFilmView.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/profile/OthersProfileView.h"
#include "screens/profile/ProfilePlaces.h"
#include "screens/store/Cashier.h"
#include "screens/store/ProductLooks.h"
#include "screens/store/ProductsView.h"
#include "screens/store/PurchaseAnimation.h"
#include "screens/store/SendDonationsView.h"
#include "screens/store/SkippiesView.h"
#include "screens/store/StoreView.h"
#include "screens/store/VideoShopChipsView.h"
#include "support/Await.h"
#include "ui/widgets/loaders/GlobalLoaderService.h"
#include "ui/widgets/rewards/ParticlesWithMagnet.h"
#include "ui/widgets/scroll/ScrollRectEx.h"

#include <gtest/gtest.h>

#include <algorithm>

namespace Norvane::App {

using namespace Domain::Store;
using Domain::Users::ICurrentUserDataRepository;
using Standin::TroubleRule;
using UI::Navigation::NavigationService;
namespace Places = UI::Lobby::Places;

namespace {

/// As the backend has written it down.
struct Purchase {
    // Any of these may be empty or zero by the way it was paid: chips is the price taken in chips,
    // and paymentToken ties the purchase to a payment in money. The storm test accepts an empty
    // token but not the same token twice.
    QString itemId;
    int chips = 0;
    QString paymentToken;
    NORVANE_RECORD(Purchase, itemId, chips, paymentToken)
};

// Returns a copy, since plain auto drops the reference. The list must not be empty, as the index
// is drawn below its size. With a seeded generator the same picks come again on each run, as long
// as the draws keep their order.
template <class List>
auto OneOf(const List& list, Base::Random& chance)
{
    return list[static_cast<std::size_t>(chance.Next(static_cast<int>(list.size())))];
}

struct Shopping : LobbyEvening {
    Shopping()
    {
        // Marks the stamp card tutorial as done before anything is opened.
        game.Get<Domain::PersistentData::OnboardingPersistentRepository>()->Data().IsStampCardTutorialDone = true;
        backend.ledger.AddChips(*account, 100000);
        // The chips were added in the backend, so the game needs a moment to hear of them before a
        // test compares balances.
        Wait(1s);
    }

    // Asks for the catalogue on each call and searches it by item id. An unknown id marks the test
    // as failed but does not stop it: the caller goes on with a default product.
    StoreProduct Product(const QString& id)
    {
        const auto catalogue = Current().Get<IStoreRepository>()->GetStoreProducts();
        Ends(catalogue);
        for (const StoreProduct& product : catalogue.Result()) {
            if (product.item.id == id)
                return product;
        }
        ADD_FAILURE() << "the store has no " << id.toStdString();
        return {};
    }
    // Plays the evening until the purchase has ended, for ten minutes at most. True takes both an
    // end within that time and a successful result, so a pending or refused purchase gives false
    // even if its goods come later.
    bool Buy(const QString& id)
    {
        const auto purchase = Current().Get<UI::Store::Cashier>()->Buy(Product(id));
        return Ends(purchase, 10min) && purchase.Result();
    }
    // Speaks to the backend directly, not through the game.
    Base::JsonValue Ask(const char* method, const QString& path, const Base::Json& body = {})
    {
        Standin::HttpRequest request;
        request.method = method;
        request.path = path;
        request.body = Base::JsonText(body);
        Base::JsonValue answer;
        // The callback writes into a local by reference and the value is returned right after, so
        // this counts on Handle() answering before it returns.
        backend.Handle(request,
                       [&answer](const Standin::HttpResponse& response) { answer = Base::ParseJson(response.body); });
        return answer;
    }
    void Till(const char* state) { Ask("POST", QStringLiteral("/standin/till"), {{"state", state}}); }
    // Lays a rule on the traffic whose name matches what: a request as "POST /path", its reply
    // with "answer to" before it, or the name of a pushed message. Add it before the action it
    // should hit. The status matters where the kind is Refuse.
    void Trouble(const char* what, TroubleRule::Kind kind, int status = 400)
    {
        TroubleRule rule;
        rule.what = QString::fromLatin1(what);
        rule.kind = kind;
        rule.status = status;
        backend.trouble.Add(rule);
    }
    // The backend's own record for this account, which does not depend on what the game was told.
    std::vector<Purchase> Purchases()
    {
        return Base::FromJson<std::vector<Purchase>>(Ask("GET", QStringLiteral("/standin/purchases/") + account->id));
    }
    Game& Current() { return game; }
    // Dereferences the latest wallet, so the user's data must have been loaded.
    int Skippies() { return game.Get<ICurrentUserDataRepository>()->Wallet().Latest()->skippies; }
    // Compares the game's view with the account as it is now. It does not wait, so a caller that
    // expects news by push has to wait first.
    void ExpectSameBalance()
    {
        EXPECT_EQ(Chips(), account->wallet.chips);
        EXPECT_EQ(Skippies(), account->wallet.skippies);
    }
};

}  // namespace

// Follows one balance through four purchases of a pack that gives 5 skippies for 1000 chips.
// Double tap: 5 skippies, 1000 chips gone. Lost answer: 10 and 2000. Refused: no change. Bought
// again: 15 and 3000.
TEST(Store, SellsForChipsOnceWhateverTheLineDoes)
{
    Shopping evening;
    const int chips = evening.account->wallet.chips;
    const auto cashier = evening.game.Get<UI::Store::Cashier>();

    // A double tap is one purchase.
    const StoreProduct pack = evening.Product(QStringLiteral("skippies-1"));
    // Both calls come before any time passes, so the second finds the first still under way and
    // has to end with false.
    const auto first = cashier->Buy(pack);
    const auto second = cashier->Buy(pack);
    ASSERT_TRUE(evening.Ends(first) && evening.Ends(second));
    EXPECT_TRUE(first.Result());
    EXPECT_FALSE(second.Result());
    evening.Wait(1s);
    EXPECT_EQ(evening.account->wallet.skippies, 5);
    EXPECT_EQ(evening.account->wallet.chips, chips - 1000);

    // The answer is lost: he sees what he has, and pays for the next one only when he buys it.
    evening.Trouble("answer to POST /iap/vnkchips", TroubleRule::Kind::Drop);
    EXPECT_FALSE(evening.Buy(QStringLiteral("skippies-1")));
    EXPECT_EQ(evening.account->wallet.skippies, 10);
    // No wait stands before this check: by the time the failed purchase has ended, the game must
    // already have learnt that the backend did sell the pack.
    evening.ExpectSameBalance();

    evening.Trouble("POST /iap/vnkchips", TroubleRule::Kind::Refuse, 500);
    EXPECT_FALSE(evening.Buy(QStringLiteral("skippies-1")));
    // The refusal hits one request, so the same purchase goes through at the second try without
    // clearing the rule.
    EXPECT_TRUE(evening.Buy(QStringLiteral("skippies-1")));
    evening.Wait(1s);
    EXPECT_EQ(evening.account->wallet.skippies, 15);
    EXPECT_EQ(evening.account->wallet.chips, chips - 3000);
    evening.ExpectSameBalance();
    // The failed purchases must take their loader down too, or the screen would stay blocked.
    EXPECT_FALSE(evening.game.scope.Resolve<UI::Widgets::GlobalLoaderService>()->IsShown());

    // The amount is the difference to 500 and is negative here: a wallet of 97,000 would get
    // -96,500. What is left is below the price of 1000.
    evening.backend.ledger.AddChips(*evening.account, 500 - evening.account->wallet.chips);
    evening.Wait(1s);
    EXPECT_FALSE(evening.Buy(QStringLiteral("skippies-1"))) << "he cannot pay that";
    EXPECT_EQ(evening.account->wallet.chips, 500);
}

TEST(Store, CountsEveryChangeOfTheBalanceOnce)
{
    Shopping evening;
    // The news of it come after an answer that holds it already.
    evening.Trouble("walletChipsUpdate", TroubleRule::Kind::Delay);
    // The rule above has to stand before this line, as the change of the ledger is what sends the
    // news.
    evening.backend.ledger.AddChips(*evening.account, 300);
    const auto user = evening.game.Get<ICurrentUserDataRepository>();
    ASSERT_TRUE(evening.Ends(user->FetchAllUserData()));
    evening.ExpectSameBalance();
    // Time for the delayed news to land. If the game added its 300 to a balance that holds them
    // already, the next check would show 300 too many.
    evening.Wait(3s);
    evening.ExpectSameBalance();

    // Of two answers the older one comes last.
    evening.Trouble("answer to GET /users/me", TroubleRule::Kind::Delay);
    const auto slow = user->FetchAllUserData();
    // Lets the slow request reach the backend before the balance changes, so that its answer holds
    // the old amount.
    evening.Wait(100ms);
    // Without the push, the two answers are the sole source of the new balance, and no later news
    // can mend a wrong one.
    evening.Trouble("walletChipsUpdate", TroubleRule::Kind::Drop);
    evening.backend.ledger.AddChips(*evening.account, 300);
    ASSERT_TRUE(evening.Ends(user->FetchAllUserData()));
    // Proves that the older answer is really still on its way; otherwise the order under test
    // would not have occurred.
    EXPECT_FALSE(slow.IsCompleted());
    ASSERT_TRUE(evening.Ends(slow));
    // The old answer has landed after the new one and must not set the balance back by 300.
    evening.ExpectSameBalance();
}

TEST(Store, DeliversWhatWasPaidForWithMoney)
{
    Shopping evening;
    int chips = evening.account->wallet.chips;
    // Measures the gain since the last call and then moves the starting point along, so the
    // numbers below are steps and not totals. The captures are references, so chips changes
    // outside too.
    const auto expectGain = [&](int gain) {
        evening.Wait(2s);
        EXPECT_EQ(evening.account->wallet.chips - chips, gain);
        chips = evening.account->wallet.chips;
        evening.ExpectSameBalance();
    };
    EXPECT_TRUE(evening.Buy(QStringLiteral("chips-1")));
    expectGain(5000);
    for (const char* state : {"cancelled", "failed"}) {
        evening.Till(state);
        EXPECT_FALSE(evening.Buy(QStringLiteral("chips-1"))) << state;
        expectGain(0);
    }

    // The money is late: the goods come after it.
    evening.Till("pending");
    EXPECT_FALSE(evening.Buy(QStringLiteral("chips-1")));
    expectGain(0);
    // Long enough for the pending payment to go through without another tap of the player.
    evening.Wait(4min);
    expectGain(5000);

    // Paid, but the backend fails, or its answer gets lost: the goods come with the connection, once.
    evening.Trouble("POST /iap/desktop", TroubleRule::Kind::Refuse, 500);
    EXPECT_FALSE(evening.Buy(QStringLiteral("chips-1")));
    expectGain(0);
    evening.Trouble("answer to POST /iap/desktop", TroubleRule::Kind::Drop);
    EXPECT_FALSE(evening.Buy(QStringLiteral("chips-2")));
    // Cutting the sockets makes the game connect again, and that is the moment when it hands in
    // payments still without goods.
    evening.backend.sockets.Cut({});
    evening.Wait(30s);
    // Both purchases together: 5000 for chips-1, which the backend had refused, and 12,000 for
    // chips-2, whose answer was lost.
    expectGain(17000);
    // A further reconnect must find nothing left to deliver.
    evening.backend.sockets.Cut({});
    evening.Wait(30s);
    expectGain(0);
}

// Buys at random under random troubles and does not judge single purchases. At the end it works
// out from the backend's record what the wallet should hold, and compares that with the account,
// the game and the till.
TEST(Store, KeepsItsBooksThroughAStorm)
{
    Shopping evening;
    // The variable PURCHASES sets the length of the run. Unset, zero, negative or not a number, it
    // falls back to 60.
    const int purchases =
        qEnvironmentVariableIntValue("PURCHASES") > 0 ? qEnvironmentVariableIntValue("PURCHASES") : 60;
    // Keeps the player from running out of chips, which would turn purchases down for a reason
    // this test is not about.
    evening.backend.ledger.AddChips(*evening.account, 5000000);
    evening.Wait(1s);
    // A copy, because the account's wallet goes on changing while the storm lasts.
    const auto before = evening.account->wallet;
    const std::array offers{QStringLiteral("skippies-1"), QStringLiteral("skippies-3"), QStringLiteral("chips-1"),
                            QStringLiteral("skippies-4"), QStringLiteral("chips-2")};
    const std::array troubles{TroubleRule::Kind::Delay, TroubleRule::Kind::Drop, TroubleRule::Kind::Repeat,
                              TroubleRule::Kind::Refuse};
    const std::array requests{"POST /iap/*", "answer to POST /iap/*", "GET /users/me", "GET /store"};
    // The fixed seed makes a failing run repeatable. A new draw, or one in another place, changes
    // the whole sequence after it.
    Base::Random chance(11);
    for (int i = 0; i < purchases; ++i) {
        // The catalogue is fetched before this round's trouble is laid, so a dropped answer cannot
        // spoil the choice of the product.
        const StoreProduct product = evening.Product(OneOf(offers, chance));
        if (chance.Next(2) == 0)
            evening.Trouble(OneOf(requests, chance), OneOf(troubles, chance), 503);
        if (chance.Next(4) == 0)
            evening.Till(chance.Next(2) == 0 ? "pending" : "cancelled");
        const auto purchase = evening.game.Get<UI::Store::Cashier>()->Buy(product);
        // The purchase has been started but not awaited, so the cut falls in the middle of it.
        if (chance.Next(4) == 0)
            evening.backend.sockets.Cut({});
        // Success or failure is left open; the purchase just has to come to an end and not hang.
        ASSERT_TRUE(evening.Ends(purchase, 10min)) << "purchase " << i;
        // A rule that found no request to hit would otherwise remain and strike in a later round,
        // even at the catalogue.
        evening.backend.trouble.Clear();
    }
    // The next morning everything has arrived.
    evening.Wait(5min);
    evening.Open<UI::Store::StoreView>(Places::store);
    evening.Wait(10s);

    // Starts from the wallet before the storm and replays the recorded purchases. A skippies-1
    // adds 5 skippies and takes 1000 chips; a chips-1 adds 5000 chips.
    auto expected = before;
    std::set<QString> payments;
    for (const Purchase& purchase : evening.Purchases()) {
        // Dereferenced unchecked, so an offer added to the list above needs an amount, and an id
        // that starts with "chips" if it pays out chips.
        const int amount = *evening.Product(purchase.itemId).item.amount;
        (purchase.itemId.startsWith(u"chips") ? expected.chips : expected.skippies) += amount;
        expected.chips -= purchase.chips;
        // insert() reports false for a token seen before, so one payment that was turned into
        // goods twice fails here.
        EXPECT_TRUE(purchase.paymentToken.isEmpty() || payments.insert(purchase.paymentToken).second);
    }
    EXPECT_EQ(evening.account->wallet.chips, expected.chips);
    EXPECT_EQ(evening.account->wallet.skippies, expected.skippies);
    evening.ExpectSameBalance();
    EXPECT_EQ(evening.Ask("GET", QStringLiteral("/standin/till/payments/") + evening.account->id).Get().size(), 0)
        << "a payment without its goods";
}

// Two games run one after the other over the same evening. The backend and the account live in the
// evening, so they outlast the first game, which is destroyed with the inner block while its
// payment still has no goods.
TEST(Store, DeliversAtTheNextStart)
{
    Evening evening;
    // Points into the backend's accounts, not into the game, and so stays usable after the first
    // game is gone.
    Standin::Account* account = nullptr;
    int chips = 0;
    {
        Game game(evening);
        ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
        account = evening.backend.accounts.Find(game.Get<ICurrentUserDataRepository>()->UserId());
        chips = account->wallet.chips;
        TroubleRule broken;
        broken.what = QStringLiteral("POST /iap/desktop");
        broken.kind = TroubleRule::Kind::Refuse;
        broken.status = 500;
        evening.backend.trouble.Add(broken);
        const auto catalogue = game.Get<IStoreRepository>()->GetStoreProducts();
        ASSERT_TRUE(game.PlayUntil([&] { return catalogue.IsCompleted(); }, 1min));
        // Takes the first product of the catalogue, which must be one paid with money that gives
        // 5000 chips for the sums below to hold.
        const auto purchase = game.Get<UI::Store::Cashier>()->Buy(catalogue.Result().front());
        ASSERT_TRUE(game.PlayUntil([&] { return purchase.IsCompleted(); }, 1min));
        EXPECT_EQ(account->wallet.chips, chips);
    }
    Game game(evening);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
    // The condition is never met, so this simply plays for three seconds; its result is of no
    // interest.
    game.PlayUntil([] { return false; }, 3s);
    EXPECT_EQ(account->wallet.chips, chips + 5000);
    EXPECT_EQ(game.Get<ICurrentUserDataRepository>()->Wallet().Latest()->chips, chips + 5000);
}

// Differs from the test before in when the money comes: here the payment is still pending when the
// first game closes, so the second game finds nothing at its start and has to notice the payment
// later.
TEST(Store, DeliversWhatIsPaidWhileTheGameIsClosed)
{
    Evening evening;
    Standin::Account* account = nullptr;
    int chips = 0;
    {
        Game game(evening);
        ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
        account = evening.backend.accounts.Find(game.Get<ICurrentUserDataRepository>()->UserId());
        chips = account->wallet.chips;
        const auto catalogue = game.Get<IStoreRepository>()->GetStoreProducts();
        ASSERT_TRUE(game.PlayUntil([&] { return catalogue.IsCompleted(); }, 1min));
        // Must be set before the purchase, and be long enough to outlast the closing and the next
        // start, since the balance is still expected unchanged after it.
        evening.backend.timers.payment = 90000;
        // The same request that Shopping's Till() sends, built by hand because this test runs on a
        // plain Evening.
        Standin::HttpRequest pending;
        pending.method = "POST";
        pending.path = QStringLiteral("/standin/till");
        pending.body = R"({"state": "pending"})";
        evening.backend.Handle(pending, [](const Standin::HttpResponse&) {});
        const auto purchase = game.Get<UI::Store::Cashier>()->Buy(catalogue.Result().front());
        ASSERT_TRUE(game.PlayUntil([&] { return purchase.IsCompleted(); }, 1min));
    }
    Game game(evening);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
    EXPECT_EQ(account->wallet.chips, chips);
    game.PlayUntil([] { return false; }, 5min);
    EXPECT_EQ(account->wallet.chips, chips + 5000);
}

TEST(Store, SaysThatAPurchaseWithoutALineHasFailedAndBringsTheGoodsAllTheSame)
{
    Shopping evening;
    const int chips = evening.account->wallet.chips;
    // The till takes the payment, but the game does not hear of it and has to treat the purchase
    // as failed.
    evening.Trouble("answer to POST /standin/till/payments", TroubleRule::Kind::Drop);
    EXPECT_FALSE(evening.Buy(QStringLiteral("chips-1")));
    evening.Wait(200ms);
    EXPECT_EQ(evening.game.Toasts(), u"The purchase didn't go through");
    // The player does nothing more; the game has to find the payment by itself in this time.
    evening.Wait(4min);
    EXPECT_EQ(evening.account->wallet.chips, chips + 5000);
}

// In each round a paid purchase loses its answer and the player taps again. The second tap has to
// bring the goods already paid for instead of a new payment, so eight calls of Buy() end in four
// purchases.
TEST(Store, TakesNoMoneyTwiceWhenTheAnswerToAPaymentWasLost)
{
    Shopping evening;
    int chips = evening.account->wallet.chips;
    int celebrations = 0;
    // The subscription is kept in a variable for the length of the test, so that the count goes on
    // through all the rounds.
    const auto bought =
        evening.game.Get<UI::Store::Cashier>()->OnProductBought().SafeSubscribe([&celebrations] { ++celebrations; });
    const auto loseAnswer = [&evening] {
        evening.Trouble("answer to POST /standin/till/payments", TroubleRule::Kind::Drop);
        EXPECT_FALSE(evening.Buy(QStringLiteral("chips-1")));
    };
    const auto expectGoodsOnce = [&](const char* when) {
        evening.Wait(4min);
        chips += 5000;
        EXPECT_EQ(evening.account->wallet.chips, chips) << when;
        // exchange() reads the counter and sets it to zero in one step, so each round counts its
        // own celebrations.
        EXPECT_EQ(std::exchange(celebrations, 0), 1) << when;
    };
    loseAnswer();
    EXPECT_TRUE(evening.Buy(QStringLiteral("chips-1")));
    expectGoodsOnce("he taps again at once");

    loseAnswer();
    evening.Trouble("answer to GET /standin/till/payments/*", TroubleRule::Kind::Drop);
    // While the till cannot say what became of the earlier payment, the purchase fails rather than
    // risk paying again. The next tap gets its answer and succeeds.
    EXPECT_FALSE(evening.Buy(QStringLiteral("chips-1")));
    EXPECT_TRUE(evening.Buy(QStringLiteral("chips-1")));
    expectGoodsOnce("the shop cannot be asked at first");

    loseAnswer();
    // Slows the reply down by 5000 ms so that the next tap falls into the game's own search for
    // the payment; the two must not both deliver it.
    evening.backend.trouble.Add({.what = QStringLiteral("answer to GET /standin/till/payments/*"), .ms = 5000});
    evening.Wait(61s);
    EXPECT_TRUE(evening.Buy(QStringLiteral("chips-1")));
    expectGoodsOnce("the game is looking for them");

    // The guard against paying twice must not swallow a purchase that is really new.
    EXPECT_TRUE(evening.Buy(QStringLiteral("chips-1")));
    expectGoodsOnce("and what he buys later is paid for");
    EXPECT_EQ(evening.Purchases().size(), 4u);
}

TEST(Store, OpensWhereItIsAskedTo)
{
    Shopping evening;
    // The payload names a category without a tab here, and further down a tab without a category;
    // either part can be left empty.
    auto* store = evening.Open<UI::Store::StoreView>(Places::store, StorePayload{{}, EStoreCategory::Boosters});
    ASSERT_TRUE(store);
    const auto* page = evening.Find<UI::Widgets::ScrollRectEx>(evening.Find<UI::Store::ProductsView>());
    // The position runs down to 0 at the end of the page. It is awaited because the page has to be
    // laid out and scrolled first.
    EXPECT_TRUE(Tests::Await([page] { return page->verticalNormalizedPosition() < 0.1; })) << "the boosters stand last";
    evening.Show(QStringLiteral("boosters"));

    // Asked once more while it is open, it goes there too, and its strip with it.
    evening.Open<UI::Store::StoreView>(Places::store, StorePayload{StoreTabs::Skippies, {}});
    EXPECT_EQ(store->tab(), 2);
    // The page and the strip hold their selected tab separately, so both are checked.
    EXPECT_EQ(store->tabSelector()->selectedTab(), 2);

    // A tab that the strip lacks can be left by each of those that it has.
    store->tabSelector()->DisableTab(2);
    evening.Open<UI::Store::StoreView>(Places::store, StorePayload{StoreTabs::Skippies, {}});
    EXPECT_EQ(store->tab(), 2);
    store->tabSelector()->Tap(0);
    EXPECT_EQ(store->tab(), 0);
}

TEST(Store, ShowsItsTabsAndCelebratesAPurchase)
{
    Shopping evening;
    auto* store = evening.Open<UI::Store::StoreView>(Places::store);
    ASSERT_TRUE(store);
    evening.Wait(1s);
    auto* products = evening.Find<UI::Store::ProductsView>();
    ASSERT_TRUE(products);
    ASSERT_EQ(products->sections().size(), 2);
    evening.Show(QStringLiteral("store"));
    products->BuyDailyDeal();
    evening.Wait(8s);
    // An assertion, because the next line reads the first element.
    ASSERT_EQ(evening.Purchases().size(), 1u);
    EXPECT_EQ(evening.Purchases()[0].itemId, products->dailyDeal()[QStringLiteral("id")].toString());

    store->SelectSkippiesTab();
    evening.Wait(1s);
    auto* skippies = evening.Find<UI::Store::SkippiesView>();
    ASSERT_TRUE(skippies);
    evening.Show(QStringLiteral("skippies"));
    skippies->Buy(QStringLiteral("skippies-3"));
    // Falls inside the celebration: late enough for the purchase to be done, early enough for the
    // feast to be still on.
    evening.Wait(2500ms);
    EXPECT_TRUE(store->isCelebrating());
    evening.Show(QStringLiteral("bought"));
    // The first press of the key closes the celebration and leaves the store beneath it open.
    evening.game.PressEscape();
    evening.Wait(1s);
    EXPECT_FALSE(store->isCelebrating());
    EXPECT_TRUE(evening.game.Navigation().IsModalActive(QStringLiteral("Store"))) << "he has left the feast alone";
    EXPECT_EQ(evening.Skippies(), 40);

    EXPECT_TRUE(evening.Buy(QStringLiteral("vip1")));
    evening.Wait(1s);
    EXPECT_FALSE(store->isCelebrating()) << "the club welcomes him";
    EXPECT_TRUE(evening.game.Get<NavigationService>()->IsModalActive(QStringLiteral("VIPPopup")));
}

TEST(Store, HasTheDealOfTheDayAfterANight)
{
    Shopping evening;
    evening.Open<UI::Store::StoreView>(Places::store);
    const auto* products = evening.Find<UI::Store::ProductsView>();
    ASSERT_TRUE(products);
    const auto yesterday = products->dailyDeal();
    // Moves the device's clock on by a whole day; the reconnect in the next line gives the game
    // cause to load the store anew.
    evening.clock->SetDeviceTimeMs(evening.clock->DeviceTimeMs() + Base::Milliseconds(24h).count());
    evening.backend.sockets.Cut({});
    // Watches the same view that was open yesterday, so the deal has to change without opening the
    // store again.
    EXPECT_TRUE(evening.game.Reaches([&] { return products->dailyDeal() != yesterday; }, 1min));
}

TEST(Store, SaysHowMuchThereIsOfAThingOrHowLongItLasts)
{
    LobbyEvening evening;
    const auto texts = evening.game.Get<Domain::Localization::ILocalizationService>();
    // Each item is given as JSON with the text its card should show. The booster has an amount of
    // 1 and a lifetime of 3600 seconds, and the lifetime wins: "1 hour". The bundle has neither
    // and gets no text.
    for (const auto& [item, says] : std::map<QByteArray, QString>{
             {R"({"type": "chipPack", "amount": 5000, "lifeTime": 0})", QStringLiteral("5,000")},
             {R"({"type": "booster", "amount": 1, "lifeTime": 3600})", QStringLiteral("1 hour")},
             {R"({"type": "bundle", "lifeTime": 0})", QString()}}) {
        const auto product = Base::FromJsonText<StoreProduct>("{\"item\": " + item + "}");
        EXPECT_EQ(UI::Store::LooksOf(product, *texts)[QStringLiteral("amount")], says) << item.toStdString();
    }
}

TEST(Store, GivesCoinsForAFilmAndSkippies)
{
    Shopping evening;
    evening.Open<UI::Store::StoreView>(Places::store);
    evening.Wait(6s);
    auto* offer = evening.Find<UI::Store::VideoShopChipsView>();
    ASSERT_TRUE(offer);
    ASSERT_TRUE(offer->isBonusAvailable());
    EXPECT_FALSE(offer->canUseSkippies());
    const int chips = evening.account->wallet.chips;
    // Enough for two claims at 2 skippies each. The double tap below must use up one of them,
    // which leaves 2 skippies and brings 250 chips.
    evening.backend.ledger.AddSkippies(*evening.account, 4);
    evening.Wait(1s);
    EXPECT_TRUE(offer->canUseSkippies());
    offer->Claim();
    evening.Wait(200ms);
    offer->Claim();  // he has tapped twice
    evening.Wait(300ms);
    EXPECT_TRUE(evening.Find<UI::Widgets::ParticlesWithMagnet>()) << "the coins fly from the card";
    evening.Wait(2s);
    EXPECT_EQ(evening.account->wallet.chips, chips + 250);
    EXPECT_EQ(evening.account->wallet.skippies, 2);
    EXPECT_TRUE(offer->isBonusAvailable()) << "there is more of it today";

    // Opened again meanwhile, the store does not sell it twice, and has more of it after the answer.
    evening.Trouble("answer to POST /rewarded/*", TroubleRule::Kind::Delay);
    offer->Claim();
    evening.game.Get<NavigationService>()->CloseAllModals(true);
    evening.Open<UI::Store::StoreView>(Places::store);
    offer = evening.Find<UI::Store::VideoShopChipsView>();
    ASSERT_TRUE(offer);
    // The view is a new one, so the claim under way has to be remembered outside the view that
    // made it.
    EXPECT_FALSE(offer->isBonusAvailable());
    evening.Wait(3s);
    EXPECT_TRUE(offer->isBonusAvailable());
    EXPECT_EQ(evening.account->wallet.chips, chips + 500);
}

TEST(Store, PaysForFilmsThatWereSeenToTheirEnd)
{
    Shopping evening;
    // Opens the store, waits for the offer and starts the film. A failed assertion in here leaves
    // just the lambda and not the whole test.
    const auto watch = [&evening] {
        evening.Open<UI::Store::StoreView>(Places::store);
        evening.Wait(6s);
        auto* offer = evening.Find<UI::Store::VideoShopChipsView>();
        ASSERT_TRUE(offer && offer->isBonusAvailable());
        offer->Claim();
    };
    const int chips = evening.account->wallet.chips;
    watch();
    evening.Wait(2s);
    // Leaves the film about two seconds in, so it must close without paying.
    evening.game.PressEscape();
    evening.Wait(2s);
    EXPECT_FALSE(evening.Find<UI::Advertisements::HouseFilmView>());
    EXPECT_TRUE(evening.game.Navigation().IsModalActive(QStringLiteral("Store"))) << "the key was the film's";
    EXPECT_EQ(evening.account->wallet.chips, chips);

    // The line breaks during the film, and the player starts anew before it is back.
    evening.game.Navigation().CloseAllModals(true);
    watch();
    // Stops shortly before the film ends, so that the line is already cut when it does. The 300 ms
    // after the cut carry it past the end.
    evening.Wait(7900ms);
    evening.backend.sockets.Cut({});
    evening.Wait(300ms);
    ASSERT_FALSE(evening.Find<UI::Advertisements::HouseFilmView>());
    EXPECT_EQ(evening.account->wallet.chips, chips);
    // Starting the game anew drops what it held in memory, so the claim for the film must have
    // been kept somewhere that survives this.
    evening.game.Start();
    evening.Wait(1s);
    ASSERT_TRUE(evening.game.ComesTo(QStringLiteral("Home"), 1min));
    evening.Wait(5s);
    EXPECT_EQ(evening.account->wallet.chips, chips + 250);
    // A second start shows that the claim was struck off once it had been paid.
    evening.game.Start();
    evening.Wait(1s);
    ASSERT_TRUE(evening.game.ComesTo(QStringLiteral("Home"), 1min));
    evening.Wait(5s);
    EXPECT_EQ(evening.account->wallet.chips, chips + 250) << "once";
}

TEST(Store, SendsADonationToAnotherPlayer)
{
    Shopping evening;
    ASSERT_TRUE(evening.Buy(QStringLiteral("chips-1_donate")));
    evening.Wait(1s);
    // Dereferenced at once, so the backend must have at least one neighbour. The reference is to
    // the live entry, which is why its wallet below shows the new balance.
    const auto& neighbour = *std::find_if(evening.backend.accounts.All().begin(), evening.backend.accounts.All().end(),
                                          [](const auto& entry) { return entry.second.isNeighbour; });
    const int chips = neighbour.second.wallet.chips;
    evening.game.Navigation().GoTo(Places::sendDonations, {neighbour.second.profile.ToSimpleProfile(), false}).Forget();
    evening.Wait(2s);
    auto* view = evening.Find<UI::Store::SendDonationsView>();
    auto* shelf = evening.Find<UI::Store::DonationsView>();
    ASSERT_TRUE(view && shelf);
    EXPECT_EQ(shelf->held()[QStringLiteral("chips-1_donate")].toInt(), 1);
    evening.Show(QStringLiteral("send-donations"));
    Standin::TroubleRule silence;
    silence.what = QStringLiteral("updateStateV2");
    silence.kind = Standin::TroubleRule::Kind::Drop;
    // With this message dropped, the shelf must count down from the donation itself and not wait
    // for the server to tell it.
    evening.backend.trouble.Add(silence);
    view->Donate(shelf, QStringLiteral("chips-1_donate"));
    // The player holds one donation, so the second call has nothing to send: the neighbour gains
    // 5000 once and the shelf stays at 0.
    view->Donate(shelf, QStringLiteral("chips-1_donate"));
    evening.Wait(2s);
    evening.Show(QStringLiteral("donated"));
    EXPECT_EQ(neighbour.second.wallet.chips, chips + 5000);
    EXPECT_EQ(shelf->held()[QStringLiteral("chips-1_donate")].toInt(), 0);
}

TEST(Store, CelebratesAVipGiftOnTheProfileOfWhoGetsIt)
{
    Shopping evening;
    ASSERT_TRUE(evening.Buy(QStringLiteral("vip1_donate")));
    evening.Wait(1s);
    const auto& neighbour = *std::find_if(evening.backend.accounts.All().begin(), evening.backend.accounts.All().end(),
                                          [](const auto& entry) { return entry.second.isNeighbour; });
    auto* profile = evening.Open<UI::Profile::OthersProfileView>(UI::Profile::Places::othersProfile,
                                                                 UI::Profile::NavigateToProfileData{neighbour.first});
    ASSERT_TRUE(profile);
    evening.Wait(2s);
    // Goes by way of the profile, so that the profile lies beneath the donations and is there to
    // celebrate when they close.
    profile->NavigateToSendDonations();
    evening.Wait(1s);
    auto* view = evening.Find<UI::Store::SendDonationsView>();
    ASSERT_TRUE(view);
    view->Donate(evening.Find<UI::Store::DonationsView>(), QStringLiteral("vip1_donate"));
    evening.Wait(1s);
    evening.Show(QStringLiteral("vip-gift"));
    EXPECT_EQ(profile->vipGift(), u"+30 days");
    EXPECT_TRUE(profile->isVip());
    EXPECT_FALSE(evening.game.Get<NavigationService>()->IsModalActive(QStringLiteral("SendDonations")));

    // Once, also when the server tells of it late.
    ASSERT_TRUE(evening.Buy(QStringLiteral("vip1_donate")));
    Standin::TroubleRule late;
    late.what = QStringLiteral("notification-v2");
    late.ms = 2000;
    late.times = 0;
    evening.backend.trouble.Add(late);
    int celebrations = 0;
    QObject::connect(profile, &UI::Profile::OthersProfileView::vipGiven, profile, [&celebrations] { ++celebrations; });
    profile->NavigateToSendDonations();
    evening.Wait(1s);
    evening.Find<UI::Store::SendDonationsView>()->Donate(evening.Find<UI::Store::DonationsView>(),
                                                         QStringLiteral("vip1_donate"));
    evening.Wait(1s);
    EXPECT_FALSE(evening.Find<UI::Store::PurchaseAnimation>());
    // Outlasts the 2000 ms by which the server's message is held back, so a second celebration
    // caused by it would be counted.
    evening.Wait(3s);
    EXPECT_EQ(celebrations, 1);
}

}  // namespace Norvane::App
