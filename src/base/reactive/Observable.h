/*
 * Builds streams out of stored subscribe functions, which do nothing until somebody subscribes.
 * Subscribe puts the handlers into a Sink, runs the function with it and returns a handle that
 * ends the sink. An operator returns a new stream whose function subscribes to its source and
 * forwards to the sink it was given, so values and errors travel down the chain while disposal
 * travels up. Operators that look at one value at a time share Lift; those that follow several
 * streams keep the handles in shared objects, because a source may publish or end before its
 * Subscribe has returned.
 */
#pragma once

#include "base/log/Log.h"
#include "base/reactive/Observer.h"
#include "base/task/Task.h"

#include <optional>
#include <tuple>
#include <type_traits>
#include <utility>
#include <vector>

namespace Norvane::Base {

/// An event that carries nothing.
struct Unit {
    // All units are equal, so DistinctUntilChanged lets only the first one through.
    bool operator==(const Unit&) const = default;
};

class StreamEndedException : public Exception {
public:
    StreamEndedException() : Exception(QStringLiteral("the stream ended without a value")) {}
};

template <class T>
struct Pair {
    T previous;
    T current;
};

/// A stream of values that others publish. Copies are the same stream; each subscription runs by itself.
///
/// Subscribe with `SafeSubscribe`: an exception in the handler is logged and the subscription lives on. The returned
/// handle ends the subscription with itself; give it to an Owner (`Own`).
template <class T>
class Observable {
public:
    using Value = T;
    using SinkPtr = std::shared_ptr<Detail::Sink<T>>;
    using SubscribeFunction = std::function<Disposable(const SinkPtr&)>;

    // Ends at once for each subscriber; CatchIgnore uses it to turn an error into a plain end.
    Observable()
        : Observable([](const SinkPtr& sink) {
              sink->Complete();
              return Disposable();
          })
    {
    }
    explicit Observable(SubscribeFunction subscribe)
        : subscribe_(std::make_shared<const SubscribeFunction>(std::move(subscribe)))
    {
    }

    // ---- subscribing

    Disposable Subscribe(Observer<T> observer) const
    {
        // The returned handle holds the sink weakly and nothing else here keeps it. A subscribe
        // function must therefore hold on to the sink for as long as it wants to publish; when it
        // lets go, the handlers are destroyed.
        const auto sink = std::make_shared<Detail::Sink<T>>(std::move(observer));
        // The function may publish, and even end the sink, before it returns, as in
        // StartWith(x).Take(1). SetSource then drops the handle it is given, which ends the
        // source.
        sink->SetSource((*subscribe_)(sink));
        return Disposable([weak = std::weak_ptr(sink)] {  // only the source keeps the handlers alive
            if (const auto alive = weak.lock())
                alive->End();
        });
    }

    template <class Next>
    Disposable SafeSubscribe(Next next, std::function<void(const std::exception_ptr&)> error = {},
                             std::function<void()> completed = {}) const
    {
        // Only the value handler is guarded; error and completed are passed on as they are.
        // Without an error handler the sink writes the error to the log. A handler that takes no
        // argument is accepted too, which suits streams of Unit.
        return Subscribe({[next = std::move(next)](const T& value) mutable {
                              try {
                                  if constexpr (std::is_invocable_v<Next&, const T&>)
                                      next(value);
                                  else
                                      next();
                              } catch (...) {
                                  Log::Exception(std::current_exception());
                              }
                          },
                          std::move(error), std::move(completed)});
    }

    /// The first value; fails with the stream's error, or with StreamEndedException when it ends empty.
    Task<T> AsTask() const
    {
        auto source = std::make_optional<TaskCompletionSource<T>>();
        const Task<T> first = source->GetTask();
        // After a value Take(1) also completes, so the last handler runs as well; this relies on
        // the first outcome of the task being the one that stands. The subscription is a local of
        // the coroutine and so lasts until the awaited task has ended.
        const Disposable subscription =
            Take(1).Subscribe({[source = *source](const T& value) { source.TrySetResult(value); },
                               [source = *source](const std::exception_ptr& error) { source.TrySetException(error); },
                               [source = *source] { source.TrySetException(StreamEndedException()); }});
        source.reset();  // only the stream can end the task now: it fails when the stream's publisher is gone
        co_return co_await first;
    }

