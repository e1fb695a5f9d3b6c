/*
 * Carries one tween from its delay through its loops to its end. Update turns frame time into a
 * position, MoveTo starts the tween when needed, renders the way from the old position to the new
 * one and settles completion. A plain tween renders just its final progress, whereas a sequence
 * walks its steps and moves inner tweens through their own MoveTo. Callbacks may kill or change
 * tweens at nearly any point, so `active` is checked again after they have run.
 */
#include "base/tween/TweenCore.h"

#include "base/log/Log.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace Norvane::Base::Detail {

namespace {

// An exception from a callback is logged and goes no further, so the other tweens of the frame
// still move.
void Call(const std::function<void()>& callback)
{
    if (!callback)
        return;
    const auto copy = callback;  // it may replace itself
    try {
        copy();
    } catch (...) {
        Log::Exception(std::current_exception());
    }
}

}  // namespace

double TweenCore::TotalDuration() const
{
    return loops < 0 ? std::numeric_limits<double>::infinity() : duration * loops;
}

void TweenCore::AddStep(Step step, double length)
{
    duration = std::max(duration, step.at + length);
    // Stops at the first strictly later step, which keeps steps of equal time in the order they
    // were added.
    const auto place =
        std::find_if(steps.begin(), steps.end(), [&step](const Step& other) { return other.at > step.at; });
    steps.insert(place, std::move(step));
}

void TweenCore::Update(double seconds)
{
    if (HasLostOwner())
        Stop();
    if (!active || !playing)
        return;
    if (waited < delay) {
        waited += seconds;
        if (waited < delay)
            return;
        // Only what is left after the delay moves the tween: with delay 0.5, waited 0.4 and a
        // frame of 0.2, it moves by 0.1.
        seconds = waited - delay;
    }
    MoveTo(position + seconds, true);
}

void TweenCore::Start()
{
    // Set first, so a callback that moves this tween does not start it a second time.
    started = true;
    if (motion.begin)
        motion.begin();
    Call(onStart);
}

void TweenCore::MoveTo(double newPosition, bool innerCallbacks)
{
    if (HasLostOwner())
        Stop();
    if (!active)
        return;
    const double total = TotalDuration();
    const double to = std::clamp(newPosition, 0.0, total);
    const double from = position;
    try {
        if (!started)
            Start();
        // The start callback may have killed it.
        if (!active)
            return;
        position = to;
        Render(from, to, innerCallbacks);
    } catch (...) {
        Log::Exception(std::current_exception());
    }
    if (!active)
        return;
    // The flag is set before the callback, so completion is reported once. A tween of its own is
    // already inactive when onComplete runs, and a Kill from there does nothing. A nested one
    // stays active, because its sequence may rewind it or run it backwards.
    if (active && to >= total && !complete) {
        complete = true;
        if (!nested)
            active = false;
        Call(onComplete);
        if (!nested)
            Stop();
    } else if (to < total) {
        // Moved back from its end, it can complete again.
        complete = false;
    }
}

/// Runs loop by loop, so that nothing on a sequence's time line is jumped over.
void TweenCore::Render(double from, double to, bool innerCallbacks)
{
    const auto loopAt = [this](double time) {
        if (duration <= 0)
            return std::max(loops, 1) - 1;
        // The very end belongs to the last loop: with duration 1 and 3 loops, time 3 gives floor
        // 3, cut to loop 2.
        const double loop = std::floor(time / duration);
        return static_cast<int>(loops < 0 ? loop : std::min(loop, loops - 1.0));
    };
    // Products of seconds are a hair off: the last loop must not miss its end.
    const auto timeIn = [this](int loop, double time) {
        return time >= TotalDuration() ? duration : std::clamp(time - loop * duration, 0.0, duration);
    };
    const auto isBackwards = [this](int loop) { return loopType == LoopType::Yoyo && loop % 2 == 1; };
    const int last = loopAt(to);
    int loop = loopAt(from);

    if (isSequence) {
        // With duration 2, going from 1 to 5 renders 1 to 2 in loop 0, 0 to 2 in loop 1, and the
        // code below renders 0 to 1 in loop 2.
        for (; loop != last; loop += loop < last ? 1 : -1) {
            const double begin = timeIn(loop, from);
            const double end = loop < last ? duration : 0;
            if (isBackwards(loop))
                RenderSteps(duration - begin, duration - end, begin == 0, innerCallbacks);
            else
                RenderSteps(begin, end, begin == 0, innerCallbacks);
            from = loop < last ? (loop + 1) * duration : loop * duration;
            // A restarting loop needs its inner tweens back at their start; a yoyo plays them
            // backwards from where they stand.
            if (loop < last && loopType != LoopType::Yoyo)
                RewindSteps();
        }
        const double begin = timeIn(loop, from);
        const double end = timeIn(loop, to);
        // What stands at a loop's very start runs with the first step away from it.
        const bool isFirst = begin == 0 && (end > 0 || duration <= 0);
        if (isBackwards(loop))
            RenderSteps(duration - begin, duration - end, isFirst, innerCallbacks);
        else
            RenderSteps(begin, end, isFirst, innerCallbacks);
    } else {
        // In a yoyo of duration 2, time 2.5 is a quarter into loop 1, so ease gets 0.75. A zero
        // duration counts as finished.
        const double time = duration > 0 ? timeIn(last, to) / duration : 1;
        const double progress = ease(isBackwards(last) ? 1 - time : time);
        motion.apply(progress);
    }
}

