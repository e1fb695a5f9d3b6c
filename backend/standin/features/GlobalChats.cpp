/*
 * Runs the global chat: routes to list, open, like, read and delete, with the topics themselves
 * held in TopicChannels. Whoever opens a topic or speaks in one must pass the mute, level and
 * membership checks and a length check before anything is added. TakePart then records the topic
 * among his visits, with his read mark at the newest message. The topic list counts unread
 * messages against that mark, and the read event moves it on. Mutes and VIP expiry are compared in
 * seconds, the times of messages and topics in milliseconds.
 */
#include "domain/profile/Permissions.h"
#include "domain/profile/ProfileChat.h"
#include "standin/chat/TopicChannels.h"
#include "standin/chat/Written.h"

#include <algorithm>
#include <set>

namespace Norvane::Standin {

namespace {

using Domain::Profile::GlobalFeedMuted;
using Domain::Profile::PermissionsRequirements;

/// A topic in which the player has spoken.
struct Visit {
    QString channel;
    QString conversationId;
    qint64 readUntil = 0;  ///< Unix milliseconds
    NORVANE_RECORD(Visit, channel, conversationId, readUntil)
};
using Visits = std::vector<Visit>;

// The body of both writing requests. Open reads the channel from it, while Say gets its topic from
// the path.
struct Said {
    QString channel;  ///< of a new topic
    TopicMessage::Data data;
    qint64 timestamp = 0;
    NORVANE_RECORD(Said, channel, data, timestamp)
};

struct KickRequest {
    QString conversationId;
    QString userId;
    NORVANE_RECORD(KickRequest, conversationId, userId)
};

struct MessageReport {
    QString objectId;
    NORVANE_RECORD(MessageReport, objectId)
};

struct MuteRequest {
    QString player;
    int seconds = 0;
    NORVANE_RECORD(MuteRequest, player, seconds)
};

struct LockRequest {
    QString topic;
    bool isLocked = false;
    NORVANE_RECORD(LockRequest, topic, isLocked)
};

/// The global chat: who may say what, and what each player has read.
class GlobalChats : public Feature {
public:
    // The limits are read from the same configuration that clients are given, so both sides work
    // with the same numbers.
    explicit GlobalChats(Backend& backend)
        : backend_(backend),
          config_(Base::FromJson<Domain::Config::PublicChatConfig>(
              backend.configuration.ForClients({}).Get()["social"]["chat"]["public"])),
          channels_(backend, config_)
    {
        // What follows the prefix is the channel's name. Null leaves the namespace to others, and
        // also comes back when Listen finds no such channel.
        backend.namespaces.push_back([this](const QString& nsp) -> std::shared_ptr<IChannel> {
            const QString prefix = QStringLiteral("/public-chat-");
            return nsp.startsWith(prefix) ? Listen(nsp.sliced(prefix.size())) : nullptr;
        });
        backend.userData.push_back([this](const Account& account, Base::Json& data) { Write(account, data); });
        AddTopicRoutes();
        AddMessageRoutes();
        AddModeratorRoutes();
    }

private:
    void AddTopicRoutes()
    {
        Router& routes = backend_.routes;
        const QString path = QStringLiteral("/chat/global");
        routes.Signed("GET", path + u'/', [this](const Call& call) { return List(call); });
        routes.Signed("POST", path, [this](const Call& call) { return Open(*call.account, call.request); });
        routes.Signed("POST", path + QStringLiteral("/like/{topic}"),
                      [this](const Call& call) { return Like(*call.account, TopicOf(call), true); });
        routes.Signed("POST", path + QStringLiteral("/unlike/{topic}"),
                      [this](const Call& call) { return Like(*call.account, TopicOf(call), false); });
        routes.Signed("DELETE", path + QStringLiteral("/{topic}"), [this](const Call& call) {
            const Topic& topic = TopicOf(call);
            // Only the one who opened a topic may delete it.
            Allow(topic.ownerId == call.account->id);
            channels_.Remove(topic);
            return HttpResponse();
        });
        routes.Signed("POST", path + QStringLiteral("/kick"), [this](const Call& call) {
            return Kick(*call.account, Base::FromJson<KickRequest>(call.request.Json()));
        });
    }

