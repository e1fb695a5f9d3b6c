/*
 * Moves time by hand, from one timer or frame to the next, and runs the posted work after each
 * step, so that what it starts is in place before time goes on.
 */
#include "base/time/ManualClock.h"

#include "base/task/MainThread.h"

#include <algorithm>

namespace Norvane::Base {

namespace {
constexpr Milliseconds framePeriod{16};
}

void ManualClock::OnDemandChanged()
{
    // Frames count from the moment they are first wanted, so the pause before does not enter the
    // first tick's seconds.
    if (NeedsFrames() && !framesRun_)
        lastFrame_ = Now();
    framesRun_ = NeedsFrames();
}

/// To the next moment at which anything can happen, and no further than the end.
void ManualClock::Step(Milliseconds end)
{
    Milliseconds next = end;
    if (HasTimers())
        next = std::min(next, std::max(NextTimer(), Now()));
    const Milliseconds frame = lastFrame_ + framePeriod;
    const bool frames = NeedsFrames();
    // With the last frame at 30, a timer at 40 and the end at 100, this step stops at 40 and the
    // next at 46.
    if (frames)
        next = std::min(next, std::max(frame, Now()));
    RunTimersUntil(next);
    if (frames && next >= frame) {
        const double seconds = std::chrono::duration<double>(next - lastFrame_).count();
        lastFrame_ = next;
        RunFrame(seconds);
        // End-of-frame calls leave the schedule without a call to OnDemandChanged, so the flag is
        // brought up to date here.
        framesRun_ = NeedsFrames();
    }
    MainThread::RunPosted();
}

void ManualClock::Advance(Milliseconds duration)
{
    const Milliseconds end = Now() + duration;
    MainThread::RunPosted();
    // Even a duration of zero takes one step, which runs the timers due now.
    do {
        Step(end);
    } while (Now() < end);
}

bool ManualClock::AdvanceUntil(const std::function<bool()>& condition, Milliseconds limit)
{
    const Milliseconds end = Now() + limit;
    MainThread::RunPosted();
    while (!condition()) {
        if (Now() >= end)
            return false;
        Step(end);
    }
    return true;
}

}  // namespace Norvane::Base
