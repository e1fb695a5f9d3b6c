#pragma once

#include "base/reactive/Subject.h"

namespace Norvane::Domain::Services {

/// Follows the application into the background and back.
class AppLifecycleService {
public:
    void SetPaused(bool isPaused)
    {
        isPaused_ = isPaused;
        onPause_.OnNext(isPaused);
    }
    bool IsPaused() const { return isPaused_; }

    /// On a desktop the game goes on beside what the player is looking at.
    void SetInFront(bool isInFront) { isInFront_ = isInFront; }
    bool IsInFront() const { return isInFront_ && !isPaused_; }

    /// True when the application goes to the background, false when it returns.
    Base::Observable<bool> OnPause() const { return onPause_; }

private:
    bool isPaused_ = false;
    bool isInFront_ = true;
    Base::Subject<bool> onPause_;
};

}  // namespace Norvane::Domain::Services
