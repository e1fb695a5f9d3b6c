/*
 * Packs the player's origin and the match's name into the payload for the home place.
 */
#include "screens/interceptors/WayHome.h"

#include "screens/lobby/LobbyPlaces.h"

namespace Norvane::UI::Navigation {

InterceptorResult WayHome(Domain::Main::PreviousNavigation from, bool duelAcceptInProgress, const QString& matchName)
{
    Domain::Main::HomeViewPayload payload;
    // The duel outranks the caller's origin, which is then dropped.
    payload.previousNavigation = duelAcceptInProgress ? Domain::Main::PreviousNavigation::FROM_DUEL_INVITE : from;
    payload.matchName = matchName;
    return InterceptorResult::To(Lobby::Places::home, payload);
}

}  // namespace Norvane::UI::Navigation
