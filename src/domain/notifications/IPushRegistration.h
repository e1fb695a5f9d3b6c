#pragma once

#include "base/task/Task.h"

#include <QString>

namespace Norvane::Domain::Notifications {

/// The address under which push messages reach this device.
class ICloudMessagingRepository {
public:
    virtual ~ICloudMessagingRepository() = default;
    virtual Base::Task<QString> GetDeviceToken() = 0;
};

class IPushNotificationRepository {
public:
    virtual ~IPushNotificationRepository() = default;
    /// Tells the backend.
    virtual Base::Task<> RegisterDeviceToken(QString token) = 0;
};

}  // namespace Norvane::Domain::Notifications
