#pragma once

#include "base/reactive/ReactiveProperty.h"
#include "base/time/Clock.h"
#include "domain/permissions/INotificationPermission.h"
#include "domain/services/AppLifecycleService.h"

namespace Norvane::Domain::Permissions {

/// Whether the player lets the app post notifications, and the way to ask him.
class PermissionService : public Base::Owner {
public:
    PermissionService(std::shared_ptr<INotificationPermission> permission,
                      std::shared_ptr<Services::AppLifecycleService> lifecycle, std::shared_ptr<Base::Clock> clock);

    void RequestNotificationPermission();
    bool IsPermissionDenied() const;

    /// The answer to a request, told anew after each one.
    Base::ReactiveProperty<bool> PermissionResult{false};
    /// The state now, and again whenever the app comes back to the foreground.
    Base::Observable<bool> GetPushNotificationState() const { return state_; }

private:
    Base::Task<> WaitForAnswer();

    std::shared_ptr<INotificationPermission> permission_;
    std::shared_ptr<Base::Clock> clock_;
    Base::BehaviorSubject<bool> state_{false};
};

}  // namespace Norvane::Domain::Permissions
