#pragma once

#include "domain/notifications/PushNotification.h"

#include <memory>

namespace Norvane::Domain::Localization {
class ILocalizationService;
}

namespace Norvane::Domain::Notifications {

/// A reminder as the device shows it.
struct PushNotificationData {
    int id = 0;
    QString title;
    QString body;
    QString deeplink;  ///< a PushNotificationDeeplink as JSON; empty when it merely opens the game
};

/// Knows each reminder's id, its words and where it leads.
class PushNotificationFactory {
public:
    explicit PushNotificationFactory(std::shared_ptr<Localization::ILocalizationService> localization)
        : localization_(std::move(localization))
    {
    }

    /// Fails with an ArgumentException when a reminder that needs an id of its own has none.
    PushNotificationData CreateNotification(const PushNotification& notification) const;

private:
    std::shared_ptr<Localization::ILocalizationService> localization_;
};

}  // namespace Norvane::Domain::Notifications
