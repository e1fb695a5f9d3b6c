#pragma once

#include "domain/deeplink/DeepLink.h"
#include "domain/notifications/PushNotification.h"

namespace Norvane::Domain::Notifications {

/// The device's own notifications.
class IPushNotificationService {
public:
    virtual ~IPushNotificationService() = default;
    virtual bool IsPermissionGranted() const = 0;
    /// The device's own settings for this game.
    virtual void OpenNotificationSettings() = 0;
    virtual bool IsNotificationScheduled(int id) const = 0;
    virtual void ScheduleNotification(const PushNotification& notification) = 0;
    virtual void CancelNotification(int id) = 0;
    virtual void CancelAllDisplayedNotifications() = 0;
    virtual void CancelAllNotification() = 0;
    /// Where the notification leads that has opened the game; once in a run.
    virtual std::optional<DeepLink::DeepLink> GetNotificationDeeplink() = 0;
};

}  // namespace Norvane::Domain::Notifications
