// How the player is called: the inbox, banners, invitations to duels, and his device.

#include "app/Evening.h"
#include "domain/authentication/logout/LogoutUseCase.h"
#include "domain/chat/IPrivateChatService.h"
#include "domain/config/IConfigRepository.h"
#include "domain/membership/IMembershipRepository.h"
#include "domain/notifications/INotificationsRepository.h"
#include "domain/notifications/IPushNotificationService.h"
#include "domain/notifications/PushNotification.h"
#include "domain/services/AppLifecycleService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/notifications/DuelTopBarNotification.h"
#include "screens/notifications/InboxView.h"
#include "screens/notifications/LeadingTopBarNotification.h"
#include "screens/notifications/SocialTopBarNotifications.h"
#include "screens/notifications/TooltipNotification.h"
#include "screens/tournaments/TournamentView.h"
#include "standin/players/Kept.h"

#include <gtest/gtest.h>

namespace Norvane::App {

using namespace UI::Notifications;
using Domain::Notifications::INotificationsRepository;
namespace Places = UI::Lobby::Places;

namespace {

// These texts go to the server as the type of a notification and are compared with the "kind" that
// the inbox shows, so they must match letter for letter.
const QString like = QStringLiteral("LikeRecieved");
const QString friendRequest = QStringLiteral("FriendRequestSent");
const QString cashback = QStringLiteral("CashbackRewardAvailable");

// gtest builds this anew for each test, so every test has its own server, game and player. The
// tests change the server's books through backend and then look at what the game makes of it.
struct Calls : testing::Test {
    void SetUp() override
    {
        // A fatal failure here keeps the test's body from running, so the tests can count on me
        // being looked up. The user's id is asked for only once the game has come to its home
        // screen.
        ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
        me = backend.accounts.Find(game.Get<Domain::Users::ICurrentUserDataRepository>()->UserId());
        // The order is the one in which the accounts are listed. The tests use the indexes 0 to 4
        // without a check, so at least five neighbours must exist.
        for (const auto& [id, account] : backend.accounts.All()) {
            if (account.isNeighbour)
                neighbours.push_back(backend.accounts.Find(id));
        }
        Wait(2s);
    }

    // The condition is never true, so the game plays on for the whole time; the result says
    // nothing and is dropped.
    void Wait(Base::Milliseconds time)
    {
        game.PlayUntil([] { return false; }, time);
    }
    // The sender is an index into neighbours, not a user's id. The first neighbour stands in where
    // a test does not care who sent it.
    void Notify(const QString& type, std::size_t sender = 0, const Base::JsonValue& params = {})
    {
        backend.inbox.Notify(*me, type, neighbours[sender], params, backend.NowSeconds());
    }
    // The host's id comes first and the player's second. The room is given back so that a test can
    // compare it with the one the player ends up in, or end the duel on the server's side.
    std::shared_ptr<Standin::Room> Challenge(std::size_t host = 0)
    {
        const auto room = backend.rooms.Make(backend.configuration.Duel(), {}, {neighbours[host]->id, me->id});
        room->InviteAll();
        return room;
    }

    // A banner object can exist without being placed in the scene, so only one with a parent item
    // counts. Gives null if there is none.
    TopBarNotification* Banner()
    {
        for (auto* banner : game.scope.Resolve<UI::QmlHost>()->Root().findChildren<TopBarNotification*>()) {
            if (banner->parentItem())
                return banner;
        }
        return nullptr;
    }
    // Null means either that there is no banner or that it is of another type; qobject_cast takes
    // a null pointer as well.
    template <class T>
    T* Banner()
    {
        return qobject_cast<T*>(Banner());
    }
    // Waits up to two seconds until a banner of this type is there and its position has reached 1,
    // so one that is still on its way does not count. When it is expected to fail, it costs the
    // full two seconds.
    template <class T>
    bool Shows()
    {
        return game.PlayUntil([this] { return Banner<T>() && Banner<T>()->position() == 1; }, 2s);
    }
    // Dereferences the latest value, so a count must have been published before this is called.
    int Unread() { return *game.Get<INotificationsRepository>()->UnreadNotificationsCount().Latest(); }