    /// What a new subscriber would get at once; nothing when he would have to wait.
    std::optional<T> Latest() const
    {
        std::optional<T> latest;
        // Only what arrives during the call counts, and the last of several values wins. The
        // handle ends on return, so the handler cannot be called later with a reference to a
        // variable that is gone. An error at this point is logged, not thrown.
        const Disposable now = SafeSubscribe([&latest](const T& value) { latest.emplace(value); });
        return latest;
    }

    // ---- values

    template <class Map>
    auto Select(Map map) const
    {
        using U = std::decay_t<std::invoke_result_t<Map&, const T&>>;
        // An exception from the map does not become an error of the stream: it goes back up to
        // whatever called Next. The same holds for the predicates and other steps given to Lift.
        return Lift<U>(
            [map = std::move(map)](const T& value, Detail::Sink<U>& sink) mutable { sink.Next(map(value)); });
    }

    template <class Predicate>
    Observable Where(Predicate predicate) const
    {
        return Lift<T>([predicate = std::move(predicate)](const T& value, Detail::Sink<T>& sink) mutable {
            if (predicate(value))
                sink.Next(value);
        });
    }

    /// Drops absent values (null pointers, empty optionals). Plain values all pass.
    Observable WhereNonNull() const
    {
        return Where([](const T& value) {
            // The test is chosen by the type at compile time: whatever compares with nullptr is
            // tested that way, and has_value is tried only after that.
            if constexpr (requires { value == nullptr; })
                return !(value == nullptr);
            else if constexpr (requires { value.has_value(); })
                return value.has_value();
            else
                return true;
        });
    }

    Observable Skip(int count) const
    {
        // The count belongs to one subscription. Skip(2) on 5, 6, 7 uses it up on 5 and 6 and
        // passes 7.
        return Lift<T>([count](const T& value, Detail::Sink<T>& sink) mutable {
            if (count > 0)
                --count;
            else
                sink.Next(value);
        });
    }

    Observable Take(int count) const
    {
        return Lift<T>([count](const T& value, Detail::Sink<T>& sink) mutable {
            if (count-- <= 0)
                return;
            // Has to be settled before Next, because the handler may make the source publish
            // again. With Take(1) such a nested value brings count from 0 to -1, and a test made
            // after Next would miss the end.
            const bool last = count == 0;
            sink.Next(value);
            if (last)
                sink.Complete();
        });
    }

    /// Ends, without passing it on, at the first value that fails the test.
    template <class Predicate>
    Observable TakeWhile(Predicate predicate) const
    {
        return Lift<T>([predicate = std::move(predicate)](const T& value, Detail::Sink<T>& sink) mutable {
            if (predicate(value))
                sink.Next(value);
            else
                sink.Complete();
        });
    }

    Observable DistinctUntilChanged() const
    {
        // Compares with the last value passed on, not with all earlier ones: 1, 1, 2, 1 gives 1,
        // 2, 1. For pointers the address decides, so a record changed in place and published again
        // is dropped.
        return Lift<T>([last = std::optional<T>()](const T& value, Detail::Sink<T>& sink) mutable {
            if (last && *last == value)
                return;
            // Stored before Next, so that a value published from within the handler is compared
            // with this one.
            last = value;
            sink.Next(value);
        });
    }

    Observable<Pair<T>> Pairwise() const
    {
        return Lift<Pair<T>>([last = std::optional<T>()](const T& value, Detail::Sink<Pair<T>>& sink) mutable {
            // The first value only fills last, so 1, 2, 3 gives (1, 2) and (2, 3). The condition
            // asks whether there was a previous value, not whether that value is true.
            if (const std::optional<T> previous = std::exchange(last, value))
                sink.Next({*previous, value});
        });
    }

