#pragma once

#include "standin/players/Accounts.h"

namespace Norvane::Standin {

/// What one has written to another. The house's id is all zeros.
struct Letter {
    struct Data {
        QString body;
        NORVANE_RECORD(Data, body)
    };

    QString id;
    QString conversationId;
    QString senderId;
    QString receiverId;
    qint64 createdAt = 0;  ///< Unix milliseconds
    Data data;
    QString type = QStringLiteral("text");
    NORVANE_RECORD(Letter, id, conversationId, senderId, receiverId, createdAt, data, type)
};

/// A conversation as one of its two keeps it, the oldest letter first.
struct Correspondence {
    QString id;
    QString otherId;
    qint64 createdAt = 0;
    int unread = 0;
    int displayOrder = 0;  ///< above 0 it is pinned
    bool isMuted = false;
    std::vector<Letter> letters = {};
    NORVANE_RECORD(Correspondence, id, otherId, createdAt, unread, displayOrder, isMuted, letters)

    bool IsWithHouse() const;
};

/// What the people of the town write to a player.
class LetterWriters {
public:
    explicit LetterWriters(const std::vector<QString>& languages);

    /// What the house writes to a new player.
    Correspondence Welcome(const Account& player, qint64 nowMs) const;
    /// The last months of a player with them and with the house.
    std::vector<Correspondence> History(const Account& player, const Accounts& accounts, qint64 nowMs);
    /// The neighbour's words, or the house's. Everybody writes in the player's language.
    QString Answer(const Account& player, const QString& writerId, const QString& text);

private:
    struct Texts {
        std::vector<std::vector<QString>> talks;  ///< line by line; the player's own begin with ">"
        std::vector<QString> answers;
        std::vector<QString> questions;  ///< the answers to those
        std::vector<QString> house;
        QString houseAnswer;
        NORVANE_RECORD(Texts, talks, answers, questions, house, houseAnswer)
    };

    const Texts& TextsFor(const Account& player) const;
    void Talk(Correspondence& correspondence, const Account& player, qint64 begin, qint64 end, int talks);

    std::vector<std::pair<QString, Texts>> texts_;  ///< by language
    Base::Random random_{31};
};

}  // namespace Norvane::Standin
