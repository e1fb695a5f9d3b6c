#pragma once

#include "base/reactive/Subject.h"

namespace Norvane::Base {

/// A subject that holds its latest value and hands it to every new subscriber. Publishes equal values too, so that a
/// shared record that was changed in place can be published again.
template <class T>
class BehaviorSubject {
public:
    explicit BehaviorSubject(T value = T()) : core_(std::make_shared<Core>()) { core_->value = std::move(value); }
    BehaviorSubject(const BehaviorSubject&) = delete;
    BehaviorSubject& operator=(const BehaviorSubject&) = delete;

    void OnNext(T value) const
    {
        if (core_->subject.ended)
            return;
        core_->value = std::move(value);
        const T published = core_->value;  // a handler may publish the next one
        core_->subject.Next(published);
    }
    void OnError(const std::exception_ptr& error) const { core_->subject.Error(error); }
    void OnCompleted() const { core_->subject.Complete(); }

    /// Fails when the subject has ended with an error.
    const T& Value() const
    {
        if (core_->subject.error)
            std::rethrow_exception(core_->subject.error);
        return core_->value;
    }

    /// The current value, or nothing when reading it fails.
    std::optional<T> TryGetValue() const
    {
        if (core_->subject.error)
            return std::nullopt;
        return core_->value;
    }

    Observable<T> AsObservable() const
    {
        return Observable<T>([core = core_](const auto& sink) {
            Disposable subscription = Detail::SubjectCore<T>::Subscribe({core, &core->subject}, sink);
            if (!core->subject.ended)
                sink->Next(T(core->value));
            return subscription;
        });
    }
    operator Observable<T>() const { return AsObservable(); }

    template <class... Handlers>
    Disposable SafeSubscribe(Handlers&&... handlers) const
    {
        return AsObservable().SafeSubscribe(std::forward<Handlers>(handlers)...);
    }

private:
    struct Core {
        Detail::SubjectCore<T> subject;
        T value;
    };

    std::shared_ptr<Core> core_;
};

}  // namespace Norvane::Base
