#include "screens/interceptors/LeaveSummaryInterceptor.h"

#include "screens/interceptors/WayHome.h"

namespace Norvane::UI::Navigation {

InterceptorResult LeaveSummaryInterceptor::Destination() const
{
    return WayHome(Domain::Main::PreviousNavigation::GAME_FINISHED, DuelAcceptInProgress(), MatchName(Home()));
}

}  // namespace Norvane::UI::Navigation
