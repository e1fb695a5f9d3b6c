#include "screens/interceptors/WayHome.h"

#include "domain/persistentdata/HomePersistentRepository.h"
#include "screens/lobby/LobbyPlaces.h"

namespace Norvane::UI::Navigation {

InterceptorResult WayHome(Domain::Main::PreviousNavigation from, bool duelAcceptInProgress, const QString& matchName)
{
    Domain::Main::HomeViewPayload payload;
    payload.previousNavigation = duelAcceptInProgress ? Domain::Main::PreviousNavigation::FROM_DUEL_INVITE : from;
    payload.matchName = matchName;
    return InterceptorResult::To(Lobby::Places::home, payload);
}

QString MatchName(const Domain::PersistentData::HomePersistentRepository& home)
{
    return home.roomSettings ? home.roomSettings->trackingId : QString();
}

}  // namespace Norvane::UI::Navigation
