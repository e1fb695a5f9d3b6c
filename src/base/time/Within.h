#pragma once

#include "base/exceptions/ConnectionExceptions.h"
#include "base/time/Clock.h"

namespace Norvane::Base {

namespace Detail {

template <class T>
Task<> PassOn(Task<T> task, TaskCompletionSource<T> source)
{
    try {
        if constexpr (std::is_void_v<T>) {
            co_await task;
            source.TrySetResult();
        } else {
            source.TrySetResult(co_await task);
        }
    } catch (...) {
        source.TrySetException(std::current_exception());
    }
}

}  // namespace Detail

/// Ends like the task, or with a TimeoutException when that takes too long. The task itself goes on.
template <class T>
Task<T> Within(std::shared_ptr<Clock> clock, Milliseconds limit, Task<T> task)
{
    const TaskCompletionSource<T> source;
    Detail::PassOn(task, source).Forget();
    const Disposable end = clock->After(limit, [source] { source.TrySetException(TimeoutException()); });
    const Task<T> first = source.GetTask();
    co_return co_await first;
}

}  // namespace Norvane::Base
