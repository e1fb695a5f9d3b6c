/*
 * Ranks the rows of one leaderboard tab, cuts out the stretches a client asks for, and makes up
 * scores for the neighbours. The constructor sorts and numbers the rows from 1, and Part relies on
 * a position being the index plus one. Rivals::At leaves its rows unranked, as their places come
 * from that sorting.
 */
#include "standin/players/Board.h"

#include "base/json/Serialization.h"

#include <algorithm>
#include <cmath>

namespace Norvane::Standin {

using namespace Domain::Leaderboards;

namespace {

constexpr int headLength = 100;
constexpr int reach = 11;  ///< rows to each side of the player's

}  // namespace

Board::Board(Tab tab, std::vector<Row> players) : board_{tab, std::move(players)}
{
    auto& rows = board_.rankings;
    // Equal scores keep the order they came in and still get different positions.
    std::stable_sort(rows.begin(), rows.end(),
                     [](const Row& left, const Row& right) { return left.score > right.score; });
    for (std::size_t i = 0; i < rows.size(); ++i)
        rows[i].position = static_cast<int>(i) + 1;
}

Board::Row Board::RowOf(const Domain::Profile::ProfileModel& player) const
{
    const auto row = std::find_if(Rows().begin(), Rows().end(),
                                  [&player](const Row& candidate) { return candidate.profile.id == player.id; });
    return row == Rows().end() ? Row{player, Row::unranked, 0} : *row;
}

LeaderboardModel Board::Part(int first, int last) const
{
    const int count = static_cast<int>(Rows().size());
    // Bounds outside the board shrink to an empty range. With 5 rows, Part(1, 100) gives rows 1 to
    // 5, and Part(7, 9) becomes 6 to 5, which is none.
    first = std::clamp(first, 1, count + 1);
    last = std::clamp(last, first - 1, count);
    return {board_.id, {Rows().begin() + (first - 1), Rows().begin() + last}};
}

Base::Json Board::Head(const Domain::Profile::ProfileModel& player) const
{
    const LeaderboardResponse answer{Part(1, headLength), RowOf(player)};
    return {{"0", Base::WriteJson(answer)}};
}

Base::Json Board::Around(const Domain::Profile::ProfileModel& player, int earlierPosition) const
{
    const Row row = RowOf(player);
    LimitedLeaderboardResponse answer{Part(row.position - reach, row.position + reach), std::nullopt, row};
    // A second stretch is added only when the old place lies outside the first. From 80 to 50 the
    // main part is 39 to 61 and the extra one 79 to 91.
    if (earlierPosition != Row::unranked && std::abs(earlierPosition - row.position) > reach) {
        answer.leaderboardPreviousPositionList = Part(earlierPosition - 1, earlierPosition + reach);
    }
    return {{"0", Base::WriteJson(answer)}};
}

std::vector<Board::Row> Rivals::At(double share, int best, int step, qint64 seed) const
{
    std::vector<const Account*> people;
    for (const auto& [id, account] : accounts_.All()) {
        if (account.isNeighbour)
            people.push_back(&account);
    }
    // The map yields the neighbours in the order of their ids, so the shuffle starts from the same
    // row each time and the seed decides the outcome.
    Base::Random(static_cast<quint32>(seed)).Shuffle(people);
    std::vector<Board::Row> rows;
    for (int place = 0; const Account* account : people) {
        const double strength = std::pow(0.97, place);
        const double pace = 0.5 + place * 37 % 100 / 100.0;  // some hurry at first, others at the end
        const double score = best * strength * std::pow(std::clamp(share, 0.0, 1.0), pace);
        // Rounds down to a multiple of step, which must not be 0, and leaves out whoever has
        // nothing yet. With best 1000, step 50 and share 0.25, place 0 has pace 0.5 and gets 500;
        // place 1 has pace 0.87, scores about 290 and gets 250.
        if (const int reached = static_cast<int>(score / step) * step; reached > 0)
            rows.push_back({account->profile, Board::Row::unranked, reached});
        ++place;
    }
    return rows;
}

}  // namespace Norvane::Standin
