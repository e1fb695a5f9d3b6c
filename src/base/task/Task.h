#pragma once

#include "base/exceptions/Exception.h"
#include "base/task/Owner.h"

#include <coroutine>
#include <exception>
#include <memory>
#include <optional>
#include <type_traits>
#include <utility>
#include <vector>

namespace Norvane::Base {

/// What waiters of a task get when whoever should have finished it is gone. That is no failure, and so no Exception: it
/// passes their handlers, and ends whoever does not catch it by its name or as a std::exception.
class TaskAbandonedException : public std::exception {
public:
    const char* what() const noexcept override { return "the task's owner is gone"; }
};

template <class T = void>
class Task;

namespace Detail {

/// A coroutine that waits, and the life that it must not outlive.
struct Waiter {
    std::coroutine_handle<> coroutine;
    Life life;
    bool bound = false;  ///< whether `life` counts

    void Resume() const;
};

class TaskStateBase {
public:
    TaskStateBase() = default;
    TaskStateBase(const TaskStateBase&) = delete;
    TaskStateBase& operator=(const TaskStateBase&) = delete;
    ~TaskStateBase();

    bool IsDone() const { return done_; }
    const std::exception_ptr& Error() const { return error_; }
    void SetError(std::exception_ptr error) { error_ = std::move(error); }
    void RethrowError();
    void MarkObserved() { observed_ = true; }
    void AddWaiter(const Waiter& waiter);

    /// Ends the task with the value or error it holds and resumes its waiters, in order.
    void Settle();

private:
    std::vector<Waiter> waiters_;
    std::exception_ptr error_;
    bool done_ = false;
    bool observed_ = false;
};

template <class T>
struct TaskState : TaskStateBase {
    std::optional<T> value;
};

template <>
struct TaskState<void> : TaskStateBase {
};

/// Fails the unfinished task from the event loop, once the current destructors are through.
void Abandon(std::shared_ptr<TaskStateBase> state);

/// The result of every way to wait for a task; the same for `co_await` in owned and in free coroutines.
template <class T>
class TaskAwaiter {
public:
    TaskAwaiter(std::shared_ptr<TaskState<T>> state, const Life& life, bool bound)
        : state_(std::move(state)), waiter_{{}, life, bound}
    {
    }

    bool await_ready() const { return state_->IsDone() && !(waiter_.bound && waiter_.life.expired()); }

    void await_suspend(std::coroutine_handle<> coroutine)
    {
        waiter_.coroutine = coroutine;
        const Waiter waiter = waiter_;  // this awaiter ends with the coroutine's frame
        state_->MarkObserved();
        if (state_->IsDone())
            waiter.Resume();
        else
            state_->AddWaiter(waiter);
    }

    T await_resume()
    {
        state_->RethrowError();
        if constexpr (!std::is_void_v<T>) {
            if constexpr (std::is_copy_constructible_v<T>)
                return *state_->value;
            else
                return std::move(*state_->value);
        }
    }

private:
    std::shared_ptr<TaskState<T>> state_;
    Waiter waiter_;
};

class TaskPromiseBase {
public:
    TaskPromiseBase() = default;

    template <class First, class... Rest>
    explicit TaskPromiseBase(First& first, Rest&...)
    {
        if constexpr (std::is_base_of_v<Owner, std::remove_cv_t<First>>) {
            life_ = first.GetLife();
            bound_ = true;
        }
    }

    std::suspend_never initial_suspend() const noexcept { return {}; }

    template <class T>
    TaskAwaiter<T> await_transform(const Task<T>& task) const
    {
        return TaskAwaiter<T>(task.state_, life_, bound_);
    }

private:
    Life life_;
    bool bound_ = false;
};

/// At the end of a coroutine: its frame goes first, then its waiters go on.
struct FinalAwaiter {
    bool await_ready() const noexcept { return false; }
    template <class Promise>
    void await_suspend(std::coroutine_handle<Promise> coroutine) const noexcept
    {
        const auto state = std::exchange(coroutine.promise().state, nullptr);
        coroutine.destroy();
        state->Settle();
    }
    void await_resume() const noexcept {}
};

template <class T>
class TaskPromiseCore : public TaskPromiseBase {
public:
    using TaskPromiseBase::TaskPromiseBase;
    TaskPromiseCore(const TaskPromiseCore&) = delete;
    TaskPromiseCore& operator=(const TaskPromiseCore&) = delete;
    ~TaskPromiseCore()
    {
        if (state)
            Abandon(std::move(state));
    }

