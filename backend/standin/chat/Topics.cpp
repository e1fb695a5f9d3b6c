/*
 * Invents what the town says in one channel, from a text file named after it. The constructor
 * picks the neighbours who speak there; History turns the planned topics into dated ones up to
 * now, and later remarks and answers come from the same texts. One generator, seeded by the
 * channel's number, drives it, so the order of calls matters.
 */
#include "standin/chat/Topics.h"

#include "base/json/Serialization.h"
#include "standin/Configuration.h"

#include <QUuid>

#include <algorithm>

namespace Norvane::Standin {

namespace {

constexpr qint64 hour = 60 * 60 * 1000;
constexpr qint64 day = 24 * hour;
constexpr qint64 longTopic = 150 * day;
constexpr int remarksInLongTopic = 220;
constexpr quint32 languages = 5;

/// The same at every start: clients remember what they have liked.
QString IdOf(const QString& name) { return QUuid::createUuidV5(QUuid(), name).toString(QUuid::WithoutBraces); }

}  // namespace

TownTalk::TownTalk(Accounts& accounts, const QString& channel, int channelNumber)
    : channel_(channel),
      texts_(Base::FromJsonText<Texts>(ReadData(QStringLiteral("topics/%1.json").arg(channel)))),
      random_(static_cast<quint32>(channelNumber) + 20)
{
    for (const auto& [id, account] : accounts.All()) {
        // The id's first 32 bits modulo 5 give a neighbour one language for good: 12 leaves 2,
        // which fits channel 2 and also channel 7.
        if (account.isNeighbour && QUuid(id).data1 % languages == static_cast<quint32>(channelNumber) % languages)
            people_.push_back(accounts.Find(id));
    }
}

std::vector<Topic> TownTalk::History(qint64 nowMs)
{
    std::vector<Topic> topics;
    for (const Plan& plan : texts_.topics)
        topics.push_back(Write(plan, static_cast<int>(topics.size()), nowMs));
    return topics;
}

Account& TownTalk::Somebody()
{
    return *people_[static_cast<std::size_t>(random_.Next(static_cast<int>(people_.size())))];
}

Account& TownTalk::Somebody(const std::function<bool(const Account&)>& isWanted)
{
    std::vector<Account*> wanted;
    std::copy_if(people_.begin(), people_.end(), std::back_inserter(wanted),
                 [&isWanted](const Account* one) { return isWanted(*one); });
    return wanted.empty() ? Somebody()
                          : *wanted[static_cast<std::size_t>(random_.Next(static_cast<int>(wanted.size())))];
}

const QString& TownTalk::NextOf(std::vector<QString>& texts, std::size_t& said)
{
    // Shuffles whenever a round is complete: with three texts, before the 1st, 4th and 7th call.
    // The list must not be empty, and the returned reference shows another text after the next
    // shuffle.
    if (said % texts.size() == 0)
        random_.Shuffle(texts);
    return texts[said++ % texts.size()];
}

Topic TownTalk::Write(const Plan& plan, int number, qint64 nowMs)
{
    Topic topic;
    topic.channel = channel_;
    // The place in the file makes the id, so reordering the plans gives topics other ids.
    topic.id = IdOf(channel_ + QString::number(number));
    topic.displayOrder = plan.isPinned ? 1 : 0;
    topic.isLocked = plan.isLocked;
    topic.ownerId = plan.isFromHouse ? IdOf(QStringLiteral("house")) : Somebody().id;
    topic.likes = random_.Next(3, 60);
    topic.createdAt = nowMs - (plan.isPinned ? longTopic : number * 9 * day + random_.Next(1, 20) * hour);
    qint64 time = topic.createdAt;
    const auto say = [&](const QString& text, const QString& senderId) {
        const QString id = IdOf(topic.id + QString::number(topic.messages.size()));
        topic.messages.push_back({topic.id, time, {text, {}}, id, plan.isFromHouse, false, senderId});
    };
    say(plan.text, topic.ownerId);
    for (const QString& answer : plan.answers) {
        // The pause is 0.2 to 9 hours, but at most half of what is left until now, so answers
        // cannot reach the future. With 4 hours left, 9 becomes 2.
        time += std::min<qint64>(random_.Next(2, 90) * hour / 10, (nowMs - time) / 2);
        say(answer, plan.isFromHouse ? topic.ownerId : Somebody().id);
    }
    if (plan.isLong) {
        // The extra share leaves a pause between the last remark and now.
        const qint64 pause = (nowMs - time) / (remarksInLongTopic + 1);
        for (int i = 0; i < remarksInLongTopic; ++i) {
            time += pause;
            // Now and then somebody has two things to say.
            say(Remark(), random_.Next(4) == 0 ? topic.messages.back().senderId : Somebody().id);
        }
    }
    return topic;
}

}  // namespace Norvane::Standin
