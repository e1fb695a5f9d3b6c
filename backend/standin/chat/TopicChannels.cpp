/*
 * Keeps the public topics of the configured channels and tells their listeners of changes. A
 * channel is built on first use from the invented history, overlaid with the topics that were
 * kept. Add and Strike change a topic, save it if it was kept before, and then send the event on
 * the channel's line. Timers let neighbours talk while somebody is present, and React schedules
 * their answers; both go through the same methods as players' messages.
 */
#include "standin/chat/TopicChannels.h"

#include <QUuid>

#include <algorithm>

namespace Norvane::Standin {

namespace {

// Limits just the topics the town starts by itself; Begin does not check it.
constexpr std::size_t mostTopics = 20;

QString NewId() { return QUuid::createUuid().toString(QUuid::WithoutBraces); }

// The id is copied into the predicate, so it stays valid while erase_if moves the entries it came
// from.
auto Is(const QString& id)
{
    return [id](const auto& entry) { return entry.id == id; };
}

}  // namespace

TopicChannels::TopicChannels(Backend& backend, const Domain::Config::PublicChatConfig& config)
    : backend_(backend), config_(config), kept_(backend.accounts, QStringLiteral("topics"))
{
}

// Names outside the configuration give null. Others are made on demand, and their place in the
// configured list becomes the number that seeds the talk and picks its speakers.
TopicChannels::Channel* TopicChannels::FindChannel(const QString& name)
{
    const auto place = std::find(config_.channels.begin(), config_.channels.end(), name);
    if (place == config_.channels.end())
        return nullptr;
    auto& channel = channels_[name];
    if (!channel)
        channel = Make(name, static_cast<int>(place - config_.channels.begin()));
    return channel.get();
}

std::unique_ptr<TopicChannels::Channel> TopicChannels::Make(const QString& name, int number)
{
    auto channel = std::make_unique<Channel>(backend_.accounts, name, number);
    channel->topics = channel->talk.History(backend_.clock->DeviceTimeMs());
    for (const Topic& kept : kept_.Own()) {
        if (kept.channel != name)
            continue;
        // Invented topics have the same ids at every start, so a kept one replaces its invented
        // twin instead of standing beside it.
        std::erase_if(channel->topics, Is(kept.id));
        channel->topics.push_back(kept);
    }
    // The callback may hold a reference to the channel because the map stores it behind a
    // unique_ptr, so its address does not change. The first arrival starts the chatter and the
    // last departure stops it: after two arrivals and one departure, present is 1 and it goes on.
    channel->line->PresenceChanged = [this, &made = *channel](const QString&, bool isHere) {
        made.present += isHere ? 1 : -1;
        if (made.present == 0)
            made.chatter.Dispose();
        else if (!made.chatter)
            ChatLater(made);
    };
    return channel;
}

const std::vector<Topic>* TopicChannels::TopicsIn(const QString& name)
{
    const Channel* channel = FindChannel(name);
    return channel ? &channel->topics : nullptr;
}

std::shared_ptr<EventChannel> TopicChannels::Line(const QString& name)
{
    const Channel* channel = FindChannel(name);
    return channel ? channel->line : nullptr;
}

// Searches all configured channels and builds those not yet used. The pointer goes bad when a
// topic is added to that channel or removed from it.
Topic* TopicChannels::Find(const QString& topicId)
{
    for (const QString& name : config_.channels) {
        std::vector<Topic>& topics = FindChannel(name)->topics;
        if (const auto found = std::find_if(topics.begin(), topics.end(), Is(topicId)); found != topics.end())
            return &*found;
    }
    return nullptr;
}

std::pair<Topic*, TopicMessage*> TopicChannels::FindMessage(const QString& messageId)
{
    for (const QString& name : config_.channels) {
        for (Topic& topic : FindChannel(name)->topics) {
            const auto found = std::find_if(topic.messages.begin(), topic.messages.end(), Is(messageId));
            if (found != topic.messages.end())
                return {&topic, &*found};
        }
    }
    return {};
}

// ---- what happens

Base::Json TopicChannels::Record(const Topic& topic)
{
    // The messages are replaced by the first one and their number, so the topic must have at least
    // one.
    Base::Json record = Base::WriteJson(topic);
    record.erase("messages");
    record["firstMsg"] = Base::WriteJson(topic.messages.front());
    record["messagesCount"] = topic.messages.size();
    record["unread"] = 0;
    return record;
}

// The returned reference points into the channel's vector and lasts until its next topic is added
// or removed.
Topic& TopicChannels::Begin(const QString& channelName, const Account& owner, const QString& text, qint64 time)
{
    Topic topic;
    topic.channel = channelName;
    topic.id = NewId();
    topic.createdAt = time;
    topic.ownerId = owner.id;
    topic.messages.push_back({topic.id, time, {text, {}}, NewId(), false, false, owner.id});
    std::vector<Topic>& topics = FindChannel(channelName)->topics;
    topics.push_back(topic);
    Announce(topic);
    return topics.back();
}

void TopicChannels::Announce(const Topic& topic)
{
    Line(topic.channel)->SendToAll(QStringLiteral("chat.pub.conv"), Record(topic));
}

void TopicChannels::Remove(const Topic& topic)
{
    // Id and channel are read before the erase, since the topic passed in is usually the very
    // element that goes; callers must not use it afterwards.
    const QString id = topic.id;
    Channel& channel = *FindChannel(topic.channel);
    std::erase_if(channel.topics, Is(id));
    auto kept = kept_.Own();
    if (std::erase_if(kept, Is(id)) > 0)
        kept_.KeepOwn(kept);
    channel.line->SendToAll(QStringLiteral("chat.pub.conv.del"), Base::Json(id.toStdString()));
}

TopicMessage TopicChannels::Add(Topic& topic, TopicMessage message)
{
    message.conversationId = topic.id;
    message.id = NewId();
    // Players' messages carry their own times and may arrive out of order. One with an equal time
    // goes behind: 20 put into 10, 20, 30 stands third. The insert makes pointers to messages of
    // this topic unusable.
    const auto place = std::upper_bound(topic.messages.begin(), topic.messages.end(), message.createdAt,
                                        [](qint64 time, const TopicMessage& other) { return time < other.createdAt; });
    topic.messages.insert(place, message);
    KeepIfSpokenIn(topic);
    Line(topic.channel)->SendToAll(QStringLiteral("chat.pub.msg"), Base::ToJson(message));
    return message;
}

void TopicChannels::Strike(Topic& topic, TopicMessage& message)
{
    // The message keeps its place with an empty body, so the count and the first message stay as
    // they were.
    message.isDeleted = true;
    message.data.body.clear();
    KeepIfSpokenIn(topic);
    Line(topic.channel)
        ->SendToAll(QStringLiteral("chat.pub.msg.del"),
                    Base::Json{{"conversationId", topic.id.toStdString()}, {"messageId", message.id.toStdString()}});
}

void TopicChannels::Keep(const Topic& topic)
{
    auto kept = kept_.Own();
    std::erase_if(kept, Is(topic.id));
    kept.push_back(topic);
    kept_.KeepOwn(kept);
}

// Changes to a topic that was not kept before live in memory alone; Keep is what first stores it.
void TopicChannels::KeepIfSpokenIn(const Topic& topic)
{
    const auto kept = kept_.Own();
    if (std::any_of(kept.begin(), kept.end(), Is(topic.id)))
        Keep(topic);
}

// ---- the town

void TopicChannels::React(const Topic& topic)
{
    const int answers = random_.Next(1, 3);
    // The i-th answer comes 3 to 12 seconds plus 9 times i later, so the third falls between 21
    // and 30 seconds. The id is captured, not the topic, which may be gone or have moved by then.
    for (int i = 0; i < answers; ++i)
        answers_.Add(backend_.clock->After(std::chrono::seconds(random_.Next(3, 12) + 9 * i),
                                           [this, id = topic.id, isFan = i == 0] { Answer(id, isFan); }));
}

void TopicChannels::Answer(const QString& topicId, bool isFan)
{
    Topic* topic = Find(topicId);
    if (!topic || topic->isLocked)
        return;
    TownTalk& talk = FindChannel(topic->channel)->talk;
    Add(*topic, {{}, backend_.clock->DeviceTimeMs(), {talk.Answer(), {}}, {}, false, false, Speaker(talk).id});
    if (isFan) {
        // Add changes the messages but not the list of topics, so the pointer still holds here.
        ++topic->likes;
        Announce(*topic);
    }
}

// Runs Chat and then sets the next timer, with a pause between half and one and a half times the
// configured one: 1000 gives 500 to 1500 ms.
void TopicChannels::ChatLater(Channel& channel)
{
    const int pause = backend_.timers.chatter;
    const auto chat = [this, &channel] {
        Chat(channel);
        ChatLater(channel);
    };
    channel.chatter = backend_.clock->After(Base::Milliseconds(random_.Next(pause / 2, pause * 3 / 2)), chat);
}

/// One thing that happens by itself: most often a remark.
void TopicChannels::Chat(Channel& channel)
{
    if (channel.topics.empty())
        return;
    const qint64 now = backend_.clock->DeviceTimeMs();
    Topic& topic = channel.topics[static_cast<std::size_t>(random_.Next(static_cast<int>(channel.topics.size())))];
    const bool isOld = topic.displayOrder == 0 && topic.messages.size() > 12;
    const int what = random_.Next(20);
    const QString& opening = channel.talk.Opening();
    // An opening that already heads a topic here is not used for a second one.
    const bool isNew = std::none_of(channel.topics.begin(), channel.topics.end(), [&opening](const Topic& other) {
        return other.messages.front().data.body == opening;
    });
    // Of 20 equal chances, one each goes to a new topic, a removal and a deletion. If its
    // condition fails, the choice falls through to a remark, which a locked topic does not take.
    // Topics and messages of players are neither removed nor struck here.
    if (what == 0 && isNew && channel.topics.size() < mostTopics)
        Begin(channel.name, Speaker(channel.talk), opening, now);
    else if (what == 1 && isOld && IsNeighbour(topic.ownerId))
        Remove(topic);
    else if (what == 2 && topic.messages.size() > 1 && IsNeighbour(topic.messages.back().senderId))
        Strike(topic, topic.messages.back());
    else if (!topic.isLocked)
        Add(topic, {{}, now, {channel.talk.Remark(), {}}, {}, false, false, Speaker(channel.talk).id});
}

const Account& TopicChannels::Speaker(TownTalk& talk) const
{
    return talk.Somebody([this](const Account& one) { return backend_.IsOnline(one); });
}

bool TopicChannels::IsNeighbour(const QString& id) const
{
    const Account* account = backend_.accounts.Find(id);
    return account && account->isNeighbour;
}

}  // namespace Norvane::Standin
