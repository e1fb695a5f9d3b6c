#pragma once

#include "domain/core/exceptions/DomainException.h"
#include "domain/notifications/DeviceRegistration.h"
#include "domain/notifications/IPushNotificationService.h"
#include "domain/permissions/PermissionService.h"

namespace Norvane::Domain::Notifications {

/// The player does not want to be notified.
NORVANE_DOMAIN_EXCEPTION(PermissionNotGrantedException)

/// Asks the player whether the device may show notifications, and lets the backend know where to send them.
class EnablePushNotificationsUseCase : public Base::Owner {
public:
    EnablePushNotificationsUseCase(std::shared_ptr<Permissions::PermissionService> permissions,
                                   std::shared_ptr<DeviceRegistration> registration,
                                   std::shared_ptr<IPushNotificationService> push)
        : permissions_(std::move(permissions)), registration_(std::move(registration)), push_(std::move(push))
    {
    }

    /// Fails with a PermissionNotGrantedException.
    Base::Task<> Execute()
    {
        const auto answer = permissions_->PermissionResult.SkipLatestValueOnSubscribe().AsTask();
        permissions_->RequestNotificationPermission();
        const bool isGranted = co_await answer;
        if (!isGranted)
            throw PermissionNotGrantedException();
        push_->InitNotificationChannels();
        registration_->Register().Forget();  // reminders need no line
    }

private:
    std::shared_ptr<Permissions::PermissionService> permissions_;
    std::shared_ptr<DeviceRegistration> registration_;
    std::shared_ptr<IPushNotificationService> push_;
};

}  // namespace Norvane::Domain::Notifications
