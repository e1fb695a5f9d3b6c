#pragma once

#include "base/reactive/Disposable.h"

#include <memory>
#include <utility>
#include <vector>

namespace Norvane::Base {

/// Expires when the owner it was taken from is gone.
using Life = std::weak_ptr<const void>;

class Hold;
class Scope;

/// Base of every class that starts asynchronous work or listens to streams.
///
/// A coroutine that is a member function of an Owner never goes on once that owner is gone: when its wait ends, it is
/// unwound where it stands, so `this` is safe after every `co_await`. Subscriptions handed to `Own` end with the owner.
///
/// A class whose members may still publish while they are being destroyed calls `EndLife` in its own destructor.
class Owner {
public:
    Owner();
    Owner(const Owner&) = delete;
    Owner& operator=(const Owner&) = delete;

    Life GetLife() const { return life_; }
    bool IsAlive() const { return life_ != nullptr; }

    /// Keeps a subscription, timer or other handle until the owner ends.
    void Own(Disposable handle) const { handles_.Add(std::move(handle)); }

protected:
    ~Owner();

    /// Ends all subscriptions now; no waiting coroutine of this owner goes on.
    void EndLife();

private:
    friend class Hold;
    friend class Scope;  // it ends the lives of all that it has made

    std::shared_ptr<const void> life_;
    mutable std::vector<Hold*> holds_;
    mutable CompositeDisposable handles_;
};

/// Keeps a handle until its line ends or its owner does, whichever is first: a loader, a silence, a lock.
///
///     const Hold wait(*this, loader_->Show());
class Hold {
public:
    Hold(const Owner& owner, Disposable handle);
    Hold(const Hold&) = delete;
    Hold& operator=(const Hold&) = delete;
    ~Hold();

private:
    friend class Owner;

    const Owner& owner_;
    Life life_;
    Disposable handle_;
};

}  // namespace Norvane::Base
