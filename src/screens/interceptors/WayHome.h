#pragma once

#include "domain/main/HomeViewPayload.h"
#include "ui/navigation/GoBackInterceptor.h"

namespace Norvane::Domain::PersistentData {
class HomePersistentRepository;
}

namespace Norvane::UI::Navigation {

/// Lets the player go home, and tells the home screen where he comes from. Who is just accepting a duel comes from its
/// invitation.
InterceptorResult WayHome(Domain::Main::PreviousNavigation from, bool duelAcceptInProgress, const QString& matchName);

/// What the match that was last begun is called in reports.
QString MatchName(const Domain::PersistentData::HomePersistentRepository& home);

}  // namespace Norvane::UI::Navigation
