#pragma once

#include "base/reactive/Disposable.h"

#include <functional>
#include <memory>

namespace Norvane::Base {

namespace Detail {
struct CancellationState;
}

/// Tells a running operation that its result is no longer wanted. A default token is never cancelled.
class CancellationToken {
public:
    CancellationToken() = default;
    bool IsCancellationRequested() const;

    /// Calls back on cancellation, or at once when that has already happened.
    Disposable Register(std::function<void()> callback) const;

private:
    friend class CancellationTokenSource;
    explicit CancellationToken(std::shared_ptr<Detail::CancellationState> state) : state_(std::move(state)) {}

    std::shared_ptr<Detail::CancellationState> state_;
};

class CancellationTokenSource {
public:
    CancellationTokenSource();
    CancellationToken Token() const { return CancellationToken(state_); }
    void Cancel() const;

private:
    std::shared_ptr<Detail::CancellationState> state_;
};

}  // namespace Norvane::Base
