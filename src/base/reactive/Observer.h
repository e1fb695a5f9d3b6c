#pragma once

#include "base/reactive/Disposable.h"

#include <exception>
#include <functional>
#include <memory>

namespace Norvane::Base {

/// Writes an error of a stream that its subscriber did not ask for.
void LogUnhandledStreamError(const std::exception_ptr& error);

/// The three things a stream can say. After an error or the end it is silent.
template <class T>
struct Observer {
    std::function<void(const T&)> next;
    std::function<void(const std::exception_ptr&)> error;
    std::function<void()> completed;
};

namespace Detail {

/// One subscription as its source sees it: says nothing after the end, and ends what feeds it.
template <class T>
class Sink {
public:
    explicit Sink(Observer<T> observer) : observer_(std::move(observer)) {}

    void Next(const T& value) const
    {
        if (!ended_ && observer_.next)
            observer_.next(value);
    }
    void Error(const std::exception_ptr& error)
    {
        if (std::exchange(ended_, true))
            return;
        const Disposable source = std::move(source_);
        if (observer_.error)
            observer_.error(error);
        else
            LogUnhandledStreamError(error);
    }
    void Complete()
    {
        if (std::exchange(ended_, true))
            return;
        const Disposable source = std::move(source_);
        if (observer_.completed)
            observer_.completed();
    }
    void End()
    {
        ended_ = true;
        source_.Dispose();
    }

    /// Takes the subscription that feeds it, which may have ended it already.
    void SetSource(Disposable source)
    {
        if (!ended_)
            source_ = std::move(source);
    }

private:
    Observer<T> observer_;
    Disposable source_;
    bool ended_ = false;
};

}  // namespace Detail

}  // namespace Norvane::Base
