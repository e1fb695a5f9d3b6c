/*
 * Makes up a player's private letters from texts that are read once per language. Welcome builds
 * the conversation with the house; History puts it first and adds invented ones with neighbours,
 * whose letters Talk spreads between two times. Answer picks a reply to something just written.
 * The random generator is shared, so the order of calls decides what comes out.
 */
#include "standin/chat/Letters.h"

#include "base/json/Serialization.h"
#include "domain/chat/PrivateConversation.h"
#include "standin/Configuration.h"

#include <QUuid>

#include <algorithm>

namespace Norvane::Standin {

using Domain::Chat::Administrators;
using Domain::Core::UserId;

namespace {

constexpr qint64 minute = 60 * 1000;
constexpr qint64 day = 24 * 60 * minute;
constexpr int correspondents = 26;
constexpr int pinned = 2;
constexpr int unread = 3;

QString NewId() { return QUuid::createUuid().toString(QUuid::WithoutBraces); }

Correspondence Begin(const Account& player, const UserId& other, qint64 time)
{
    Correspondence correspondence;
    correspondence.id = Domain::Chat::GenerateConversationId(UserId(player.id), other).ToString();
    correspondence.otherId = other.ToString();
    correspondence.createdAt = time;
    return correspondence;
}

void Write(Correspondence& correspondence, const QString& from, const QString& to, const QString& text, qint64 time)
{
    correspondence.letters.push_back({NewId(), correspondence.id, from, to, time, {text}});
}

}  // namespace

bool Correspondence::IsWithHouse() const { return otherId == Administrators.ToString(); }

LetterWriters::LetterWriters(const std::vector<QString>& languages)
{
    for (const QString& language : languages)
        texts_.emplace_back(language,
                            Base::FromJsonText<Texts>(ReadData(QStringLiteral("letters/%1.json").arg(language))));
}

const LetterWriters::Texts& LetterWriters::TextsFor(const Account& player) const
{
    // An unknown language falls back to the first one loaded, so the constructor needs at least
    // one.
    const auto own = std::find_if(texts_.begin(), texts_.end(),
                                  [&player](const auto& entry) { return entry.first == player.settings.lang; });
    return own == texts_.end() ? texts_.front().second : own->second;
}

Correspondence LetterWriters::Welcome(const Account& player, qint64 nowMs) const
{
    Correspondence house = Begin(player, Administrators, nowMs);
    // One more millisecond per letter keeps their order when they are sorted by time.
    for (const QString& text : TextsFor(player).house)
        Write(house, house.otherId, player.id, text, nowMs + static_cast<qint64>(house.letters.size()));
    return house;
}

std::vector<Correspondence> LetterWriters::History(const Account& player, const Accounts& accounts, qint64 nowMs)
{
    std::vector<QString> people;
    for (const auto& [id, account] : accounts.All()) {
        if (account.isNeighbour)
            people.push_back(id);
    }
    random_.Shuffle(people);
    people.resize(std::min<std::size_t>(people.size(), correspondents));

    std::vector<Correspondence> all{Welcome(player, nowMs - 120 * day)};
    for (const QString& id : people) {
        // The house is already in the list, so the first neighbour gets 0.
        const auto number = static_cast<int>(all.size()) - 1;  // the first ones wrote last
        // Each neighbour fell silent about four days before the previous one: number 2 ends eight
        // days ago, less a random 30 to 600 minutes.
        const qint64 end = nowMs - number * 4 * day - random_.Next(30, 600) * minute;
        Correspondence correspondence = Begin(player, UserId(id), end - random_.Next(3, 80) * day);
        Talk(correspondence, player, correspondence.createdAt, end, number == 0 ? 24 : random_.Next(1, 5));
        // Numbers 1 and 2 are pinned; number 0, with its 24 talks, is not.
        correspondence.displayOrder = number > 0 && number <= pinned ? 1 : 0;
        // Only a conversation whose last letter came from the neighbour can have unread ones,
        // since nobody has their own words unread.
        correspondence.unread =
            number < unread && correspondence.letters.back().senderId == id ? random_.Next(1, 3) : 0;
        all.push_back(correspondence);
    }
    return all;
}

void LetterWriters::Talk(Correspondence& correspondence, const Account& player, qint64 begin, qint64 end, int talks)
{
    const auto& texts = TextsFor(player).talks;
    const int first = random_.Next(static_cast<int>(texts.size()));
    for (int talk = 0; talk < talks; ++talk) {
        // Talks follow one another from a random start and wrap round, so none comes twice before
        // the others have been used.
        const auto& lines = texts[static_cast<std::size_t>(first + talk) % texts.size()];
        // The span is cut into equal slots and a talk starts five minutes per line before the end
        // of its slot. With four talks over 40 days, the first ends shortly before day 10. A line
        // takes at most 250 seconds of its 300, so the last letter stays before end.
        qint64 time = begin + (end - begin) * (talk + 1) / talks - static_cast<qint64>(lines.size()) * 5 * minute;
        for (const QString& line : lines) {
            const bool isPlayers = line.startsWith(u'>');
            time += random_.Next(20, 250) * 1000;
            Write(correspondence, isPlayers ? player.id : correspondence.otherId,
                  isPlayers ? correspondence.otherId : player.id, isPlayers ? line.sliced(1) : line, time);
        }
    }
}

QString LetterWriters::Answer(const Account& player, const QString& writerId, const QString& text)
{
    const Texts& texts = TextsFor(player);
    if (writerId == Administrators.ToString())
        return texts.houseAnswer;
    // U+061F is the Arabic question mark, which a search for the Latin one would miss.
    const bool isQuestion = text.contains(u'?') || text.contains(QChar(0x061F));
    const std::vector<QString>& answers = isQuestion ? texts.questions : texts.answers;
    return answers[static_cast<std::size_t>(random_.Next(static_cast<int>(answers.size())))];
}

}  // namespace Norvane::Standin
