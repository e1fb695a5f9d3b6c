#include "screens/interceptors/LeaveSummaryInterceptor.h"

#include "screens/interceptors/WayHome.h"

namespace Norvane::UI::Navigation {

InterceptorResult LeaveSummaryInterceptor::Destination() const
{
    return WayHome(Lobby::PreviousNavigation::GAME_FINISHED, DuelAcceptInProgress(), MatchName(Home()));
}

}  // namespace Norvane::UI::Navigation
