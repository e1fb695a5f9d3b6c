#pragma once

#include "base/task/Task.h"

#include <QString>

namespace Norvane::Domain::GameSetup::StateMachine {

/// One stay in a state. A step that a state does not provide throws a NotImplementedInStateException: there is
/// nothing to do.
class AsyncState : public Base::Owner {
public:
    AsyncState(QString name, int timeout) : stateName(std::move(name)), timeoutMs(timeout) {}
    virtual ~AsyncState() = default;

    const QString stateName;
    /// From the end of the entry; below 1 there is none.
    int timeoutMs;

    /// Which kind of machine it belongs to, for the log.
    virtual QString Kind() const = 0;

    virtual Base::Task<> OnEnter();
    virtual Base::Task<> OnExit();
    virtual Base::Task<> OnTimeout();
    /// The entry has failed, within a transition. The machine stays in this state.
    virtual Base::Task<> OnError(std::exception_ptr error);
};

}  // namespace Norvane::Domain::GameSetup::StateMachine
