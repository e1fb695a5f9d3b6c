/*
 * Runs the callbacks registered on a shared state, in order of registration, when it is cancelled;
 * a token without a state never is.
 */
#include "base/task/Cancellation.h"

#include <map>
#include <utility>

namespace Norvane::Base {

struct Detail::CancellationState {
    bool cancelled = false;
    int next = 0;
    std::map<int, std::function<void()>> callbacks;
};

bool CancellationToken::IsCancellationRequested() const { return state_ && state_->cancelled; }

Disposable CancellationToken::Register(std::function<void()> callback) const
{
    if (!state_)
        return {};
    if (state_->cancelled) {
        callback();
        return {};
    }
    const int id = state_->next++;
    state_->callbacks.emplace(id, std::move(callback));
    return Disposable([state = std::weak_ptr(state_), id] {
        if (const auto alive = state.lock())
            alive->callbacks.erase(id);
    });
}

CancellationTokenSource::CancellationTokenSource() : state_(std::make_shared<Detail::CancellationState>()) {}

void CancellationTokenSource::Cancel() const
{
    // A callback may destroy the source, so the state is held here.
    const auto state = state_;
    // Set first, so a callback registered during the run is called at once.
    state->cancelled = true;
    // Each is taken out before it runs, so it runs once and may drop others still to come.
    while (!state->callbacks.empty())
        state->callbacks.extract(state->callbacks.begin()).mapped()();
}

}  // namespace Norvane::Base