    void AddMessageRoutes()
    {
        Router& routes = backend_.routes;
        const QString path = QStringLiteral("/chat/global");
        routes.Signed("GET", path + QStringLiteral("/{topic}"), [this](const Call& call) { return Page(call); });
        routes.Signed("POST", path + QStringLiteral("/{topic}"), [this](const Call& call) {
            return Say(*call.account, TopicOf(call), Base::FromJson<Said>(call.request.Json()));
        });
        routes.Signed("DELETE", path + QStringLiteral("/m/{message}"), [this](const Call& call) {
            const auto [topic, message] = channels_.FindMessage(call[QStringLiteral("message")]);
            if (!message)
                throw Refusal(QStringLiteral("notFound"), 404);
            // A message may be deleted by its sender or by the topic's owner. The topic is used
            // only once the message is known to exist.
            Allow(message->senderId == call.account->id || topic->ownerId == call.account->id);
            channels_.Strike(*topic, *message);
            return HttpResponse();
        });
        routes.Signed("POST", QStringLiteral("/feedback/chatReport"), [this](const Call& call) {
            const QString message = Base::FromJson<MessageReport>(call.request.Json()).objectId;
            // The insertion fails when the same player has already reported the same message, and
            // that is what refuses a second report. The pair is all that is stored.
            if (!reports_.insert({call.account->id, message}).second)
                throw Refusal(QStringLiteral("cooldown"));
            return HttpResponse();
        });
    }

    void AddModeratorRoutes()
    {
        backend_.routes.Open("POST", QStringLiteral("/standin/mute"), [this](const Call& call) {
            const auto request = Base::FromJson<MuteRequest>(call.request.Json());
            // Stores the end of the mute, not its length: 60 seconds at 1000 gives 1060. A new
            // request replaces the old end, and 0 seconds lifts a mute at once because the checks
            // ask for an end later than now.
            mutedUntil_.Keep(backend_.Player(request.player), backend_.NowSeconds() + request.seconds);
            return HttpResponse();
        });
        backend_.routes.Open("POST", QStringLiteral("/standin/topic"), [this](const Call& call) {
            const auto request = Base::FromJson<LockRequest>(call.request.Json());
            Topic& topic = TopicWith(request.topic);
            // A locked topic takes no messages from anyone, its owner included; it can still be
            // listed and read.
            topic.isLocked = request.isLocked;
            channels_.Announce(topic);
            return HttpResponse();
        });
    }

    // ---- topics

    Topic& TopicWith(const QString& id)
    {
        Topic* topic = channels_.Find(id);
        if (!topic)
            throw Refusal(QStringLiteral("notFound"), 404);
        return *topic;
    }
    Topic& TopicOf(const Call& call) { return TopicWith(call[QStringLiteral("topic")]); }

    // Lists the topics of one channel, each with the caller's own unread count. An unknown channel
    // gives 404, one without topics an empty list.
    HttpResponse List(const Call& call)
    {
        const auto* topics = channels_.TopicsIn(call.request.query.queryItemValue(QStringLiteral("channel")));
        if (!topics)
            throw Refusal(QStringLiteral("notFound"), 404);
        Base::Json list = Base::Json::array();
        for (const Topic& topic : *topics) {
            list.push_back(TopicChannels::Record(topic));
            list.back()["unread"] = UnreadBy(*call.account, topic);
        }
        return HttpResponse(Base::Json{{"conversations", list}});
    }

    // Begins a topic whose first message is the body sent. The answer carries the ids of both.
    HttpResponse Open(Account& account, const HttpRequest& request)
    {
        const auto said = Base::FromJson<Said>(request.Json());
        if (!channels_.TopicsIn(said.channel))
            throw Refusal(QStringLiteral("notFound"), 404);
        CheckIsHeard(account);
        CheckMeets(account, Permissions().actions.create.requirements);
        const qint64 now = backend_.clock->DeviceTimeMs();
        // The timeout is in seconds and the clock in milliseconds. With a timeout of 60, a topic
        // opened at 1000000 allows the next one from 1060000 on.
        if (now < lastTopic_.Of(account) + qint64{config_.timeoutBetweenTopics} * 1000)
            throw Refusal(QStringLiteral("cooldown"));
        CheckLength(said.data.body);
        // Kept after the last check, so a refused attempt does not start the wait anew.
        lastTopic_.Keep(account, now);
        const Topic& topic = channels_.Begin(said.channel, account, said.data.body, TimeOf(said));
        TakePart(account, topic);
        return HttpResponse(Base::Json{{"conversationId", topic.id.toStdString()},
                                       {"messageId", topic.messages.front().id.toStdString()}});
    }

