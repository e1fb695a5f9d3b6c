#pragma once

#include "base/reactive/Disposable.h"
#include "base/task/Cancellation.h"
#include "base/task/Task.h"

#include <chrono>
#include <functional>
#include <memory>

namespace Norvane::Base {

using Milliseconds = std::chrono::milliseconds;

/// The one clock behind every delay, timer, count-down, frame tick and tween. All callbacks come on the main thread.
///
/// A kind of clock moves it: the event loop in the app, a hand in a test.
class Clock {
public:
    virtual ~Clock();
    Clock(const Clock&) = delete;
    Clock& operator=(const Clock&) = delete;

    /// Time since the clock's start. Never jumps.
    virtual Milliseconds Now() const { return now_; }

    /// The device's own date and time, in Unix milliseconds (UTC). The player may change it.
    virtual qint64 DeviceTimeMs() const = 0;

    /// Calls back once, after the delay and never inside this call.
    Disposable After(Milliseconds delay, std::function<void()> callback);

    /// Calls back at the end of every period.
    Disposable Every(Milliseconds period, std::function<void()> callback);

    /// Calls back once a frame with the seconds since the last one.
    Disposable EachFrame(std::function<void(double seconds)> callback);

    /// Calls back once, after the next frame's ticks.
    Disposable AtEndOfFrame(std::function<void()> callback);

    /// Ends after the delay, or at once when cancelled.
    Task<> Delay(Milliseconds delay, CancellationToken token = {});
    Task<> NextFrame();

protected:
    Clock();

    /// Runs the timers due up to that time, in order. Each sees `Now` at its own moment.
    void RunTimersUntil(Milliseconds time);
    void RunFrame(double seconds);

    bool HasTimers() const;
    Milliseconds NextTimer() const;
    bool NeedsFrames() const;

    /// The first timer or the wish for frames has changed.
    virtual void OnDemandChanged() {}

private:
    struct Schedule;

    Disposable AddTimer(Milliseconds delay, Milliseconds period, std::function<void()> callback);

    std::shared_ptr<Schedule> schedule_;
    Milliseconds now_{0};
};

}  // namespace Norvane::Base
