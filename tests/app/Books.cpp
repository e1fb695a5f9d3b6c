/*
 * Compares what the game holds with what the server would answer. Each side is written out as
 * lines of text in the same wording, so that comparing them comes down to comparing two sorted
 * lists. OpenEverything loads the lists on the game's side and should run first, because reading a
 * stream without a value throws. DifferencesFromServer then loads the chats up to their oldest
 * message, writes both books and returns the lines that only one side has, marked with that side's
 * name. An empty result means that the two agree.
 */
#include "app/Books.h"

#include "application/chat/MessageRecords.h"
#include "domain/bonuses/IBonusesRepository.h"
#include "domain/bonuses/IStampCardRepository.h"
#include "domain/challenges/IChallengesRepository.h"
#include "domain/chat/IGlobalChatService.h"
#include "domain/chat/IPrivateChatService.h"
#include "domain/gallery/IGalleryRepository.h"
#include "domain/notifications/INotificationsRepository.h"
#include "domain/social/friends/IFriendsRepository.h"

#include <QRegularExpression>

#include <algorithm>

namespace Norvane::App {

using namespace Domain::Chat;
using Domain::Bonuses::IBonusesRepository;
using Domain::Bonuses::IStampCardRepository;
using Domain::Bonuses::StampCard;
using Domain::Challenges::Challenge;
using Domain::Challenges::ChallengeCategory;
using Domain::Challenges::IChallengesRepository;
using Domain::Core::UserId;
using Domain::Gallery::GalleryImage;
using Domain::Gallery::IGalleryRepository;
using Domain::Notifications::INotificationsRepository;
using Domain::Notifications::Notification;
using Domain::Social::Friends::IFriendsRepository;
using Domain::Social::Models::FriendProfileModel;
using Domain::Users::ICurrentUserDataRepository;

namespace {

/// A topic or a private conversation.
struct Talk {
    // BooksOfGame fills a Talk by position, so the order of the fields matters there. On the
    // server's side they are read from JSON, for topics and private conversations alike.
    QString id;
    int unread = 0;
    int displayOrder = 0;
    int likes = 0;
    int messagesCount = 0;
    NORVANE_RECORD(Talk, id, unread, displayOrder, likes, messagesCount)
};

/// Both sides write their books in the same words.
struct Books {
    QStringList lines;

    void Write(const Domain::Profile::Wallet& wallet)
    {
        lines << QStringLiteral("%1 chips, %2 skippies").arg(wallet.chips).arg(wallet.skippies);
    }
    void Write(const Domain::Profile::XP& xp)
    {
        lines << QStringLiteral("level %1, %2 of %3 XP").arg(xp.level).arg(xp.currentXp).arg(xp.nextLevelAt);
    }
    void WriteAvatar(const QString& name) { lines << QStringLiteral("avatar ") + name; }
    void WriteBonuses(const Base::Json& bonuses)
    {
        // The places are looked up in plain JSON, without a model for each bonus. The game's
        // bonuses are turned back into JSON so that the same paths fit both sides.
        for (const char* fact : {"/adminBonus/isReady", "/socialProgressive/custom/currentStep",
                                 "/progressiveRewardedVideos/currentProgress", "/cashback/custom/accumulatedAmount",
                                 "/videoShopChips/requirements/limit", "/videoDeltaBanner/requirements/limit",
                                 "/registrationAdventBonus/registrationAdventBonusModel/daysCollected"}) {
            const Base::Json::json_pointer place(fact);
            // The place is checked first because reading a missing one from a const object is an
            // error. A missing value and an explicit null both write "null" and count as equal.
            const Base::Json value = bonuses.contains(place) ? bonuses[place] : Base::Json();
            lines << QStringLiteral("bonus %1: %2").arg(QLatin1String(fact), QString::fromStdString(value.dump()));
        }
    }
    void Write(const StampCard& card)
    {
        // No card at all is written like a card without stamps.
        WriteCount("stamps", card.stampCardModel ? card.stampCardModel->collectedStamps : 0);
    }
    void Write(const Challenge& mission)
    {
        lines << QStringLiteral("mission %1: %2, %3 taken")
                     .arg(mission.id)
                     .arg(mission.currentProgress)
                     .arg(mission.takenRewards);
    }
    void Write(const Notification& entry)
    {
        lines << QStringLiteral("inbox %1 %2").arg(entry.id, entry.read ? u"read" : u"unread");
    }
    void WriteFriend(const QString& id) { lines << QStringLiteral("friend ") + id; }
    void Write(const GalleryImage& photo) { lines << QStringLiteral("photo ") + photo.id; }
    void Write(const Talk& talk)
    {
        // Of the display order only the sign is written. The game knows private chats merely as
        // pinned or not, so the exact number could not be compared.
        lines << QStringLiteral("chat %1: %2 unread, %3 likes, %4 messages, %5")
                     .arg(talk.id)
                     .arg(talk.unread)
                     .arg(talk.likes)
                     .arg(talk.messagesCount)
                     .arg(talk.displayOrder > 0 ? u"on top" : u"in its place");
    }
    void Write(const Message& message)
    {
        // A deleted message is written without its body, so a text that one side still keeps makes
        // no difference. The id must be set, as it is read unchecked.
        const bool isDeleted = message.status == MessageStatus::Deleted;
        lines << QStringLiteral("chat %1: %2 (%3)")
                     .arg(message.conversationId.ToString(), isDeleted ? QStringLiteral("deleted") : message.data.body,
                          message.id->ToString());
    }
    void WriteCount(const char* what, qsizetype count)
    {
        lines << QStringLiteral("%1 %2").arg(count).arg(QLatin1String(what));
    }
};

/// The server's answers, past every trouble of the line.
class Server {
public:
    explicit Server(LobbyEvening& evening) : evening_(evening) {}

