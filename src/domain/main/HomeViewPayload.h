#pragma once

#include <QString>

#include <optional>

namespace Norvane::Domain::Main {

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
    std::optional<PreviousNavigation> previousNavigation = {};
    QString changeToGameMode = {};  ///< from then on, unless empty
    bool isWinner = false;
    QString matchName = {};  ///< what the match is called in reports
};

}  // namespace Norvane::Domain::Main
