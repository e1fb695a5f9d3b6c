/*
 * Settles tasks and lets their waiters go on. Settling resumes each waiting coroutine, or destroys
 * it when it is bound to a life that has expired. An error that was never observed is logged when
 * the last reference to the state goes.
 */
#include "base/task/Task.h"

#include "base/log/Log.h"
#include "base/task/MainThread.h"

namespace Norvane::Base {

namespace Detail {

void Waiter::Resume() const
{
    if (bound && life.expired())
        coroutine.destroy();
    else
        coroutine.resume();
}

TaskStateBase::~TaskStateBase()
{
    if (!error_ || observed_)
        return;
    try {
        std::rethrow_exception(error_);
    } catch (const TaskAbandonedException&) {
        // nobody waited for it, and nobody is left to care
    } catch (...) {
        Log::Exception(error_);
    }
}

void TaskStateBase::RethrowError()
{
    observed_ = true;
    if (error_)
        std::rethrow_exception(error_);
}

void TaskStateBase::AddWaiter(const Waiter& waiter) { waiters_.push_back(waiter); }

void TaskStateBase::Settle()
{
    done_ = true;
    // The list is taken out first, because a resumed waiter runs other code at once, which may
    // reach this state again.
    const std::vector<Waiter> waiters = std::exchange(waiters_, {});
    for (const Waiter& waiter : waiters)
        waiter.Resume();
}

void Abandon(std::shared_ptr<TaskStateBase> state)
{
    // A suspended awaiter keeps a reference in its coroutine's frame, so a count of one means that
    // nobody is waiting.
    if (state.use_count() == 1)
        return;
    MainThread::Post([state = std::move(state)] {
        state->SetError(std::make_exception_ptr(TaskAbandonedException()));
        state->Settle();
    });
}

}  // namespace Detail

Task<> CompletedTask()
{
    const TaskCompletionSource<> source;
    source.TrySetResult();
    return source.GetTask();
}

Finally::~Finally()
{
    if (life_.expired())
        return;
    // An exception that left this destructor would end the program.
    try {
        function_();
    } catch (...) {
        Log::Exception(std::current_exception());
    }
}

}  // namespace Norvane::Base