    // The navigation's own result is dropped, so the modal is waited for by name, and then one
    // more second for its content. Gives null if no modal is open or its view is not an inbox; the
    // caller has to check.
    InboxView* OpenInbox()
    {
        game.Navigation().GoTo(Places::inbox).Forget();
        game.PlayUntil([this] { return game.Navigation().IsModalActive(QStringLiteral("Inbox")); }, 5s);
        Wait(1s);
        const auto modal = game.Navigation().CurrentModalController();
        return modal ? qobject_cast<InboxView*>(modal->GetView()) : nullptr;
    }
    // Reads one role of every row, top to bottom, as text: a flag comes out as "true" or "false".
    // A role name that the model does not know yields key 0, the display role, and not an error.
    static QStringList Entries(InboxView& inbox, const char* member)
    {
        auto* model = inbox.property("entries").value<QAbstractItemModel*>();
        QStringList all;
        for (int row = 0; row < model->rowCount(); ++row)
            all << model->data(model->index(row, 0), model->roleNames().key(member)).toString();
        return all;
    }

    // The order matters: backend refers into evening and game is built from it, so evening must be
    // made first and is destroyed last.
    Evening evening;
    Standin::Backend& backend = evening.backend;
    Game game{evening};
    // Belongs to the server's accounts, as the neighbours do; a change through it changes the
    // server's books, and the game learns of it only by a message or a new request.
    Standin::Account* me = nullptr;
    std::vector<Standin::Account*> neighbours;
};

}  // namespace

// Follows the entries from the badge through opening, answering and deleting, and then checks the
// badge once more after a broken connection. The rows shift as entries come and go, so each index
// below holds only for its moment.
TEST_F(Calls, FillTheInboxUntilTheyAreAnswered)
{
    // The rule answers matching requests with the given status, but only so many times; with 1,
    // the next try gets through.
    const auto refuse = [this](const char* what, int status, int times) {
        Standin::TroubleRule rule;
        rule.what = QString::fromLatin1(what);
        rule.kind = Standin::TroubleRule::Kind::Refuse;
        rule.status = status;
        rule.times = times;
        backend.trouble.Add(rule);
    };
    // Starts from an empty inbox, so that the counts below come from this test's notifications
    // alone.
    backend.inbox.Keep(*me, {});
    Notify(QStringLiteral("GiftPackageSent"));
    Notify(QStringLiteral("UserLevelUp"));  // is not shown
    Notify(QStringLiteral("SomethingOfTomorrow"));
    Notify(like, 1);
    Notify(friendRequest, 2);
    Wait(1s);
    // Five were sent and four count as unread, though only three get a row below: the badge and
    // the list do not filter alike.
    EXPECT_EQ(Unread(), 4);

    InboxView* inbox = OpenInbox();
    ASSERT_TRUE(inbox);
    // The newest stands first. Neither the level-up nor the kind that the game does not know has a
    // row.
    EXPECT_EQ(Entries(*inbox, "kind"), QStringList({friendRequest, like, QStringLiteral("GiftPackageSent")}));
    EXPECT_TRUE(game.PlayUntil([this] { return Unread() == 0; }, 5s)) << "who sees them has read them";
    Notify(cashback);
    Wait(1s);
    EXPECT_EQ(Entries(*inbox, "kind").front(), cashback);
    EXPECT_EQ(Unread(), 0);
    EXPECT_FALSE(Banner()) << "the inbox says it already";

    // What fails can be tried again; what is gone on the server is gone.
    const QString request = Entries(*inbox, "id").at(1);
    // The cashback has become row 0, which moved the friend request to row 1 and the like to row
    // 2.
    refuse("POST /social/friends/inGame/invite/accept/*", 500, 1);
    inbox->Accept(request);
    // Read without letting the game play in between: the entry must be busy at once, before the
    // server has answered.
    EXPECT_EQ(Entries(*inbox, "isBusy").at(1), u"true");
    Wait(2s);
    // After the refusal the entry is still in its row and free again, and a toast has told him.
    EXPECT_EQ(Entries(*inbox, "isBusy").at(1), u"false");
    EXPECT_FALSE(game.Toasts().isEmpty());
    refuse("DELETE /notifications", 404, 1);
    inbox->Decline(request);  // nobody asks any more
    // The declined request leaves the list only later, so row 2 is still the like here.
    inbox->LikeBack(Entries(*inbox, "id").at(2));
    Wait(2s);
    EXPECT_EQ(Entries(*inbox, "kind"), QStringList({cashback, QStringLiteral("GiftPackageSent")}));
    // Entries gives a list of its own, so deleting rows does not disturb the loop.
    for (const QString& id : Entries(*inbox, "id"))
        inbox->Delete(id);
    Wait(2s);
    EXPECT_TRUE(inbox->isEmpty());

    // After a lost line the badge is right again.
    game.Navigation().CloseAllModals(true);
    backend.sockets.Cut({});
    // No time passes between the cut and this like, so the game cannot have reconnected yet. The
    // count has to be put right after the connection is back.
    Notify(like, 3);
    Wait(10s);
    EXPECT_EQ(Unread(), 1);
}

// Walks through the banners' queue: what waits, what is dropped, what runs out by itself, and what
// a duel does to the others.
TEST_F(Calls, ComeDownOneAtATime)
{
    Notify(QStringLiteral("FriendRequestAccepted"));  // is not worth a banner
    Notify(cashback);                                 // waits for the next one
    Wait(1s);
    EXPECT_FALSE(Banner());
    // A visit to the place where the banner would lead settles it.
    game.Navigation().GoTo(Places::cashback).Forget();
    Wait(1s);
    game.Navigation().CloseAllModals(true);
    Notify(like, 4);
    // Had the cashback still been waiting, it would have come down before the like, as it does in
    // the next round.
    ASSERT_TRUE(Shows<LikeReceivedTopBarNotification>()) << "he has been at the bank";
    Banner()->Close();
    Wait(1s);

    Notify(cashback);
    Notify(like, 0);
    Notify(friendRequest, 1);
    // Three sent at once come down in the order they were sent.
    ASSERT_TRUE(Shows<CashbackReadyTopBarNotification>());
    Banner()->Close();
    ASSERT_TRUE(Shows<LikeReceivedTopBarNotification>());
    EXPECT_EQ(Banner()->wordsValues(), QVariantList{neighbours[0]->profile.username.currentUsername});
    // Nobody closes the like this time: its time must run out within these 5.5 seconds, and then
    // the friend request follows.
    Wait(5500ms);
    ASSERT_TRUE(Shows<FriendRequestSentTopBarNotification>());
    // The time runs only while he can see it.
    const double left = Banner()->timeLeft();
    // Being paused and being behind other windows are two separate states. The first is taken back
    // before the second is set, so each wait tests one alone, and both are held against the same
    // starting value.
    game.scope.Resolve<Domain::Services::AppLifecycleService>()->SetPaused(true);
    Wait(10s);
    EXPECT_NEAR(Banner()->timeLeft(), left, 0.02);
    game.scope.Resolve<Domain::Services::AppLifecycleService>()->SetPaused(false);
    game.scope.Resolve<Domain::Services::AppLifecycleService>()->SetInFront(false);
    Wait(10s);
    EXPECT_NEAR(Banner()->timeLeft(), left, 0.02);
    game.scope.Resolve<Domain::Services::AppLifecycleService>()->SetInFront(true);

    // A duel pushes it aside, and the next one waits.
    Challenge(2);
    Challenge(3);
    ASSERT_TRUE(Shows<DuelTopBarNotification>());
    EXPECT_EQ(Banner()->sender(), neighbours[2]->profile.username.currentUsername);
    // Sent before the first duel is declined, yet it must wait until the second duel has had its
    // turn as well.
    Notify(like, 4);
    Banner<DuelTopBarNotification>()->Decline();
    Wait(500ms);
    ASSERT_TRUE(Shows<DuelTopBarNotification>());
    EXPECT_EQ(Banner()->sender(), neighbours[3]->profile.username.currentUsername);
    Wait(5500ms);  // no answer is a "no", too
    // The friend request that the duel pushed aside does not come back: the like follows, and
    // after it there is no banner left.
    ASSERT_TRUE(Shows<LikeReceivedTopBarNotification>());

    // Whoever was declined has to wait.
    Banner()->Close();
    Wait(1s);
    // Neighbour 2 is the one whose duel was declined by hand above, so his new invitation is
    // passed over.
    Challenge(2);
    Wait(1s);
    EXPECT_FALSE(Banner());
    // The cooldowns are a list in seconds, while the clock takes milliseconds; one refusal costs
    // the first entry.
    evening.clock->Advance(Base::Milliseconds(
        1000 * game.Get<Domain::Config::IConfigRepository>()->Content().games.gameCooldowns.gameInvite.front()));
    Wait(5s);
    Challenge(2);
    EXPECT_TRUE(Shows<DuelTopBarNotification>());
}

TEST_F(Calls, LeadFromALobbyScreenIntoTheDuelAndBack)
{
    game.Navigation().GoTo(Places::challenges).Forget();
    Wait(1s);
    Challenge();
    ASSERT_TRUE(Shows<DuelTopBarNotification>());
    Banner<DuelTopBarNotification>()->Accept();
    // The second press comes before the game has played on, while the banner is still there; it
    // must not disturb the first.
    Banner<DuelTopBarNotification>()->Accept();
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Domino"), 1min));
    EXPECT_TRUE(game.PlayUntil([this] { return game.TilesOnBoard() > 2; }, 1min));
    EXPECT_FALSE(Banner());
}

TEST_F(Calls, LeadFromHisOwnChallengeIntoAnothers)
{
    // He hosts a duel of his own against neighbour 1 and sits in the matchmaking when neighbour 0
    // calls.
    Domain::GameSetup::Duel::DuelMatchmakingPayload own;
    own.playerData.id = neighbours[1]->id;
    own.iAmHost = true;
    own.betAmount = 100;
    game.Navigation().GoTo(Games::Match::Places::duelGame, own).Forget();
    ASSERT_TRUE(game.ComesTo(QStringLiteral("DuelMatchmaking"), 10s));
    Wait(1s);
    const auto room = Challenge(0);
    ASSERT_TRUE(Shows<DuelTopBarNotification>());
    Banner<DuelTopBarNotification>()->Accept();
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Domino"), 1min));
    // A board with tiles would not tell which duel it is, so the room itself is compared.
    EXPECT_EQ(backend.rooms.RoomOf(me->id), room);
    EXPECT_TRUE(game.PlayUntil([this] { return game.TilesOnBoard() > 0; }, 1min));
}

TEST_F(Calls, EndWhenTheLineBreaksOnTheWayIntoTheDuel)
{
    Challenge();
    ASSERT_TRUE(Shows<DuelTopBarNotification>());
    Banner<DuelTopBarNotification>()->Accept();
    // Long enough for the acceptance to be under way, and too short for the duel to have opened.
    Wait(100ms);
    backend.sockets.Cut({});
    EXPECT_TRUE(game.PlayUntil([this] { return !Banner(); }, 1min)) << "he could neither use nor close it";
}

TEST_F(Calls, FindHimInAChatButNotInATutorial)
{
    const Domain::Chat::PrivateChatViewPayload chat{Domain::Core::UserId(neighbours[1]->id), {}, true};
    game.Navigation().GoTo(Places::privateChat, chat).Forget();
    Wait(1s);
    Challenge();
    ASSERT_TRUE(Shows<DuelTopBarNotification>());
    EXPECT_TRUE(game.Navigation().IsModalActive(QStringLiteral("PrivateChat")));
    Banner<DuelTopBarNotification>()->Accept();
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Domino"), 1min));
    // The chat was open over the lobby and must not stay open over the table.
    EXPECT_FALSE(game.Navigation().CurrentModalController());
    game.PressEscape();
    ASSERT_TRUE(game.PlayUntil([this] { return game.Sheet(); }, 10s));
    game.Sheet()->ClickButton(0);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));

    game.Navigation().GoTo(Places::tutorialPicker).Forget();
    ASSERT_TRUE(game.ComesTo(QStringLiteral("TutorialPicker"), 10s));
    // In the tutorial both are held back, and they are dropped rather than kept: coming home does
    // not bring them up.
    Challenge(1);
    Notify(like);
    Wait(5s);
    EXPECT_FALSE(Banner());
    game.Navigation().GoTo(Places::home).Forget();
    Wait(5s);
    EXPECT_FALSE(Banner()) << "that is over";
}

