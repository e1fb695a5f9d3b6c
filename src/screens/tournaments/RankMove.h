#pragma once

#include "domain/leaderboards/Leaderboard.h"

namespace Norvane::UI::Tournaments {

/// How a match has moved the player in a ranking: the rows to show, and those that the view goes from and to.
struct RankMove {
    using RankModel = Domain::Leaderboards::RankModel;

    /// More places than this are not walked through: between the two ends of the way lie empty rows.
    static constexpr int longWay = 11;
    static constexpr int emptyRows = 4;

    /// The better places first; empty rows have no position.
    std::vector<RankModel> rows;
    int start = 0;
    int end = 0;  ///< the player's own row

    /// The part round his new place, which stays when the way is over, and his row in it.
    std::vector<RankModel> nearby;
    int myRow = 0;

    /// An earlier rank of 0 is none: then there is no way to go.
    RankMove(int earlierRank, const Domain::Leaderboards::LimitedLeaderboardResponse& response);
};

}  // namespace Norvane::UI::Tournaments
