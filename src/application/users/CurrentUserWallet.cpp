/*
 * Keeps the balance by adding what events tell and replacing it with what answers hold, and orders
 * another fetch where the two may overlap. The number and the count of changes that BeginRequest
 * notes let TakeAnswer drop overtaken answers and notice events that came meanwhile.
 */
#include "application/users/CurrentUserWallet.h"

#include "base/exceptions/Exception.h"

namespace Norvane::Application::Users {

using Domain::Profile::Wallet;

namespace {

constexpr Base::Milliseconds untilEventsRest{1000};
constexpr Base::Milliseconds untilNextAttempt{5000};
/// What has not come by then never does: the connection would have broken.
constexpr Base::Milliseconds longestWayOfEvents{45000};

}  // namespace

void CurrentUserWallet::Add(const Wallet& change)
{
    ++changes_;
    // Before the first answer an unknown balance counts as zero, so the sum is only the change
    // until an answer replaces it.
    const Wallet current = balance_.Value().value_or(Wallet());
    balance_ = Wallet{current.chips + change.chips, current.skippies + change.skippies};
    if (clock_->Now() < aheadOfEventsUntil_)  // this one may have counted twice
        FetchAfter(untilEventsRest);
}

void CurrentUserWallet::TakeAnswer(const Wallet& answer, const Request& request)
{
    if (request.number < newestAnswer_)
        return;
    newestAnswer_ = request.number;
    // With 100 known and 150 answered, the event for the 50 may still come and make it 200. For
    // the next 45 seconds each event therefore orders a fetch.
    if (balance_.Value() != answer)
        aheadOfEventsUntil_ = clock_->Now() + longestWayOfEvents;
    balance_.SetValueAndForceNotify(answer);
    if (request.knownChanges != changes_)  // the answer may or may not have it
        FetchAfter(untilEventsRest);
}

void CurrentUserWallet::FetchAfter(Base::Milliseconds delay)
{
    nextFetch_ = clock_->After(delay, [this] { Fetch().Forget(); });
}

Base::Task<> CurrentUserWallet::Fetch()
{
    const Request request = BeginRequest();
    Balance answer;
    try {
        answer = co_await fetch_();
    } catch (const Base::ApplicationException&) {
        // The balance stays as it was; the next attempt begins a request with a new number.
        FetchAfter(untilNextAttempt);
        co_return;
    }
    if (answer)
        TakeAnswer(*answer, request);
}

}  // namespace Norvane::Application::Users
