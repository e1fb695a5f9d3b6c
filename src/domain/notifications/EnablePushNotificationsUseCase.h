#pragma once

#include "domain/core/exceptions/DomainException.h"
#include "domain/notifications/IPushRegistration.h"
#include "domain/permissions/PermissionService.h"

namespace Norvane::Domain::Notifications {

/// The player does not want to be notified.
NORVANE_DOMAIN_EXCEPTION(PermissionNotGrantedException)

/// Asks the player whether the device may show notifications, and lets the backend know where to send them.
class EnablePushNotificationsUseCase : public Base::Owner {
public:
    EnablePushNotificationsUseCase(std::shared_ptr<Permissions::PermissionService> permissions,
                                   std::shared_ptr<ICloudMessagingRepository> messaging,
                                   std::shared_ptr<IPushNotificationRepository> registration)
        : permissions_(std::move(permissions)), messaging_(std::move(messaging)), registration_(std::move(registration))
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
        const QString token = co_await messaging_->GetDeviceToken();
        co_await registration_->RegisterDeviceToken(token);
    }

private:
    std::shared_ptr<Permissions::PermissionService> permissions_;
    std::shared_ptr<ICloudMessagingRepository> messaging_;
    std::shared_ptr<IPushNotificationRepository> registration_;
};

}  // namespace Norvane::Domain::Notifications
