/*
 * Fills the accounts with neighbours and tells which of them are there at a given moment. The
 * constructor reads people.json and settles an account for each entry, with level, wallet and
 * statistics drawn from a generator seeded by the avatar. Presence is not stored: HoursOf derives
 * it from the id and the time, and IsOnline, IsPlaying and Meet read it from there. Meet picks
 * company for a player by presence, level and chance.
 */
#include "standin/players/Town.h"

#include "base/json/Serialization.h"
#include "standin/Configuration.h"
#include "standin/players/Bonds.h"
#include "standin/players/Levels.h"

#include <QUuid>

#include <algorithm>
#include <cstdlib>

namespace Norvane::Standin {

namespace {

constexpr qint64 day = 24 * 60 * 60;
constexpr qint64 stay = 10 * 60;   ///< seconds that company should last
constexpr std::size_t circle = 8;  ///< of those nearest in level, among whom chance decides

struct Neighbour {
    QString name;
    QString avatar;
    NORVANE_RECORD(Neighbour, name, avatar)
};

// Each number is bounded by those before it, so that they agree: 60 games at 50 percent are 30 won
// and, of the other 30, 3 left. The best streak cannot exceed the games won, nor the current one
// the best.
Domain::Profile::StatsGame MakeStats(Base::Random& random, int level)
{
    Domain::Profile::StatsGame stats;
    stats.gamesPlayed = random.Next(level * 9 + 2);
    stats.gamesWon = stats.gamesPlayed * random.Next(30, 70) / 100;
    stats.gamesLeft = (stats.gamesPlayed - stats.gamesWon) / 8;
    stats.bestWinStreak = std::min(stats.gamesWon, random.Next(1, 12));
    stats.currentWinStreak = random.Next(stats.bestWinStreak + 1);
    stats.elo = random.Next(900, 1900);
    return stats;
}

Account MakeAccount(const Neighbour& neighbour, qint64 now)
{
    // An id made from the avatar by hashing, so the same neighbour has the same id after each
    // start.
    const QUuid id = QUuid::createUuidV5(QUuid(), neighbour.avatar);
    Base::Random random(id.data1);
    Account account;
    account.id = id.toString(QUuid::WithoutBraces);
    account.isNeighbour = true;
    // The smaller of two draws, which makes low levels more frequent.
    const int level = std::min(random.Next(1, 36), random.Next(1, 58));
    const int start = Levels::XpTable()[static_cast<std::size_t>(level - 1)];
    account.xp = Levels::At(start + random.Next(10));
    account.wallet = {random.Next(1, 40 * level + 2) * 250, random.Next(60)};
    account.profile.id = account.id;
    account.profile.username.currentUsername = neighbour.name;
    account.profile.avatar = neighbour.avatar;
    account.profile.level = account.xp.level;
    if (random.Next(6) == 0)
        account.profile.vip = {account.id, now + random.Next(1, 200) * day};
    auto& games = account.stats.games.pellworth;
    // A mode that is skipped stays empty. The totals are summed from the modes that were filled,
    // so the two always match.
    for (auto* mode : {&games.statsByMode.draw, &games.statsByMode.block, &games.statsByMode.all_fives}) {
        if (random.Next(7) == 0)
            continue;
        *mode = MakeStats(random, account.xp.level);
        games.gamesPlayed += (*mode)->gamesPlayed;
        games.gamesWon += (*mode)->gamesWon;
        games.gamesLeft += (*mode)->gamesLeft;
    }
    account.stats.createdAt = static_cast<int>(now - random.Next(2, 900) * day);
    account.stats.likes = random.Next(account.xp.level * 6 + 3);
    return account;
}

/// How far he is into his hours, and how long they are.
std::pair<qint64, qint64> HoursOf(const Account& neighbour, qint64 now)
{
    // A seed of its own, so the hours do not repeat the draws behind the level. It is made anew at
    // each call and so gives the same length and shift every time.
    Base::Random random(QUuid(neighbour.id).data1 + 1);
    const qint64 length = random.Next(12 * 60, 100 * 60);
    return {(now + random.Next(100 * 60)) % length, length};
}

}  // namespace

Town::Town(Accounts& accounts, std::shared_ptr<Base::Clock> clock, std::shared_ptr<Base::Random> random)
    : accounts_(accounts), clock_(std::move(clock)), random_(std::move(random))
{
    const qint64 now = clock_->DeviceTimeMs() / 1000;
    for (const Neighbour& neighbour :
         Base::FromJsonText<std::vector<Neighbour>>(ReadData(QStringLiteral("people.json"))))
        accounts.Settle(MakeAccount(neighbour, now));
}

bool Town::IsOnline(const Account& neighbour) const { return IsOnlineAt(neighbour, clock_->DeviceTimeMs() / 1000); }

bool Town::IsOnlineAt(const Account& neighbour, qint64 time) const
{
    // Online during the first 45 percent of his cycle: of 3600 seconds, the first 1620.
    const auto [passed, length] = HoursOf(neighbour, time);
    return passed * 100 < length * 45;
}

bool Town::IsPlaying(const Account& neighbour) const
{
    // Between 15 and 28 percent of the cycle, which lies inside the online part, so whoever plays
    // is online too.
    const auto [passed, length] = HoursOf(neighbour, clock_->DeviceTimeMs() / 1000);
    return passed * 100 > length * 15 && passed * 100 < length * 28;
}

const Account& Town::Meet(const Account& player, const std::vector<QString>& others) const
{
    const qint64 now = clock_->DeviceTimeMs() / 1000;
    const auto blocked = Bonds(accounts_).BlockedBy(player);
    const auto isUnwanted = [&](const QString& id) {
        return std::find(others.begin(), others.end(), id) != others.end() ||
               std::any_of(blocked.begin(), blocked.end(), [&id](const Blocking& entry) { return entry.userId == id; });
    };
    std::vector<const Account*> there;
    std::vector<const Account*> away;
    for (const auto& [id, account] : accounts_.All()) {
        if (account.isNeighbour && !isUnwanted(id))
            (IsOnlineAt(account, now) && IsOnlineAt(account, now + stay) ? there : away).push_back(&account);
    }
    // Those who are away serve only when nobody is online both now and after the stay.
    std::vector<const Account*>& people = there.empty() ? away : there;
    const auto distance = [&player](const Account* one) { return std::abs(one->xp.level - player.xp.level); };
    // Stable, so that equal distances keep the order of the accounts and the same draw finds the
    // same neighbour.
    std::stable_sort(people.begin(), people.end(),
                     [&distance](const Account* one, const Account* other) { return distance(one) < distance(other); });
    return *people[static_cast<std::size_t>(random_->Next(static_cast<int>(std::min(people.size(), circle))))];
}

}  // namespace Norvane::Standin
