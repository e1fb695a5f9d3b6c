#pragma once

#include "base/reactive/Observable.h"

namespace Norvane::Base {

namespace Detail {

template <class R, class T>
Task<> FollowAfter(Task<R> task, Observable<T> stream, std::shared_ptr<Sink<T>> sink,
                   std::shared_ptr<Disposable> following)
{
    std::exception_ptr failure;
    try {
        co_await task;
    } catch (...) {
        failure = std::current_exception();
    }
    if (failure)
        sink->Error(failure);
    else
        *following = stream.SubscribeTo(sink);
}

}  // namespace Detail

/// The stream as it stands when the task has ended, and from then on; the task's failure when it has failed.
template <class R, class T>
Observable<T> After(const Task<R>& task, const Observable<T>& stream)
{
    return Observable<T>([task, stream](const auto& sink) {
        auto following = std::make_shared<Disposable>();
        Detail::FollowAfter(task, stream, sink, following).Forget();
        return Disposable([following] { following->Dispose(); });
    });
}

}  // namespace Norvane::Base
