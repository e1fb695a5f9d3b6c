#include "base/time/EventLoopClock.h"

#include <QDateTime>

#include <algorithm>

namespace Norvane::Base {

namespace {
constexpr qint64 frameNs = 16'000'000;
}

EventLoopClock::EventLoopClock(int speed) : speed_(speed)
{
    elapsed_.start();
    timer_.setSingleShot(true);
    timer_.setTimerType(Qt::PreciseTimer);
    frameTimer_.setTimerType(Qt::PreciseTimer);
    frameTimer_.setSingleShot(true);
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
    const bool wereWanted = std::exchange(areFramesWanted_, NeedsFrames());
    if (!areFramesWanted_) {
        frameTimer_.stop();
    } else if (!frameTimer_.isActive()) {
        const qint64 now = elapsed_.nsecsElapsed();
        const qint64 rest = std::max<qint64>(0, lastFrameNs_ + frameNs - now);  // after a pause the first comes at once
        frameTimer_.start(std::chrono::ceil<Milliseconds>(std::chrono::nanoseconds(rest)));
        if (!wereWanted)
            movedUntilNs_ = now;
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
    lastFrameNs_ = elapsed_.nsecsElapsed();
    // After a stall the animations go on from where they were instead of jumping to their ends.
    const double seconds = std::min(static_cast<double>(lastFrameNs_ - movedUntilNs_) / 1e9, 0.1) * speed_;
    movedUntilNs_ = lastFrameNs_;
    RunFrame(seconds);
    running_ = false;
    Arm();
}

}  // namespace Norvane::Base
