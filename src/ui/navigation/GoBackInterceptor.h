#pragma once

#include "base/task/Task.h"
#include "ui/navigation/Path.h"

#include <any>
#include <optional>

namespace Norvane::UI::Navigation {

/// What a screen makes of the back key.
struct InterceptorResult {
    bool success = false;      ///< the player may leave
    std::optional<Path> path;  ///< and goes here instead of one step back
    std::any payload;
    bool navigateToLastSavedState = false;  ///< or back to where he was before, if that is known
};

/// Decides what "back" means on a screen: ask first, undo what the screen has started, or go somewhere else.
class GoBackInterceptor {
public:
    virtual ~GoBackInterceptor() = default;
    virtual Base::Task<InterceptorResult> Execute() = 0;
    /// Ends a pending `Execute` without success.
    virtual void Cancel() = 0;
};

}  // namespace Norvane::UI::Navigation
