/*
 * Builds the successful result that leads to the home screen, and reads the match name that such
 * payloads carry.
 */
#include "ui/navigation/interceptors/WayHome.h"

#include "domain/persistentdata/HomePersistentRepository.h"

namespace Norvane::UI::Navigation {

InterceptorResult WayHome(Lobby::PreviousNavigation from, bool duelAcceptInProgress, const QString& matchName)
{
    Lobby::HomeViewPayload payload;
    // The caller's reason counts only while no duel is being accepted.
    payload.previousNavigation = duelAcceptInProgress ? Lobby::PreviousNavigation::FROM_DUEL_INVITE : from;
    payload.matchName = matchName;
    InterceptorResult result;
    result.success = true;
    result.path = Path(QStringLiteral("MainScene:Main/Metagame/Home"));
    result.payload = payload;
    return result;
}

QString MatchName(const Domain::PersistentData::HomePersistentRepository& home)
{
    // Without room settings the name is an empty string, so callers need not check for them first.
    return home.roomSettings ? home.roomSettings->trackingId : QString();
}

}  // namespace Norvane::UI::Navigation
