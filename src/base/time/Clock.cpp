/*
 * Keeps one schedule of timers, frame ticks and end-of-frame calls, which a derived clock sets
 * going through RunTimersUntil and RunFrame. Delay and NextFrame are coroutines built on the same
 * registrations. The handles given out refer to the schedule only weakly, so disposing one after
 * the clock has gone does nothing. What a callback throws is logged, and the callbacks after it
 * still run.
 */
#include "base/time/Clock.h"

#include "base/log/Log.h"

#include <algorithm>
#include <map>
#include <utility>
#include <vector>

namespace Norvane::Base {

struct Clock::Schedule {
    using Order = std::pair<Milliseconds, quint64>;  // due time, then order of creation

    struct Timer {
        Milliseconds period;
        // Shared, so that the copy being run keeps the function alive when the callback removes
        // its own registration.
        std::shared_ptr<const std::function<void()>> callback;
        quint64 id;
    };

    struct FrameTick {
        quint64 id;
        std::shared_ptr<const std::function<void(double)>> callback;
    };

    Clock* clock;
    // Timers, ticks and frame ends draw from this one counter, so a smaller id means an earlier
    // creation.
    quint64 next = 1;
    std::map<Order, Timer> timers;
    // Leads from an id to the key in timers, as a repeating timer's due time changes. Both maps
    // must change together.
    std::map<quint64, Milliseconds> dueById;
    std::vector<FrameTick> frames;
    std::map<quint64, std::function<void()>> frameEnds;

    void Insert(Milliseconds due, Timer timer)
    {
        dueById[timer.id] = due;
        timers.emplace(Order{due, timer.id}, std::move(timer));
    }

