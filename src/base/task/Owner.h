#pragma once

#include "base/reactive/Disposable.h"

#include <memory>
#include <type_traits>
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
/// Scopes and layouts end the life of what they have made before anything of it goes; see EndsFirst. Who makes an owner
/// by himself, and gives it members that may still publish while they are being destroyed, has it call `EndLife` in its
/// own destructor.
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

/// An owner whose life has ended before the first of its members goes.
template <class T>
class EndsFirst : public T {
public:
    using T::T;
    ~EndsFirst() { this->EndLife(); }
};

/// T as whoever makes it for others should make it.
template <class T>
using Made = std::conditional_t<std::is_convertible_v<T*, Owner*>, EndsFirst<T>, T>;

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
