#pragma once

#include "base/reactive/Observable.h"
#include "domain/membership/Membership.h"
#include "domain/utils/TimeService.h"

namespace Norvane::Domain::Utils {

struct VipTimeSpanDeconstruct {
    int years = 0;
    int months = 0;
    int days = 0;
    int hours = 0;
    int minutes = 0;
    int seconds = 0;
    bool operator==(const VipTimeSpanDeconstruct&) const = default;
};

/// Whether a membership is active, and for how long.
class VipUtil {
public:
    explicit VipUtil(std::shared_ptr<TimeService> timeService) : timeService_(std::move(timeService)) {}

    /// Active through the whole second of its end.
    bool IsVip(const Membership::Membership& vip) const;
    std::chrono::seconds GetVipTimeLeft(const Membership::Membership& vip) const;

    /// At once, then every second.
    Base::Observable<bool> IsVipObservable(const Membership::Membership& vip) const;
    /// The same, ending when no time is left.
    Base::Observable<std::chrono::seconds> GetVipTimeLeftObservable(const Membership::Membership& vip) const;

    /// The span from now on, split as a calendar counts it.
    VipTimeSpanDeconstruct GetVipTimeSpanDeconstructed(std::chrono::seconds timeSpan) const;

private:
    std::shared_ptr<TimeService> timeService_;
};

}  // namespace Norvane::Domain::Utils
