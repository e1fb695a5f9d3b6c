/*
 * Ties handles and waits to an owner's life, a shared pointer that holds and coroutines watch
 * through weak references.
 */
#include "base/task/Owner.h"

#include <algorithm>

namespace Norvane::Base {

Owner::Owner() : life_(std::make_shared<char>()) {}

Owner::~Owner() { EndLife(); }

void Owner::EndLife()
{
    // The life goes first, so whatever disposing sets off already finds it expired.
    life_.reset();
    for (Hold* hold : std::exchange(holds_, {}))
        hold->handle_.Dispose();
    handles_.Dispose();
}

Hold::Hold(const Owner& owner, Disposable handle) : owner_(owner), life_(owner.GetLife()), handle_(std::move(handle))
{
    if (life_.expired())
        handle_.Dispose();
    else
        owner_.holds_.push_back(this);
}

Hold::~Hold()
{
    // After the life has ended the owner may be gone, so its list must not be touched.
    if (!life_.expired())
        owner_.holds_.erase(std::find(owner_.holds_.begin(), owner_.holds_.end(), this));
}

}  // namespace Norvane::Base
