#pragma once

#include "base/json/Serialization.h"
#include "domain/config/Config.h"
#include "standin/Backend.h"
#include "standin/chat/Topics.h"
#include "standin/players/Kept.h"

namespace Norvane::Standin {

/// The topics of every language, and who is there. Whatever happens in them is told to all who listen. The town talks
/// whenever somebody does, and answers whoever says something.
class TopicChannels {
public:
    TopicChannels(Backend& backend, const Domain::Config::PublicChatConfig& config);

    /// Null when nobody speaks that language here.
    const std::vector<Topic>* TopicsIn(const QString& channel);
    std::shared_ptr<EventChannel> Line(const QString& channel);
    Topic* Find(const QString& topicId);
    /// With its topic; nulls when there is none.
    std::pair<Topic*, TopicMessage*> FindMessage(const QString& messageId);

    Topic& Begin(const QString& channel, const Account& owner, const QString& text, qint64 time);
    void Announce(const Topic& topic);
    void Remove(const Topic& topic);
    /// The message as it is kept, with its id.
    TopicMessage Add(Topic& topic, TopicMessage message);
    void Strike(Topic& topic, TopicMessage& message);
    /// Somebody likes what has been said, and one or two have an answer.
    void React(const Topic& topic);
    /// A player has spoken there: from now on it outlives the program.
    void Keep(const Topic& topic);

    /// As it is announced to all.
    static Base::Json Record(const Topic& topic);

private:
    struct Channel {
        Channel(Accounts& accounts, const QString& itsName, int number) : name(itsName), talk(accounts, itsName, number)
        {
        }

        QString name;
        TownTalk talk;
        std::vector<Topic> topics;
        std::shared_ptr<EventChannel> line = std::make_shared<EventChannel>();
        int present = 0;
        Base::Disposable chatter;
    };

    Channel* FindChannel(const QString& name);
    std::unique_ptr<Channel> Make(const QString& name, int number);
    void KeepIfSpokenIn(const Topic& topic);
    void Answer(const QString& topicId, bool isFan);
    void ChatLater(Channel& channel);
    void Chat(Channel& channel);
    /// Somebody who is there to say it.
    const Account& Speaker(TownTalk& talk) const;
    bool IsNeighbour(const QString& id) const;

    Backend& backend_;
    const Domain::Config::PublicChatConfig& config_;
    const Kept<std::vector<Topic>> kept_;
    std::map<QString, std::unique_ptr<Channel>> channels_;
    Base::Random random_{17};
    Base::CompositeDisposable answers_;
};

}  // namespace Norvane::Standin
