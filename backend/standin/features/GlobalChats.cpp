#include "base/json/Serialization.h"
#include "domain/profile/Permissions.h"
#include "domain/profile/ProfileChat.h"
#include "standin/Backend.h"
#include "standin/chat/Topics.h"
#include "standin/players/Kept.h"

#include <algorithm>
#include <set>

namespace Norvane::Standin {

namespace {

using Domain::Profile::GlobalFeedMuted;
using Domain::Profile::PermissionsRequirements;

constexpr qint64 trustedPast = 60000;  ///< milliseconds that a message may have been on its way

/// A topic in which a player has spoken.
struct Visit {
    QString channel;
    QString conversationId;
    qint64 readUntil = 0;  ///< Unix milliseconds
    NORVANE_RECORD(Visit, channel, conversationId, readUntil)
};
using Visits = std::vector<Visit>;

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

struct TopicChange {
    QString topic;
    bool isLocked = false;
    NORVANE_RECORD(TopicChange, topic, isLocked)
};

/// The topics of one language, and who is there.
struct Channel {
    Channel(Accounts& accounts, const QString& itsName, int number) : name(itsName), talk(accounts, itsName, number) {}

    QString name;
    TownTalk talk;
    std::vector<Topic> topics;
    std::shared_ptr<EventChannel> line = std::make_shared<EventChannel>();
    int present = 0;
    Base::Disposable chatter;
};

/// The global chat. The town talks whenever somebody listens, and answers whoever says something.
class GlobalChats : public Feature {
public:
    explicit GlobalChats(Backend& backend)
        : backend_(backend),
          config_(Base::FromJson<Domain::Config::PublicChatConfig>(
              backend.configuration.ForClients({}).Get()["social"]["chat"]["public"]))
    {
        backend.namespaces.push_back([this](const QString& nsp) -> std::shared_ptr<IChannel> {
            const QString prefix = QStringLiteral("/public-chat-");
            Channel* channel = nsp.startsWith(prefix) ? Find(nsp.sliced(prefix.size())) : nullptr;
            return channel ? channel->line : nullptr;
        });
        backend.userData.push_back([this](const Account& account, Base::Json& data) { Write(account, data); });
        AddRoutes();
        AddHouseRoutes();
    }

private:
    void AddRoutes()
    {
        Router& routes = backend_.routes;
        const QString path = QStringLiteral("/chat/global");
        routes.Signed("GET", path + u'/', [this](const Call& call) { return List(call); });
        routes.Signed("GET", path + QStringLiteral("/{topic}"), [this](const Call& call) { return Page(call); });
        routes.Signed("POST", path, [this](const Call& call) { return Open(*call.account, call.request); });
        routes.Signed("POST", path + QStringLiteral("/{topic}"), [this](const Call& call) {
            Topic& topic = TopicOf(call);
            const auto said = Base::FromJson<Said>(call.request.Json());
            CheckMaySend(*call.account, topic);
            const TopicMessage message = Say(topic, *call.account, said.data.body, TimeOf(said));
            Remember(*call.account, topic);
            React(topic);
            return HttpResponse(
                Base::Json{{"messageId", message.id.toStdString()}, {"data", Base::WriteJson(message.data)}});
        });
        routes.Signed("POST", path + QStringLiteral("/like/{topic}"),
                      [this](const Call& call) { return Like(*call.account, TopicOf(call), true); });
        routes.Signed("POST", path + QStringLiteral("/unlike/{topic}"),
                      [this](const Call& call) { return Like(*call.account, TopicOf(call), false); });
        routes.Signed("DELETE", path + QStringLiteral("/{topic}"), [this](const Call& call) {
            const Topic& topic = TopicOf(call);
            if (topic.ownerId != call.account->id)
                throw Refusal(QStringLiteral("forbidden"), 403);
            Remove(topic.channel, topic.id);
            return HttpResponse();
        });
        routes.Signed("DELETE", path + QStringLiteral("/m/{message}"), [this](const Call& call) {
            return DeleteMessage(*call.account, call[QStringLiteral("message")]);
        });
        routes.Signed("POST", path + QStringLiteral("/kick"), [this](const Call& call) {
            return Kick(*call.account, Base::FromJson<KickRequest>(call.request.Json()));
        });
        routes.Signed("POST", QStringLiteral("/feedback/chatReport"), [this](const Call& call) {
            const QString message = Base::FromJson<MessageReport>(call.request.Json()).objectId;
            if (!reports_.insert({call.account->id, message}).second)
                throw Refusal(QStringLiteral("cooldown"));
            return HttpResponse();
        });
    }