    // The request is handed to the server's routes directly, signed in as the evening's account.
    // It does not pass the line, so no trouble rule or cut socket can touch it, and the answer is
    // there at once.
    Base::Json Ask(const QString& path, const QString& query = {})
    {
        Standin::HttpRequest request;
        request.method = "GET";
        request.path = path;
        request.query = QUrlQuery(query);
        return Base::ParseJson(evening_.backend.routes.Answer(request, evening_.account).body).Get();
    }
    template <class T>
    std::vector<T> AskForList(const QString& path, const char* name, const QString& query = {})
    {
        // The list sits under the given name in the answer.
        return Base::FromJson<std::vector<T>>(Ask(path, query)[name]);
    }

private:
    LobbyEvening& evening_;
};

// Walks through a conversation from the oldest message on. The first page is asked for with an
// empty id, each further one with the id of the last message before it, until a page comes back
// empty.
void WriteMessages(Books& books, Server& server, const QString& path)
{
    const QString query = QStringLiteral("sort=asc&lastMsgId=");
    const auto pageAfter = [&](const QString& last) {
        const auto page = server.AskForList<Base::JsonValue>(path, "messages", query + last);
        // The raw entries go through the same reader as the application's own message records,
        // which gives the messages that Write expects.
        return Application::Chat::ReadPage<Application::Chat::MessageDto>(page).entries;
    };
    for (auto page = pageAfter({}); !page.empty(); page = pageAfter(page.back().id->ToString()))
        std::for_each(page.begin(), page.end(), [&](const Message& message) { books.Write(message); });
}

template <class Talks>
qsizetype CountUnread(const Talks& talks)
{
    return std::count_if(talks.begin(), talks.end(), [](const Talk& talk) { return talk.unread > 0; });
}

Books BooksOfServer(LobbyEvening& evening)
{
    Server server(evening);
    Books books;
    const Base::Json user = server.Ask(QStringLiteral("/users/me"));
    books.Write(Base::FromJson<Domain::Profile::Wallet>(user["wallet"]));
    books.Write(Base::FromJson<Domain::Profile::XP>(user["xp"]));
    // The avatar is taken from the account itself, not from the answer.
    books.WriteAvatar(evening.account->profile.avatar);
    books.WriteBonuses(user["bonuses"]);
    books.Write(Base::FromJson<StampCard>(user["bonuses"]["stampCard"]));
    for (const auto& category : server.AskForList<ChallengeCategory>(QStringLiteral("/challenges"), "categories")) {
        for (const Challenge& mission : category.challenges)
            books.Write(mission);
    }
    const auto inbox = Base::FromJson<std::vector<Notification>>(server.Ask(QStringLiteral("/notifications")));
    for (const Notification& entry : inbox)
        books.Write(entry);
    // The server's side counts the entries here, while the game's side writes its own counter. A
    // counter that has drifted from the list therefore shows up as a difference.
    books.WriteCount("unread in the inbox",
                     std::count_if(inbox.begin(), inbox.end(), [](const Notification& entry) { return !entry.read; }));
    for (const auto& card :
         server.AskForList<FriendProfileModel>(QStringLiteral("/social/friends/inGame/list"), "friends"))
        books.WriteFriend(card.id);
    const QString gallery = QStringLiteral("/social/gallery/%1/list").arg(evening.account->id);
    for (const GalleryImage& photo : server.AskForList<GalleryImage>(gallery, "photos"))
        books.Write(photo);

    const QString topicsPath = QStringLiteral("/chat/global/");
    // Only the topics of this one channel are asked for, so the game has to be on the same channel
    // for the books to agree.
    const auto topics = server.AskForList<Talk>(topicsPath, "conversations", QStringLiteral("channel=en"));
    for (const Talk& topic : topics) {
        books.Write(topic);
        WriteMessages(books, server, topicsPath + topic.id);
    }
    books.WriteCount("unread topics", CountUnread(topics));

    const QString talksPath = QStringLiteral("/chat/private/");
    std::vector<Talk> talks;
    const auto pageOfTalks = [&](int number) {
        return server.AskForList<Talk>(talksPath, "conversations", QStringLiteral("page=%1").arg(number));
    };
    int number = 0;
    // Pages are numbered from 0, and the first empty one ends the list. It is gathered whole
    // because the unread chats are counted over all pages.
    for (auto page = pageOfTalks(0); !page.empty(); page = pageOfTalks(++number))
        talks.insert(talks.end(), page.begin(), page.end());
    for (const Talk& talk : talks) {
        books.Write(talk);
        WriteMessages(books, server, talksPath + talk.id);
    }
    books.WriteCount("unread private chats", CountUnread(talks));
    return books;
}

/// Opens every chat and scrolls to its top.
void ReadChats(LobbyEvening& evening)
{
    const auto topics = evening.game.Get<IGlobalChatService>();
    // The list is copied, because the game plays on during each Await and may change its own list
    // meanwhile.
    const auto loadedTopics = topics->Conversations().Items();
    for (const GlobalConversationCell& topic : loadedTopics) {
        const ConversationId id = topic->Value().id;
        evening.Await(topics->GetGlobalConversation(id));
        // The call returns true once there is nothing older to load, so the loop needs no body.
        while (!evening.Await(topics->GetMoreGlobalChatMessages(id, SortType::Descending, SortType::Descending))) {
        }
    }
    const auto chats = evening.game.Get<IPrivateChatService>();
    // All pages of the list have to be loaded before it is copied below, or later chats would be
    // left out.
    while (!evening.Await(chats->GetMorePrivateChatList())) {
    }
    const auto loadedChats = chats->Conversations().Items();
    for (const PrivateConversationCell& chat : loadedChats) {
        // A private chat is opened through the other person's id, which is found by leaving out
        // the account's own. It is read unchecked, so each chat must have another side.
        evening.Await(chats->GetConversationWithUser(*chat->Value().GetOtherUserId(UserId(evening.account->id))));
        while (!evening.Await(chats->GetMorePrivateChatMessages(chat->Value().id))) {
        }
    }
}

void WriteMessages(Books& books, const MessageList& messages)
{
    for (const MessageCell& message : messages) {
        // The server knows nothing of unsent messages, so they would always appear as differences.
        if (!message->Value().IsUnsent())
            books.Write(message->Value());
    }
}

// Reads the current value of a stream and throws if there is none yet, so a list that was never
// loaded ends the test instead of passing for an empty one.
template <class T>
T Now(const Base::Observable<T>& stream)
{
    return stream.Latest().value();
}

// Writes the same facts as BooksOfServer from the game's repositories and services. Whatever is
// added to one must be added to the other, or it is reported as a difference.
Books BooksOfGame(Game& game)
{
    Books books;
    const auto user = game.Get<ICurrentUserDataRepository>();
    books.Write(Now(user->Wallet()));
    books.Write(Now(user->Xp()));
    books.WriteAvatar(Now(user->Profile()).avatar);
    books.WriteBonuses(Base::WriteJson(Now(game.Get<IBonusesRepository>()->Bonuses())));
    books.Write(Now(game.Get<IStampCardRepository>()->GetStampCard()));
    const auto missions = game.Get<IChallengesRepository>();
    // The server sends its missions grouped by category, the game keeps them in three lists. The
    // order does not matter, as the lines are sorted before they are compared.
    for (const auto& list : {missions->GetDailyChallenges(false), missions->GetWeeklyChallenges(false),
                             missions->GetMyAchievements(false)}) {
        for (const Challenge& mission : Now(list))
            books.Write(mission);
    }
    const auto inbox = game.Get<INotificationsRepository>();
    for (const Notification& entry : Now(inbox->NotificationsList()))
        books.Write(entry);
    books.WriteCount("unread in the inbox", Now(inbox->UnreadNotificationsCount()));
    for (const auto& card : Now(game.Get<IFriendsRepository>()->Friends()))
        books.WriteFriend(card.id);
    for (const auto& photo : Now(game.Get<IGalleryRepository>()->OwnImages()))
        books.Write(*photo);

    const auto topics = game.Get<IGlobalChatService>();
    for (const GlobalConversationCell& cell : topics->Conversations()) {
        const GlobalConversation& topic = cell->Value();
        books.Write({topic.id.ToString(), topic.unread, topic.displayOrder, topic.likes, topic.messagesCount});
        WriteMessages(books, *topic.messages);
    }
    books.WriteCount("unread topics", Now(topics->UnreadGlobalConversationsAmount()));
    const auto chats = game.Get<IPrivateChatService>();
    for (const PrivateConversationCell& cell : chats->Conversations()) {
        const PrivateConversation& chat = cell->Value();
        if (!chat.messages->NewestId())
            continue;  // nothing in it has arrived
        // Pinned becomes 1 or 0 to fit the display order. Likes and message count are not kept for
        // private chats and are written as 0, which is also what a Talk has when the JSON leaves
        // them out.
        books.Write({chat.id.ToString(), chat.unread, chat.isPinned ? 1 : 0, 0, 0});
        WriteMessages(books, *chat.messages);
    }
    books.WriteCount("unread private chats", Now(chats->UnreadPrivateConversationsAmount()));
    return books;
}

}  // namespace

// Each list is loaded to its end before the next is asked for. Older messages and further pages of
// chats are left to ReadChats.
void OpenEverything(LobbyEvening& evening)
{
    evening.Await(evening.game.Get<IChallengesRepository>()->GenerateChallenges());
    evening.Await(evening.game.Get<INotificationsRepository>()->GetNotifications());
    evening.Await(evening.game.Get<IFriendsRepository>()->GetFriendsList());
    evening.Await(evening.game.Get<IGalleryRepository>()->GetGallery(evening.account->id));
    evening.Await(evening.game.Get<IGlobalChatService>()->GetConversations());
    evening.Await(evening.game.Get<IPrivateChatService>()->GetConversations());
}

QStringList DifferencesFromServer(LobbyEvening& evening)
{
    // The chats must be loaded before the game's book is written, or old messages would be
    // reported as known to the server only.
    ReadChats(evening);
    QStringList held = BooksOfGame(evening.game).lines;
    // Neither book plays the game on while it is written, so both describe the same moment.
    QStringList told = BooksOfServer(evening).lines;
    // set_difference requires both lists in the same order. It also minds repetition: a line held
    // twice and told once is reported once as the game's own.
    held.sort();
    told.sort();
    QStringList onlyHeld;
    QStringList onlyTold;
    std::set_difference(held.begin(), held.end(), told.begin(), told.end(), std::back_inserter(onlyHeld));
    std::set_difference(told.begin(), told.end(), held.begin(), held.end(), std::back_inserter(onlyTold));
    // The pattern matches the empty place at the start of a line of the list, so the name is put
    // in front and nothing is replaced.
    return onlyHeld.replaceInStrings(QRegularExpression(QStringLiteral("^")), QStringLiteral("game: ")) +
           onlyTold.replaceInStrings(QRegularExpression(QStringLiteral("^")), QStringLiteral("server: "));
}

}  // namespace Norvane::App
