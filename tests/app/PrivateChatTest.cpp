// What players write to each other, with the neighbours of the stand-in and with another player.

#include "app/TappedEvening.h"
#include "domain/chat/IPrivateChatService.h"
#include "domain/config/IConfigRepository.h"
#include "domain/socketservice/ISocketService.h"
#include "screens/chat/ChatsView.h"
#include "screens/chat/PrivateChatTile.h"
#include "screens/chat/PrivateChatView.h"
#include "screens/chat/SpeakerView.h"
#include "standin/chat/Letters.h"
#include "standin/players/Kept.h"

#include <QInputMethodEvent>

namespace Norvane::App {

using namespace Domain::Chat;
using Domain::Core::UserId;
using Standin::Account;
using Standin::Correspondence;

namespace {

using Correspondences = std::vector<Correspondence>;

// Gives the letters as the server keeps them for this account, so that tests can hold them against
// what the game shows.
Correspondences LettersOf(Evening& evening, const Account& account)
{
    return Standin::Kept<Correspondences>(evening.backend.accounts, QStringLiteral("letters")).Of(account);
}

// Replaces all the letters of the account on the server without telling the game. Tests therefore
// cut the line or ask again afterwards, so that the game takes notice.
void KeepLetters(Evening& evening, Account& account, const Correspondences& letters)
{
    Standin::Kept<Correspondences>(evening.backend.accounts, QStringLiteral("letters")).Keep(account, letters);
}

/// What somebody has written to the player, a minute apart.
Correspondence LettersFrom(LobbyEvening& evening, const UserId& other, int count, qint64 begin = 1600000000000)
{
    Correspondence talk;
    // The id follows from the two players alone, so a conversation that the game opens by user and
    // the one laid here are the same.
    talk.id = GenerateConversationId(UserId(evening.account->id), other).ToString();
    talk.otherId = other.ToString();
    // The letters run from old to new, and each has its number as its text. Three of them read 0,
    // 1 and 2, the last being two minutes younger than the first; tests that take the last letter
    // for the newest depend on this order.
    for (int number = 0; number < count; ++number) {
        talk.letters.push_back({QUuid::createUuid().toString(QUuid::WithoutBraces),
                                talk.id,
                                talk.otherId,
                                evening.account->id,
                                begin + number * 60000,
                                {QString::number(number)}});
    }
    return talk;
}

/// Somebody who never comes, and so never answers.
Account& SomebodyAway(LobbyEvening& evening)
{
    Account& away = evening.Neighbour();
    away.isNeighbour = false;  // neighbours have their hours
    return away;
}

// Keeps the order of the list, which has the oldest message first, so results can be compared
// directly with the order in which things were said.
std::vector<QString> TextsOf(const MessageList& messages)
{
    std::vector<QString> texts;
    for (const MessageCell& message : messages)
        texts.push_back(message->Value().data.body);
    return texts;
}

// The flag for a friend goes into the payload and has a say in whether the chat is locked. The
// reference returned is good only as long as the chat stays open.
UI::Chat::PrivateChatView& OpenChat(LobbyEvening& evening, const UserId& other, bool isFriend)
{
    const PrivateChatViewPayload payload{other, QStringLiteral("somebody"), isFriend};
    evening.game.Navigation().GoTo(UI::Lobby::Places::privateChat, payload).Forget();
    EXPECT_TRUE(evening.game.PlayUntil([&] { return evening.Modal<UI::Chat::PrivateChatView>() != nullptr; }, 5s));
    return *evening.Modal<UI::Chat::PrivateChatView>();
}

}  // namespace

TEST(PrivateChat, IsAnsweredByThoseWhoAreThere)
{
    LobbyEvening evening;
    const Account& neighbour = evening.backend.town.Meet(*evening.account);
    // With no letters at the beginning, the counts of 1 and 2 below are those of this test's own
    // question and its answer.
    KeepLetters(evening, *evening.account, {});
    const auto chat = evening.game.Get<IPrivateChatService>();
    auto& screen = OpenChat(evening, UserId(neighbour.id), true);
    evening.Wait(1s);
    // The blanks at both ends are there to be trimmed: what arrives is the question without them.
    screen.inputView()->textInput()->SetText(QStringLiteral("  Are you there? "));
    screen.inputView()->SubmitMessage(true);
    const auto conversation = evening.Await(chat->GetConversationWithUser(UserId(neighbour.id)));
    // This refers to the live list of the conversation, so its count grows by itself when the
    // answer comes in.
    const MessageList& messages = *conversation->Value().messages;
    ASSERT_EQ(messages.Count(), 1);
    EXPECT_EQ(messages[0]->Value().data.body, u"Are you there?");
    ASSERT_TRUE(evening.game.PlayUntil([&] { return messages.Count() == 2; }, 1min));
    EXPECT_EQ(messages[0]->Value().status, MessageStatus::Sent);
    EXPECT_EQ(messages[1]->Value().senderId, UserId(neighbour.id));

    // What he has seen is read when he goes.
    EXPECT_EQ(conversation->Value().unread, 1);
    screen.LeaveChats();
    evening.Wait(1s);
    EXPECT_EQ(conversation->Value().unread, 0);
    // The reading is checked on the server too. If only the game knew of it, the next reload would
    // make the message unread again.
    EXPECT_EQ(LettersOf(evening, *evening.account).front().unread, 0);
}

TEST(PrivateChat, IsForFriendsAndVipsUntilSomebodyHasSaidSomething)
{
    LobbyEvening evening;
    const Account& neighbour = SomebodyAway(evening);
    KeepLetters(evening, *evening.account, {});
    const auto chat = evening.game.Get<IPrivateChatService>();
    auto& screen = OpenChat(evening, UserId(neighbour.id), false);
    evening.Wait(1s);
    EXPECT_TRUE(screen.isLocked());
    // The message goes through the service and not through the locked screen. Once something has
    // been said, the chat opens although the two are not friends.
    chat->SendTextMessage(UserId(neighbour.id), QStringLiteral("hello")).Forget();
    evening.Wait(1s);
    EXPECT_FALSE(screen.isLocked());

    // A conversation in which nobody speaks is none.
    screen.LeaveChats();
    // The id has to be fetched before the deletion. With its only message the conversation then
    // leaves the list as well.
    const MessageId only = *chat->Conversations()[0]->Value().messages->NewestId();
    evening.Await(chat->DeleteMessage(only, chat->Conversations()[0]->Value().id));
    EXPECT_EQ(chat->Conversations().Count(), 0);
    // This chat is opened and left without a word, and so it must not appear in the list either.
    OpenChat(evening, UserId(evening.Neighbour(60).id), false).LeaveChats();
    evening.Wait(1s);
    EXPECT_EQ(chat->Conversations().Count(), 0);
}

TEST(PrivateChat, OpenedBeforeTheListIsKnownCountsAsTheServerSays)
{
    LobbyEvening evening;
    const Account& neighbour = evening.Neighbour();
    Correspondence pinned = LettersFrom(evening, UserId(neighbour.id), 1);
    pinned.unread = 1;
    pinned.displayOrder = 1;
    const auto chat = evening.game.Get<IPrivateChatService>();
    const auto unread = [&] { return *chat->UnreadPrivateConversationsAmount().Latest(); };
    // In the second round the game already knows the conversation from the first, so the same
    // steps are tried with a new conversation and with a known one.
    for (int round = 0; round < 2; ++round) {
        KeepLetters(evening, *evening.account, {pinned});
        evening.Refuse(QStringLiteral("GET /chat/private/"), 503);
        evening.backend.sockets.Cut(evening.account->id);
        // The list has been refused, yet the number of unread conversations must be there, so it
        // cannot depend on the list.
        ASSERT_TRUE(evening.game.PlayUntil([&] { return unread() == 1; }, 2min));
        const auto conversation = evening.Await(chat->GetConversationWithUser(UserId(neighbour.id)));
        EXPECT_EQ(conversation->Value().unread, 1);
        chat->SendMessageRead(conversation->Value().id, *conversation->Value().messages->NewestId());
        // No time is played after the reading, so the number has to fall at once, before the
        // server can have answered.
        EXPECT_EQ(unread(), 0);
        // Ten seconds give the reading time to reach the server and the list time to arrive.
        // Neither the pin nor the zero may be spoiled by what comes in.
        evening.Wait(10s);
        EXPECT_EQ(LettersOf(evening, *evening.account).front().unread, 0);
        EXPECT_TRUE(conversation->Value().isPinned);
        EXPECT_EQ(conversation->Value().unread, 0);
        EXPECT_EQ(unread(), 0);
    }
}

TEST(PrivateChat, ReadWithoutAConnectionIsReadAsFarAsItWasThere)
{
    LobbyEvening evening;
    const UserId other(evening.Neighbour().id);
    Correspondence talk = LettersFrom(evening, other, 3);
    // The third letter is set aside. The player reads while only 0 and 1 are there, and this one
    // is laid on the server while he is cut off.
    const Standin::Letter later = talk.letters.back();
    talk.letters.pop_back();
    talk.unread = 2;
    KeepLetters(evening, *evening.account, {talk});
    evening.backend.sockets.Cut(evening.account->id);
    evening.Wait(20s);
    const auto chat = evening.game.Get<IPrivateChatService>();
    const auto conversation = evening.Await(chat->GetConversationWithUser(other));
    ASSERT_EQ(conversation->Value().unread, 2);
    // Reads up to the newest message that the game holds at this moment. What comes later is not
    // covered by it.
    const auto read = [&] {
        chat->SendMessageRead(conversation->Value().id, *conversation->Value().messages->NewestId());
        evening.Wait(20ms);
    };
    evening.backend.sockets.Cut(evening.account->id);
    // The root namespace tells when the game itself has noticed the cut. Reading before that would
    // be the other case, the one in the second half of the test.
    const auto root =
        evening.game.Get<Domain::SocketService::ISocketService>()->CreateNamespace(QStringLiteral("/"), 30000, true);
    ASSERT_TRUE(evening.game.Reaches([&] { return !root->IsConnected(); }, 50ms));
    read();
    talk.letters.push_back(later);
    ++talk.unread;
    KeepLetters(evening, *evening.account, {talk});
    evening.Wait(20s);
    // The server now counts three unread, of which he has read two, so one must be left. A zero
    // would hide the new letter, and a three would mean that his reading was lost.
    EXPECT_EQ(LettersOf(evening, *evening.account).front().unread, 1);
    EXPECT_EQ(conversation->Value().unread, 1);

    // Nobody has noticed yet that the line is dead.
    evening.Await(chat->GetConversationWithUser(other));
    Standin::TroubleRule deafness;
    deafness.kind = Standin::TroubleRule::Kind::Drop;
    // The game believes itself connected and sends the reading, but it is dropped. After the cut
    // it must be sent again, or the server would stay at 1.
    deafness.what = QStringLiteral("chat.prv.read");
    evening.backend.trouble.Add(deafness);
    read();
    evening.backend.sockets.Cut(evening.account->id);
    evening.Wait(20s);
    EXPECT_EQ(LettersOf(evening, *evening.account).front().unread, 0);
    EXPECT_EQ(conversation->Value().unread, 0);
}

TEST(PrivateChat, BegunAnewWithoutAConnectionIsUnread)
{
    LobbyEvening evening;
    const UserId other(SomebodyAway(evening).id);
    KeepLetters(evening, *evening.account, {});
    const auto chat = evening.game.Get<IPrivateChatService>();
    evening.Await(chat->SendTextMessage(other, QStringLiteral("hello")));
    evening.Await(chat->GetConversations());
    const auto conversation = evening.Await(chat->GetConversationWithUser(other));
    const int unreadBefore = *chat->UnreadPrivateConversationsAmount().Latest();
    // The only message goes and the conversation with it, but the test keeps hold of the cell to
    // see whether what comes later gets into it.
    evening.Await(chat->DeleteMessage(*conversation->Value().messages->NewestId(), conversation->Value().id));
    Correspondence answer = LettersFrom(evening, other, 2);
    answer.unread = 2;
    KeepLetters(evening, *evening.account, {answer});
    evening.backend.sockets.Cut(evening.account->id);
    evening.Wait(20s);
    // The cell from before the deletion must show the two new letters, so the conversation begun
    // anew is not a second one beside it.
    EXPECT_EQ(conversation->Value().unread, 2);
    // Conversations are counted here and not messages, so two unread letters from one person add
    // only one.
    EXPECT_EQ(*chat->UnreadPrivateConversationsAmount().Latest(), unreadBefore + 1);
}

TEST(PrivateChat, IsUnreadOnceWhenTheListIsQuickerThanTheMessage)
{
    LobbyEvening evening;
    Game theirs(evening, {}, {.name = QStringLiteral("second")});
    ASSERT_TRUE(theirs.ComesTo(QStringLiteral("Home"), 1min));
    const UserId other = theirs.Get<Domain::Users::ICurrentUserDataRepository>()->CurrentUserId();
    KeepLetters(evening, *evening.account, {LettersFrom(evening, other, 1)});
    const auto chat = evening.game.Get<IPrivateChatService>();
    evening.Await(chat->GetConversations());
    // The cell is kept over the reload below, which has to bring it up to date in place.
    const PrivateConversationCell conversation = chat->Conversations()[0];
    Standin::TroubleRule slowness;
    slowness.what = QStringLiteral("chat.prv.msg");
    // The message over the socket takes five seconds, so the list asked for right after the
    // sending already has it.
    slowness.ms = 5000;
    evening.backend.trouble.Add(slowness);
    evening.Await(
        theirs.Get<IPrivateChatService>()->SendTextMessage(UserId(evening.account->id), QStringLiteral("hello")));
    evening.Await(chat->GetConversations());
    EXPECT_EQ(conversation->Value().messages->Count(), 2);
    EXPECT_EQ(conversation->Value().unread, 1);
    // By now the late message has come over the socket as well. The game holds it already from the
    // list, so the count must stay at 1 and not become 2.
    evening.Wait(10s);
    EXPECT_EQ(conversation->Value().unread, 1);
}

// Four slow requests or answers are crossed with nine events, which makes 36 rounds. Each lays
// fresh letters, cuts the line, lets one thing happen while something is late, and then compares
// unread counts and pins with those of the server.
TEST(PrivateChat, IsAsTheServerHasItWhateverHappensWhileItsAnswerIsOnItsWay)
{
    LobbyEvening evening;
    Game theirs(evening, {}, {.name = QStringLiteral("second")});
    ASSERT_TRUE(theirs.ComesTo(QStringLiteral("Home"), 1min));
    const UserId other = theirs.Get<Domain::Users::ICurrentUserDataRepository>()->CurrentUserId();
    const auto chat = evening.game.Get<IPrivateChatService>();
    const ConversationId theirTalk = GenerateConversationId(UserId(evening.account->id), other);
    // The rule is bound to the first player's id, so the second game on the same backend is not
    // disturbed by it.
    const auto trouble = [&](Standin::TroubleRule::Kind kind, const QString& what, int times = 1, int ms = 0) {
        Standin::TroubleRule rule{what, evening.account->id, kind, times, ms};
        evening.backend.trouble.Add(rule);
    };
    const auto hear = [&] {
        evening.Await(theirs.Get<IPrivateChatService>()->SendTextMessage(UserId(evening.account->id), {u'?'}));
    };
    const auto answer = [&] { evening.Await(chat->SendTextMessage(other, {u'!'})); };
    // The conversation is fetched first, so that there is a newest message whose id can be sent.
    const auto read = [&] {
        const auto talk = evening.Await(chat->GetConversationWithUser(other));
        chat->SendMessageRead(theirTalk, *talk->Value().messages->NewestId());
    };
    // The page size is taken from the configuration, so the letters laid below reach over the
    // page's end whatever it is.
    const int perPage =
        evening.game.Get<Domain::Config::IConfigRepository>()->Social().chat.privateChat.limitConversationsPerPage;
    const std::pair<const char*, std::function<void()>> events[] = {
        {"nothing", [] {}},
        {"he reads", read},
        {"he reads, and the line loses it twice",
         [&] {
             // Two losses mean that sending the reading again just once is not enough.
             trouble(Standin::TroubleRule::Kind::Drop, QStringLiteral("chat.prv.read"), 2);
             read();
         }},
        {"he reads and answers",
         [&] {
             read();
             answer();
         }},
        {"a message comes", hear},
        {"a message comes late, after his own",
         [&] {
             // The delay holds for the other player's sending only. His message, written first,
             // arrives twelve seconds later and thus after the answer and the reading, so it must
             // still count as unread.
             const Standin::TroubleRule slowness{QStringLiteral("POST /chat/private/*"), other.ToString(),
                                                 Standin::TroubleRule::Kind::Delay, 1, 12000};
             evening.backend.trouble.Add(slowness);
             theirs.Get<IPrivateChatService>()
                 ->SendTextMessage(UserId(evening.account->id), QStringLiteral("?"))
                 .Forget();
             evening.Wait(1s);
             answer();
             read();
         }},
        {"he pins one", [&] { evening.Await(chat->PinConversation(theirTalk)); }},
        {"he unpins an old one",
         [&] {
             // Neighbour number perPage is the last one added in the loop below, and the one that
             // is pinned.
             const UserId old(evening.Neighbour(perPage).id);
             evening.Await(chat->UnpinConversation(GenerateConversationId(UserId(evening.account->id), old)));
         }},
        {"he deletes an unread one", [&] { evening.Await(chat->DeleteConversation(theirTalk)); }},
    };
    // Counts on through all the rounds, so that the game meets a new person each time. It is
    // raised before use, so the first one is perPage + 1, beyond the neighbours 0 to perPage of
    // the loop.
    int strangers = perPage;
    for (const QString& slow : {QStringLiteral("GET /users/me"), QStringLiteral("answer to GET /users/me"),
                                QStringLiteral("GET /chat/private/"), QStringLiteral("answer to GET /chat/private/")}) {
        for (const auto& [name, happen] : events) {
            SCOPED_TRACE(slow.toStdString() + ": " + name);
            Correspondences letters{LettersFrom(evening, other, 2)};
            letters[0].unread = 2;
            // With the other player, this makes two conversations more than a page holds: 22 when
            // a page has 20. Each neighbour's letter is a millisecond older than the one before.
            for (int number = 0; number <= perPage; ++number) {
                // The pinned one stands first and the other player, a minute younger than the
                // rest, second, so a neighbour stands at place number + 2. With 20 to a page,
                // number 18 is at place 20 counted from 0, the first on the second page.
                const bool isNew = number == perPage - 2;  // at the beginning of the second page
                const UserId neighbour(evening.Neighbour(isNew ? ++strangers : number).id);
                letters.push_back(LettersFrom(evening, neighbour, 1, 1600000000000 - number));
            }
            letters.back().displayOrder = 1;
            KeepLetters(evening, *evening.account, letters);
            evening.backend.sockets.Cut(evening.account->id);
            evening.Wait(20s);
            // The cut before this let the game load the letters undisturbed. After the next one,
            // the chosen request or answer takes fifteen seconds, and the event ten seconds after
            // the cut falls into that time.
            trouble(Standin::TroubleRule::Kind::Delay, slow, 1, 15000);
            evening.backend.sockets.Cut(evening.account->id);
            evening.Wait(10s);
            happen();
            evening.Wait(40s);
            // The call gives true when there is nothing more to load. All pages are needed,
            // because each conversation kept on the server is looked for below.
            while (!evening.Await(chat->GetMorePrivateChatList())) {
            }
            int unread = 0;
            for (const Correspondence& kept : LettersOf(evening, *evening.account)) {
                const auto& held = chat->Conversations().Items();
                const auto here = std::find_if(held.begin(), held.end(), [&](const PrivateConversationCell& talk) {
                    return talk->Value().id.ToString() == kept.id;
                });
                ASSERT_NE(here, held.end());
                EXPECT_EQ((*here)->Value().unread, kept.unread);
                EXPECT_EQ((*here)->Value().isPinned, kept.displayOrder > 0);
                // Adds one for a conversation with anything unread, however many messages that
                // are, as the game's own number does.
                unread += kept.unread > 0 ? 1 : 0;
            }
            EXPECT_EQ(*chat->UnreadPrivateConversationsAmount().Latest(), unread);
            // Removes the talk from both sides, so that nothing of it is left when the next round
            // lays its letters.
            evening.Await(chat->DeleteConversation(theirTalk));
        }
    }
}

TEST(PrivateChat, OfLongAgoHasWhatIsNewInIt)
{
    // A row of the table says how much of the list is loaded beforehand, what happens then, and
    // how many messages must be unread on both sides afterwards.
    struct Case {
        const char* name;
        bool isListed;  ///< else nothing is held beyond the first page
        int unread;     ///< in the end
        std::function<void()> happen;
    };
    // These variables are captured by reference, so the table can be written before any evening
    // exists. The loop must fill them before it calls an event.
    LobbyEvening* evening = nullptr;
    std::shared_ptr<IPrivateChatService> chat;
    std::shared_ptr<IPrivateChatService> theirChat;
    UserId other = Administrators;
    ConversationId talk{QUuid()};
    const auto delay = [&](const QString& what) {
        Standin::TroubleRule slowness;
        slowness.what = what;
        slowness.player = evening->account->id;
        slowness.ms = 5000;
        evening->backend.trouble.Add(slowness);
    };
    const auto hear = [&] {
        evening->Await(theirChat->SendTextMessage(UserId(evening->account->id), QStringLiteral("hello")));
    };
    // Deletes the newest message as the other player sees it, so it belongs right after hear, when
    // the newest is his own.
    const auto takeBack = [&] {
        const auto theirs = evening->Await(theirChat->GetConversationWithUser(UserId(evening->account->id)));
        evening->Await(theirChat->DeleteMessage(*theirs->Value().messages->NewestId(), talk));
    };
    const auto read = [&] {
        const auto held = evening->Await(chat->GetConversationWithUser(other));
        chat->SendMessageRead(talk, *held->Value().messages->NewestId());
    };
    const Case cases[] = {
        {"two messages come while it is being deleted", true, 2,
         [&] {
             // The server has deleted the conversation, but its answer takes five seconds. Both
             // messages fall into that time and begin a new conversation with two unread, not one
             // with 3 + 2 = 5.
             delay(QStringLiteral("answer to DELETE /chat/private/*"));
             chat->DeleteConversation(talk).Forget();
             evening->Wait(1s);
             hear();
             hear();
         }},
        {"it is deleted while its first page is on its way", true, 0,
         [&] {
             // The page was asked for before the deletion and arrives after it. It must not bring
             // the conversation back.
             delay(QStringLiteral("answer to GET /chat/private/") + talk.ToString());
             chat->GetConversationWithUser(other).Forget();
             evening->Wait(1s);
             evening->Await(chat->DeleteConversation(talk));
         }},
        {"one more message comes", false, 4, hear},
        {"it is opened", false, 3, [&] { evening->Await(chat->GetConversationWithUser(other)); }},
        {"it is read while the player's data are on their way", true, 0,
         [&] {
             evening->Await(chat->GetConversationWithUser(other));
             // The player's data are made while three messages are still unread and arrive after
             // he has read them. The old number in them must not undo the reading.
             delay(QStringLiteral("answer to GET /users/me"));
             evening->backend.sockets.Cut(evening->account->id);
             evening->Wait(4s);
             read();
         }},
        {"a message is taken back before it comes", false, 3,
         [&] {
             // The message is taken back during the five seconds in which it is on its way. When
             // it comes at last, it must not count, so three stay unread and not four.
             delay(QStringLiteral("chat.prv.msg"));
             hear();
             takeBack();
         }},
        {"a message is read that has been taken back", true, 0,
         [&] {
             // With the conversation open, one message more comes and goes again before he reads.
             // No unread one may be left over from it.
             evening->Await(chat->GetConversationWithUser(other));
             hear();
             takeBack();
             read();
         }},
    };
    for (const auto& [name, isListed, unread, happen] : cases) {
        SCOPED_TRACE(name);
        // Both games live for one round only, so no case inherits anything from the one before.
        LobbyEvening ours;
        Game theirs(ours, {}, {.name = QStringLiteral("second")});
        ASSERT_TRUE(theirs.ComesTo(QStringLiteral("Home"), 1min));
        evening = &ours;
        chat = ours.game.Get<IPrivateChatService>();
        theirChat = theirs.Get<IPrivateChatService>();
        other = theirs.Get<Domain::Users::ICurrentUserDataRepository>()->CurrentUserId();
        talk = GenerateConversationId(UserId(ours.account->id), other);
        // These letters begin long before those of the 45 neighbours, so the conversation stands
        // at the very end of the list, beyond the first page.
        Correspondences letters{LettersFrom(ours, other, 3, 1500000000000)};
        letters[0].unread = 3;
        for (int number = 0; number < 45; ++number)
            letters.push_back(LettersFrom(ours, UserId(ours.Neighbour(number).id), 1));
        KeepLetters(ours, *ours.account, letters);
        ours.Await(ours.game.Get<Domain::Users::ICurrentUserDataRepository>()->FetchAllUserData());
        ours.Await(chat->GetConversations());
        // Loads the pages to the end only for the cases that want the conversation in the list.
        // For the others the loop does not run at all.
        while (isListed && !ours.Await(chat->GetMorePrivateChatList())) {
        }
        ours.Wait(5s);  // their clocks differ a little
        happen();
        ours.Wait(20s);

        const Correspondences kept = LettersOf(ours, *ours.account);
        const auto here = std::find_if(kept.begin(), kept.end(),
                                       [&](const Correspondence& one) { return one.id == talk.ToString(); });
        const auto& listed = chat->Conversations().Items();
        const auto shown = std::find_if(listed.begin(), listed.end(),
                                        [&](const PrivateConversationCell& one) { return one->Value().id == talk; });
        // Whatever the number of unread messages, the conversation counts once, and not at all
        // when everything is read.
        EXPECT_EQ(*chat->UnreadPrivateConversationsAmount().Latest(), unread > 0 ? 1 : 0);
        // Either both sides have the conversation or neither has. If it is gone, there is nothing
        // more to compare, and the loop goes on to the next case.
        EXPECT_EQ(shown != listed.end(), here != kept.end());
        if (shown == listed.end() || here == kept.end())
            continue;
        EXPECT_EQ(here->unread, unread);
        EXPECT_EQ((*shown)->Value().unread, unread);
        const auto messages = ours.Await(chat->GetConversationWithUser(other))->Value().messages;
        // Each letter that the server keeps must be found in the game by its id, so a right count
        // with a message missing would not pass.
        for (const Standin::Letter& letter : here->letters)
            EXPECT_TRUE(messages->Find(MessageId(letter.id)));
    }
}

TEST(PrivateChat, FindsOutWhatHasArrivedAsSoonAsTheServerAnswers)
{
    LobbyEvening evening;
    const UserId other(evening.Neighbour().id);
    KeepLetters(evening, *evening.account, {});
    const auto chat = evening.game.Get<IPrivateChatService>();
    const auto conversation = evening.Await(chat->GetConversationWithUser(other));
    Standin::TroubleRule silence;
    silence.kind = Standin::TroubleRule::Kind::Drop;
    silence.what = Standin::answerPrefix + QStringLiteral("POST /chat/private/*");
    evening.backend.trouble.Add(silence);
    evening.Refuse(QStringLiteral("GET /chat/private/*"), 503);
    // The message has arrived, but its answer is dropped, and the request that could clear this up
    // is refused. For the caller, the sending has therefore failed with the connection.
    EXPECT_THROW(evening.Await(chat->SendTextMessage(other, QStringLiteral("hello"))), Base::ConnectionException);
    evening.Wait(10s);
    // Nobody has sent or asked again. The game must have found the message on the server by itself
    // and corrected its status.
    EXPECT_EQ(conversation->Value().messages->Items().front()->Value().status, MessageStatus::Sent);
}

TEST(PrivateChat, KeepsWhatWasWrittenInVainAndSendsItOnce)
{
    LobbyEvening evening;
    Account& neighbour = evening.Neighbour();
    KeepLetters(evening, *evening.account, {});
    const auto chat = evening.game.Get<IPrivateChatService>();
    const UserId other(neighbour.id);
    const auto conversation = evening.Await(chat->GetConversationWithUser(other));
    const auto messages = conversation->Value().messages;
    const QString post = QStringLiteral("POST /chat/private/") + neighbour.id;

    evening.Refuse(post, 503);
    EXPECT_THROW(evening.Await(chat->SendTextMessage(other, QStringLiteral("one"))), Base::ApplicationException);
    const MessageCell message = messages->Items().front();
    // A 503 is an answer, so it is known that the message was not taken and may be sent again.
    EXPECT_EQ(message->Value().status, MessageStatus::Resendable);
    const auto again = chat->ResendTextMessage(message);
    chat->ResendTextMessage(message).Forget();  // he taps twice
    // The first tap puts the message back to Sending, and the second must not send it another
    // time. The text at the end, with a single one in it, proves that.
    EXPECT_EQ(message->Value().status, MessageStatus::Sending);
    evening.Await(again);
    EXPECT_EQ(message->Value().status, MessageStatus::Sent);

    // The connection is lost, with a message that cannot be sent and another that only seems so.
    evening.Refuse(post, 503);
    EXPECT_THROW(evening.Await(chat->SendTextMessage(other, QStringLiteral("two"))), Base::ApplicationException);
    Standin::TroubleRule silence;
    silence.kind = Standin::TroubleRule::Kind::Drop;
    silence.what = Standin::answerPrefix + post;
    evening.backend.trouble.Add(silence);
    // Not awaited, since its fate is settled only when the connection is back.
    chat->SendTextMessage(other, QStringLiteral("three")).Forget();
    evening.Wait(1s);
    evening.backend.sockets.Cut(evening.account->id);
    evening.Wait(1min);
    evening.Await(chat->GetConversationWithUser(other));
    QStringList mine;
    for (const MessageCell& cell : *messages) {
        // The neighbour may have written something in between, so only the player's own messages
        // are gathered.
        if (cell->Value().senderId == UserId(evening.account->id))
            mine.push_back(cell->Value().data.body);
    }
    EXPECT_EQ(mine.join(u' '), u"one two three");
    // The second message was refused, and the cut has made it Failed. The third is found on the
    // server and counts as Sent, without being sent twice.
    EXPECT_EQ((*messages)[1]->Value().status, MessageStatus::Failed);
    EXPECT_EQ((*messages)[2]->Value().status, MessageStatus::Sent);
}

TEST(PrivateChat, OfTwoPlayersIsTheSameOnBothPhonesWhateverTheLineDoes)
{
    LobbyEvening evening;
    Game theirs(evening, {}, {.name = QStringLiteral("second")});
    ASSERT_TRUE(theirs.ComesTo(QStringLiteral("Home"), 1min));
    const UserId other = theirs.Get<Domain::Users::ICurrentUserDataRepository>()->CurrentUserId();
    const std::shared_ptr<IPrivateChatService> chats[] = {evening.game.Get<IPrivateChatService>(),
                                                          theirs.Get<IPrivateChatService>()};
    const UserId ids[] = {UserId(evening.account->id), other};
    // Player 0 is the first game and player 1 the second, so 1 - player is always the one on the
    // other side.
    const auto conversationOf = [&](int player) {
        return evening.Await(chats[player]->GetConversationWithUser(ids[1 - player]));
    };
    // The game loads messages page by page, so older ones are fetched until the call says there
    // are no more. Only then can both sides be compared as a whole.
    const auto readFromTheTop = [&](int player) {
        const auto conversation = conversationOf(player);
        while (!evening.Await(chats[player]->GetMorePrivateChatMessages(conversation->Value().id))) {
        }
        return TextsOf(*conversation->Value().messages);
    };
    const auto unread = [&](int player) { return *chats[player]->UnreadPrivateConversationsAmount().Latest(); };
    const int unreadBefore[] = {unread(0), unread(1)};
    // The seed is fixed, so each run draws the same numbers in the same order.
    Base::Random random(7);
    std::vector<QString> said;
    for (int number = 0; number < 1000; ++number) {
        // About every fifth message goes with a rule that delays or repeats one, both being
        // equally likely, and about every fiftieth is followed by a cut for one of the two
        // players.
        if (random.Next(5) == 0) {
            Standin::TroubleRule trouble;
            trouble.kind = random.Next(2) == 0 ? Standin::TroubleRule::Kind::Delay : Standin::TroubleRule::Kind::Repeat;
            trouble.what = QStringLiteral("chat.prv.msg");
            evening.backend.trouble.Add(trouble);
        }
        const int player = random.Next(2);
        // Each text is used just once, so a missing or doubled message cannot hide behind another
        // with the same words.
        said.push_back(QString::number(number));
        const auto sending = chats[player]->SendTextMessage(ids[1 - player], said.back());
        if (random.Next(50) == 0)
            evening.backend.sockets.Cut(ids[random.Next(2)].ToString());
        // Only the end of the sending is waited for, not its success. Whether everything got
        // through is judged afterwards, when all the thousand must be there.
        EXPECT_TRUE(evening.game.Reaches([&] { return sending.IsCompleted(); }, 10s));
        evening.Wait(50ms);
    }
    evening.Wait(1min);
    const std::vector<QString> messages = readFromTheTop(0);
    EXPECT_EQ(messages, readFromTheTop(1));
    // The sizes must be equal before the next check, because this form of is_permutation knows
    // only the beginning of the second range and trusts it to be as long as the first.
    ASSERT_EQ(messages.size(), said.size());
    EXPECT_TRUE(std::is_permutation(messages.begin(), messages.end(), said.begin()));  // clocks differ a little
    for (const int player : {0, 1}) {
        // However many messages have come, they belong to one conversation, so the number rises by
        // one and falls back as soon as the newest is read.
        EXPECT_EQ(unread(player), unreadBefore[player] + 1);
        const auto conversation = conversationOf(player);
        chats[player]->SendMessageRead(conversation->Value().id, *conversation->Value().messages->NewestId());
        EXPECT_EQ(unread(player), unreadBefore[player]);
    }
}

TEST(PrivateChat, ListsEverybodyOncePageByPage)
{
    LobbyEvening evening;
    const auto chat = evening.game.Get<IPrivateChatService>();
    // This request is still open when the next one is made, so two answers with the same
    // conversations come in. Nobody may be listed twice because of that.
    const auto loading = chat->GetConversations();
    evening.Await(chat->GetConversations());  // after a lost connection several ask at once
    evening.Await(loading);
    const PrivateConversationCell first = chat->Conversations()[0];
    // With 20 to a page, the one at place 21 on the server moves up to 20. Asking simply for what
    // follows the first 20 would leave him out.
    evening.Await(chat->DeleteConversation(first->Value().id));  // the later ones move up over the page's end
    while (!evening.Await(chat->GetMorePrivateChatList())) {
    }
    const Correspondences letters = LettersOf(evening, *evening.account);
    EXPECT_EQ(chat->Conversations().Count(), static_cast<int>(letters.size()));

    // The one who has just spoken is on top; pinning him is undone when the server refuses.
    const UserId last = *chat->Conversations().Items().back()->Value().GetOtherUserId(UserId(evening.account->id));
    evening.Await(chat->SendTextMessage(last, QStringLiteral("hello")));
    const PrivateConversationCell top = chat->Conversations()[0];
    EXPECT_EQ(top->Value().GetOtherUserId(UserId(evening.account->id)), last);
    // The conversation may be pinned already, so the test tries whichever change is possible and
    // expects the state from before.
    const bool wasPinned = top->Value().isPinned;
    evening.Refuse(QStringLiteral("POST /chat/private/pin/*"), 503);
    EXPECT_THROW(
        evening.Await(wasPinned ? chat->UnpinConversation(top->Value().id) : chat->PinConversation(top->Value().id)),
        Base::ApplicationException);
    EXPECT_EQ(top->Value().isPinned, wasPinned);
    // The mark for a pending answer has to go after a failure too, or the conversation would seem
    // to be waiting for ever.
    EXPECT_FALSE(top->Value().isWaitingPinResponse);

    // One that the server does not know any more can be deleted all the same.
    evening.Refuse(QStringLiteral("DELETE /chat/private/*"), 404);
    evening.Await(chat->DeleteConversation(top->Value().id));
    EXPECT_NE(chat->Conversations()[0], top);
}

TEST(PrivateChat, ListHasEverybodyAlsoWhenOneSinks)
{
    LobbyEvening evening;
    Correspondences letters;
    // Each neighbour's letter is a millisecond younger than the one before, so number 44 is the
    // newest and number 0 the oldest of them.
    for (int number = 0; number < 45; ++number)
        letters.push_back(LettersFrom(evening, UserId(evening.Neighbour(number).id), 1, 1600000000000 + number));
    // The pin lifts the oldest of these to the top. When it is undone, he sinks far down, and all
    // those between move up by one place.
    letters[0].displayOrder = 1;
    // The second letter lies a minute after the first, at 1600000059000, later than all the
    // others, so this talk starts near the top. Without that letter, only 1599999999000 is left,
    // which is older than the rest, and the talk sinks to the end.
    letters[1] = LettersFrom(evening, UserId(evening.Neighbour(1).id), 2, 1599999999000);  // with a new one of his own
    letters[1].letters[1].senderId = evening.account->id;
    KeepLetters(evening, *evening.account, letters);
    const auto chat = evening.game.Get<IPrivateChatService>();
    evening.Await(chat->GetConversations());
    evening.Await(chat->UnpinConversation(ConversationId(letters[0].id)));  // the later ones move up
    evening.Await(chat->GetMorePrivateChatList());
    evening.Await(chat->GetConversationWithUser(UserId(letters[1].otherId)));
    // The conversation sinks from the loaded part into the part that is not loaded yet. The pages
    // that follow must still bring everybody, and nobody twice.
    evening.Await(chat->DeleteMessage(MessageId(letters[1].letters[1].id), ConversationId(letters[1].id)));
    while (!evening.Await(chat->GetMorePrivateChatList())) {
    }
    EXPECT_EQ(chat->Conversations().Count(), static_cast<int>(letters.size()));
}

TEST(PrivateChat, ThatIsDeletedDoesNotComeBackWithALateAnswer)
{
    LobbyEvening evening;
    const UserId one(evening.Neighbour(1).id);
    const UserId other(evening.Neighbour(2).id);
    KeepLetters(evening, *evening.account,
                {LettersFrom(evening, one, 3), LettersFrom(evening, other, 1, 1500000000000)});
    const auto chat = evening.game.Get<IPrivateChatService>();
    evening.Await(chat->GetConversations());
    const auto talk = evening.Await(chat->GetConversationWithUser(one));
    evening.Await(chat->GetConversationWithUser(other));

    Standin::TroubleRule late;
    late.what = QStringLiteral("answer to GET /chat/private/");
    late.ms = 5000;
    evening.backend.trouble.Add(late);
    // The answer to this request still has all three messages and both conversations in it, as
    // they were before the two deletions.
    const Base::Task<> loading = chat->GetConversations();
    evening.Wait(1s);
    evening.Await(chat->DeleteMessage(*talk->Value().messages->NewestId(), talk->Value().id));
    evening.Await(chat->DeleteConversation(GenerateConversationId(UserId(evening.account->id), other)));
    // Makes sure that the answer is still on its way after both deletions. If it had come before
    // them, the test would show nothing.
    EXPECT_FALSE(loading.IsCompleted());
    evening.Await(loading);
    // Of the texts 0, 1 and 2 the newest was deleted, and the late answer must not put it back.
    EXPECT_EQ(TextsOf(*talk->Value().messages), (std::vector<QString>{QStringLiteral("0"), QStringLiteral("1")}));
    EXPECT_EQ(chat->Conversations().Count(), 1);
}

TEST(PrivateChat, ListComesAsSoonAsTheServerAnswers)
{
    LobbyEvening evening;
    evening.Refuse(QStringLiteral("GET /chat/private/"), 503);
    evening.game.Navigation().GoTo(UI::Lobby::Places::chats).Forget();
    evening.Wait(1s);
    evening.Modal<UI::Chat::ChatsView>()->tabSelector()->SelectTab(UI::Chat::ChatsView::Private);
    const auto chat = evening.game.Get<IPrivateChatService>();
    // The tab is open already when the refusal comes, and the test does not ask again. The list
    // can only fill if the game repeats its request.
    EXPECT_TRUE(evening.game.Reaches([&] { return chat->Conversations().Count() > 0; }, 10s));
}

TEST(PrivateChat, CanBeReadFromItsBeginningAlsoAfterALostConnection)
{
    LobbyEvening evening;
    const UserId other(evening.Neighbour().id);
    auto& screen = OpenChat(evening, other, true);
    const auto chat = evening.game.Get<IPrivateChatService>();
    const auto messages = evening.Await(chat->GetConversationWithUser(other))->Value().messages;
    // The letters are a minute apart and begin seventy minutes ago, so the first 70 lie in the
    // past and the rest follow from now on.
    Correspondence talk = LettersFrom(evening, other, 140, evening.clock->DeviceTimeMs() - 70 * 60000);
    // The letters are laid before the line is cut, so the game finds them when it connects again
    // within the ten seconds.
    const auto loseLineUntil = [&](const Correspondence& letters) {
        KeepLetters(evening, *evening.account, {letters});
        evening.backend.sockets.Cut(evening.account->id);
        evening.Wait(10s);
    };
    // The condition scrolls to the top each time it is asked. Whenever an older page has been
    // added above, it goes up again, until the expected number of messages is there.
    const auto readToTheTop = [&](int count) {
        return evening.game.PlayUntil(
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
    evening.backend.trouble.Add(slowness);
    // Not awaited, since its answer takes eight seconds and the line is cut only one second after
    // it was sent.
    chat->SendTextMessage(other, QStringLiteral("hello?")).Forget();
    evening.Wait(1s);
    loseLineUntil(talk);
    EXPECT_TRUE(readToTheTop(140 + 1));

    // Down again, he sees what is said from now on.
    auto& list = *screen.messageCarouselView()->scroller();
    screen.messageCarouselView()->ScrollToBottom();
    evening.Wait(1s);
    for (int answer = 0; answer < 3; ++answer) {
        chat->SendTextMessage(other, QStringLiteral("really?")).Forget();
        evening.Wait(1s);
        // Less than 1 left below the visible part means that the list has followed the new message
        // to its end.
        EXPECT_LT(list.Below(), 1);
        // Tells the view that the list has moved although it has not. Even so, it must go on
        // following the next message.
        Q_EMIT list.moved();
    }

    // What the other one has deleted meanwhile is gone, and nothing else.
    talk.letters.erase(talk.letters.begin() + 130);
    loseLineUntil(talk);
    // One of the 140 letters is deleted, which leaves 139. To these come the player's own four,
    // one before the second cut and three after it.
    EXPECT_EQ(messages->Count(), 139 + 4);
}

TEST(PrivateChat, HasThePlayerOnTheRightAndTheHousesLinksOnTheLeft)
{
    LobbyEvening evening;
    Correspondence house = LettersFrom(evening, Administrators, 2);
    house.letters[0].senderId = evening.Neighbour().id;  // an administrator who writes in his own name
    house.letters[0].data.body = QStringLiteral("New rules! url=https://example.com/rules, text=Read them");
    house.letters[1].senderId = evening.account->id;
    KeepLetters(evening, *evening.account, {house});
    auto& screen = OpenChat(evening, Administrators, true);
    evening.Wait(1s);
    const auto* rows = screen.messageCarouselView()->property("messages").value<QAbstractItemModel*>();
    ASSERT_EQ(rows->rowCount(), 2);
    // Looks the role up by its name in the model, so the check sees the same values that the
    // delegates are given.
    const auto shown = [rows](int row, const char* what) {
        return rows->data(rows->index(row, 0), rows->roleNames().key(what)).toString();
    };
    // Row 0 is the newest message, which is the player's own. The administrator's, though signed
    // with another id than the house's, is in row 1 and stands on the left.
    EXPECT_EQ(shown(0, "side"), u"right");
    EXPECT_EQ(shown(1, "side"), u"left");
    // The address and the caption are taken out of the body: the part before them is left as the
    // text, and the caption becomes the text of the link.
    EXPECT_EQ(shown(1, "text"), u"New rules!");
    EXPECT_EQ(shown(1, "linkText"), u"Read them");
}

TEST(PrivateChat, ShowsThePlayerAsHeIsNow)
{
    LobbyEvening evening;
    Correspondence talk = LettersFrom(evening, UserId(evening.Neighbour().id), 1);
    talk.letters[0].senderId = evening.account->id;
    KeepLetters(evening, *evening.account, {talk});
    auto& screen = OpenChat(evening, UserId(evening.Neighbour().id), true);
    evening.Wait(1s);
    const auto* me = evening.Find<UI::Chat::SpeakerView>(&screen);
    ASSERT_TRUE(me && !me->avatar()->isVip());
    // The membership runs for another thousand seconds, so it is still valid when the badge is
    // checked.
    const Domain::Membership::Membership membership{evening.account->id, evening.backend.NowSeconds() + 1000};
    evening.account->profile.vip = membership;
    evening.Await(evening.game.Get<Domain::Users::ICurrentUserDataRepository>()->FetchAllUserData());
    // The view found before is asked again, without the chat being opened anew, so it must have
    // taken up the change by itself.
    EXPECT_TRUE(me->avatar()->isVip());
}

TEST(PrivateChat, SendsTheWordThatTheKeyboardStillHolds)
{
    TappedEvening evening;
    evening.game.window.setVisible(true);  // else nobody writes
    const UserId other(evening.Neighbour().id);
    KeepLetters(evening, *evening.account, {});
    auto& screen = OpenChat(evening, other, true);
    evening.Wait(1s);
    auto& field = *screen.inputView()->textInput();
    // The field must be active first, because the events below go to whichever item has the focus
    // in the window.
    field.ActivateInputField();
    // An input method event carries two texts: the committed one becomes part of the field, while
    // the unfinished one, given to the constructor, still belongs to the keyboard.
    const auto write = [&](const QString& finished, const QString& unfinished) {
        QInputMethodEvent event(unfinished, {});
        event.setCommitString(finished);
        ASSERT_TRUE(evening.game.window.activeFocusItem());
        QCoreApplication::sendEvent(evening.game.window.activeFocusItem(), &event);
    };
    write(QStringLiteral("How are "), QStringLiteral("you"));
    EXPECT_EQ(field.text(), u"How are ");
    // The unfinished word must be taken in when the button is tapped, before the message is sent,
    // so the whole sentence arrives.
    evening.Tap(evening.Button(&screen, "send"));
    const auto chat = evening.game.Get<IPrivateChatService>();
    const auto messages = evening.LobbyEvening::Await(chat->GetConversationWithUser(other))->Value().messages;
    EXPECT_EQ(TextsOf(*messages), std::vector{QStringLiteral("How are you")});

    write(QString(100000, u'a'), {});
    // Even a text committed in one piece is cut to 2000 characters by the field.
    EXPECT_EQ(field.text().size(), 2000);
}

TEST(PrivateChat, ShowsTheBeginningOfAWordWithoutAnEnd)
{
    LobbyEvening evening;
    const UserId other(evening.Neighbour().id);
    Correspondence talk = LettersFrom(evening, other, 1);
    talk.letters[0].data.body = QString(100000, u'a');
    KeepLetters(evening, *evening.account, {talk});
    auto& screen = OpenChat(evening, other, true);
    evening.Wait(1s);
    const auto* rows = screen.messageCarouselView()->property("messages").value<QAbstractItemModel*>();
    ASSERT_EQ(rows->rowCount(), 1);
    // The letter has 100000 characters, but the row given to the list has no more than the first
    // 2000.
    EXPECT_EQ(rows->data(rows->index(0, 0), rows->roleNames().key("text")).toString().size(), 2000);
}

TEST(PrivateChat, ShowsWhatHeHasJustWritten)
{
    LobbyEvening evening;
    const UserId other(evening.Neighbour().id);
    KeepLetters(evening, *evening.account, {LettersFrom(evening, other, 25)});
    auto& screen = OpenChat(evening, other, true);
    evening.Wait(1s);
    auto& list = *screen.messageCarouselView()->scroller();
    list.ScrollTo(Qt::TopEdge, 0.1);
    evening.Wait(1s);
    // The list must be well away from its end here, or the last check would pass without any
    // scrolling.
    ASSERT_GT(list.Below(), 100);
    screen.inputView()->textInput()->SetText(QStringLiteral("Here I am"));
    // Sends by the field's own signal and not by the button, so this way to send is covered too.
    Q_EMIT screen.inputView()->textInput()->submitted();
    evening.Wait(1s);
    EXPECT_LT(list.Below(), 1);
}

TEST(PrivateChat, HasNamesAsSoonAsTheServerTellsThem)
{
    LobbyEvening evening;
    const Account& neighbour = evening.Neighbour();
    const QString name = neighbour.profile.username.currentUsername;
    KeepLetters(evening, *evening.account, {LettersFrom(evening, UserId(neighbour.id), 1)});
    evening.Refuse(QStringLiteral("POST /users/profiles/online"), 503);
    evening.game.Navigation().GoTo(UI::Lobby::Places::chats).Forget();
    evening.Wait(1s);
    evening.Modal<UI::Chat::ChatsView>()->tabSelector()->SelectTab(UI::Chat::ChatsView::Private);
    // The tile is looked up at each call, as there may be none yet, or another one after the chat
    // has been left.
    const auto tile = [&] { return evening.Find<UI::Chat::PrivateChatTile>(); };
    ASSERT_TRUE(evening.game.PlayUntil([&] { return tile() != nullptr; }, 5s));
    // As long as the name is not known, the tile shows nothing in its place.
    EXPECT_EQ(tile()->username(), QString());
    tile()->OpenConversation();
    ASSERT_TRUE(evening.game.PlayUntil([&] { return evening.Modal<UI::Chat::PrivateChatView>(); }, 5s));
    EXPECT_TRUE(evening.game.PlayUntil(
        [&] { return evening.Modal<UI::Chat::PrivateChatView>()->otherUserName() == name; }, 10s));
    evening.Modal<UI::Chat::PrivateChatView>()->Exit();
    // Back in the list, the tile must have the name as well, though nobody has opened the list
    // anew.
    EXPECT_TRUE(evening.game.PlayUntil([&] { return tile() && tile()->username() == name; }, 20s));
}

TEST(PrivateChat, ListGoesOnWhenAllThatWasThereIsDeleted)
{
    LobbyEvening evening;
    Correspondences letters;
    for (int number = 0; number < 40; ++number)
        letters.push_back(LettersFrom(evening, UserId(evening.Neighbour(number).id), 1));
    KeepLetters(evening, *evening.account, letters);
    evening.game.Navigation().GoTo(UI::Lobby::Places::chats).Forget();
    evening.Wait(1s);
    evening.Modal<UI::Chat::ChatsView>()->tabSelector()->SelectTab(UI::Chat::ChatsView::Private);
    evening.Wait(2s);
    const auto chat = evening.game.Get<IPrivateChatService>();
    // This is a copy of the items, since the deletions below change the list while the loop runs
    // over it.
    const auto page = chat->Conversations().Items();
    ASSERT_LT(page.size(), letters.size()) << "there is more than a page";
    for (const auto& conversation : page)
        evening.Await(chat->DeleteConversation(conversation->Value().id));
    evening.Wait(2s);
    // Nobody scrolls or asks for more. The emptied list has to fetch what is left on the server by
    // itself.
    EXPECT_GT(chat->Conversations().Count(), 0);
}

}  // namespace Norvane::App
