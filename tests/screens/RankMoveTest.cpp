/*
 * Builds the server's answer for each pair of an old place from 0 to 100 and a new one from 1 to
 * 100, and checks the rows RankMove makes of it: where the move starts and ends, and that the
 * places stay in order.
 */
#include "screens/tournaments/RankMove.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Tournaments {

TEST(RankMove, EndsOnThePlayersNewPlaceFromEveryOldOne)
{
    using namespace Domain::Leaderboards;
    constexpr int last = 100;
    constexpr int reach = RankMove::longWay;
    for (int earlier = 0; earlier <= last; ++earlier) {
        for (int now = 1; now <= last; ++now) {
            SCOPED_TRACE(std::to_string(earlier) + " to " + std::to_string(now));
            // Cuts the range to the board, so places near 1 or 100 get a shorter list.
            const auto part = [now, last](int first, int end) {
                LeaderboardModel board;
                for (int position = std::max(1, first); position <= std::min(last, end); ++position) {
                    RankModel row;
                    row.position = position;
                    row.profile.id = position == now ? QStringLiteral("me") : QString::number(position);
                    board.rankings.push_back(row);
                }
                return board;
            };
            LimitedLeaderboardResponse response;
            response.leaderboardCurrentPositionList = part(now - reach, now + reach);
            response.currentPosition.position = now;
            response.currentPosition.profile.id = QStringLiteral("me");
            // At a distance of exactly the reach, the first list still includes the old place, so
            // the second is sent only beyond it.
            const bool isLong = earlier > 0 && std::abs(earlier - now) > reach;
            if (isLong)
                response.leaderboardPreviousPositionList = part(earlier - 1, earlier + reach);
            const RankMove move(earlier, response);
            const auto at = [&move](int row) { return move.rows.at(static_cast<std::size_t>(row)); };
            EXPECT_EQ(at(move.end).profile.id, u"me");
            EXPECT_EQ(at(move.end).position, now);
            // An earlier place of 0 means there was none, and the move then starts where it ends.
            EXPECT_EQ(at(move.start).position, earlier > 0 ? earlier : now);
            EXPECT_EQ(move.start > move.end, earlier > now);
            EXPECT_EQ(move.nearby.at(static_cast<std::size_t>(move.myRow)).profile.id, u"me");
            int above = 0;
            for (const RankModel& row : move.rows) {
                // Rows without a place are skipped. The others must rise strictly, which also
                // catches a place listed twice where the two lists overlap.
                if (row.position > 0) {
                    EXPECT_GT(row.position, std::exchange(above, row.position));
                }
            }
        }
    }
}

}  // namespace Norvane::UI::Tournaments
