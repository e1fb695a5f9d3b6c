#pragma once

#include "base/task/Task.h"
#include "ui/navigation/Path.h"
#include "ui/navigation/Place.h"

#include <any>
#include <optional>

namespace Norvane::UI::Navigation {

/// What a screen makes of the back key.
struct InterceptorResult {
    bool success = false;      ///< the player may leave
    std::optional<Path> path;  ///< and goes here instead of one step back
    std::any payload;
    bool navigateToLastSavedState = false;  ///< or back to where he was before, if that is known

    template <class Payload>
    static InterceptorResult To(const Place<Payload>& place, std::type_identity_t<Payload> payload)
    {
        InterceptorResult result = To(Place<>{place.path});
        result.payload = std::move(payload);
        return result;
    }
    static InterceptorResult To(const Place<>& place)
    {
        InterceptorResult result;
        result.success = true;
        result.path = Navigation::Path(place.Path());
        return result;
    }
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
