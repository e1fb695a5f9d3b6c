/*
 * Supplies the way home after an online table has been left, marked as GAME_LEAVE with the room's
 * tracking id.
 */
#include "screens/interceptors/LeaveGameConfirmationInterceptor.h"

#include "screens/interceptors/WayHome.h"

namespace Norvane::UI::Navigation {

InterceptorResult LeaveGameConfirmationInterceptor::Destination() const
{
    return WayHome(Domain::Main::PreviousNavigation::GAME_LEAVE, DuelAcceptInProgress(), Match().room.trackingId);
}

}  // namespace Norvane::UI::Navigation
