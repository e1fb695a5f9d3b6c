#pragma once

#include "domain/notifications/PushNotification.h"

namespace Norvane::Domain::Notifications {

/// The reminders that the device shows.
class IPushNotificationService {
public:
    virtual ~IPushNotificationService() = default;
    /// Before notifications of that kind can come.
    virtual void InitNotificationChannels() = 0;
    virtual bool IsPermissionGranted() const = 0;
    /// The device's own settings for this game.
    virtual void OpenNotificationSettings() = 0;
    virtual bool IsNotificationScheduled(int id) const = 0;
    virtual void ScheduleNotification(const PushNotification& notification) = 0;
    virtual void CancelNotification(int id) = 0;
    virtual void CancelAllDisplayedNotifications() = 0;
};

}  // namespace Norvane::Domain::Notifications
