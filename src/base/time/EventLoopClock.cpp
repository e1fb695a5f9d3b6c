#include "base/time/EventLoopClock.h"

#include <QDateTime>

#include <algorithm>

namespace Norvane::Base {

EventLoopClock::EventLoopClock(int speed) : speed_(speed)
{
    elapsed_.start();
    timer_.setSingleShot(true);
    timer_.setTimerType(Qt::PreciseTimer);
    frameTimer_.setTimerType(Qt::PreciseTimer);
    frameTimer_.setInterval(16);
    QObject::connect(&timer_, &QTimer::timeout, [this] { RunDue(); });
    QObject::connect(&frameTimer_, &QTimer::timeout, [this] { OnFrame(); });
}

qint64 EventLoopClock::DeviceTimeMs() const { return QDateTime::currentMSecsSinceEpoch(); }

void EventLoopClock::OnDemandChanged()
{
    if (running_)
        return;
    Arm();
}

void EventLoopClock::Arm()
{
    if (HasTimers()) {
        // Qt's interval is an int: a membership's end may lie months away.
        constexpr Milliseconds longest = std::chrono::hours(24);
        timer_.start(std::clamp((NextTimer() - Now()) / speed_, Milliseconds(0), longest));
    } else {
        timer_.stop();
    }
    if (NeedsFrames() && !frameTimer_.isActive()) {
        lastFrameNs_ = elapsed_.nsecsElapsed();
        frameTimer_.start();
    } else if (!NeedsFrames()) {
        frameTimer_.stop();
    }
}

void EventLoopClock::RunDue()
{
    running_ = true;
    RunTimersUntil(Now());
    running_ = false;
    Arm();
}

void EventLoopClock::OnFrame()
{
    running_ = true;
    RunTimersUntil(Now());
    const qint64 now = elapsed_.nsecsElapsed();
    // After a stall the animations go on from where they were instead of jumping to their ends.
    const double seconds = std::min(static_cast<double>(now - lastFrameNs_) / 1e9, 0.1) * speed_;
    lastFrameNs_ = now;
    RunFrame(seconds);
    running_ = false;
    Arm();
}

}  // namespace Norvane::Base
