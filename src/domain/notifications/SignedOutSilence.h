#pragma once

#include "base/task/Owner.h"
#include "domain/authentication/sessions/ISessionService.h"
#include "domain/notifications/IDeviceNotifications.h"
#include "domain/notifications/IPushRegistration.h"

#include <utility>

namespace Norvane::Domain::Notifications {

/// A device on which nobody is signed in calls nobody: whether the last player has signed out, his sign-in has run out
/// or another one has taken its place, neither his reminders nor what the server tells him reach the next one.
class SignedOutSilence : public Base::Owner {
public:
    SignedOutSilence(std::shared_ptr<Authentication::Sessions::ISessionService> sessions,
                     std::shared_ptr<IDeviceNotifications> device, std::shared_ptr<ICloudMessagingRepository> messaging)
    {
        Own(sessions->Session().SafeSubscribe([device, messaging, current = QString()](const auto& session) mutable {
            const QString last = std::exchange(current, session ? session->token.value : QString());
            if (session && (last.isEmpty() || last == current))
                return;
            device->CancelAll();
            messaging->DiscardDeviceToken();
        }));
    }
};

}  // namespace Norvane::Domain::Notifications