TEST_F(Calls, WarnOfWhatEndsButAnewOnlyAfterAMatch)
{
    // Writes the end of the membership and the state of the subscription into the server's books
    // and has the game ask for them. The 70 seconds give the game time to notice an end that is
    // near.
    const auto pay = [this](const char* state, int hours) {
        me->profile.vip = Domain::Membership::Membership(me->id, backend.NowSeconds() + hours * 60 * 60);
        Standin::Kept<QString>(backend.accounts, QStringLiteral("subscription")).Keep(*me, QString::fromLatin1(state));
        game.Get<Domain::Membership::IMembershipRepository>()->RequestMembership().Forget();
        Wait(70s);
    };
    pay("active", 3);
    EXPECT_FALSE(Banner()) << "it renews itself";
    // Cancelled, but two days away is too early for a warning.
    pay("canceled", 48);
    EXPECT_FALSE(Banner());
    pay("canceled", 3);
    ASSERT_TRUE(Banner<EndingSoonTopBarNotification>());
    // A little less than three hours are left by now, and only whole hours are told: 2.
    EXPECT_EQ(Banner()->wordsValues(), QVariantList({2, QStringLiteral("hours")}));

    game.Begin({QStringLiteral("draw"), 2, 100, false});
    ASSERT_TRUE(game.ComesTo(QStringLiteral("SinglePlayerDomino"), 1min));
    Wait(1s);
    // The warning came up in the lobby and stays over the match, but its way to the store is
    // closed there.
    ASSERT_TRUE(Banner<EndingSoonTopBarNotification>());
    EXPECT_FALSE(Banner<EndingSoonTopBarNotification>()->canGo()) << "the store is no place for a player";
    Challenge();
    ASSERT_TRUE(Shows<DuelTopBarNotification>());
    Banner<DuelTopBarNotification>()->Decline();
    const QString bubble = QStringLiteral("tooltipNotification_idle");
    EXPECT_TRUE(game.sounds->played.contains(bubble));
    // Forgets the sound from the lobby, so that the check below hears only what is played during
    // the match.
    game.sounds->played.clear();
    Wait(70s);
    EXPECT_FALSE(Banner());
    EXPECT_FALSE(game.sounds->played.contains(bubble)) << "that is for the lobby";
    // The duel had pushed the warning aside unanswered; coming home from the match brings it up
    // once more.
    game.Navigation().GoTo(Places::home).Forget();
    ASSERT_TRUE(Shows<EndingSoonTopBarNotification>());
    Banner()->Close();
    // As long as the wait in which the warning first appeared, so a repeated one would have shown
    // by now.
    Wait(70s);
    EXPECT_FALSE(Banner()) << "he has seen it";
}