    /// What moderators do.
    void AddHouseRoutes()
    {
        backend_.routes.Open("POST", QStringLiteral("/standin/mute"), [this](const Call& call) {
            const auto request = Base::FromJson<MuteRequest>(call.request.Json());
            Account& account = backend_.Player(request.player);
            mutedUntil_.Keep(account, backend_.NowSeconds() + request.seconds);
            backend_.profileChanges.OnNext(&account);
            return HttpResponse();
        });
        backend_.routes.Open("POST", QStringLiteral("/standin/topic"), [this](const Call& call) {
            const auto change = Base::FromJson<TopicChange>(call.request.Json());
            Topic* topic = FindTopic(change.topic);
            if (!topic)
                throw Refusal(QStringLiteral("notFound"), 404);
            topic->isLocked = change.isLocked;
            Announce(*topic);
            return HttpResponse();
        });
    }

    // ---- channels and topics

    /// Null when nobody speaks that language here.
    Channel* Find(const QString& name)
    {
        if (const auto known = channels_.find(name); known != channels_.end())
            return known->second.get();
        const auto& names = config_.channels;
        const auto place = std::find(names.begin(), names.end(), name);
        if (place == names.end())
            return nullptr;
        auto channel = std::make_unique<Channel>(backend_.accounts, name, static_cast<int>(place - names.begin()));
        channel->topics = channel->talk.History(backend_.clock->DeviceTimeMs());
        for (const Topic& kept : kept_.Own()) {
            if (kept.channel != name)
                continue;
            std::erase_if(channel->topics, [&kept](const Topic& topic) { return topic.id == kept.id; });
            channel->topics.push_back(kept);
        }
        channel->line->On(QStringLiteral("chat.pub.read"), [this](const Event& event) {
            if (const Topic* topic = FindTopic(Base::FromJson<QString>(event.Data())))
                MarkRead(*backend_.accounts.Find(event.line->PlayerId()), *topic);
        });
        channel->line->PresenceChanged = [this, &channel = *channel](const QString&, bool isHere) {
            channel.present += isHere ? 1 : -1;
            if (channel.present == 0)
                channel.chatter.Dispose();
            else if (!channel.chatter)
                ChatLater(channel);
        };
        return (channels_[name] = std::move(channel)).get();
    }

    Topic* FindTopic(const QString& id)
    {
        for (const QString& name : config_.channels) {
            for (Topic& topic : Find(name)->topics) {
                if (topic.id == id)
                    return &topic;
            }
        }
        return nullptr;
    }

    Topic& TopicOf(const Call& call)
    {
        Topic* topic = FindTopic(call[QStringLiteral("topic")]);
        if (!topic)
            throw Refusal(QStringLiteral("notFound"), 404);
        return *topic;
    }

    HttpResponse List(const Call& call)
    {
        const Channel* channel = Find(call.request.query.queryItemValue(QStringLiteral("channel")));
        if (!channel)
            throw Refusal(QStringLiteral("notFound"), 404);
        Base::Json topics = Base::Json::array();
        for (const Topic& topic : channel->topics)
            topics.push_back(Record(topic, call.account));
        return HttpResponse(Base::Json{{"conversations", topics}});
    }

