#pragma once

#include "base/task/Task.h"

#include <QString>

namespace Norvane::Domain::Notifications {

/// The address under which push messages reach this device. Whoever knows it can ring here, so it is never logged.
class ICloudMessagingRepository {
public:
    virtual ~ICloudMessagingRepository() = default;
    virtual Base::Task<QString> GetDeviceToken() = 0;
    /// Nothing reaches the device under it any more; the next player gets another one.
    virtual void DiscardDeviceToken() = 0;
};

class IPushNotificationRepository {
public:
    virtual ~IPushNotificationRepository() = default;
    /// Tells the backend.
    virtual Base::Task<> RegisterDeviceToken(QString token) = 0;
};

}  // namespace Norvane::Domain::Notifications
