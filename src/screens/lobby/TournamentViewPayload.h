#pragma once

#include <QString>

namespace Norvane::UI::Lobby {

/// Opens a tournament's own screen, and tells it where the player comes from.
struct TournamentViewPayload {
    enum class PreviousNavigation { TOURNAMENTS, GAME_FINISHED, GAME_LEAVE, FROM_DUEL_INVITE };

    QString tournamentId;
    PreviousNavigation previousNavigation = PreviousNavigation::TOURNAMENTS;
    bool forceUpdateData = false;
    bool isWinner = false;
    QString matchName = {};  ///< what the match is called in reports
};

}  // namespace Norvane::UI::Lobby
