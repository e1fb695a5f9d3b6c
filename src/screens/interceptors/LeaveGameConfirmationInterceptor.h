#pragma once

#include "screens/interceptors/LeaveRoomInterceptor.h"

namespace Norvane::UI::Navigation {

/// From an online table home.
class LeaveGameConfirmationInterceptor : public LeaveRoomInterceptor {
public:
    using LeaveRoomInterceptor::LeaveRoomInterceptor;

protected:
    InterceptorResult Destination() const override;
};

}  // namespace Norvane::UI::Navigation
