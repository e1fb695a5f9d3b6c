/*
 * Works out which rows of a ranking to show after a match, and from which row to which the view
 * moves. The part round the new place is numbered first; a long way then joins it with the part
 * round the old place. Start and end are looked up last, as they are indexes into the finished
 * rows.
 */
#include "screens/tournaments/RankMove.h"

#include <algorithm>
#include <limits>

namespace Norvane::UI::Tournaments {

namespace {

using RankModel = Domain::Leaderboards::RankModel;

/// A part of the ranking has no gaps, so one known place tells all of them.
void CountFrom(int first, std::vector<RankModel>& rows)
{
    int place = std::max(first, 1);
    for (RankModel& row : rows)
        row.position = place++;
}

/// The row of that place, or the nearest one.
int RowOf(int position, const std::vector<RankModel>& rows)
{
    const auto distance = [position](const RankModel& row) {
        // Empty rows are put at the greatest distance, so a row with a place is preferred.
        return row.position > 0 ? std::abs(row.position - position) : std::numeric_limits<int>::max();
    };
    const auto nearest = std::min_element(
        rows.begin(), rows.end(),
        [&distance](const RankModel& left, const RankModel& right) { return distance(left) < distance(right); });
    return static_cast<int>(nearest - rows.begin());
}

}  // namespace

RankMove::RankMove(int earlierRank, const Domain::Leaderboards::LimitedLeaderboardResponse& response)
{
    const RankModel& me = response.currentPosition;
    nearby = response.leaderboardCurrentPositionList.rankings;
    const auto mine = std::find_if(nearby.begin(), nearby.end(),
                                   [&me](const RankModel& row) { return row.profile.id == me.profile.id; });
    myRow = static_cast<int>(mine - nearby.begin());
    // If the player is missing, myRow equals the old size, which is just the index that he gets
    // here.
    if (mine == nearby.end())
        nearby.push_back(me);
    CountFrom(me.position - myRow, nearby);

    rows = nearby;
    const bool isLong = earlierRank > 0 && std::abs(earlierRank - me.position) > longWay;
    // From 40 to 12 is 28 places, more than 11. With nearby at 10 to 14 and previous at 39 to 43,
    // rows holds 5, then 4 empty, then 5; end is 2 and start is 10.
    if (isLong && response.leaderboardPreviousPositionList) {
        // It begins one place above the old one.
        auto previous = response.leaderboardPreviousPositionList->rankings;
        CountFrom(earlierRank - 1, previous);
        const bool hasRisen = me.position < earlierRank;
        const auto& below = hasRisen ? previous : nearby;
        rows = hasRisen ? nearby : previous;
        const int last = rows.empty() ? 0 : rows.back().position;
        rows.resize(rows.size() + emptyRows);
        // The two parts may overlap.
        std::copy_if(below.begin(), below.end(), std::back_inserter(rows),
                     [last](const RankModel& row) { return row.position > last; });
    }
    end = RowOf(me.position, rows);
    start = earlierRank > 0 ? RowOf(earlierRank, rows) : end;
}

}  // namespace Norvane::UI::Tournaments
