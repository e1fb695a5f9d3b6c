/*
 * Builds the successful result that leads a player who leaves a game to the tournament screen,
 * with a payload filled from Home().
 */
#include "ui/navigation/interceptors/LeaveTournamentConfirmationInterceptor.h"

#include "ui/lobby/TournamentViewPayload.h"
#include "ui/navigation/interceptors/WayHome.h"

namespace Norvane::UI::Navigation {

InterceptorResult LeaveTournamentConfirmationInterceptor::Destination() const
{
    using From = Lobby::TournamentViewPayload::PreviousNavigation;
    Lobby::TournamentViewPayload payload;
    payload.tournamentId = Home().tournamentId;
    // A duel accept in progress takes precedence, so the tournament screen is told of the invite
    // and not of the game that was left.
    payload.previousNavigation = DuelAcceptInProgress() ? From::FROM_DUEL_INVITE : From::GAME_LEAVE;
    payload.forceUpdateData = true;
    payload.matchName = MatchName(Home());
    InterceptorResult result;
    result.success = true;
    result.path = Path(QStringLiteral("MainScene:Main/Metagame/Events/Tournament"));
    result.payload = payload;
    return result;
}

}  // namespace Norvane::UI::Navigation
