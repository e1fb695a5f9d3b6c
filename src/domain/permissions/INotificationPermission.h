#pragma once

namespace Norvane::Domain::Permissions {

enum class PermissionStatus {
    NotRequested,
    Allowed,
    Denied,
    DeniedDontAskAgain,
    RequestPending,
    NotificationsBlockedForApp
};

/// The device's permission to post notifications.
class INotificationPermission {
public:
    virtual ~INotificationPermission() = default;
    virtual PermissionStatus Status() const = 0;
    /// Asks the player, where needed; `RequestStatus` is RequestPending until he has answered.
    virtual void Request() = 0;
    virtual PermissionStatus RequestStatus() const = 0;
};

}  // namespace Norvane::Domain::Permissions
