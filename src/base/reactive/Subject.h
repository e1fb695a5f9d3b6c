/*
 * Delivers values, and at most one ending, from a publisher to many sinks. Subject and the
 * Observables made from it share one SubjectCore, whose SinkList is replaced on each change and
 * never altered in place. A walk in progress therefore keeps its own snapshot. Once ended, the
 * core holds no sinks and answers new ones with the stored ending.
 */
#pragma once

#include "base/reactive/Observable.h"

namespace Norvane::Base {

namespace Detail {

/// The subscribers of a subject. Publishing walks the list as it stood, so handlers may subscribe and leave.
template <class T>
class SinkList {
public:
    using SinkPtr = std::shared_ptr<Sink<T>>;
    using List = std::vector<SinkPtr>;

    void Add(const SinkPtr& sink)
    {
        List list = *sinks_;
        list.push_back(sink);
        sinks_ = std::make_shared<const List>(std::move(list));
    }
    // A sink taken out during a walk is still in that walk's snapshot; an address that is not in
    // the list changes nothing.
    void Remove(const Sink<T>* sink)
    {
        List list = *sinks_;
        std::erase_if(list, [sink](const SinkPtr& other) { return other.get() == sink; });
        sinks_ = std::make_shared<const List>(std::move(list));
    }
    std::shared_ptr<const List> Get() const { return sinks_; }
    bool IsEmpty() const { return sinks_->empty(); }
    std::shared_ptr<const List> Clear() { return std::exchange(sinks_, std::make_shared<const List>()); }

private:
    std::shared_ptr<const List> sinks_ = std::make_shared<const List>();
};

template <class T>
struct SubjectCore {
    SinkList<T> sinks;
    std::exception_ptr error;
    bool ended = false;

    void Next(const T& value)
    {
        if (ended)
            return;
        for (const auto list = sinks.Get(); const auto& sink : *list)
            sink->Next(value);
    }
    void Error(const std::exception_ptr& reason)
    {
        // The flag goes up before any sink is called, so a handler that ends the subject again
        // gets no further and the first ending stands.
        if (std::exchange(ended, true))
            return;
        // Stored before the walk, so that a handler which subscribes meanwhile is already given
        // the failure.
        error = reason;
        for (const auto list = sinks.Clear(); const auto& sink : *list)
            sink->Error(reason);
    }
    void Complete()
    {
        if (std::exchange(ended, true))
            return;
        for (const auto list = sinks.Clear(); const auto& sink : *list)
            sink->Complete();
    }

    static Disposable Subscribe(const std::shared_ptr<SubjectCore>& core, const std::shared_ptr<Sink<T>>& sink)
    {
        // A failure sets both error and ended, so it has to be looked for first; otherwise late
        // subscribers would see a plain completion.
        if (core->error) {
            sink->Error(core->error);
            return {};
        }
        if (core->ended) {
            sink->Complete();
            return {};
        }
        core->sinks.Add(sink);
        // The weak pointer keeps a subscription from prolonging the core's life; the raw one is
        // only compared, never followed.
        return Disposable([core = std::weak_ptr(core), raw = sink.get()] {
            if (const auto alive = core.lock())
                alive->sinks.Remove(raw);
        });
    }
};

}  // namespace Detail

/// A stream that its owner publishes by hand. After a failure every later subscriber gets that failure.
template <class T = Unit>
class Subject {
public:
    Subject() = default;
    Subject(const Subject&) = delete;
    Subject& operator=(const Subject&) = delete;

    void OnNext(const T& value = T()) const { core_->Next(value); }
    void OnError(const std::exception_ptr& error) const { core_->Error(error); }
    void OnCompleted() const { core_->Complete(); }
    bool HasObservers() const { return !core_->sinks.IsEmpty(); }

    Observable<T> AsObservable() const
    {
        return Observable<T>(
            [core = core_](const auto& sink) { return Detail::SubjectCore<T>::Subscribe(core, sink); });
    }
    operator Observable<T>() const { return AsObservable(); }

    template <class... Handlers>
    Disposable SafeSubscribe(Handlers&&... handlers) const
    {
        return AsObservable().SafeSubscribe(std::forward<Handlers>(handlers)...);
    }

private:
    std::shared_ptr<Detail::SubjectCore<T>> core_ = std::make_shared<Detail::SubjectCore<T>>();
};

}  // namespace Norvane::Base
