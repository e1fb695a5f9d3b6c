#pragma once

#include "base/json/OrderedMap.h"
#include "base/json/Record.h"
#include "base/reactive/Observable.h"

#include <QString>

namespace Norvane::Domain::Notifications {

/// How a group of notifications is announced; the player may switch each off in the device's settings.
struct NotificationChannel {
    QString id;
    QString name;
    bool isSilent = false;
};

struct DeviceNotification {
    int id = 0;  ///< a new one takes the place of the last one with its id
    QString title;
    QString text;
    qint64 firesAt = 0;  ///< by the device's clock, Unix milliseconds
    QString channelId;
    QString deeplink;                         ///< what it leads to: a PushNotificationDeeplink as JSON, or empty
    Base::OrderedMap<QString, QString> push;  ///< what the server has sent with it
    bool operator==(const DeviceNotification&) const = default;
    NORVANE_RECORD(DeviceNotification, id, title, text, firesAt, channelId, deeplink, push)
};

/// The device's notification service. What is scheduled there outlives the game's end.
class IDeviceNotifications {
public:
    virtual ~IDeviceNotifications() = default;
    virtual void CreateChannel(const NotificationChannel& channel) = 0;
    virtual void Schedule(const DeviceNotification& notification) = 0;
    /// Not yet shown.
    virtual bool IsScheduled(int id) const = 0;
    /// Whether it waits or is on the screen.
    virtual void Cancel(int id) = 0;
    virtual void CancelAllDisplayed() = 0;
    virtual void CancelAll() = 0;
    /// The device's own settings for this game.
    virtual void OpenSettings() = 0;

    /// What the player has tapped since the last call.
    virtual std::vector<DeviceNotification> TakeTapped() = 0;
    virtual Base::Observable<Base::Unit> OnTapped() const = 0;
};

}  // namespace Norvane::Domain::Notifications