    // Serves both like and unlike. The player's list decides whether the request changes anything,
    // so the topic's count moves by one at most for each player.
    HttpResponse Like(Account& account, Topic& topic, bool isLiked) const
    {
        std::vector<QString> liked = liked_.Of(account);
        const auto place = std::find(liked.begin(), liked.end(), topic.id);
        // Refuses a like for a topic already in the list and an unlike for one that is not. After
        // this, place is a real entry whenever isLiked is false, as erase needs.
        if ((place != liked.end()) == isLiked)
            throw Refusal(QStringLiteral("alreadyProcessed"), 400);
        if (isLiked)
            liked.push_back(topic.id);
        else
            liked.erase(place);
        liked_.Keep(account, liked);
        topic.likes += isLiked ? 1 : -1;
        return HttpResponse();
    }

    // The owner bars someone from speaking in his topic, and cannot bar himself. It bars from Say,
    // not from reading. The chat shows it as a message of the kind "kick", sent by the owner and
    // naming the one kicked.
    HttpResponse Kick(const Account& account, const KickRequest& request)
    {
        Topic& topic = TopicWith(request.conversationId);
        Allow(topic.ownerId == account.id && request.userId != account.id);
        topic.kicked.push_back(request.userId);
        channels_.Add(topic, {{},
                              backend_.clock->DeviceTimeMs(),
                              {{}, request.userId},
                              {},
                              false,
                              false,
                              account.id,
                              QStringLiteral("kick")});
        return HttpResponse();
    }

    // ---- messages

    HttpResponse Page(const Call& call)
    {
        const auto& query = call.request.query;
        // A copy, because it is reversed and cut below.
        std::vector<TopicMessage> messages = TopicOf(call).messages;
        if (query.queryItemValue(QStringLiteral("sort")) == u"desc")
            std::reverse(messages.begin(), messages.end());
        const QString last = query.queryItemValue(QStringLiteral("lastMsgId"));
        // Searched after the reversal, so "after" means further along in the reader's order. If no
        // message has this id, the page starts at the beginning.
        const auto anchor = std::find_if(messages.begin(), messages.end(),
                                         [&last](const TopicMessage& message) { return message.id == last; });
        if (anchor != messages.end())
            messages.erase(messages.begin(), anchor + 1);
        // The smaller of the two sizes is used so that resize can shorten the page but not pad it
        // with blank messages.
        messages.resize(std::min(messages.size(), static_cast<std::size_t>(config_.limitMessagesPerPage)));
        return HttpResponse(Base::Json{{"messages", Base::WriteJson(messages)}});
    }

    // Adds a message to an existing topic. The answer returns the data from the message that Add
    // gave back, not from the request.
    HttpResponse Say(Account& account, Topic& topic, const Said& said)
    {
        CheckIsHeard(account);
        CheckMeets(account, Permissions().actions.send.requirements);
        const auto& kicked = topic.kicked;
        Allow(!topic.isLocked && std::find(kicked.begin(), kicked.end(), account.id) == kicked.end());
        CheckLength(said.data.body);
        const TopicMessage message =
            channels_.Add(topic, {{}, TimeOf(said), {said.data.body, {}}, {}, false, false, account.id});
        TakePart(account, topic);
        return HttpResponse(
            Base::Json{{"messageId", message.id.toStdString()}, {"data", Base::WriteJson(message.data)}});
    }

    // Both the client's timestamp and the server's clock go into the time of a message.
    qint64 TimeOf(const Said& said) const { return TrustedTime(said.timestamp, backend_.clock->DeviceTimeMs()); }

    // ---- players

    static void Allow(bool isAllowed)
    {
        if (!isAllowed)
            throw Refusal(QStringLiteral("forbidden"), 403);
    }

    // The one source for what clients are told in Write and what CheckMeets enforces. Change a
    // requirement here and both follow.
    static Domain::Profile::PermissionsGlobalChat Permissions()
    {
        Domain::Profile::PermissionsGlobalChat permissions;
        permissions.enabled = true;
        permissions.actions.send.enabled = true;
        permissions.actions.create.enabled = true;
        permissions.actions.create.requirements.level = 2;
        permissions.actions.create.requirements.membership = {{QStringLiteral("vip"), 0}};
        return permissions;
    }

