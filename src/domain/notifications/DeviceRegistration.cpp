/*
 * Fetches the device's push token and passes it first to the backend, then to the support service,
 * turning a Base::Exception on the way into a logged warning.
 */
#include "domain/notifications/DeviceRegistration.h"

#include "base/log/Log.h"
#include "domain/notifications/IPushRegistration.h"
#include "domain/support/IHelpshiftService.h"

namespace Norvane::Domain::Notifications {

DeviceRegistration::DeviceRegistration(std::shared_ptr<ICloudMessagingRepository> messaging,
                                       std::shared_ptr<IPushNotificationRepository> backend,
                                       std::shared_ptr<Support::IHelpshiftService> support)
    : messaging_(std::move(messaging)), backend_(std::move(backend)), support_(std::move(support))
{
}

Base::Task<> DeviceRegistration::Register()
{
    try {
        const QString token = co_await messaging_->GetDeviceToken();
        co_await backend_->RegisterDeviceToken(token);
        // Reached only once the backend call has succeeded: when fetching or registering the token
        // throws, the support service is not told either.
        support_->RegisterPushNotificationToken(token);
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("push messages will not reach this device: ") + error.Message());
    }
}

}  // namespace Norvane::Domain::Notifications
