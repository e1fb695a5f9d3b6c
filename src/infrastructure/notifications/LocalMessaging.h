#pragma once

#include "domain/notifications/IDeviceNotifications.h"
#include "domain/notifications/IPushRegistration.h"

#include <QLocalServer>

namespace Norvane::Base {
class Clock;
}

namespace Norvane::Infrastructure::Notifications {

/// Push messages without a messaging service: the token is the name of a door of this device's own. Whoever has it and
/// runs as the same user, such as the stand-in backend, rings there with a message in JSON:
///
///     {"title": "...", "body": "...", "channel": "GameInviteSent", "data": {"type": "GameInviteSent", "data": "..."}}
class LocalMessaging : public Domain::Notifications::ICloudMessagingRepository {
public:
    LocalMessaging(std::shared_ptr<Domain::Notifications::IDeviceNotifications> device,
                   std::shared_ptr<Base::Clock> clock);

    Base::Task<QString> GetDeviceToken() override;
    void DiscardDeviceToken() override { door_.close(); }

private:
    void OnConnection();
    void Receive(const QByteArray& text);

    std::shared_ptr<Domain::Notifications::IDeviceNotifications> device_;
    std::shared_ptr<Base::Clock> clock_;
    QLocalServer door_;
    int lastId_ = 0;
};

}  // namespace Norvane::Infrastructure::Notifications