void TweenCore::RenderSteps(double from, double to, bool includeFrom, bool innerCallbacks)
{
    if (to >= from) {
        for (std::size_t i = 0; i < steps.size(); ++i) {
            const Step step = steps[i];  // a callback may add others
            if (step.at > to || !active)
                break;
            if (!step.tween) {
                // The start is left out and the end included, so a callback at 1 runs in the step
                // 0 to 1 and not again in 1 to 2. includeFrom lets one at 0 run.
                if (innerCallbacks && (step.at > from || (includeFrom && step.at == from)))
                    Call(step.callback);
            } else if (!step.tween->complete || step.tween->position < step.tween->TotalDuration()) {
                double time = to - step.at - step.tween->delay;
                // Sums of seconds are a hair off: what ends with the sequence must not miss its end.
                if (std::abs(time - step.tween->TotalDuration()) < 1e-9)
                    time = step.tween->TotalDuration();
                // A negative time means that the inner tween's turn or its delay is not over.
                // Nested tweens get no Update, so their delay is taken off here.
                if (time >= 0)
                    step.tween->MoveTo(time, innerCallbacks);
            }
        }
        return;
    }
    // Backwards in reverse order: where two tweens change one value, the earlier one has the last
    // word.
    for (std::size_t i = steps.size(); i-- > 0 && active;) {
        const Step step = steps[i];
        if (step.at > from)
            continue;
        if (!step.tween) {
            if (innerCallbacks && step.at >= to && (step.at < from || includeFrom))
                Call(step.callback);
        } else if (step.tween->started && step.tween->position > 0) {
            step.tween->MoveTo(std::max(0.0, to - step.at - step.tween->delay), innerCallbacks);
        }
    }
}

void TweenCore::RewindSteps()
{
    // The last step goes first, so a value changed by several tweens ends at what the earliest one
    // started from.
    for (auto step = steps.rbegin(); step != steps.rend(); ++step) {
        if (step->tween)
            step->tween->Rewind();
    }
}

void TweenCore::Rewind()
{
    if (HasLostOwner())
        Stop();
    if (!active)
        return;
    // `started` stays true: the start value is kept, and neither begin nor onStart runs again in
    // the next loop.
    if (started) {
        if (isSequence)
            RewindSteps();
        else
            motion.apply(ease(0));
    }
    waited = 0;
    position = 0;
    complete = false;
}

void TweenCore::End(bool toEnd, bool innerCallbacks)
{
    if (!active)
        return;
    if (toEnd && loops >= 0) {
        // Counts the delay as served.
        waited = delay;
        MoveTo(TotalDuration(), innerCallbacks);
        if (!active)
            return;
    }
    Stop();
}

void TweenCore::Stop()
{
    // No onComplete here. Inner tweens must be stopped too, since the engine no longer lists them.
    active = false;
    for (std::size_t i = 0; i < steps.size(); ++i) {
        if (const auto inner = steps[i].tween; inner && inner->active)
            inner->Stop();
    }
}

}  // namespace Norvane::Base::Detail
