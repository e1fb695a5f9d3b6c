#pragma once

#include "screens/interceptors/LeaveRoomInterceptor.h"

namespace Norvane::UI::Navigation {

/// From a tournament's table back to the tournament.
class LeaveTournamentConfirmationInterceptor : public LeaveRoomInterceptor {
public:
    using LeaveRoomInterceptor::LeaveRoomInterceptor;

protected:
    InterceptorResult Destination() const override;
};

}  // namespace Norvane::UI::Navigation
