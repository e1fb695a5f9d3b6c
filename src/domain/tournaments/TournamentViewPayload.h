#pragma once

#include "base/json/Record.h"

#include <QString>

#include <memory>

namespace Norvane::Domain::Tournaments {

/// Opens a tournament's own screen, and tells it where the player comes from. A reminder carries it as JSON.
struct TournamentViewPayload {
    enum class PreviousNavigation { TOURNAMENTS, GAME_FINISHED, GAME_LEAVE, FROM_DUEL_INVITE };

    QString tournamentId;
    PreviousNavigation previousNavigation = PreviousNavigation::TOURNAMENTS;
    bool forceUpdateData = false;
    bool isWinner = false;
    QString matchName = {};  ///< what the match is called in reports
    /// Shared by all copies: the screen may open again with what it was told, and the match behind it counts once.
    std::shared_ptr<bool> isReported = std::make_shared<bool>(false);
    NORVANE_RECORD(TournamentViewPayload, previousNavigation, tournamentId, forceUpdateData, isWinner, matchName)
};
NORVANE_ENUM(TournamentViewPayload::PreviousNavigation,
             {TournamentViewPayload::PreviousNavigation::TOURNAMENTS, "TOURNAMENTS"},
             {TournamentViewPayload::PreviousNavigation::GAME_FINISHED, "GAME_FINISHED"},
             {TournamentViewPayload::PreviousNavigation::GAME_LEAVE, "GAME_LEAVE"},
             {TournamentViewPayload::PreviousNavigation::FROM_DUEL_INVITE, "FROM_DUEL_INVITE"})

}  // namespace Norvane::Domain::Tournaments
