#pragma once

#include "base/task/Task.h"
#include "domain/leaderboards/Leaderboard.h"

namespace Norvane::Domain::Leaderboards {

/// The leaderboards of the whole game. Each call asks the server; an answer that makes no sense is an empty
/// leaderboard.
class ILeaderboardsRepository {
public:
    virtual ~ILeaderboardsRepository() = default;
    virtual Base::Task<LeaderboardResponse> GetRichestLeaderboard() = 0;
    /// Of this week.
    virtual Base::Task<LeaderboardResponse> GetEarnedChipsLeaderboard() = 0;
    virtual Base::Task<LeaderboardResponse> GetLikesLeaderboard() = 0;
};

}  // namespace Norvane::Domain::Leaderboards
