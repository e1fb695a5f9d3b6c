#pragma once

#include "standin/players/Accounts.h"

#include <functional>

namespace Norvane::Standin {

struct TopicMessage {
    struct Data {
        QString body;
        QString kickedUserId;
        NORVANE_RECORD(Data, body, kickedUserId)
    };

    QString conversationId;
    qint64 createdAt = 0;  ///< Unix milliseconds
    Data data;
    QString id;
    bool isAdmin = false;
    bool isDeleted = false;
    QString senderId;
    QString type = QStringLiteral("text");
    NORVANE_RECORD(TopicMessage, conversationId, createdAt, data, id, isAdmin, isDeleted, senderId, type)
};

/// One topic of a channel with all that was said in it, the oldest first.
struct Topic {
    QString channel;
    qint64 createdAt = 0;
    int displayOrder = 0;  ///< above 0 it stays on top
    QString id;
    bool isLocked = false;
    std::vector<QString> kicked;
    int likes = 0;
    QString ownerId;
    std::vector<TopicMessage> messages;
    NORVANE_RECORD(Topic, channel, createdAt, displayOrder, id, isLocked, kicked, likes, ownerId, messages)
};

/// What the town says in one language.
class TownTalk {
public:
    TownTalk(Accounts& accounts, const QString& channel, int channelNumber);

    /// The last months, up to now.
    std::vector<Topic> History(qint64 nowMs);

    Account& Somebody();
    /// Somebody of whom that is so, when there is anybody.
    Account& Somebody(const std::function<bool(const Account&)>& isWanted);
    const QString& Remark() { return NextOf(texts_.talk, remarks_); }
    const QString& Answer() { return NextOf(texts_.answers, answers_); }
    const QString& Opening() { return OneOf(texts_.openings); }

private:
    struct Plan {
        QString text;
        bool isFromHouse = false;
        bool isPinned = false;
        bool isLocked = false;
        bool isLong = false;  ///< people drop in all the time
        std::vector<QString> answers;
        NORVANE_RECORD(Plan, text, isFromHouse, isPinned, isLocked, isLong, answers)
    };
    struct Texts {
        std::vector<Plan> topics;
        std::vector<QString> talk;      ///< what fits in anywhere
        std::vector<QString> answers;   ///< to whoever has just spoken
        std::vector<QString> openings;  ///< of topics that are yet to come
        NORVANE_RECORD(Texts, topics, talk, answers, openings)
    };

    Topic Write(const Plan& plan, int number, qint64 nowMs);
    /// Nothing is said again before all else has been said.
    const QString& NextOf(std::vector<QString>& texts, std::size_t& said);
    const QString& OneOf(const std::vector<QString>& texts)
    {
        return texts[static_cast<std::size_t>(random_.Next(static_cast<int>(texts.size())))];
    }

    QString channel_;
    Texts texts_;
    Base::Random random_;
    std::size_t remarks_ = 0;
    std::size_t answers_ = 0;
    std::vector<Account*> people_;  ///< who speak the language
};

}  // namespace Norvane::Standin
