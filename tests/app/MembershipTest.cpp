// The VIP club, and what the game offers to a player who lacks something.

#include "app/LobbyEvening.h"
#include "domain/membership/IMembershipRepository.h"
#include "domain/services/AppLifecycleService.h"
#include "screens/bonuses/StampCardStorePopupView.h"
#include "screens/membership/VipPopupView.h"
#include "screens/membership/VipProductView.h"
#include "screens/offers/EngagementImageView.h"
#include "screens/offers/NotEnoughCoinsView.h"
#include "screens/offers/PromoOffersView.h"
#include "support/Campaigns.h"
#include "ui/widgets/balance/CurrencyPad.h"
#include "ui/widgets/chests/MiniGameView.h"

#include <gtest/gtest.h>

#include <set>

namespace Norvane::App {

namespace Places = UI::Lobby::Places;

// The membership is written straight into the backend's account while the game is paused, so the
// client can learn of it only after it has been resumed. The popup stays open throughout and has
// to follow both the beginning and the end.
TEST(Membership, IsSeenWhenItWasBoughtOutsideOfTheGame)
{
    LobbyEvening evening;
    ASSERT_TRUE(evening.isAtHome);
    auto* popup = evening.Open<UI::Membership::VipPopupView>(Places::vipPopup);
    ASSERT_TRUE(popup);
    EXPECT_FALSE(popup->isVip());
    EXPECT_TRUE(evening.game.Reaches([popup] { return popup->offerDays() == 30; }, 5s));
    evening.Show(QStringLiteral("vip"));

    const auto lifecycle = evening.game.scope.Resolve<Domain::Services::AppLifecycleService>();
    lifecycle->SetPaused(true);
    // It lasts 60 seconds of the backend's clock: long enough for the checks about 2 and 4 seconds
    // after the return, and over well within the two minutes played at the end.
    evening.account->profile.vip =
        Domain::Membership::Membership(evening.account->id, evening.backend.NowSeconds() + 60);
    lifecycle->SetPaused(false);
    evening.Wait(2s);
    EXPECT_FALSE(popup->isVip()) << "the server needs a moment for it";
    evening.Wait(2s);
    EXPECT_TRUE(popup->isVip());
    const auto user = evening.game.Get<Domain::Users::ICurrentUserDataRepository>();
    // The popup's answer is not enough here: the client's own profile must carry an end that still
    // lies ahead.
    EXPECT_GT(user->Profile().Latest()->vip.GetExpireAt(), evening.backend.NowSeconds());
    evening.Wait(2min);
    EXPECT_FALSE(popup->isVip()) << "it has run out";
}

TEST(Offers, GiveAPlayerWithoutChipsThePackThatIsEnough)
{
    LobbyEvening evening;
    ASSERT_TRUE(evening.isAtHome);
    auto* popup = evening.Open<UI::Offers::NotEnoughCoinsView>(Places::notEnoughCoins, 800);
    ASSERT_TRUE(popup);
    evening.Wait(2s);
    EXPECT_FALSE(popup->product().isEmpty());
    evening.Show(QStringLiteral("not-enough-coins"));
    popup->MoreOffers();
    evening.Wait(2s);
    EXPECT_TRUE(evening.game.Get<UI::Navigation::NavigationService>()->IsModalActive(QStringLiteral("Store")));

    // The store and whatever lies under it must go first, or the search below could find the popup
    // from the first half.
    evening.game.Get<UI::Navigation::NavigationService>()->CloseAllModals(true);
    // The amount still fits into a 32-bit int, whose largest value is 2147483647. Open's result is
    // left alone because no popup is expected; its wait simply runs out.
    evening.Open<UI::Offers::NotEnoughCoinsView>(Places::notEnoughCoins, 2000000000);
    evening.Wait(2s);
    EXPECT_FALSE(evening.Find<UI::Offers::NotEnoughCoinsView>()) << "nothing is enough";
    EXPECT_EQ(evening.game.Toasts(), QString());
}

TEST(Offers, CountDownToTheirEnd)
{
    using UI::Offers::EngagementImageView;
    // 90061 is 86400 + 3600 + 60 + 1, and the last second is dropped, since days leave no room for
    // seconds. The next two lines stand on either side of the change: a full day still counts in
    // days, one second less shows hours, minutes and seconds.
    EXPECT_EQ(EngagementImageView::Format(90061), u"01d 01h 01m");
    EXPECT_EQ(EngagementImageView::Format(86400), u"01d 00h 00m");
    EXPECT_EQ(EngagementImageView::Format(86399), u"23h 59m 59s");
}

// This builds on the plain Evening because the store has to be closed, and the source of campaigns
// bound, before the game starts. Offers arrive while there are no products to match them, and must
// appear once the store answers.
TEST(Offers, StandInTheStoreWithTheirPictures)
{
    Evening evening;
    Standin::TroubleRule closed;
    closed.kind = Standin::TroubleRule::Kind::Refuse;
    closed.what = QStringLiteral("GET /store");
    closed.status = 503;
    // With 0 the refusal holds for every such request until the rules are cleared; the rule
    // further down keeps the default and is meant for a single one.
    closed.times = 0;
    evening.backend.trouble.Add(closed);
    const auto campaigns = std::make_shared<UI::Campaigns>();
    // The test keeps its own share of the object, so it can send messages and clicks into the
    // running game.
    Game game(evening, {}, {.install = [&campaigns](Base::Scope& scope) {
                  scope.BindInstance<Domain::Analytics::IBrazeSdk>(campaigns);
              }});
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
    const auto offer = [&](const char* productId, const char* picture) {
        campaigns->messages.OnNext({{{QStringLiteral("showInStore"), QStringLiteral("true")},
                                     {QStringLiteral("productID"), QLatin1String(productId)}},
                                    evening.backend.Address() + QLatin1String(picture)});
    };
    Standin::TroubleRule once;
    once.kind = Standin::TroubleRule::Kind::Refuse;
    once.what = QStringLiteral("GET /content/sale.png");
    once.status = 503;
    // Of these three only the first can be shown: the second has no picture to load, and the third
    // names a product that the store does not have. Hence the count of 1 further down.
    offer("chips-2", "/content/sale.png");
    offer("chips-3", "/nothing/there.png");
    offer("is-not-sold", "/content/sale.png");
    game.Navigation().GoTo(Places::store).Forget();
    game.PlayUntil([] { return false; }, 4s);
    const QQuickItem& root = game.scope.Resolve<UI::QmlHost>()->Root();
    auto* offers = root.findChild<UI::Offers::PromoOffersView*>();
    const auto* vip = root.findChild<UI::Membership::VipProductView*>();
    ASSERT_TRUE(offers && vip);
    EXPECT_EQ(offers->count(), 0);
    EXPECT_FALSE(vip->hasProduct()) << "the shop cannot be reached yet";
    evening.backend.trouble.Clear();
    evening.backend.trouble.Add(once);
    // The store is already open, so nothing navigates to it again; losing the connection is what
    // has to make the game ask anew. One refused request for the picture must not cost the offer
    // its place.
    evening.backend.sockets.Cut({});
    EXPECT_TRUE(game.Reaches([&] { return offers->count() == 1 && vip->hasProduct(); }, 1min));

    // Whoever pays for a campaign wants to know what it has sold.
    offers->Buy(QStringLiteral("chips-2"), QStringLiteral("spring"));
    game.PlayUntil([] { return false; }, 4s);
    const Domain::Analytics::InAppMessage banner{{{QStringLiteral("campaignName"), QStringLiteral("summer")}}, {}};
    // The second way to buy: a click on a banner names the product in its action, and the campaign
    // comes from the message itself. It does not pass through the offers in the store.
    campaigns->clicks.OnNext({banner, QStringLiteral("offer::chips-3")});
    game.PlayUntil([] { return false; }, 4s);
    EXPECT_EQ(offers->count(), 0);
    Standin::HttpRequest request;
    request.method = "GET";
    request.path =
        QStringLiteral("/standin/purchases/") + game.Get<Domain::Users::ICurrentUserDataRepository>()->UserId();
    QByteArray purchases;
    // The backend is asked directly, without a socket. The answer is read on the next line, so it
    // has to be given before Handle returns.
    evening.backend.Handle(request, [&purchases](const Standin::HttpResponse& answer) { purchases = answer.body; });
    EXPECT_TRUE(purchases.contains("spring") && purchases.contains("summer")) << purchases.toStdString();
}

TEST(StampCard, FillsInTheStoreAndOpensAChest)
{
    LobbyEvening evening;
    ASSERT_TRUE(evening.isAtHome);
    evening.Open<UI::Navigation::View>(Places::store);
    auto* card = evening.Find<UI::Bonuses::StampCardStorePopupView>();
    ASSERT_TRUE(card);
    EXPECT_TRUE(card->isTutorialShown());
    evening.Show(QStringLiteral("stamp-card-tutorial"));
    card->FinishTutorial();
    evening.Show(QStringLiteral("stamp-card-docked"));
    const auto buy = [&evening](int times) {
        // Each deed tells the backend of one bought item for this account, so stamps are earned
        // without going through a payment.
        for (; times > 0; --times)
            evening.backend.deeds.OnNext({*evening.account, Standin::Deed::Kind::BuyItem, 1, {}, {}});
        evening.Wait(2s);
    };
    // Three stamps and then two make the five that fill a card. The card is put away in between,
    // so that its coming up again can only be due to the last ones.
    buy(3);
    EXPECT_FALSE(card->isMaximized());
    card->Maximize();
    evening.Show(QStringLiteral("stamp-card"));
    card->Minimize();
    buy(2);
    EXPECT_TRUE(card->isFull());
    EXPECT_TRUE(card->isMaximized()) << "a full card comes up by itself";
    evening.Show(QStringLiteral("stamp-card-full"));

    const int chips = evening.account->wallet.chips;
    const auto openChests = [&] {
        card->Collect();
        // It must not collect a second time: the wallet check below allows for one prize of 2500.
        card->Collect();  // a second tap
        evening.Wait(3s);
        return evening.Find<UI::Widgets::MiniGameView>();
    };
    auto* chests = openChests();
    ASSERT_TRUE(chests);
    chests->Choose(0);
    std::set<UI::Widgets::CurrencyPad*> gains;
    // This never returns true, so PlayUntil calls it for the full 10s and the set gathers each pad
    // that turns up meanwhile. A pad seen many times counts once, a second pad makes the size 2.
    const auto look = [&] {
        const auto shown = evening.game.scope.Resolve<UI::QmlHost>()->Root().findChildren<UI::Widgets::CurrencyPad*>();
        gains.insert(shown.begin(), shown.end());
        return false;
    };
    evening.game.PlayUntil(look, 10s);
    EXPECT_EQ(gains.size(), 1u) << "he sees his gain once";
    EXPECT_EQ(evening.account->wallet.chips, chips + 2500);
    EXPECT_FALSE(card->isFull()) << "the next card has begun";
    EXPECT_FALSE(card->isMaximized());
    EXPECT_FALSE(card->isCollecting());

    // Who turns away from the chests gets his prize all the same.
    buy(5);
    // No chest is chosen this time, yet the prize must arrive: two cards at 2500 each make the
    // 5000 expected at the end.
    ASSERT_TRUE(openChests());
    evening.game.Get<UI::Navigation::NavigationService>()->CloseAllModals(true);
    evening.Wait(3s);
    EXPECT_EQ(evening.account->wallet.chips, chips + 5000);
}

}  // namespace Norvane::App
