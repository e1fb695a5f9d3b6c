#pragma once

#include "domain/profile/ProfileModel.h"

namespace Norvane::Domain::Leaderboards {

enum class LeaderboardsTab { Richest, EarnedChips, Tournament, Likes };
NORVANE_ENUM(LeaderboardsTab, {LeaderboardsTab::Richest, "Richest", "richest"},
             {LeaderboardsTab::EarnedChips, "EarnedChips", "earnedchips"},
             {LeaderboardsTab::Tournament, "Tournament", "tournament"}, {LeaderboardsTab::Likes, "Likes", "likes"})

/// One row of a leaderboard.
struct RankModel {
    static constexpr int unranked = -1;

    Profile::ProfileModel profile;
    int position = unranked;  ///< from 1
    int score = 0;
    NORVANE_RECORD(RankModel, profile, position, score)
};

struct LeaderboardModel {
    LeaderboardsTab id = LeaderboardsTab::Richest;
    std::vector<RankModel> rankings;  ///< the best first
    NORVANE_RECORD(LeaderboardModel, id, rankings)
};

struct LeaderboardResponse {
    LeaderboardModel leaderboard;
    RankModel position;  ///< the player's own row
    NORVANE_RECORD(LeaderboardResponse, leaderboard, position)
};

/// The parts of a tournament's leaderboard that a match has moved the player from and to.
struct LimitedLeaderboardResponse {
    LeaderboardModel leaderboardCurrentPositionList;
    std::optional<LeaderboardModel> leaderboardPreviousPositionList;
    RankModel currentPosition;
    NORVANE_RECORD(LimitedLeaderboardResponse, leaderboardCurrentPositionList, leaderboardPreviousPositionList,
                   currentPosition)
};

}  // namespace Norvane::Domain::Leaderboards