    void RemoveTimer(quint64 id)
    {
        // A timer that ran once is no longer listed, so disposing its handle afterwards has no
        // effect.
        if (const auto due = dueById.find(id); due != dueById.end()) {
            timers.erase({due->second, id});
            dueById.erase(due);
        }
    }
};

namespace {

template <class Callback, class... Args>
void CallLogged(const Callback& callback, Args... args)
{
    try {
        callback(args...);
    } catch (...) {
        Log::Exception(std::current_exception());
    }
}

}  // namespace

Clock::Clock() : schedule_(std::make_shared<Schedule>()) { schedule_->clock = this; }

Clock::~Clock() = default;

Disposable Clock::AddTimer(Milliseconds delay, Milliseconds period, std::function<void()> callback)
{
    const quint64 id = schedule_->next++;
    schedule_->Insert(Now() + std::max(delay, Milliseconds(0)),
                      {period, std::make_shared<const std::function<void()>>(std::move(callback)), id});
    OnDemandChanged();
    return Disposable([schedule = std::weak_ptr(schedule_), id] {
        if (const auto alive = schedule.lock())
            alive->RemoveTimer(id);
    });
}

Disposable Clock::After(Milliseconds delay, std::function<void()> callback)
{
    return AddTimer(delay, Milliseconds(0), std::move(callback));
}

Disposable Clock::Every(Milliseconds period, std::function<void()> callback)
{
    // A period of zero marks a timer that runs once, so a repeating one gets at least a
    // millisecond.
    const Milliseconds sound = std::max(period, Milliseconds(1));
    return AddTimer(sound, sound, std::move(callback));
}

Disposable Clock::EachFrame(std::function<void(double)> callback)
{
    const quint64 id = schedule_->next++;
    schedule_->frames.push_back({id, std::make_shared<const std::function<void(double)>>(std::move(callback))});
    OnDemandChanged();
    return Disposable([schedule = std::weak_ptr(schedule_), id] {
        if (const auto alive = schedule.lock()) {
            // Erasing keeps the ids in ascending order, which RunFrame relies on.
            std::erase_if(alive->frames, [id](const Schedule::FrameTick& tick) { return tick.id == id; });
            alive->clock->OnDemandChanged();
        }
    });
}

Disposable Clock::AtEndOfFrame(std::function<void()> callback)
{
    const quint64 id = schedule_->next++;
    schedule_->frameEnds.emplace(id, std::move(callback));
    OnDemandChanged();
    return Disposable([schedule = std::weak_ptr(schedule_), id] {
        if (const auto alive = schedule.lock())
            alive->frameEnds.erase(id);
    });
}

// Whoever waits must not keep the source of what he waits for: it ends with the clock, and he with it.

Task<> Clock::Delay(Milliseconds delay, CancellationToken token)
{
    TaskCompletionSource<> done;
    const Task<> end = done.GetTask();
    const Disposable cancellation = std::exchange(token, {}).Register([done] { done.TrySetResult(); });
    // Moving the source empties the one in this frame, so only the callbacks still hold it. If
    // they go without having run, the task is abandoned and this coroutine ends with a
    // TaskAbandonedException instead of waiting for ever.
    const Disposable timer = After(delay, [done = std::move(done)] { done.TrySetResult(); });
    co_await end;
}

Task<> Clock::NextFrame()
{
    TaskCompletionSource<> done;
    const Task<> end = done.GetTask();
    // The tick repeats, but only its first call ends the task.
    const Disposable frame = EachFrame([done = std::move(done)](double) { done.TrySetResult(); });
    co_await end;
}

void Clock::RunTimersUntil(Milliseconds time)
{
    const auto schedule = schedule_;
    while (!schedule->timers.empty() && schedule->timers.begin()->first.first <= time) {
        auto entry = schedule->timers.extract(schedule->timers.begin());
        Schedule::Timer timer = entry.mapped();
        schedule->dueById.erase(timer.id);
        const Milliseconds due = entry.key().first;
        now_ = std::max(now_, due);
        // A repeating timer goes back in before its callback, which can then end it through its
        // handle. The next time counts from the due time, so lateness does not add up: with a
        // period of 100, due at 200, it is next due at 300. If Now already says 550, it is due at
        // 550, and the missed periods are not made up one by one.
        if (timer.period > Milliseconds(0))
            schedule->Insert(std::max(due + timer.period, Now()), timer);
        CallLogged(*timer.callback);
    }
    // If a callback has moved the time beyond this end, it is not set back.
    now_ = std::max(now_, time);
}

void Clock::RunFrame(double seconds)
{
    const auto schedule = schedule_;
    const quint64 newcomers = schedule->next;  // what starts during this frame ticks from the next one
    for (std::size_t i = 0; i < schedule->frames.size();) {
        // A copy, because the callback may change the vector and leave a reference dangling.
        const Schedule::FrameTick tick = schedule->frames[i];
        if (tick.id >= newcomers)
            break;
        CallLogged(*tick.callback, seconds);
        // The place is sought anew by id, as the callback may have removed ticks. With ids 3, 5
        // and 8, if 5 removes 3 and itself, 8 now stands at index 0, and merely counting on would
        // miss it.
        const auto next = std::find_if(schedule->frames.begin(), schedule->frames.end(),
                                       [&tick](const auto& other) { return other.id > tick.id; });
        i = static_cast<std::size_t>(next - schedule->frames.begin());
    }
    // One callback may end the next one's owner; what they add waits for the next frame.
    const quint64 later = schedule->next;
    while (!schedule->frameEnds.empty() && schedule->frameEnds.begin()->first < later)
        CallLogged(schedule->frameEnds.extract(schedule->frameEnds.begin()).mapped());
}

bool Clock::HasTimers() const { return !schedule_->timers.empty(); }
// Call it only while HasTimers holds; an empty map has no first entry to read.
Milliseconds Clock::NextTimer() const { return schedule_->timers.begin()->first.first; }
bool Clock::NeedsFrames() const { return !schedule_->frames.empty() || !schedule_->frameEnds.empty(); }

}  // namespace Norvane::Base
