#pragma once

#include "base/json/Json.h"
#include "domain/leaderboards/Leaderboard.h"
#include "standin/players/Accounts.h"

namespace Norvane::Standin {

/// Players in the order of their scores.
class Board {
public:
    using Tab = Domain::Leaderboards::LeaderboardsTab;
    using Row = Domain::Leaderboards::RankModel;

    Board(Tab tab, std::vector<Row> players);

    const std::vector<Row>& Rows() const { return board_.rankings; }
    /// Unranked when he is not on the board.
    Row RowOf(const Domain::Profile::ProfileModel& player) const;

    // As clients ask for it: the head of the board, and the parts round the player's place and his earlier one.
    Base::Json Head(const Domain::Profile::ProfileModel& player) const;
    Base::Json Around(const Domain::Profile::ProfileModel& player, int earlierPosition) const;

private:
    Domain::Leaderboards::LeaderboardModel Part(int first, int last) const;

    Domain::Leaderboards::LeaderboardModel board_;
};

/// The people of the town on the boards. Their scores grow with the time, each at a pace of his own, so that they
/// overtake each other. Who is how good changes with the seed.
class Rivals {
public:
    explicit Rivals(const Accounts& accounts) : accounts_(accounts) {}

    /// `share` of the time has passed, from 0 to 1; at its end the best of them has `best`. Scores come in steps.
    std::vector<Board::Row> At(double share, int best, int step, qint64 seed) const;

private:
    const Accounts& accounts_;
};

}  // namespace Norvane::Standin
