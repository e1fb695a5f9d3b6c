#pragma once

#include "screens/interceptors/LeaveRoomInterceptor.h"

namespace Norvane::UI::Navigation {

/// From a match's summary home. The match is over, so nothing is asked.
class LeaveSummaryInterceptor : public LeaveRoomInterceptor {
public:
    using LeaveRoomInterceptor::LeaveRoomInterceptor;

    Base::Task<InterceptorResult> Execute() override { return Accept(); }

protected:
    InterceptorResult Destination() const override;
};

}  // namespace Norvane::UI::Navigation
