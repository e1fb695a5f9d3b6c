/*
 * Supplies the default steps of a state. Entry, exit and timeout throw, which the state machine
 * catches as nothing to do, while OnError logs and completes.
 */
#include "domain/gamesetup/statemachine/AsyncState.h"

#include "base/log/Log.h"
#include "domain/gamesetup/statemachine/StateMachineExceptions.h"

namespace Norvane::Domain::GameSetup::StateMachine {

// Not a coroutine: the exception leaves the call itself, not the returned task.
Base::Task<> AsyncState::OnEnter() { throw NotImplementedInStateException(); }
Base::Task<> AsyncState::OnExit() { throw NotImplementedInStateException(); }
Base::Task<> AsyncState::OnTimeout() { throw NotImplementedInStateException(); }

Base::Task<> AsyncState::OnError(std::exception_ptr error)
{
    Base::Log::Warning(QStringLiteral("Something broke in AsyncState: ") + Base::Describe(error));
    return Base::CompletedTask();
}

}  // namespace Norvane::Domain::GameSetup::StateMachine
