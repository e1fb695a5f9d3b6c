#include "screens/tournaments/RankMove.h"

#include <algorithm>

namespace Norvane::UI::Tournaments {

namespace {

using RankModel = Domain::Leaderboards::RankModel;

/// The row of that place, or the nearest one.
int RowOf(const std::vector<RankModel>& rows, int position, std::size_t first, std::size_t count)
{
    const auto from = rows.begin() + static_cast<std::ptrdiff_t>(first);
    const auto nearest = std::min_element(
        from, from + static_cast<std::ptrdiff_t>(count), [position](const RankModel& left, const RankModel& right) {
            return std::abs(left.position - position) < std::abs(right.position - position);
        });
    return static_cast<int>(std::min(nearest, std::prev(rows.end())) - rows.begin());
}

}  // namespace

RankMove::RankMove(int earlierRank, const Domain::Leaderboards::LimitedLeaderboardResponse& response)
{
    const RankModel& me = response.currentPosition;
    std::vector<RankModel> current = response.leaderboardCurrentPositionList.rankings;
    const bool isOnIt = std::any_of(current.begin(), current.end(),
                                    [&me](const RankModel& row) { return row.profile.id == me.profile.id; });
    if (!isOnIt)
        current.push_back(me);
    const bool isLong = earlierRank > 0 && std::abs(earlierRank - me.position) > longWay &&
                        response.leaderboardPreviousPositionList &&
                        !response.leaderboardPreviousPositionList->rankings.empty();
    std::size_t currentFirst = 0;
    if (!isLong) {
        rows = current;
    } else {
        const auto& previous = response.leaderboardPreviousPositionList->rankings;
        const std::vector<RankModel> gap(emptyRows);
        const bool hasRisen = me.position < earlierRank;
        rows = hasRisen ? current : previous;
        rows.insert(rows.end(), gap.begin(), gap.end());
        const std::size_t second = rows.size();
        // The two parts may overlap.
        const int last = rows[second - gap.size() - 1].position;
        const auto& below = hasRisen ? previous : current;
        std::copy_if(below.begin(), below.end(), std::back_inserter(rows),
                     [last](const RankModel& row) { return row.position > last; });
        currentFirst = hasRisen ? 0 : second;
        start = RowOf(rows, earlierRank, hasRisen ? second : 0, hasRisen ? rows.size() - second : previous.size());
    }
    const auto mine = std::find_if(rows.begin() + static_cast<std::ptrdiff_t>(currentFirst), rows.end(),
                                   [&me](const RankModel& row) { return row.profile.id == me.profile.id; });
    end = static_cast<int>(std::min(mine, std::prev(rows.end())) - rows.begin());
    if (!isLong)
        start = earlierRank > 0 ? RowOf(rows, earlierRank, 0, rows.size()) : end;
}

}  // namespace Norvane::UI::Tournaments
