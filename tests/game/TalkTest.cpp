/*
 * Checks the talk and the gifts at an online table of two, from the message or the tap to what the
 * avatars show. OnlineTable binds test services and builds the real view on them, so a test can
 * send a message through the client's chat, or use the phrase and gift views and then read what
 * reached the room or the shop. Both directions are separate: what the player says is recorded by
 * the room and does not come back by itself. Time moves only through Pass.
 */
#include "domain/gifts/GiftData.h"
#include "game/TableFixture.h"
#include "game/social/GiftsView.h"
#include "game/social/PhrasesAndEmojisView.h"
#include "game/view/RegisterTypes.h"
#include "game/view/TableView.h"
#include "support/GameTexts.h"
#include "support/PopupServices.h"
#include "support/TableServices.h"
#include "ui/widgets/Stage.h"

#include <gtest/gtest.h>

namespace Norvane::Games::Tessellar {

namespace {

using Domain::Messages::EInGameMessage;
using Domain::Messages::InGameMessage;

QString Q(const char* text) { return QString::fromLatin1(text); }

/// A match of two in an online room, with the real layout: "me" and "bot0".
struct OnlineTable : UI::Widgets::Stage {
    // The order matters: the view resolves its services when it is created, so they are bound, the
    // user signed in, the wallet filled and the shop opened or closed before that. The phrase and
    // gift views are looked up last and are null if the layout lacks them.
    explicit OnlineTable(bool isShopClosed = false)
    {
        RegisterTypes();
        UI::BindGameTexts(scope, Q("en"));
        UI::BindPopupServices(scope);
        Tests::BindTableServices(scope);
        scope.Resolve<Domain::Users::FakeCurrentUserDataRepository>()->SignIn(Q("me"));
        SetChips(1000);
        Shop().isClosed = isShopClosed;
        view = host->Create<TableView>(Q("Table"), scope, host->Root().LayerItem(UI::Layer::Screens));
        view->setSize(host->Root().size());
        Vantrel::GameInfo info = Vantrel::MatchOf(Q("block"), {{Q("me")}, {Q("bot0")}});
        info.roomType = Domain::GameSetup::Room::RoomType::Matchmaking;
        client = std::make_shared<TroubledClient>(info, clock, std::make_shared<Base::Random>(7), 0);
        view->Table().StartGame(client, Q("MATCHMAKING/NORMAL_GAME"));
        client->server.StartGame();
        Pass(3000);
        phrases = view->findChild<PhrasesAndEmojisView*>();
        gifts = view->findChild<GiftsView*>();
    }

    void SetChips(int chips)
    {
        scope.Resolve<Domain::Users::FakeCurrentUserDataRepository>()->wallet.OnNext({chips, 0});
    }
    Tests::GiftShop& Shop() { return *scope.Resolve<Tests::GiftShop>(); }
    std::vector<InGameMessage>& Said() { return scope.Resolve<Tests::TalkingRoom>()->said; }
    InGameAvatar& Me() { return *view->Table().avatars[0]; }
    // A table of two still has four places for avatars; "bot0" sits opposite, at index 2.
    InGameAvatar& Other() { return *view->Table().avatars[2]; }
    bool HasToast()
    {
        // Looks for a visible one, as a toast may exist without being shown.
        for (const auto* toast : host->Root().findChildren<UI::Popups::Toast*>())
            if (toast->isVisible())
                return true;
        return false;
    }
    // Goes the way the player goes; whether the sending section opens afterwards depends on the
    // shop and on his chips.
    void TakeGift(const char* id)
    {
        gifts->Show();
        gifts->ChooseProduct(Q(id));
    }

