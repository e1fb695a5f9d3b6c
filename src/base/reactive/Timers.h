#pragma once

#include "base/reactive/Observable.h"
#include "base/time/Clock.h"

namespace Norvane::Base {

/// Ticks once after the delay with 0, then, given a period, with 1, 2, 3 ...
Observable<qint64> Timer(std::shared_ptr<Clock> clock, Milliseconds delay, Milliseconds period = Milliseconds(0));

/// One value a frame: what the function gives, when it differs from the last.
template <class Read>
auto EveryValueChanged(std::shared_ptr<Clock> clock, Read read)
{
    using T = std::decay_t<std::invoke_result_t<Read&>>;
    return Observable<T>([clock, read](const auto& sink) {
               sink->Next(read());
               return clock->EachFrame([sink, read](double) { sink->Next(read()); });
           })
        .DistinctUntilChanged();
}

/// Passes a value on only after the stream has been quiet for the time.
template <class T>
Observable<T> Debounce(const Observable<T>& source, std::shared_ptr<Clock> clock, Milliseconds quiet)
{
    return Observable<T>([source, clock, quiet](const auto& sink) {
        auto timer = std::make_shared<Disposable>();
        auto subscription = std::make_shared<Disposable>(source.Subscribe(
            {[sink, clock, quiet, timer](const T& value) {
                 timer->Dispose();
                 *timer = clock->After(quiet, [sink, value] { sink->Next(value); });
             },
             [sink](const std::exception_ptr& error) { sink->Error(error); }, [sink] { sink->Complete(); }}));
        return Disposable([timer, subscription] {
            subscription->Dispose();
            timer->Dispose();
        });
    });
}

}  // namespace Norvane::Base