    Base::Json Record(const Topic& topic, const Account* reader) const
    {
        Base::Json record = Base::WriteJson(topic);
        record.erase("messages");
        record["firstMsg"] = Base::WriteJson(topic.messages.front());
        record["messagesCount"] = topic.messages.size();
        record["unread"] = reader ? UnreadBy(*reader, topic) : 0;
        return record;
    }

    HttpResponse Page(const Call& call)
    {
        const auto& query = call.request.query;
        std::vector<TopicMessage> messages = TopicOf(call).messages;
        if (query.queryItemValue(QStringLiteral("sort")) == u"desc")
            std::reverse(messages.begin(), messages.end());
        const QString last = query.queryItemValue(QStringLiteral("lastMsgId"));
        const auto anchor = std::find_if(messages.begin(), messages.end(),
                                         [&last](const TopicMessage& message) { return message.id == last; });
        if (anchor != messages.end())
            messages.erase(messages.begin(), anchor + 1);
        const auto size = static_cast<std::size_t>(config_.limitMessagesPerPage);
        messages.resize(std::min(messages.size(), size));
        return HttpResponse(Base::Json{{"messages", Base::WriteJson(messages)}});
    }

    HttpResponse Open(Account& account, const HttpRequest& request)
    {
        const auto said = Base::FromJson<Said>(request.Json());
        Channel* channel = Find(said.channel);
        if (!channel)
            throw Refusal(QStringLiteral("notFound"), 404);
        CheckIsHeard(account);
        CheckMeets(account, Permissions().actions.create.requirements);
        const qint64 now = backend_.clock->DeviceTimeMs();
        if (now < lastTopic_.Of(account) + qint64{config_.timeoutBetweenTopics} * 1000)
            throw Refusal(QStringLiteral("cooldown"));
        lastTopic_.Keep(account, now);
        Topic& topic = Begin(*channel, account, said.data.body, TimeOf(said));
        Remember(account, topic);
        React(topic);
        return HttpResponse(Base::Json{{"conversationId", topic.id.toStdString()},
                                       {"messageId", topic.messages.front().id.toStdString()}});
    }

    Topic& Begin(Channel& channel, const Account& owner, const QString& text, qint64 time)
    {
        Topic topic;
        topic.channel = channel.name;
        topic.id = NewId();
        topic.createdAt = time;
        topic.ownerId = owner.id;
        topic.messages.push_back({topic.id, time, {text, {}}, NewId(), false, false, owner.id});
        channel.topics.push_back(topic);
        Announce(channel.topics.back());
        return channel.topics.back();
    }

    void Announce(const Topic& topic)
    {
        Find(topic.channel)->line->SendToAll(QStringLiteral("chat.pub.conv"), Record(topic, nullptr));
    }

    void Remove(QString channelName, QString id)
    {
        Channel& channel = *Find(channelName);
        std::erase_if(channel.topics, [&id](const Topic& topic) { return topic.id == id; });
        auto kept = kept_.Own();
        if (std::erase_if(kept, [&id](const Topic& topic) { return topic.id == id; }) > 0)
            kept_.KeepOwn(kept);
        channel.line->SendToAll(QStringLiteral("chat.pub.conv.del"), Base::Json(id.toStdString()));
    }

