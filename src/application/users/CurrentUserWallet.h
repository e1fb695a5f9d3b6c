#pragma once

#include "base/reactive/ReactiveProperty.h"
#include "base/time/Clock.h"
#include "domain/profile/Wallet.h"

#include <functional>

namespace Norvane::Application::Users {

/// The signed-in player's balance. The server tells each change by an event, and the whole in its answers; either may
/// come first. So an event adds to the balance, an answer replaces it, and wherever the two may have counted a change
/// twice or not at all, the server is asked once more.
class CurrentUserWallet : public Base::Owner {
public:
    using Balance = std::optional<Domain::Profile::Wallet>;

    /// What was known when the server was asked.
    struct Request {
        int number = 0;  ///< the answer to a later one knows more
        int knownChanges = 0;
    };

    /// `fetch` asks the server for the balance alone.
    CurrentUserWallet(std::shared_ptr<Base::Clock> clock, std::function<Base::Task<Balance>()> fetch)
        : clock_(std::move(clock)), fetch_(std::move(fetch))
    {
    }
    ~CurrentUserWallet() { EndLife(); }

    /// Null until the server has told it.
    const Base::ReactiveProperty<Balance>& Current() const { return balance_; }

    /// Whoever asks the server for something that has the balance in it says so before, and hands over what has come.
    Request BeginRequest() { return {++requests_, changes_}; }
    void TakeAnswer(const Domain::Profile::Wallet& answer, const Request& request);

    /// An event has told of a change.
    void Add(const Domain::Profile::Wallet& change);

private:
    /// Once no more events come.
    void FetchAfter(Base::Milliseconds delay);
    Base::Task<> Fetch();

    std::shared_ptr<Base::Clock> clock_;
    std::function<Base::Task<Balance>()> fetch_;

    Base::ReactiveProperty<Balance> balance_;
    int requests_ = 0;
    int newestAnswer_ = 0;  ///< the number of its request
    int changes_ = 0;       ///< that events have told
    /// Until then events may come whose changes an answer has held.
    Base::Milliseconds aheadOfEventsUntil_{0};
    Base::Disposable nextFetch_;
};

}  // namespace Norvane::Application::Users