    TableView* view;
    std::shared_ptr<TroubledClient> client;
    PhrasesAndEmojisView* phrases;
    GiftsView* gifts;
};

Base::JsonValue GiftFrom(const char* sender, const char* gift)
{
    // The gift always goes to "me", so the tests find it on the player's own avatar whoever sent
    // it.
    return Base::ToJson(Domain::Gifts::GiftData{Q(gift), {}, {}, Q("me"), Q(sender), 60000});
}

}  // namespace

TEST(Talk, ShowsWhatCanBeShownOfWhatOthersSend)
{
    struct Case {
        const char* what;
        InGameMessage message;
        const char* phrase;
        const char* emoji;
        const char* gift;
    };
    using enum EInGameMessage;
    const QString other = Q("bot0");
    // Well-formed JSON of the wrong shape, a list where an object is expected: it gets past the
    // parser and fails only when the gift is read.
    const Base::JsonValue strange = Base::ParseJson("[1, \"two\"]");
    // An empty expectation means that nothing may be shown. The sender must sit at the table, and
    // an id that is a path is refused. For gifts the payload decides: a message naming "gem" shows
    // nothing when its payload names "../ui/coin". A phrase, in contrast, is shown even with a
    // payload that makes no sense.
    const std::vector<Case> cases = {
        {"a phrase", {other, Q("MESSAGE_3"), Phrase, {}}, "Well played!", "", ""},
        {"a phrase of a later version", {other, Q("MESSAGE_99"), Phrase, strange}, "Ahoy, mates!", "", ""},
        {"an emoji", {other, Q("emoji_cool"), Emoteicon, {}}, "", "emoji_cool", ""},
        {"an emoji that is a path", {other, Q("../ui/coin"), Emoteicon, {}}, "", "", ""},
        {"a stranger", {Q("nobody"), Q("MESSAGE_3"), Phrase, {}}, "", "", ""},
        {"nobody at all", {{}, Q("MESSAGE_3"), Phrase, {}}, "", "", ""},
        {"a gift", {other, Q("gem"), GiftSent, GiftFrom("bot0", "gem")}, "", "", "gem"},
        {"a gift in another's name", {Q("nobody"), Q("gem"), GiftSent, GiftFrom("bot0", "gem")}, "", "", ""},
        {"a gift that is a path", {other, Q("gem"), GiftSent, GiftFrom("bot0", "../ui/coin")}, "", "", ""},
        {"a gift that cannot be read", {other, Q("gem"), GiftSent, strange}, "", "", ""},
        {"a gift of nothing", {other, {}, GiftSent, {}}, "", "", ""},
    };
    OnlineTable table;
    ASSERT_TRUE(table.phrases && table.gifts);
    for (const Case& one : cases) {
        table.client->chat.OnNext(one.message);
        const bool talks = *one.phrase || *one.emoji;
        EXPECT_EQ(table.Other().isTalking(), talks) << one.what;
        if (talks) {
            EXPECT_EQ(table.Other().phrase(), Q(one.phrase)) << one.what;
            EXPECT_EQ(table.Other().emoji(), Q(one.emoji)) << one.what;
        }
        // After 3.1 s the words must be gone and a gift must have arrived; a further 60 s clear
        // the gift as well, so one table serves all the cases in turn.
        table.Pass(3100);
        EXPECT_FALSE(table.Other().isTalking()) << one.what;
        EXPECT_EQ(table.Me().currentGift(), Q(one.gift)) << one.what;
        table.Pass(60000);
        EXPECT_EQ(table.Me().currentGift(), QString()) << one.what;
    }
}

TEST(Talk, GoesToTheRoomOnce)
{
    OnlineTable table;
    std::vector<qsizetype> rows;
    for (const QVariant& row : table.phrases->phraseRows())
        rows.push_back(row.toList().size());
    EXPECT_EQ(rows, (std::vector<qsizetype>{6, 5, 5}));

    table.phrases->Show();
    table.phrases->SelectPhrase(Q("MESSAGE_5"));
    // The second choice of the same phrase must send nothing, which is why only two messages are
    // expected in the end.
    table.phrases->SelectPhrase(Q("MESSAGE_5"));
    table.phrases->Show();
    table.phrases->SelectEmoji(table.phrases->vipEmojis().front());  // not for him
    // The refused emoji before it must not use up the turn: this one goes out without the view
    // being shown again.
    table.phrases->SelectEmoji(Q("emoji_wink"));
    ASSERT_EQ(table.Said().size(), 2u);
    // Compared as text, so names, order and the payload are all fixed: a phrase carries its key,
    // an emoji a payload of null.
    EXPECT_EQ(Base::ToJsonText(table.Said()[0]),
              R"({"userId":"me","id":"MESSAGE_5","type":"text","payload":{"key":"non_vip","vip":"non_vip"}})");
    EXPECT_EQ(Base::ToJsonText(table.Said()[1]), R"({"userId":"me","id":"emoji_wink","type":"image","payload":null})");
    EXPECT_FALSE(table.Me().isTalking()) << "his own words come back from the room";
}

TEST(Gifts, AreBoughtOnceAndVanishWhenTheyAreNotSold)
{
    struct Case {
        const char* what;
        int answerAfter;  ///< milliseconds; the flight takes 1150
        bool isSold;
    };
    for (const Case& one : {Case{"sold in flight", 300, true}, Case{"sold late", 2000, true},
                            Case{"refused in flight", 300, false}, Case{"refused late", 2000, false}}) {
        OnlineTable table;
        table.TakeGift("crab");
        table.gifts->SendTo(Q("bot0"));
        // A double tap: while the first order is unanswered, a second one must not reach the shop.
        table.gifts->SendTo(Q("bot0"));
        ASSERT_EQ(table.Shop().orders.size(), 1u) << one.what;
        EXPECT_EQ(Base::ToJsonText(table.Shop().orders[0]),
                  R"({"itemId":"crab","receivers":["bot0"],"roomId":"room"})");
        // With the flight at 1150 ms, an answer after 300 comes while the gift is in the air and
        // one after 2000 when it has landed. The 1500 ms that follow bring the total to 1800 or
        // 3500, past the flight either way.
        table.Pass(one.answerAfter);
        if (one.isSold)
            table.Shop().answer.TrySetResult();
        else
            table.Shop().answer.TrySetException(std::make_exception_ptr(Base::Exception(Q("refused"))));
        table.Pass(1500);
        EXPECT_EQ(table.Other().currentGift(), one.isSold ? Q("crab") : QString()) << one.what;
        EXPECT_TRUE(table.gifts->flights().isEmpty()) << one.what;
        EXPECT_EQ(table.HasToast(), !one.isSold) << one.what;
        // The room is told of a gift only when it has been sold, so the others never hear of a
        // refused one.
        EXPECT_EQ(table.Said().size(), one.isSold ? 1u : 0u) << one.what;

        // The next one may follow at once after a refusal, otherwise after a pause.
        table.gifts->SendTo(Q("bot0"));
        // After a sale the pause holds this order back and the count stays at 1; after a refusal
        // it goes through and makes 2. The sold case catches up once the 5 s have passed.
        EXPECT_EQ(table.Shop().orders.size(), one.isSold ? 1u : 2u) << one.what;
        table.Pass(5000);
        table.gifts->SendTo(Q("bot0"));
        EXPECT_EQ(table.Shop().orders.size(), 2u) << one.what;
    }
}

TEST(Gifts, AreThereAgainAfterALostConnection)
{
    // The shop is closed before the view is made, so the first attempt ends in a toast. The second
    // must open the sending section in the same view: one failure may not be remembered for good.
    OnlineTable table(true);
    table.TakeGift("crab");
    EXPECT_TRUE(table.HasToast());
    EXPECT_FALSE(table.gifts->isSendGiftSectionOpened());
    table.TakeGift("crab");
    EXPECT_TRUE(table.gifts->isSendGiftSectionOpened());
}

TEST(Gifts, AreLetGoWhenTheyCannotBeGiven)
{
    OnlineTable table;
    table.TakeGift("treasure");
    EXPECT_TRUE(table.gifts->isSelectGiftSectionOpened()) << "too dear";
    table.gifts->ChooseProduct(Q("gem"));
    ASSERT_TRUE(table.gifts->isSendGiftSectionOpened());
    // The gem could be chosen with 1000 chips but costs more than 499, so the price has to be
    // checked again on sending and not only on choosing.
    table.SetChips(499);
    table.gifts->SendTo(Q("bot0"));
    EXPECT_FALSE(table.gifts->isSendGiftSectionOpened());
    EXPECT_TRUE(table.HasToast());

    table.TakeGift("grog");
    table.view->Table().gameUI.HideGiftsView();
    EXPECT_FALSE(table.gifts->isSendGiftSectionOpened());
    // Sending after the view has been hidden must do nothing. The empty list of orders covers the
    // whole test, including the gem that had become too dear.
    table.gifts->SendTo(Q("bot0"));
    EXPECT_TRUE(table.Shop().orders.empty());
}

}  // namespace Norvane::Games::Tessellar
