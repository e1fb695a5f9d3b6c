#pragma once

#include "base/json/Record.h"

#include <QString>

namespace Norvane::Domain::Notifications {

/// Where a reminder leads.
struct PushNotificationDeeplink {
    QString PATH;
    QString PAYLOAD;  ///< JSON that the screen there is told; null when it needs none
    NORVANE_RECORD(PushNotificationDeeplink, PATH, PAYLOAD)
};

}  // namespace Norvane::Domain::Notifications
