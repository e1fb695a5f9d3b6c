#pragma once

#include "base/reactive/BehaviorSubject.h"

namespace Norvane::Base {

/// A value that tells its subscribers when it changes. A new subscriber gets the current value at once; setting an
/// equal value is silent unless forced.
template <class T>
class ReactiveProperty {
public:
    ReactiveProperty() : ReactiveProperty(T()) {}
    explicit ReactiveProperty(T value) : subject_(std::make_shared<BehaviorSubject<T>>(std::move(value))) {}
    ReactiveProperty(const ReactiveProperty&) = delete;
    ReactiveProperty& operator=(const ReactiveProperty&) = delete;

    const T& Value() const { return subject_->Value(); }

    void Set(T value)
    {
        if constexpr (requires { value == value; }) {
            if (value == subject_->Value())
                return;
        }
        subject_->OnNext(std::move(value));
    }
    ReactiveProperty& operator=(T value)
    {
        Set(std::move(value));
        return *this;
    }

    void SetValueAndForceNotify(T value) { subject_->OnNext(std::move(value)); }

    /// Ends every subscription; the value can still be read.
    void Dispose() { subject_->OnCompleted(); }

    Observable<T> AsObservable() const { return subject_->AsObservable(); }
    operator Observable<T>() const { return AsObservable(); }

    /// Only what comes after the current value.
    Observable<T> SkipLatestValueOnSubscribe() const { return AsObservable().Skip(1); }

    template <class... Handlers>
    Disposable SafeSubscribe(Handlers&&... handlers) const
    {
        return subject_->SafeSubscribe(std::forward<Handlers>(handlers)...);
    }

private:
    std::shared_ptr<BehaviorSubject<T>> subject_;
};

}  // namespace Norvane::Base