    Observable StartWith(T first) const
    {
        return Observable([source = *this, first = std::move(first)](const SinkPtr& sink) {
            // Comes before the subscription, since the source may publish at once and its values
            // must follow the first one.
            sink->Next(first);
            return source.SubscribeTo(sink);
        });
    }

    Observable<Unit> AsUnit() const
    {
        return Select([](const T&) { return Unit(); });
    }

    // ---- streams of streams

    /// Follows only the latest inner stream.
    template <class Map>
    auto SelectSwitch(Map map) const
    {
        using Inner = std::decay_t<std::invoke_result_t<Map&, const T&>>;
        using U = typename Inner::Value;
        // Neither the end of the source nor that of an inner stream is passed on: the result ends
        // by an error or by its handle. An inner stream therefore goes on after the source has
        // ended.
        return Observable<U>([source = *this, map = std::move(map)](const auto& sink) {
            auto inner = std::make_shared<Disposable>();
            auto outer = std::make_shared<Disposable>(source.Subscribe(
                {[sink, inner, map = map](const T& value) mutable {
                     // Assigning the new handle would end the old stream too, but only after map
                     // and the new Subscribe had run; until then its values would mix with the new
                     // ones.
                     inner->Dispose();
                     *inner = map(value).Subscribe({[sink](const U& item) { sink->Next(item); },
                                                    [sink](const std::exception_ptr& error) { sink->Error(error); },
                                                    {}});
                 },
                 [sink](const std::exception_ptr& error) { sink->Error(error); },
                 {}}));
            return Disposable([inner, outer] {
                // The source goes first, so that it cannot start another inner stream after the
                // current one has been ended.
                outer->Dispose();
                inner->Dispose();
            });
        });
    }

    // ---- ends

    /// Goes on with the next stream when this one ends.
    Observable Concat(const Observable& next) const
    {
        return Observable([source = *this, next](const SinkPtr& sink) {
            // Made before the source is subscribed to, since a source that ends at once starts the
            // next stream while first does not exist yet. Until then it is empty and disposing it
            // does nothing. An error of the source goes to the sink, and the next stream is never
            // started.
            auto second = std::make_shared<Disposable>();
            auto first = std::make_shared<Disposable>(
                source.Subscribe({[sink](const T& value) { sink->Next(value); },
                                  [sink](const std::exception_ptr& error) { sink->Error(error); },
                                  [sink, next, second] { *second = next.SubscribeTo(sink); }}));
            return Disposable([first, second] {
                first->Dispose();
                second->Dispose();
            });
        });
    }

    /// Replaces an error of the given kind by the stream that the handler returns for it.
    template <class Error, class Handler>
    Observable Catch(Handler handler) const
    {
        return Observable([source = *this, handler = std::move(handler)](const SinkPtr& sink) {
            auto second = std::make_shared<Disposable>();
            auto first = std::make_shared<Disposable>(
                source.Subscribe({[sink](const T& value) { sink->Next(value); },
                                  [sink, handler, second](const std::exception_ptr& error) {
                                      try {
                                          // Throwing it again is how the type is found out; types
                                          // derived from Error match as well.
                                          std::rethrow_exception(error);
                                      } catch (const Error& known) {
                                          // The reference is good only inside this block, so a
                                          // stream that needs the error later has to copy it.
                                          // Errors of the replacement go straight to the sink and
                                          // do not come back to this handler.
                                          const Observable replacement = handler(known);
                                          *second = replacement.SubscribeTo(sink);
                                      } catch (...) {
                                          // Passes the original pointer on, so an outer Catch can
                                          // still tell the type.
                                          sink->Error(error);
                                      }
                                  },
                                  [sink] { sink->Complete(); }}));
            return Disposable([first, second] {
                first->Dispose();
                second->Dispose();
            });
        });
    }

    template <class First, class Second, class Handler>
    Observable CatchEither(Handler handler) const
    {
        // The second Catch lies around the first, so it also takes a Second with which the
        // replacement for a First fails.
        return Catch<First>(handler).template Catch<Second>(handler);
    }

