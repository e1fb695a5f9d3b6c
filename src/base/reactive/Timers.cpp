/*
 * Gives each subscriber a timer of its own on the clock, replaced by a repeating one at the first
 * tick if there is a period.
 */
#include "base/reactive/Timers.h"

namespace Norvane::Base {

Observable<qint64> Timer(std::shared_ptr<Clock> clock, Milliseconds delay, Milliseconds period)
{
    return Observable<qint64>([clock = std::move(clock), delay, period](const auto& sink) {
        auto timer = std::make_shared<Disposable>();
        // Held weakly, since the slot may own this very callback and would otherwise keep itself
        // alive.
        const auto first = [clock, sink, period, timer = std::weak_ptr(timer)] {
            if (const auto alive = timer.lock(); alive && period > Milliseconds(0)) {
                *alive = clock->Every(period, [sink, tick = qint64(1)]() mutable { sink->Next(tick++); });
                sink->Next(0);
            } else {
                sink->Next(0);
                sink->Complete();
            }
        };
        if (delay > Milliseconds(0))
            *timer = clock->After(delay, first);
        else
            first();
        return Disposable([timer] { timer->Dispose(); });
    });
}

}  // namespace Norvane::Base
