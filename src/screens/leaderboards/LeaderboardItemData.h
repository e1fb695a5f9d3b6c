/*
 * Holds the finished values of a leaderboard row, used alike for the list and for the player's own
 * row.
 */
#pragma once

#include "domain/leaderboards/Leaderboard.h"

namespace Norvane::Base {
class Scope;
}

namespace Norvane::UI::Leaderboards {

/// One row as the screen shows it.
struct LeaderboardItemData {
    Domain::GameSetup::Player::Profile player;
    QString score;
    int rank = 0;
    bool isMe = false;
    // A new field has to be named here too, and filled in Of.
    NORVANE_RECORD(LeaderboardItemData, player, score, rank, isMe)

    static LeaderboardItemData Of(const Domain::Leaderboards::RankModel& rank, Base::Scope& scope);
};

}  // namespace Norvane::UI::Leaderboards