    HttpResponse Like(Account& account, Topic& topic, bool isLiked)
    {
        std::vector<QString> liked = liked_.Of(account);
        const auto place = std::find(liked.begin(), liked.end(), topic.id);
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

    // ---- messages

    /// Everybody keeps messages by the time that their author's client has given them.
    qint64 TimeOf(const Said& said) const
    {
        const qint64 now = backend_.clock->DeviceTimeMs();
        return std::clamp(said.timestamp, now - trustedPast, now + config_.timestampTolerance);
    }

    TopicMessage Say(Topic& topic, const Account& sender, const QString& text, qint64 time)
    {
        return Add(topic, {topic.id, time, {text, {}}, NewId(), false, false, sender.id});
    }

    TopicMessage Add(Topic& topic, const TopicMessage& message)
    {
        const auto place =
            std::upper_bound(topic.messages.begin(), topic.messages.end(), message.createdAt,
                             [](qint64 time, const TopicMessage& other) { return time < other.createdAt; });
        topic.messages.insert(place, message);
        Find(topic.channel)->line->SendToAll(QStringLiteral("chat.pub.msg"), Base::ToJson(message));
        return message;
    }

    HttpResponse DeleteMessage(const Account& account, const QString& id)
    {
        for (const QString& name : config_.channels) {
            for (Topic& topic : Find(name)->topics) {
                for (TopicMessage& message : topic.messages) {
                    if (message.id != id)
                        continue;
                    if (message.senderId != account.id && topic.ownerId != account.id)
                        throw Refusal(QStringLiteral("forbidden"), 403);
                    Strike(topic, message);
                    return HttpResponse();
                }
            }
        }
        throw Refusal(QStringLiteral("notFound"), 404);
    }

    void Strike(Topic& topic, TopicMessage& message)
    {
        message.isDeleted = true;
        message.data.body.clear();
        KeepIfSpokenIn(topic);
        Find(topic.channel)
            ->line->SendToAll(QStringLiteral("chat.pub.msg.del"), Base::Json{{"conversationId", topic.id.toStdString()},
                                                                             {"messageId", message.id.toStdString()}});
    }

    HttpResponse Kick(const Account& account, const KickRequest& request)
    {
        Topic* topic = FindTopic(request.conversationId);
        if (!topic)
            throw Refusal(QStringLiteral("notFound"), 404);
        if (topic->ownerId != account.id || request.userId == account.id)
            throw Refusal(QStringLiteral("forbidden"), 403);
        topic->kicked.push_back(request.userId);
        const qint64 now = backend_.clock->DeviceTimeMs();
        Add(*topic, {topic->id, now, {{}, request.userId}, NewId(), false, false, account.id, QStringLiteral("kick")});
        KeepIfSpokenIn(*topic);
        return HttpResponse();
    }

    // ---- players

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

    void Write(const Account& account, Base::Json& data) const
    {
        data["permissions"]["globalChat"] = Base::WriteJson(Permissions());
        const qint64 end = mutedUntil_.Of(account);
        data["isGlobalFeedMuted"] = Base::WriteJson(GlobalFeedMuted{end > backend_.NowSeconds(), end, {}});
        for (const Visit& visit : visits_.Of(account))
            data["chat"]["globalConversations"].push_back(
                {{"channel", visit.channel.toStdString()}, {"conversationId", visit.conversationId.toStdString()}});
    }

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

    void CheckMaySend(const Account& account, const Topic& topic) const
    {
        CheckIsHeard(account);
        CheckMeets(account, Permissions().actions.send.requirements);
        if (topic.isLocked || std::find(topic.kicked.begin(), topic.kicked.end(), account.id) != topic.kicked.end())
            throw Refusal(QStringLiteral("forbidden"), 403);
    }

    /// The player takes part from now on, and his words outlive the program.
    void Remember(Account& account, const Topic& topic)
    {
        Visits visits = visits_.Of(account);
        std::erase_if(visits, [&topic](const Visit& visit) { return visit.conversationId == topic.id; });
        visits.push_back({topic.channel, topic.id, topic.messages.back().createdAt});
        visits_.Keep(account, visits);
        auto kept = kept_.Own();
        std::erase_if(kept, [&topic](const Topic& other) { return other.id == topic.id; });
        kept.push_back(topic);
        kept_.KeepOwn(kept);
    }

    void KeepIfSpokenIn(const Topic& topic)
    {
        auto kept = kept_.Own();
        const auto place =
            std::find_if(kept.begin(), kept.end(), [&](const Topic& other) { return other.id == topic.id; });
        if (place == kept.end())
            return;
        *place = topic;
        kept_.KeepOwn(kept);
    }

    void MarkRead(Account& account, const Topic& topic) const
    {
        Visits visits = visits_.Of(account);
        for (Visit& visit : visits) {
            if (visit.conversationId == topic.id)
                visit.readUntil = topic.messages.back().createdAt;
        }
        visits_.Keep(account, visits);
    }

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

    // ---- the town

    /// Somebody likes what has been said, and one or two have an answer.
    void React(const Topic& topic)
    {
        const int answers = random_.Next(1, 3);
        for (int i = 0; i < answers; ++i) {
            const auto answer = [this, id = topic.id, isFan = i == 0] {
                Topic* topic = FindTopic(id);
                if (!topic || topic->isLocked)
                    return;
                TownTalk& talk = Find(topic->channel)->talk;
                Say(*topic, talk.Somebody(), talk.Answer(), backend_.clock->DeviceTimeMs());
                if (isFan) {
                    ++topic->likes;
                    Announce(*topic);
                }
                KeepIfSpokenIn(*topic);
            };
            answers_.Add(backend_.clock->After(std::chrono::seconds(random_.Next(3, 12) + 9 * i), answer));
        }
    }

    void ChatLater(Channel& channel)
    {
        const int pause = backend_.timers.chatter;
        channel.chatter =
            backend_.clock->After(Base::Milliseconds(random_.Next(pause / 2, pause * 3 / 2)), [this, &channel] {
                Chat(channel);
                ChatLater(channel);
            });
    }

    /// One thing that happens by itself: most often a remark.
    void Chat(Channel& channel)
    {
        const qint64 now = backend_.clock->DeviceTimeMs();
        const Account& somebody = channel.talk.Somebody();
        Topic& topic = channel.topics[static_cast<std::size_t>(random_.Next(static_cast<int>(channel.topics.size())))];
        const TopicMessage last = topic.messages.back();
        const int what = random_.Next(20);
        if (what == 0 && channel.topics.size() < 20) {
            Begin(channel, somebody, channel.talk.Opening(), now);
        } else if (what == 1 && topic.displayOrder == 0 && IsNeighbour(topic.ownerId) && topic.messages.size() > 12) {
            Remove(topic.channel, topic.id);
        } else if (what == 2 && topic.messages.size() > 1 && IsNeighbour(last.senderId)) {
            Strike(topic, topic.messages.back());
        } else if (!topic.isLocked) {
            Say(topic, somebody, channel.talk.Remark(), now);
            KeepIfSpokenIn(topic);
        }
    }

    bool IsNeighbour(const QString& id) const
    {
        const Account* account = backend_.accounts.Find(id);
        return account && account->isNeighbour;
    }

    QString NewId() const { return QUuid::createUuid().toString(QUuid::WithoutBraces); }

    Backend& backend_;
    const Domain::Config::PublicChatConfig config_;
    std::map<QString, std::unique_ptr<Channel>> channels_;
    const Kept<Visits> visits_{backend_.accounts, QStringLiteral("topicVisits")};
    const Kept<std::vector<QString>> liked_{backend_.accounts, QStringLiteral("likedTopics")};
    const Kept<qint64> lastTopic_{backend_.accounts, QStringLiteral("lastTopic")};
    const Kept<qint64> mutedUntil_{backend_.accounts, QStringLiteral("mutedUntil")};
    const Kept<std::vector<Topic>> kept_{backend_.accounts,
                                         QStringLiteral("topics")};  ///< in which players have spoken
    std::set<std::pair<QString, QString>> reports_;                  ///< who has reported which message
    Base::Random random_{17};
    Base::CompositeDisposable answers_;
};

const RegisteredFeature<GlobalChats> registered;

}  // namespace

}  // namespace Norvane::Standin