    // Adds to the user's data what the chat needs at the start: permissions, mute and the topics
    // he has taken part in. The mute's end is sent even when it has passed; the flag beside it
    // says whether it still holds.
    void Write(const Account& account, Base::Json& data) const
    {
        data["permissions"]["globalChat"] = Base::WriteJson(Permissions());
        const qint64 end = mutedUntil_.Of(account);
        data["isGlobalFeedMuted"] = Base::WriteJson(GlobalFeedMuted{end > backend_.NowSeconds(), end, {}});
        for (const Visit& visit : visits_.Of(account))
            data["chat"]["globalConversations"].push_back(
                {{"channel", visit.channel.toStdString()}, {"conversationId", visit.conversationId.toStdString()}});
    }

    // Level and membership must both be met. Opening a topic asks for level 2 and VIP, so level 5
    // without VIP is refused. A requirement without a level counts as 0, and a membership list
    // with any entry is taken to mean VIP.
    void CheckMeets(const Account& account, const PermissionsRequirements& requirements) const
    {
        const bool isVip = account.profile.vip.GetExpireAt() > backend_.NowSeconds();
        if (account.xp.level < requirements.level.value_or(0) || (!requirements.membership.empty() && !isVip))
            throw Refusal(QStringLiteral("requirementNotMeet"), 403);
    }

    void CheckIsHeard(const Account& account) const
    {
        if (mutedUntil_.Of(account) > backend_.NowSeconds())
            throw Refusal(QStringLiteral("muted"), 403);
    }

    /// From now on he is told of news there.
    void TakePart(Account& account, const Topic& topic)
    {
        Visits visits = visits_.Of(account);
        // The old visit is dropped first, so each topic appears once and the latest stands last.
        // The topic must have a message by now, since its newest sets the read mark.
        std::erase_if(visits, [&topic](const Visit& visit) { return visit.conversationId == topic.id; });
        visits.push_back({topic.channel, topic.id, topic.messages.back().createdAt});
        visits_.Keep(account, visits);
        channels_.Keep(topic);
        channels_.React(topic);
    }

    // Hands out the channel's line, or null if there is none. A read event for a topic that is no
    // longer found is ignored.
    std::shared_ptr<EventChannel> Listen(const QString& channel)
    {
        const auto line = channels_.Line(channel);
        if (line)
            line->On(QStringLiteral("chat.pub.read"), [this](const Event& event) {
                if (const Topic* topic = channels_.Find(Base::FromJson<QString>(event.Data())))
                    MarkRead(*backend_.accounts.Find(event.line->PlayerId()), *topic);
            });
        return line;
    }

    // Moves the mark of an existing visit to the newest message. For a topic he has not taken part
    // in there is no visit, and none is made.
    void MarkRead(Account& account, const Topic& topic) const
    {
        Visits visits = visits_.Of(account);
        for (Visit& visit : visits) {
            if (visit.conversationId == topic.id)
                visit.readUntil = topic.messages.back().createdAt;
        }
        visits_.Keep(account, visits);
    }

    // Counts what others wrote after the read mark. With a mark of 1000 and messages at 900, at
    // 1200 from someone else and at 1300 from himself, the result is 1. Without a visit it is 0.
    int UnreadBy(const Account& account, const Topic& topic) const
    {
        const Visits visits = visits_.Of(account);
        const auto visit = std::find_if(visits.begin(), visits.end(),
                                        [&topic](const Visit& other) { return other.conversationId == topic.id; });
        if (visit == visits.end())
            return 0;
        return static_cast<int>(std::count_if(topic.messages.begin(), topic.messages.end(), [&](const auto& message) {
            return message.createdAt > visit->readUntil && message.senderId != account.id;
        }));
    }

    Backend& backend_;
    // Must stay above channels_: members are built in the order of their declaration, and
    // channels_ is given this one.
    const Domain::Config::PublicChatConfig config_;
    TopicChannels channels_;
    const Kept<Visits> visits_{backend_.accounts, QStringLiteral("topicVisits")};
    const Kept<std::vector<QString>> liked_{backend_.accounts, QStringLiteral("likedTopics")};
    const Kept<qint64> lastTopic_{backend_.accounts, QStringLiteral("lastTopic")};
    const Kept<qint64> mutedUntil_{backend_.accounts, QStringLiteral("mutedUntil")};
    std::set<std::pair<QString, QString>> reports_;  ///< who has reported which message
};

const RegisteredFeature<GlobalChats> registered;

}  // namespace

}  // namespace Norvane::Standin
