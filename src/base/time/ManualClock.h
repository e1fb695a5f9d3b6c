#pragma once

#include "base/time/Clock.h"

namespace Norvane::Base {

/// A clock that a test moves by hand: a 30-second time-out passes in microseconds, and exactly.
class ManualClock : public Clock {
public:
    /// 2026-01-01 00:00:00 UTC unless told otherwise.
    explicit ManualClock(qint64 deviceTimeMs = 1767225600000) : deviceTimeAtStart_(deviceTimeMs) {}

    qint64 DeviceTimeMs() const override { return deviceTimeAtStart_ + Now().count(); }
    void SetDeviceTimeMs(qint64 time) { deviceTimeAtStart_ = time - Now().count(); }

    /// Lets the time pass: timers fire at their moments, and frames run in between at 60 a second.
    void Advance(Milliseconds duration);

    /// Advances until the condition holds; false when the limit passes first.
    bool AdvanceUntil(const std::function<bool()>& condition, Milliseconds limit);

private:
    void OnDemandChanged() override;
    void Step(Milliseconds end);

    qint64 deviceTimeAtStart_;
    Milliseconds lastFrame_{0};
    bool framesRun_ = false;
};

}  // namespace Norvane::Base