    Task<T> get_return_object() { return Task<T>(state); }
    void unhandled_exception() { state->SetError(std::current_exception()); }
    FinalAwaiter final_suspend() const noexcept { return {}; }

    std::shared_ptr<TaskState<T>> state = std::make_shared<TaskState<T>>();
};

template <class T>
struct TaskPromise : TaskPromiseCore<T> {
    using TaskPromiseCore<T>::TaskPromiseCore;
    template <class Value>
    void return_value(Value&& value)
    {
        this->state->value.emplace(std::forward<Value>(value));
    }
};

template <>
struct TaskPromise<void> : TaskPromiseCore<void> {
    using TaskPromiseCore<void>::TaskPromiseCore;
    void return_void() const {}
};

}  // namespace Detail

/// An operation that has started and ends once, with a value or an error. Copies share it; any number may await it.
///
/// A coroutine runs at once up to its first wait, and goes on synchronously when what it awaits is finished. Take
/// coroutine parameters by value: references may be gone after the first wait. A failure that nobody awaits is logged.
template <class T>
class [[nodiscard]] Task {
public:
    using Value = T;
    using promise_type = Detail::TaskPromise<T>;

    explicit Task(std::shared_ptr<Detail::TaskState<T>> state) : state_(std::move(state)) {}

    bool IsCompleted() const { return state_->IsDone(); }
    bool IsFaulted() const { return IsCompleted() && state_->Error(); }

    /// The finished task's value; fails with the task's error.
    T Result() const
    {
        if (!IsCompleted())
            throw ArgumentException(QStringLiteral("the task has not finished"));
        return Detail::TaskAwaiter<T>(state_, {}, false).await_resume();
    }

    /// States that nobody will await the task: a failure goes to the log.
    void Forget() const {}

private:
    friend class Detail::TaskPromiseBase;

    std::shared_ptr<Detail::TaskState<T>> state_;
};

/// Ends a task by hand. Copies end the same task, and only the first end counts. When the last copy goes without
/// having ended it, the waiters get a TaskAbandonedException.
template <class T = void>
class TaskCompletionSource {
public:
    TaskCompletionSource() : core_(std::make_shared<Core>()) {}

    Task<T> GetTask() const { return Task<T>(core_->state); }
    bool IsCompleted() const { return core_->state->IsDone(); }

    template <class... Value>
    bool TrySetResult(Value&&... value) const
    {
        if (IsCompleted())
            return false;
        if constexpr (!std::is_void_v<T>)
            core_->state->value.emplace(std::forward<Value>(value)...);
        return Settle();
    }

    bool TrySetException(std::exception_ptr error) const
    {
        if (IsCompleted())
            return false;
        core_->state->SetError(std::move(error));
        return Settle();
    }

    template <class Error>
    bool TrySetException(const Error& error) const requires std::is_base_of_v<std::exception, Error>
    {
        return TrySetException(std::make_exception_ptr(error));
    }

private:
    struct Core {
        std::shared_ptr<Detail::TaskState<T>> state = std::make_shared<Detail::TaskState<T>>();
        ~Core()
        {
            if (!state->IsDone())
                Detail::Abandon(std::move(state));
        }
    };

    bool Settle() const
    {
        const auto state = core_->state;  // a waiter may drop this source
        state->Settle();
        return true;
    }

    std::shared_ptr<Core> core_;
};

Task<> CompletedTask();

template <class T>
Task<std::decay_t<T>> CompletedTask(T&& value)
{
    const TaskCompletionSource<std::decay_t<T>> source;
    source.TrySetResult(std::forward<T>(value));
    return source.GetTask();
}

/// Runs a function at the end of a scope, however it ends; not when the given owner is gone by then.
class Finally {
public:
    template <class Function>
    Finally(const Owner& owner, Function function) : life_(owner.GetLife()), function_(std::move(function))
    {
    }
    Finally(const Finally&) = delete;
    Finally& operator=(const Finally&) = delete;
    ~Finally();

private:
    Life life_;
    std::function<void()> function_;
};

}  // namespace Norvane::Base
