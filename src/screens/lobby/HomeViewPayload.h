#pragma once

#include <QString>

namespace Norvane::UI::Lobby {

enum class PreviousNavigation {
    GAME_FINISHED,
    GAME_LEAVE,
    SINGLE_PLAYER_LEAVE,
    CHALLENGES,
    FROM_DUEL_INVITE,
    MATCHMAKING_LEAVE,
    DUEL_MATCHMAKING_LEAVE
};

/// Tells the home screen where the player comes from.
struct HomeViewPayload {
    PreviousNavigation previousNavigation = PreviousNavigation::GAME_FINISHED;
    bool isWinner = false;
    QString matchName;  ///< what the match is called in reports
};

}  // namespace Norvane::UI::Lobby