TEST_F(Calls, WaitUntilHeCanPayForTheDuel)
{
    // Changes the chips in the server's books and lets the game fetch them; without that it would
    // go on with the old sum.
    const auto own = [this](int chips) {
        me->wallet.chips = chips;
        game.Get<Domain::Users::ICurrentUserDataRepository>()->FetchAllUserData().Forget();
        Wait(500ms);
    };
    Challenge();
    ASSERT_TRUE(Shows<DuelTopBarNotification>());
    // The same host calls twice. The later room takes the place of the earlier one, as the room's
    // id shows below.
    const auto newest = Challenge();
    own(10);
    game.Begin({QStringLiteral("draw"), 2, 100, false});
    ASSERT_TRUE(game.ComesTo(QStringLiteral("SinglePlayerDomino"), 1min));
    Wait(1s);
    // With 10 chips he cannot pay, so this invitation is kept back along with the one before.
    Challenge(1);
    Wait(2s);
    EXPECT_FALSE(Banner());

    own(1000);
    game.Navigation().GoTo(Places::home).Forget();
    ASSERT_TRUE(Shows<DuelTopBarNotification>());
    EXPECT_EQ(Banner<DuelTopBarNotification>()->GetInvitation().roomId, newest->Model().id);
    Banner<DuelTopBarNotification>()->Decline();
    Wait(500ms);
    ASSERT_TRUE(Shows<DuelTopBarNotification>());
    EXPECT_EQ(Banner()->sender(), neighbours[1]->profile.username.currentUsername);
    Banner<DuelTopBarNotification>()->Decline();
    Wait(1s);
    // Three invitations were sent and two came down: the host's first one is gone for good.
    EXPECT_FALSE(Banner());
}

