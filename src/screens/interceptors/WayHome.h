#pragma once

#include "domain/main/HomeViewPayload.h"
#include "ui/navigation/GoBackInterceptor.h"

namespace Norvane::UI::Navigation {

/// Lets the player go home, and tells the home screen where he comes from. Who is just accepting a duel comes from its
/// invitation.
InterceptorResult WayHome(Domain::Main::PreviousNavigation from, bool duelAcceptInProgress, const QString& matchName);

}  // namespace Norvane::UI::Navigation