    /// Errors of these kinds end the stream quietly.
    template <class... Errors>
    Observable CatchIgnore() const
    {
        // Wraps the stream once for each type, in the order given; with no types the stream comes
        // back as it was.
        Observable result = *this;
        ((result = result.template Catch<Errors>([](const Errors&) { return Observable(); })), ...);
        return result;
    }

    /// Runs the subscription for a sink that already exists: for writing operators.
    Disposable SubscribeTo(const SinkPtr& sink) const
    {
        // The handle is not attached to the sink. The caller must return it from its subscribe
        // function or store it, because dropping it stops the forwarding.
        return Subscribe({[sink](const T& value) { sink->Next(value); },
                          [sink](const std::exception_ptr& error) { sink->Error(error); },
                          [sink] { sink->Complete(); }});
    }

private:
    /// A stream made by looking at one value after the other; each subscription has its own copy of the step's state.
    template <class U, class Step>
    Observable<U> Lift(Step step) const
    {
        return Observable<U>([source = *this, step = std::move(step)](const auto& sink) {
            // The outer lambda is shared by all copies of the stream, so the step is copied here
            // for each subscription. Two subscribers to the same Take(2) get two values each.
            return source.Subscribe({[sink, step = step](const T& value) mutable { step(value, *sink); },
                                     [sink](const std::exception_ptr& error) { sink->Error(error); },
                                     [sink] { sink->Complete(); }});
        });
    }

    std::shared_ptr<const SubscribeFunction> subscribe_;
};

/// The values of all streams as they come.
template <class T>
Observable<T> Merge(std::vector<Observable<T>> sources)
{
    return Observable<T>([sources = std::move(sources)](const auto& sink) {
        auto handles = std::make_shared<CompositeDisposable>();
        // Starts at the full number before the first subscription. Counting up inside the loop
        // would let a first source that ends at once complete the result before the others were
        // heard.
        auto open = std::make_shared<std::size_t>(sources.size());
        for (const Observable<T>& source : sources) {
            handles->Add(source.Subscribe({[sink](const T& value) { sink->Next(value); },
                                           [sink](const std::exception_ptr& error) { sink->Error(error); },
                                           [sink, open] {
                                               if (--*open == 0)
                                                   sink->Complete();
                                           }}));
        }
        // The sink keeps this handle as its source, so an error of one stream ends the
        // subscriptions to the others.
        return Disposable([handles] { handles->Dispose(); });
    });
}

/// The latest value of each stream whenever one of them publishes, from when all have.
template <class... T>
Observable<std::tuple<T...>> CombineLatest(const Observable<T>&... sources)
{
    return Observable<std::tuple<T...>>([streams = std::tuple(sources...)](const auto& sink) {
        // Holds an empty place for each stream that has not published yet. If the first gives 1
        // nothing is passed on; when the second gives 10 the result is (1, 10), and a 2 from the
        // first then gives (2, 10). A stream that has ended keeps its last value in use.
        auto latest = std::make_shared<std::tuple<std::optional<T>...>>();
        auto handles = std::make_shared<CompositeDisposable>();
        auto publish = [sink, latest] {
            std::apply(
                [&sink](const auto&... value) {
                    if ((value.has_value() && ...))
                        sink->Next(std::tuple<T...>(*value...));
                },
                *latest);
        };
        // Subscribes from left to right. Streams that publish at once, such as two behavior
        // subjects, therefore give one tuple at the start and not two.
        [&]<std::size_t... I>(std::index_sequence<I...>)
        {
            (handles->Add(
                 std::get<I>(streams).Subscribe({[latest, publish](const T& value) {
                                                     // Must come before publish, which reads the shared
                                                     // tuple and hands out a copy of the values in it.
                                                     std::get<I>(*latest) = value;
                                                     publish();
                                                 },
                                                 [sink](const std::exception_ptr& error) { sink->Error(error); },
                                                 {}})),
             ...);
        }
        (std::index_sequence_for<T...>());
        return Disposable([handles] { handles->Dispose(); });
    });
}

}  // namespace Norvane::Base