TEST_F(Calls, DoNotLeadWhereHeIs)
{
    game.Navigation().GoTo(Places::cashback).Forget();
    Wait(1s);
    // Sent first, it would also come down first; that the like appears instead shows that the
    // cashback was dropped.
    Notify(cashback);
    Notify(like);
    EXPECT_TRUE(Shows<LikeReceivedTopBarNotification>());
}

TEST_F(Calls, DoNotCostAMatchForNothing)
{
    game.Begin({QStringLiteral("draw"), 4, 100, true});
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Domino"), 1min));
    for (const auto* bubble : game.scope.Resolve<UI::QmlHost>()->Root().findChildren<TooltipNotification*>())
        EXPECT_FALSE(bubble->isVisible()) << "the lobby's bubbles stay there";
    // The duel may show over a match, while the cashback, sent after it, has to wait until he is
    // home at the end of this test.
    const auto room = Challenge();
    Notify(cashback);
    ASSERT_TRUE(Shows<DuelTopBarNotification>());

    // He would rather stay.
    Banner<DuelTopBarNotification>()->Accept();
    // Accepting would cost him the running match, so a sheet asks first: button 0 goes, button 1
    // stays.
    ASSERT_TRUE(game.PlayUntil([this] { return game.Sheet(); }, 10s));
    const double left = Banner()->timeLeft();
    // Longer than a banner otherwise lasts. The comparison is exact, because its time must stand
    // still and not just run slower.
    Wait(10s);
    EXPECT_EQ(Banner()->timeLeft(), left) << "nobody declines while the question is open";
    game.Sheet()->ClickButton(1);
    // Once he has chosen to stay, the same banner can be answered again.
    ASSERT_TRUE(game.PlayUntil([this] { return Banner()->areButtonsOn(); }, 5s));
    EXPECT_EQ(game.Screen(), u"Domino");

    // He would go, but the duel has ended while he was asked.
    ASSERT_TRUE(game.PlayUntil([this] { return !game.Sheet(); }, 5s));
    Banner<DuelTopBarNotification>()->Accept();
    ASSERT_TRUE(game.PlayUntil([this] { return game.Sheet(); }, 10s));
    // The server ends the invitation while the sheet is still open, so his "yes" on the next line
    // comes too late.
    room->DeclineInvitation(me->id);
    game.Sheet()->ClickButton(0);
    EXPECT_TRUE(game.PlayUntil([this] { return game.Toasts() == u"The duel was cancelled"; }, 10s));
    ASSERT_TRUE(game.PlayUntil([this] { return !Banner<DuelTopBarNotification>(); }, 10s));
    // The match is left only when the duel is certain: he is still at the table, and the server
    // still has him in a room.
    EXPECT_EQ(game.Screen(), u"Domino");
    EXPECT_TRUE(backend.rooms.RoomOf(me->id));

    // What would lead him away has waited.
    ASSERT_TRUE(game.PlayUntil([this] { return !game.Sheet(); }, 5s));
    game.PressEscape();
    ASSERT_TRUE(game.PlayUntil([this] { return game.Sheet(); }, 10s));
    game.Sheet()->ClickButton(0);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
    EXPECT_TRUE(game.PlayUntil([this] { return Banner<CashbackReadyTopBarNotification>(); }, 10s));
}

