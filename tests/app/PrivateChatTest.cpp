// What players write to each other, with the neighbours of the stand-in and with another player.

#include "app/Visit.h"
#include "domain/chat/IPrivateChatService.h"
#include "domain/socketservice/ISocketService.h"
#include "screens/chat/ChatsView.h"
#include "screens/chat/PrivateChatView.h"
#include "standin/chat/Letters.h"
#include "standin/players/Kept.h"

namespace Norvane::App {

using namespace Domain::Chat;
using Domain::Core::UserId;
using Standin::Account;
using Standin::Correspondence;

namespace {

using Correspondences = std::vector<Correspondence>;

Correspondences LettersOf(Evening& evening, const Account& account)
{
    return Standin::Kept<Correspondences>(evening.backend.accounts, QStringLiteral("letters")).Of(account);
}

void KeepLetters(Evening& evening, Account& account, const Correspondences& letters)
{
    Standin::Kept<Correspondences>(evening.backend.accounts, QStringLiteral("letters")).Keep(account, letters);
}

/// What somebody has written to the player, a minute apart.
Correspondence LettersFrom(Visit& visit, const UserId& other, int count, qint64 begin = 1600000000000)
{
    Correspondence talk;
    talk.id = GenerateConversationId(UserId(visit.me.id), other).ToString();
    talk.otherId = other.ToString();
    for (int number = 0; number < count; ++number) {
        const MessageId id(QUuid(static_cast<uint>(number) + 1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0));
        talk.letters.push_back(
            {id.ToString(), talk.id, talk.otherId, visit.me.id, begin + number * 60000, {QString::number(number)}});
    }
    return talk;
}

Account& NeighbourWhoIs(Visit& visit, bool isOnline)
{
    int number = 0;
    while (visit.evening.backend.IsOnline(visit.Neighbour(number)) != isOnline)
        ++number;
    return visit.Neighbour(number);
}

std::vector<QString> TextsOf(const MessageList& messages)
{
    std::vector<QString> texts;
    for (const MessageCell& message : messages)
        texts.push_back(message->Value().data.body);
    return texts;
}

UI::Chat::PrivateChatView& OpenChat(Visit& visit, const UserId& other, bool isFriend)
{
    const PrivateChatViewPayload payload{other, QStringLiteral("somebody"), isFriend};
    visit.game.Navigation().GoTo(UI::Lobby::Places::privateChat, payload).Forget();
    EXPECT_TRUE(visit.game.PlayUntil([&] { return visit.Modal<UI::Chat::PrivateChatView>() != nullptr; }, 5s));
    return *visit.Modal<UI::Chat::PrivateChatView>();
}

/// Until all that is on its way has arrived.
void Settle(Visit& visit, Base::Milliseconds time = 1s)
{
    visit.game.PlayUntil([] { return false; }, time);
}

}  // namespace

TEST(PrivateChat, IsAnsweredByThoseWhoAreThere)
{
    Visit visit;
    Account& neighbour = NeighbourWhoIs(visit, true);
    KeepLetters(visit.evening, visit.me, {});
    const auto chat = visit.game.Get<IPrivateChatService>();
    auto& screen = OpenChat(visit, UserId(neighbour.id), true);
    Settle(visit);
    screen.inputView()->textInput()->SetText(QStringLiteral("  Are you there? "));
    screen.inputView()->SubmitMessage(true);
    const auto conversation = visit.Await(chat->GetConversationWithUser(UserId(neighbour.id)));
    const MessageList& messages = *conversation->Value().messages;
    ASSERT_EQ(messages.Count(), 1);
    EXPECT_EQ(messages[0]->Value().data.body, u"Are you there?");
    ASSERT_TRUE(visit.game.PlayUntil([&] { return messages.Count() == 2; }, 1min));
    EXPECT_EQ(messages[0]->Value().status, MessageStatus::Sent);
    EXPECT_EQ(messages[1]->Value().senderId, UserId(neighbour.id));

    // What he has seen is read when he goes.
    EXPECT_EQ(conversation->Value().unread, 1);
    screen.LeaveChats();
    Settle(visit);
    EXPECT_EQ(conversation->Value().unread, 0);
    EXPECT_EQ(LettersOf(visit.evening, visit.me).front().unread, 0);
}

TEST(PrivateChat, IsForFriendsAndVipsUntilSomebodyHasSaidSomething)
{
    Visit visit;
    Account& neighbour = NeighbourWhoIs(visit, false);
    KeepLetters(visit.evening, visit.me, {});
    const auto chat = visit.game.Get<IPrivateChatService>();
    auto& screen = OpenChat(visit, UserId(neighbour.id), false);
    Settle(visit);
    EXPECT_TRUE(screen.isLocked());
    chat->SendTextMessage(UserId(neighbour.id), QStringLiteral("hello")).Forget();
    Settle(visit);
    EXPECT_FALSE(screen.isLocked());

    // A conversation in which nobody speaks is none.
    screen.LeaveChats();
    const MessageId only = *chat->Conversations()[0]->Value().messages->NewestId();
    visit.Await(chat->DeleteMessage(only, chat->Conversations()[0]->Value().id));
    EXPECT_EQ(chat->Conversations().Count(), 0);
    OpenChat(visit, UserId(visit.Neighbour(60).id), false).LeaveChats();
    Settle(visit);
    EXPECT_EQ(chat->Conversations().Count(), 0);
}

TEST(PrivateChat, OpenedBeforeTheListIsKnownCountsAsTheServerSays)
{
    Visit visit;
    const Account& neighbour = visit.Neighbour();
    Correspondence pinned = LettersFrom(visit, UserId(neighbour.id), 1);
    pinned.unread = 1;
    pinned.displayOrder = 1;
    const auto chat = visit.game.Get<IPrivateChatService>();
    const auto unread = [&] { return *chat->UnreadPrivateConversationsAmount().Latest(); };
    for (int round = 0; round < 2; ++round) {
        KeepLetters(visit.evening, visit.me, {pinned});
        visit.Refuse(QStringLiteral("GET /chat/private/"), 503);
        visit.evening.backend.sockets.Cut(visit.me.id);
        ASSERT_TRUE(visit.game.PlayUntil([&] { return unread() == 1; }, 2min));
        const auto conversation = visit.Await(chat->GetConversationWithUser(UserId(neighbour.id)));
        EXPECT_EQ(conversation->Value().unread, 1);
        chat->SendMessageRead(conversation->Value().id, *conversation->Value().messages->NewestId());
        EXPECT_EQ(unread(), 0);
        Settle(visit, 10s);
        EXPECT_EQ(LettersOf(visit.evening, visit.me).front().unread, 0);
        EXPECT_TRUE(conversation->Value().isPinned);
        EXPECT_EQ(conversation->Value().unread, 0);
        EXPECT_EQ(unread(), 0);
    }
}

TEST(PrivateChat, ReadWithoutAConnectionIsReadAsFarAsItWasThere)
{
    Visit visit;
    const UserId other(visit.Neighbour().id);
    Correspondence talk = LettersFrom(visit, other, 3);
    const Standin::Letter later = talk.letters.back();
    talk.letters.pop_back();
    talk.unread = 2;
    KeepLetters(visit.evening, visit.me, {talk});
    visit.evening.backend.sockets.Cut(visit.me.id);
    Settle(visit, 20s);
    const auto chat = visit.game.Get<IPrivateChatService>();
    const auto conversation = visit.Await(chat->GetConversationWithUser(other));
    ASSERT_EQ(conversation->Value().unread, 2);
    const auto read = [&] {
        chat->SendMessageRead(conversation->Value().id, *conversation->Value().messages->NewestId());
        Settle(visit, 20ms);
    };
    visit.evening.backend.sockets.Cut(visit.me.id);
    const auto root =
        visit.game.Get<Domain::SocketService::ISocketService>()->CreateNamespace(QStringLiteral("/"), 30000, true);
    ASSERT_TRUE(visit.game.Reaches([&] { return !root->IsConnected(); }, 50ms));
    read();
    talk.letters.push_back(later);
    ++talk.unread;
    KeepLetters(visit.evening, visit.me, {talk});
    Settle(visit, 20s);
    EXPECT_EQ(LettersOf(visit.evening, visit.me).front().unread, 1);
    EXPECT_EQ(conversation->Value().unread, 1);

    // Nobody has noticed yet that the line is dead.
    visit.Await(chat->GetConversationWithUser(other));
    Standin::TroubleRule deafness;
    deafness.kind = Standin::TroubleRule::Kind::Drop;
    deafness.what = QStringLiteral("chat.prv.read");
    visit.evening.backend.trouble.Add(deafness);
    read();
    visit.evening.backend.sockets.Cut(visit.me.id);
    Settle(visit, 20s);
    EXPECT_EQ(LettersOf(visit.evening, visit.me).front().unread, 0);
    EXPECT_EQ(conversation->Value().unread, 0);
}

TEST(PrivateChat, FindsOutWhatHasArrivedAsSoonAsTheServerAnswers)
{
    Visit visit;
    const UserId other(visit.Neighbour().id);
    KeepLetters(visit.evening, visit.me, {});
    const auto chat = visit.game.Get<IPrivateChatService>();
    const auto conversation = visit.Await(chat->GetConversationWithUser(other));
    Standin::TroubleRule silence;
    silence.kind = Standin::TroubleRule::Kind::Drop;
    silence.what = Standin::answerPrefix + QStringLiteral("POST /chat/private/*");
    visit.evening.backend.trouble.Add(silence);
    visit.Refuse(QStringLiteral("GET /chat/private/*"), 503);
    EXPECT_THROW(visit.Await(chat->SendTextMessage(other, QStringLiteral("hello"))), Base::ConnectionException);
    Settle(visit, 10s);
    EXPECT_EQ(conversation->Value().messages->Items().front()->Value().status, MessageStatus::Sent);
}

TEST(PrivateChat, KeepsWhatWasWrittenInVainAndSendsItOnce)
{
    Visit visit;
    Account& neighbour = visit.Neighbour();
    KeepLetters(visit.evening, visit.me, {});
    const auto chat = visit.game.Get<IPrivateChatService>();
    const UserId other(neighbour.id);
    const auto conversation = visit.Await(chat->GetConversationWithUser(other));
    const auto messages = conversation->Value().messages;
    const QString post = QStringLiteral("POST /chat/private/") + neighbour.id;

    visit.Refuse(post, 503);
    EXPECT_THROW(visit.Await(chat->SendTextMessage(other, QStringLiteral("one"))), Base::ApplicationException);
    const MessageCell message = messages->Items().front();
    EXPECT_EQ(message->Value().status, MessageStatus::Resendable);
    const auto again = chat->ResendTextMessage(message);
    chat->ResendTextMessage(message).Forget();  // he taps twice
    EXPECT_EQ(message->Value().status, MessageStatus::Sending);
    visit.Await(again);
    EXPECT_EQ(message->Value().status, MessageStatus::Sent);

    // The connection is lost, with a message that cannot be sent and another that only seems so.
    visit.Refuse(post, 503);
    EXPECT_THROW(visit.Await(chat->SendTextMessage(other, QStringLiteral("two"))), Base::ApplicationException);
    Standin::TroubleRule silence;
    silence.kind = Standin::TroubleRule::Kind::Drop;
    silence.what = Standin::answerPrefix + post;
    visit.evening.backend.trouble.Add(silence);
    chat->SendTextMessage(other, QStringLiteral("three")).Forget();
    Settle(visit);
    visit.evening.backend.sockets.Cut(visit.me.id);
    Settle(visit, 1min);
    visit.Await(chat->GetConversationWithUser(other));
    QStringList mine;
    for (const MessageCell& cell : *messages) {
        if (cell->Value().senderId == UserId(visit.me.id))
            mine.push_back(cell->Value().data.body);
    }
    EXPECT_EQ(mine.join(u' '), u"one two three");
    EXPECT_EQ((*messages)[1]->Value().status, MessageStatus::Failed);
    EXPECT_EQ((*messages)[2]->Value().status, MessageStatus::Sent);
}

TEST(PrivateChat, OfTwoPlayersIsTheSameOnBothPhonesWhateverTheLineDoes)
{
    Visit visit;
    Account& second = visit.evening.backend.accounts.Create();
    second.completedTutorials = {QStringLiteral("firstTrainingTutorial")};
    Game theirs(visit.evening, {}, {.name = QStringLiteral("second")}, &second);
    ASSERT_TRUE(theirs.ComesTo(QStringLiteral("Home"), 1min));
    const std::shared_ptr<IPrivateChatService> chats[] = {visit.game.Get<IPrivateChatService>(),
                                                          theirs.Get<IPrivateChatService>()};
    const UserId ids[] = {UserId(visit.me.id), UserId(second.id)};
    const auto conversationOf = [&](int player) {
        return visit.Await(chats[player]->GetConversationWithUser(ids[1 - player]));
    };
    const auto readFromTheTop = [&](int player) {
        const auto conversation = conversationOf(player);
        while (!visit.Await(chats[player]->GetMorePrivateChatMessages(conversation->Value().id))) {
        }
        return TextsOf(*conversation->Value().messages);
    };
    const auto unread = [&](int player) { return *chats[player]->UnreadPrivateConversationsAmount().Latest(); };
    const int unreadBefore[] = {unread(0), unread(1)};
    Base::Random random(7);
    std::vector<QString> said;
    for (int number = 0; number < 1000; ++number) {
        if (random.Next(5) == 0) {
            Standin::TroubleRule trouble;
            trouble.kind = random.Next(2) == 0 ? Standin::TroubleRule::Kind::Delay : Standin::TroubleRule::Kind::Repeat;
            trouble.what = QStringLiteral("chat.prv.msg");
            visit.evening.backend.trouble.Add(trouble);
        }
        const int player = random.Next(2);
        said.push_back(QString::number(number));
        const auto sending = chats[player]->SendTextMessage(ids[1 - player], said.back());
        if (random.Next(50) == 0)
            visit.evening.backend.sockets.Cut(ids[random.Next(2)].ToString());
        EXPECT_TRUE(visit.game.Reaches([&] { return sending.IsCompleted(); }, 10s));
        Settle(visit, 50ms);
    }
    Settle(visit, 1min);
    const std::vector<QString> messages = readFromTheTop(0);
    EXPECT_EQ(messages, readFromTheTop(1));
    ASSERT_EQ(messages.size(), said.size());
    EXPECT_TRUE(std::is_permutation(messages.begin(), messages.end(), said.begin()));  // clocks differ a little
    for (const int player : {0, 1}) {
        EXPECT_EQ(unread(player), unreadBefore[player] + 1);
        const auto conversation = conversationOf(player);
        chats[player]->SendMessageRead(conversation->Value().id, *conversation->Value().messages->NewestId());
        EXPECT_EQ(unread(player), unreadBefore[player]);
    }
}

TEST(PrivateChat, ListsEverybodyOncePageByPage)
{
    Visit visit;
    const auto chat = visit.game.Get<IPrivateChatService>();
    const auto loading = chat->GetConversations();
    visit.Await(chat->GetConversations());  // after a lost connection several ask at once
    visit.Await(loading);
    const PrivateConversationCell first = chat->Conversations()[0];
    visit.Await(chat->DeleteConversation(first->Value().id));  // the later ones move up over the page's end
    while (!visit.Await(chat->GetMorePrivateChatList())) {
    }
    const Correspondences letters = LettersOf(visit.evening, visit.me);
    EXPECT_EQ(chat->Conversations().Count(), static_cast<int>(letters.size()));

    // The one who has just spoken is on top; pinning him is undone when the server refuses.
    const UserId last = *chat->Conversations().Items().back()->Value().GetOtherUserId(UserId(visit.me.id));
    visit.Await(chat->SendTextMessage(last, QStringLiteral("hello")));
    const PrivateConversationCell top = chat->Conversations()[0];
    EXPECT_EQ(top->Value().GetOtherUserId(UserId(visit.me.id)), last);
    const bool wasPinned = top->Value().isPinned;
    visit.Refuse(QStringLiteral("POST /chat/private/pin/*"), 503);
    EXPECT_THROW(
        visit.Await(wasPinned ? chat->UnpinConversation(top->Value().id) : chat->PinConversation(top->Value().id)),
        Base::ApplicationException);
    EXPECT_EQ(top->Value().isPinned, wasPinned);
    EXPECT_FALSE(top->Value().isWaitingPinResponse);

    // One that the server does not know any more can be deleted all the same.
    visit.Refuse(QStringLiteral("DELETE /chat/private/*"), 404);
    visit.Await(chat->DeleteConversation(top->Value().id));
    EXPECT_NE(chat->Conversations()[0], top);
}

TEST(PrivateChat, ListComesAsSoonAsTheServerAnswers)
{
    Visit visit;
    visit.Refuse(QStringLiteral("GET /chat/private/"), 503);
    visit.game.Navigation().GoTo(UI::Lobby::Places::chats).Forget();
    Settle(visit);
    visit.Modal<UI::Chat::ChatsView>()->tabSelector()->SelectTab(UI::Chat::ChatsView::Private);
    const auto chat = visit.game.Get<IPrivateChatService>();
    EXPECT_TRUE(visit.game.Reaches([&] { return chat->Conversations().Count() > 0; }, 10s));
}

TEST(PrivateChat, CanBeReadFromItsBeginningAlsoAfterALostConnection)
{
    Visit visit;
    const UserId other(visit.Neighbour().id);
    auto& screen = OpenChat(visit, other, true);
    const auto chat = visit.game.Get<IPrivateChatService>();
    const auto messages = visit.Await(chat->GetConversationWithUser(other))->Value().messages;
    Correspondence talk = LettersFrom(visit, other, 140, visit.evening.clock->DeviceTimeMs() - 70 * 60000);
    const auto loseLineUntil = [&](const Correspondence& letters) {
        KeepLetters(visit.evening, visit.me, {letters});
        visit.evening.backend.sockets.Cut(visit.me.id);
        Settle(visit, 10s);
    };
    const auto readToTheTop = [&](int count) {
        return visit.game.PlayUntil(
            [&] {
                screen.messageCarouselView()->scroller()->ScrollTo(Qt::TopEdge, 0.01);
                return messages->Count() == count;
            },
            1min);
    };
    Correspondence firstHalf = talk;
    firstHalf.letters.resize(70);  // more than two pages
    loseLineUntil(firstHalf);
    EXPECT_TRUE(readToTheTop(70));

    // What he says then is answered only when the second half is there.
    Standin::TroubleRule slowness;
    slowness.what = Standin::answerPrefix + QStringLiteral("POST /chat/private/*");
    slowness.ms = 8000;
    visit.evening.backend.trouble.Add(slowness);
    chat->SendTextMessage(other, QStringLiteral("hello?")).Forget();
    Settle(visit);
    loseLineUntil(talk);
    EXPECT_TRUE(readToTheTop(140 + 1));

    // Down again, he sees what is said from now on.
    auto& list = *screen.messageCarouselView()->scroller();
    screen.messageCarouselView()->ScrollToBottom();
    Settle(visit);
    for (int answer = 0; answer < 3; ++answer) {
        chat->SendTextMessage(other, QStringLiteral("really?")).Forget();
        Settle(visit);
        EXPECT_LT(list.Below(), 1);
        Q_EMIT list.moved();
    }

    // What the other one has deleted meanwhile is gone, and nothing else.
    talk.letters.erase(talk.letters.begin() + 130);
    loseLineUntil(talk);
    EXPECT_EQ(messages->Count(), 139 + 4);
}

TEST(PrivateChat, HasThePlayerOnTheRightAndTheHousesLinksOnTheLeft)
{
    Visit visit;
    Correspondence house = LettersFrom(visit, Administrators, 2);
    house.letters[0].senderId = visit.Neighbour().id;  // an administrator who writes in his own name
    house.letters[0].data.body = QStringLiteral("New rules! url=https://example.com/rules, text=Read them");
    house.letters[1].senderId = visit.me.id;
    KeepLetters(visit.evening, visit.me, {house});
    auto& screen = OpenChat(visit, Administrators, true);
    Settle(visit);
    const auto* rows = screen.messageCarouselView()->property("messages").value<QAbstractItemModel*>();
    ASSERT_EQ(rows->rowCount(), 2);
    const auto shown = [rows](int row, const char* what) {
        return rows->data(rows->index(row, 0), rows->roleNames().key(what)).toString();
    };
    EXPECT_EQ(shown(0, "side"), u"right");
    EXPECT_EQ(shown(1, "side"), u"left");
    EXPECT_EQ(shown(1, "text"), u"New rules!");
    EXPECT_EQ(shown(1, "linkText"), u"Read them");
}

}  // namespace Norvane::App
