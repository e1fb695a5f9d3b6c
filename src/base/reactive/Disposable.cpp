#include "base/reactive/Disposable.h"

namespace Norvane::Base {

Disposable& Disposable::operator=(Disposable&& other) noexcept
{
    if (this != &other) {
        Dispose();
        dispose_ = std::exchange(other.dispose_, nullptr);
    }
    return *this;
}

void Disposable::Dispose()
{
    if (const auto dispose = std::exchange(dispose_, nullptr))
        dispose();
}

void CompositeDisposable::Add(Disposable handle)
{
    if (disposed_)
        return;  // the argument's destructor ends it
    handles_.push_back(std::move(handle));
}

void CompositeDisposable::Clear()
{
    // An ending handle may add or clear; it must find a sound, empty bag.
    const std::vector<Disposable> ended = std::exchange(handles_, {});
}

void CompositeDisposable::Dispose()
{
    disposed_ = true;
    Clear();
}

}  // namespace Norvane::Base
