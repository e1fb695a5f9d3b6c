#pragma once

#include "domain/utils/TimeService.h"

#include <functional>

namespace Norvane::Domain::Utils {

/// Calls back once when the server's time has come, also after the device has slept or its clock was corrected.
class ServerAlarm {
public:
    explicit ServerAlarm(std::shared_ptr<TimeService> time) : time_(std::move(time)) {}

    /// Unix seconds. A new time takes the place of the old one.
    void Set(qint64 when, std::function<void()> callback)
    {
        ticks_ = time_->GetClock()->Every(Base::Milliseconds(1000), [this, when, callback = std::move(callback)] {
            if (time_->GetServerTimeS() < when)
                return;
            const auto ring = callback;  // it may set the next time
            ticks_.Dispose();
            ring();
        });
    }
    void Stop() { ticks_.Dispose(); }

private:
    std::shared_ptr<TimeService> time_;
    Base::Disposable ticks_;
};

}  // namespace Norvane::Domain::Utils
