#pragma once

#include "base/exceptions/Exception.h"

namespace Norvane::Domain::GameSetup::StateMachine {

/// A state has no answer to what it was asked. Whoever asked has one of his own.
class NotImplementedInStateException : public Base::Exception {
public:
    using Exception::Exception;
};

class AsyncStateMachineException : public Base::Exception {
public:
    using Exception::Exception;
};

class NoInitialStateException : public AsyncStateMachineException {
public:
    using AsyncStateMachineException::AsyncStateMachineException;
};

/// There is no state of that name.
class InvalidStateException : public AsyncStateMachineException {
public:
    using AsyncStateMachineException::AsyncStateMachineException;
};

class TransitionFailedException : public AsyncStateMachineException {
public:
    using AsyncStateMachineException::AsyncStateMachineException;
};

class ForbiddenStateTransitionException : public AsyncStateMachineException {
public:
    ForbiddenStateTransitionException(const QString& oid, const QString& from, const QString& to)
        : AsyncStateMachineException(QStringLiteral("Cannot transition from %1 to %2").arg(from, to)),
          Oid(oid),
          From(from),
          To(to)
    {
    }
    QString Oid;  ///< whose machine it is; may be empty
    QString From;
    QString To;
};

}  // namespace Norvane::Domain::GameSetup::StateMachine