TEST_F(Calls, ReachHisDeviceAndLeadIntoTheGame)
{
    using namespace Domain::Notifications;
    const auto isOpen = [this](const char* modal) {
        return game.PlayUntil([&] { return game.Navigation().IsModalActive(QString::fromLatin1(modal)); }, 5s);
    };
    // The test has not scheduled this one; the game puts it on the device by itself.
    const auto* reminder = game.tray->Find(PushNotificationId::inactivity + 3);
    ASSERT_TRUE(reminder);
    // A "{{" left over would be a placeholder that nobody filled in.
    EXPECT_FALSE((reminder->title + reminder->text).contains(u"{{"));
    EXPECT_EQ(reminder->deeplink, QString());

    // A reminder, and what the server has sent.
    game.Get<IPushNotificationService>()->ScheduleNotification({PushNotificationType::SocialBonus, 60});
    // Tapped at once: the device holds a reminder from the moment it is scheduled, and the test
    // need not wait until it is due.
    game.tray->Tap(*game.tray->Find(PushNotificationId::socialBonus));
    EXPECT_TRUE(isOpen("Bonuses"));
    game.Navigation().CloseAllModals(true);
    Domain::Tournaments::TournamentViewPayload sprint;
    sprint.tournamentId = QStringLiteral("4100-harbour-sprint");
    // The tournament travels as JSON text inside the notification. That the view gets loaded shows
    // that its id has survived the way through the device.
    game.Get<IPushNotificationService>()->ScheduleNotification(
        {PushNotificationType::Tournament, 60, 4100, QString::fromUtf8(Base::ToJsonText(sprint))});
    game.tray->Tap(*game.tray->Find(4100));
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Tournament"), 10s));
    EXPECT_TRUE(game.PlayUntil([this] { return game.ViewOf<UI::Tournaments::TournamentView>().isLoaded(); }, 10s));
    game.Navigation().GoTo(Places::home).Forget();
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 10s));
    Notify(like);
    // What the server pushed has a negative id here, which sets it apart from the game's own
    // reminders.
    const auto isPush = [](const DeviceNotification& one) { return one.id < 0; };
    const auto push = [&] { return std::find_if(game.tray->all.begin(), game.tray->all.end(), isPush); };
    ASSERT_TRUE(game.PlayUntil([&] { return push() != game.tray->all.end(); }, 5s));
    EXPECT_TRUE(push()->text.contains(neighbours[0]->profile.username.currentUsername));
    // A copy, because the tray is cleared further down and this letter is tapped a second time
    // during a match.
    const DeviceNotification letter = *push();
    game.tray->Tap(letter);
    EXPECT_TRUE(isOpen("Inbox"));
    // Only a neighbour who is online will write back, and one must be found, since the result is
    // used without a check.
    const auto writer = std::find_if(neighbours.begin(), neighbours.end(),
                                     [this](const auto* neighbour) { return backend.IsOnline(*neighbour); });
    // Clears the like away, so that the next push found is the answer in the chat.
    game.tray->all.clear();
    game.Get<Domain::Chat::IPrivateChatService>()
        ->SendTextMessage(Domain::Core::UserId((*writer)->id), QStringLiteral("hello"))
        .Forget();
    ASSERT_TRUE(game.PlayUntil([&] { return push() != game.tray->all.end(); }, 1min));
    EXPECT_TRUE(push()->text.contains((*writer)->profile.username.currentUsername));
    // Taps a copy, so the tray's list may change while the tap is handled.
    game.tray->Tap(DeviceNotification(*push()));
    EXPECT_TRUE(isOpen("Chats"));

    // Nobody else can lead him anywhere, or invite him in another one's name.
    game.Navigation().CloseAllModals(true);
    // Each row carries the type of a duel invitation and one field that must lead nowhere: three
    // paths, an invitation meant for another receiver, and a text that is not JSON. Screen, modals
    // and banner must all stay as they were.
    for (const auto& [key, value] : std::vector<std::pair<const char*, const char*>>{
             {"path", "*#SettingsScrollPopup"},
             {"path", "AuthenticationScene:Authentication/Login"},
             {"path", "::"},
             {"data", R"({"roomId": "room-1", "receiverId": "somebody", "profile": {"id": "x"}})"},
             {"data", "no invitation"}}) {
        DeviceNotification hostile;
        hostile.push = {{QStringLiteral("type"), QStringLiteral("GameInviteSent")},
                        {QString::fromLatin1(key), QString::fromLatin1(value)}};
        game.tray->Tap(hostile);
        Wait(1s);
        EXPECT_EQ(game.Screen(), u"Home") << value;
        EXPECT_FALSE(game.Navigation().CurrentModalController()) << value;
        EXPECT_FALSE(Banner<DuelTopBarNotification>()) << value;
    }

    // At a table a duel's banner comes at once; where the others lead can wait.
    game.Begin({QStringLiteral("draw"), 2, 100, false});
    ASSERT_TRUE(game.ComesTo(QStringLiteral("SinglePlayerDomino"), 1min));
    game.tray->all.clear();
    Challenge(1);
    ASSERT_TRUE(game.PlayUntil([&] { return push() != game.tray->all.end(); }, 5s));
    // Takes the live banner away first, so that the one seen after the tap can only come from the
    // tap.
    Banner()->Hide();
    Wait(1s);
    const DeviceNotification duel = *push();
    game.tray->Tap(duel);
    EXPECT_TRUE(Shows<DuelTopBarNotification>());
    Banner()->Hide();
    Wait(1s);
    DeviceNotification old = duel;
    // The time is in milliseconds, so this makes the same invitation one hour older.
    old.firesAt -= 60 * 60 * 1000;
    game.tray->Tap(old);
    EXPECT_FALSE(Shows<DuelTopBarNotification>()) << "nobody waits for him there any more";
    // The fresh copy still works after the old one was passed over, so it was the age that
    // decided.
    game.tray->Tap(duel);
    EXPECT_TRUE(Shows<DuelTopBarNotification>());
    // During the match the tap opens nothing but is remembered: the inbox opens as soon as he is
    // home.
    game.tray->Tap(letter);
    Wait(1s);
    EXPECT_FALSE(game.Navigation().IsModalActive(QStringLiteral("Inbox")));
    game.Navigation().GoTo(Places::home).Forget();
    EXPECT_TRUE(isOpen("Inbox"));

    // Who signs out is not called any more.
    ASSERT_TRUE(Banner());
    // A banner is up at this moment, so signing out has something to take down.
    game.Get<Domain::Authentication::Logout::LogoutUseCase>()->Execute({}).Forget();
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Login"), 1min));
    EXPECT_FALSE(Banner());
    EXPECT_TRUE(game.tray->all.empty());
    // The account still gets the like on the server, but the device must stay silent.
    Notify(like, 1);
    Wait(2s);
    EXPECT_TRUE(game.tray->all.empty());
}

}  // namespace Norvane::App
