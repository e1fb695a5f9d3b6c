#pragma once

#include "base/reactive/Subject.h"
#include "base/time/Clock.h"
#include "domain/gamesetup/statemachine/AsyncState.h"

#include <deque>

namespace Norvane::Domain::GameSetup::StateMachine {

/// An allowed way from one state to another. An empty name stands for every state.
struct Transition {
    QString from;
    QString to;
};

/// How a machine is set up; the Builder fills it.
struct StateMachineSetup {
    std::function<std::shared_ptr<AsyncState>(const QString&)> createState;
    std::vector<Transition> transitions;
    QString initialState;
    QString oid;                      ///< an id for messages
    std::weak_ptr<const void> owner;  ///< kept alive while the machine changes its state
};

/// What all machines do, whatever their states are. See AsyncStateMachine.
class AsyncStateMachineCore : public Base::Owner {
public:
    AsyncStateMachineCore(std::shared_ptr<Base::Clock> clock, StateMachineSetup setup);

    /// Enters the initial state.
    Base::Task<> Start();

    /// Ends when the state has been entered. While another change is on its way the request waits for its turn, and
    /// this ends at once. An entry that fails is logged: the machine is in the new state all the same.
    Base::Task<> To(QString stateName);

    /// Ends when no change is on its way and none is waiting.
    Base::Task<> PendingTransition() const;

    bool IsInState(const QString& stateName) const { return currentState_->stateName == stateName; }
    void ClearCurrentStateTimeout() { timeout_.Dispose(); }

    /// From now on requests do nothing. A change that is on its way comes to its end.
    void Destroy();

    /// The names of the states left and entered.
    Base::Observable<Base::Pair<QString>> OnTransition() const { return onTransition_; }
    Base::Observable<QString> OnEnter() const { return onEnter_; }
    Base::Observable<QString> OnTimeout() const { return onTimeout_; }

protected:
    std::shared_ptr<AsyncState> currentState_;

private:
    Base::Task<> CarryOut(QString stateName);
    Base::Task<> ChangeState(QString stateName);
    Base::Task<> Enter(std::shared_ptr<AsyncState> state);
    Base::Task<> TimeOut(std::shared_ptr<AsyncState> state);

    std::shared_ptr<Base::Clock> clock_;
    StateMachineSetup setup_;
    std::optional<Base::TaskCompletionSource<>> pending_;  ///< while a change is on its way
    std::deque<QString> requests_;
    Base::Disposable timeout_;
    bool destroyed_ = false;
    Base::Subject<Base::Pair<QString>> onTransition_;
    Base::Subject<QString> onEnter_;
    Base::Subject<QString> onTimeout_;
};

/// Moves an object through named states whose entries and exits take their time. Requests are carried out one after
/// the other, in their order; each entry gets a new state object.
template <class State>
class AsyncStateMachine : public AsyncStateMachineCore {
public:
    using AsyncStateMachineCore::AsyncStateMachineCore;
    std::shared_ptr<State> CurrentState() const { return std::static_pointer_cast<State>(currentState_); }
};

/// Sets up a machine: `Builder<State>(create).SetInitialState("a").From("a").To({"b", "c"}).FromAny().To({"a"})`.
template <class State>
class Builder {
public:
    class TransitionBuilder {
    public:
        TransitionBuilder(Builder& builder, QString from) : builder_(builder), from_(std::move(from)) {}
        Builder& To(const std::vector<QString>& names)
        {
            for (const QString& name : names)
                builder_.setup_.transitions.push_back({from_, name});
            return builder_;
        }
        Builder& ToAny() { return To({QString()}); }

    private:
        Builder& builder_;
        QString from_;
    };

    explicit Builder(std::function<std::shared_ptr<State>(const QString&)> createState)
    {
        setup_.createState = std::move(createState);
    }
    Builder& SetInitialState(const QString& name)
    {
        setup_.initialState = name;
        return *this;
    }
    Builder& SetOid(const QString& oid)
    {
        setup_.oid = oid;
        return *this;
    }
    Builder& SetOwner(std::weak_ptr<const void> owner)
    {
        setup_.owner = std::move(owner);
        return *this;
    }
    TransitionBuilder From(const QString& name) { return {*this, name}; }
    TransitionBuilder FromAny() { return {*this, QString()}; }

    std::unique_ptr<AsyncStateMachine<State>> Build(std::shared_ptr<Base::Clock> clock) const
    {
        return std::make_unique<AsyncStateMachine<State>>(std::move(clock), setup_);
    }

private:
    StateMachineSetup setup_;
};

}  // namespace Norvane::Domain::GameSetup::StateMachine
