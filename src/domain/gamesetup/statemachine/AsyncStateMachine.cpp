/*
 * Runs state changes one at a time. To starts a change or queues it, CarryOut performs it through
 * ChangeState and then takes the next request, and Enter runs the entry and sets the timeout. The
 * optional pending_ marks the machine as busy from the first request until the queue is empty.
 * Refused changes throw, while failed entries go to the new state's OnError.
 */
#include "domain/gamesetup/statemachine/AsyncStateMachine.h"

#include "domain/gamesetup/statemachine/StateMachineExceptions.h"

#include <algorithm>

namespace Norvane::Domain::GameSetup::StateMachine {

AsyncStateMachineCore::AsyncStateMachineCore(std::shared_ptr<Base::Clock> clock, StateMachineSetup setup)
    : clock_(std::move(clock)), setup_(std::move(setup))
{
    if (!setup_.initialState.isEmpty())
        currentState_ = setup_.createState(setup_.initialState);
}

Base::Task<> AsyncStateMachineCore::Start()
{
    // The local pointer keeps the owner alive until this coroutine ends.
    const auto owner = setup_.owner.lock();
    if (!currentState_)
        throw NoInitialStateException(setup_.oid + QStringLiteral(" has no initial state!"));
    // The first entry checks no rule and publishes nothing, and its failure goes to the caller
    // instead of OnError.
    co_await Enter(currentState_);
}

Base::Task<> AsyncStateMachineCore::To(QString stateName)
{
    if (destroyed_)
        co_return;
    // If "b" is requested while the change to "a" runs, "b" is queued and this call ends before
    // "b" is entered.
    if (pending_) {
        requests_.push_back(stateName);
        co_return;
    }
    pending_.emplace();
    co_await CarryOut(stateName);
}

Base::Task<> AsyncStateMachineCore::PendingTransition() const
{
    // A loop, because a new request may have made the machine busy again before this coroutine
    // resumes.
    while (pending_)
        co_await pending_->GetTask();
}

void AsyncStateMachineCore::Destroy()
{
    destroyed_ = true;
    requests_.clear();
    ClearCurrentStateTimeout();
}

/// Carries out one request and starts the next.
Base::Task<> AsyncStateMachineCore::CarryOut(QString stateName)
{
    const auto owner = setup_.owner.lock();
    std::exception_ptr refusal;
    try {
        co_await ChangeState(stateName);
    } catch (...) {
        // Kept until the next request is started, so that a refused change does not block the
        // queue.
        refusal = std::current_exception();
    }
    if (requests_.empty()) {
        // Emptied before the task completes, so that whoever resumes finds the machine free for a
        // new request.
        const auto pending = std::exchange(pending_, std::nullopt);
        pending->TrySetResult();
    } else {
        const QString next = requests_.front();
        requests_.pop_front();
        // The caller of a queued request has long gone on, so a refusal of it cannot reach him.
        CarryOut(next).Forget();
    }
    if (refusal)
        std::rethrow_exception(refusal);
}

Base::Task<> AsyncStateMachineCore::ChangeState(QString stateName)
{
    const auto previous = currentState_;
    // One matching rule is enough. A rule from "" to "a" allows "a" from every state.
    const bool allowed = std::any_of(setup_.transitions.begin(), setup_.transitions.end(), [&](const Transition& rule) {
        return (rule.from.isEmpty() || rule.from == previous->stateName) && (rule.to.isEmpty() || rule.to == stateName);
    });
    // Both checks come before the exit, so a refused change leaves the current state and its
    // timeout untouched.
    if (!allowed)
        throw ForbiddenStateTransitionException(setup_.oid, previous->stateName, stateName);
    const auto next = setup_.createState(stateName);
    if (!next)
        throw TransitionFailedException(QStringLiteral("Missing or invalid state ") + stateName);

    Base::Log::Info(
        QStringLiteral("%1 Transitioning from %2 to %3").arg(previous->Kind(), previous->stateName, stateName));
    try {
        // A failing exit does not stop the change: it is logged at most.
        co_await previous->OnExit();
    } catch (const NotImplementedInStateException&) {
    } catch (const std::exception& error) {
        Base::Log::Warning(
            QStringLiteral("Exit failed in transition from %1: %2").arg(previous->stateName, Base::Describe(error)));
    }
    // A new state without a timeout would not replace the old timer, which could then fire for a
    // state already left.
    ClearCurrentStateTimeout();
    currentState_ = next;

    // The failure is carried out of the handler because C++ allows no co_await inside a catch
    // block.
    std::exception_ptr failure;
    try {
        co_await Enter(next);
    } catch (...) {
        failure = std::current_exception();
    }
    if (failure) {
        Base::Log::Warning(
            QStringLiteral("Entry failed in transition to %1: %2").arg(stateName, Base::Describe(failure)));
        co_await next->OnError(failure);
        // The new state stays current, but neither its entry nor the transition is published.
        co_return;
    }
    Base::Log::Info(QStringLiteral("%1 Transition Completed: %2").arg(previous->Kind(), stateName));
    onEnter_.OnNext(stateName);
    onTransition_.OnNext({previous->stateName, stateName});
}

Base::Task<> AsyncStateMachineCore::Enter(std::shared_ptr<AsyncState> state)
{
    try {
        co_await state->OnEnter();
    } catch (const NotImplementedInStateException&) {
        Base::Log::Info(QStringLiteral("OnEnter is not implemented for ") + state->stateName);
    }
    // The state may have been replaced or the machine destroyed during the entry, and then no
    // timer may start. A timeoutMs of 5000 counts from here, and 0 sets none.
    if (state->timeoutMs < 1 || state != currentState_ || destroyed_)
        co_return;
    timeout_ = clock_->After(Base::Milliseconds(state->timeoutMs), [this, state] { TimeOut(state).Forget(); });
}

Base::Task<> AsyncStateMachineCore::TimeOut(std::shared_ptr<AsyncState> state)
{
    const auto owner = setup_.owner.lock();
    Base::Log::Info(state->stateName + QStringLiteral(" has timed out"));
    try {
        co_await state->OnTimeout();
    } catch (const NotImplementedInStateException&) {
        Base::Log::Info(QStringLiteral("OnTimeout is not implemented for ") + state->stateName);
        // A state without a timeout step publishes no timeout either.
        co_return;
    }
    onTimeout_.OnNext(state->stateName);
}

}  // namespace Norvane::Domain::GameSetup::StateMachine
