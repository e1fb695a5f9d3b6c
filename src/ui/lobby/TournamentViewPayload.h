#pragma once

#include <QString>

namespace Norvane::UI::Lobby {

/// Opens a tournament's own screen.
struct TournamentViewPayload {
    QString tournamentId;
};

}  // namespace Norvane::UI::Lobby
