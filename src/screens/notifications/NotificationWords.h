#pragma once

#include "domain/notifications/Notification.h"

#include <QVariant>

namespace Norvane::UI::Notifications {

/// What a notification says, in the inbox and on a banner.
struct NotificationWords {
    QString key;  ///< empty where nothing is to be said but who has sent it
    QVariantList values;

    static NotificationWords Of(const Domain::Notifications::Notification& notification);
};

}  // namespace Norvane::UI::Notifications
