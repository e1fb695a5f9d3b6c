/*
 * Builds the result that leads from the table to the tournament place, with the tournament's id
 * and the room's tracking id taken from the match.
 */
#include "screens/interceptors/LeaveTournamentConfirmationInterceptor.h"

#include "screens/lobby/LobbyPlaces.h"

namespace Norvane::UI::Navigation {

InterceptorResult LeaveTournamentConfirmationInterceptor::Destination() const
{
    using From = Domain::Tournaments::TournamentViewPayload::PreviousNavigation;
    Domain::Tournaments::TournamentViewPayload payload;
    payload.tournamentId = Match().tournamentId;
    // A duel being accepted outranks the ordinary leave, as in WayHome.
    payload.previousNavigation = DuelAcceptInProgress() ? From::FROM_DUEL_INVITE : From::GAME_LEAVE;
    payload.forceUpdateData = true;
    payload.matchName = Match().room.trackingId;
    return InterceptorResult::To(Lobby::Places::tournament, payload);
}

}  // namespace Norvane::UI::Navigation
