// What players write to each other, with the neighbours of the stand-in and with another player.

#include "app/Visit.h"
#include "domain/chat/IPrivateChatService.h"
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

Account& OnlineNeighbour(Visit& visit)
{
    int number = 0;
    while (!visit.evening.backend.IsOnline(visit.Neighbour(number)))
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

UI::Chat::PrivateChatView& OpenChat(Visit& visit, const Account& other, bool isFriend)
{
    const PrivateChatViewPayload payload{UserId(other.id), other.profile.username.currentUsername, isFriend};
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
    Account& neighbour = OnlineNeighbour(visit);
    KeepLetters(visit.evening, visit.me, {});
    const auto chat = visit.game.Get<IPrivateChatService>();
    auto& screen = OpenChat(visit, neighbour, true);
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
    Account& neighbour = OnlineNeighbour(visit);
    KeepLetters(visit.evening, visit.me, {});
    const auto chat = visit.game.Get<IPrivateChatService>();
    auto& screen = OpenChat(visit, neighbour, false);
    Settle(visit);
    EXPECT_TRUE(screen.isLocked());
    chat->SendTextMessage(UserId(neighbour.id), QStringLiteral("hello")).Forget();
    Settle(visit);
    EXPECT_FALSE(screen.isLocked());

    // A conversation in which nobody speaks is none.
    screen.LeaveChats();
    const int before = chat->Conversations().Count();
    OpenChat(visit, visit.Neighbour(60), false).LeaveChats();
    Settle(visit);
    EXPECT_EQ(chat->Conversations().Count(), before);
}

TEST(PrivateChat, OpenedBeforeTheListIsKnownCountsAsTheServerSays)
{
    Visit visit;
    const Account& neighbour = visit.Neighbour();
    Correspondence pinned;
    pinned.id = GenerateConversationId(UserId(visit.me.id), UserId(neighbour.id)).ToString();
    pinned.otherId = neighbour.id;
    pinned.unread = 1;
    pinned.displayOrder = 1;
    pinned.letters.push_back({QStringLiteral("00000000-0000-0000-0000-000000000001"),
                              pinned.id,
                              neighbour.id,
                              visit.me.id,
                              visit.evening.clock->DeviceTimeMs(),
                              {QStringLiteral("hello")}});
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
    const auto unreadBefore = *chats[1]->UnreadPrivateConversationsAmount().Latest();
    Base::Random random(7);
    for (const auto kind : {Standin::TroubleRule::Kind::Delay, Standin::TroubleRule::Kind::Repeat}) {
        Standin::TroubleRule trouble;
        trouble.kind = kind;
        trouble.what = QStringLiteral("chat.prv.msg");
        trouble.times = 20;
        visit.evening.backend.trouble.Add(trouble);
    }
    std::vector<QString> said;
    for (int number = 0; number < 100; ++number) {
        const int player = random.Next(2);
        said.push_back(QString::number(number));
        const auto sending = chats[player]->SendTextMessage(ids[1 - player], said.back());
        if (random.Next(10) == 0)
            visit.evening.backend.sockets.Cut(ids[random.Next(2)].ToString());
        Settle(visit, 300ms);
        EXPECT_TRUE(visit.game.Reaches([&] { return sending.IsCompleted(); }, 10s));
    }
    Settle(visit, 1min);
    // The clocks of two phones differ a little. Older pages come when somebody asks for them.
    const std::vector<QString> lists[] = {TextsOf(*conversationOf(0)->Value().messages),
                                          TextsOf(*conversationOf(1)->Value().messages)};
    const std::size_t common = std::min(lists[0].size(), lists[1].size());
    ASSERT_GE(common, 30U);
    EXPECT_TRUE(
        std::equal(lists[0].end() - std::ptrdiff_t(common), lists[0].end(), lists[1].end() - std::ptrdiff_t(common)));
    for (const std::vector<QString>& list : lists)
        EXPECT_TRUE(std::is_permutation(list.begin(), list.end(), said.end() - std::ptrdiff_t(list.size())));
    const auto conversation = conversationOf(1);
    EXPECT_EQ(*chats[1]->UnreadPrivateConversationsAmount().Latest(), unreadBefore + 1);
    chats[1]->SendMessageRead(conversation->Value().id, *conversation->Value().messages->NewestId());
    EXPECT_EQ(*chats[1]->UnreadPrivateConversationsAmount().Latest(), unreadBefore);
}

TEST(PrivateChat, ListsEverybodyOncePageByPage)
{
    Visit visit;
    const auto chat = visit.game.Get<IPrivateChatService>();
    visit.Await(chat->GetConversations());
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
}

}  // namespace Norvane::App
