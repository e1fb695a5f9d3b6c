/*
 * Sends the device's push token to the server; the request's own task is handed back, so its
 * failure reaches whoever awaits it.
 */
#include "application/notifications/PushNotificationRepository.h"

#include "application/besthttp/BestHttpRepository.h"

namespace Norvane::Application::Notifications {

Base::Task<> PushNotificationRepository::RegisterDeviceToken(QString token)
{
    return http_->Post(QStringLiteral("/users/device/register"), {}, {{QStringLiteral("pushToken"), token}});
}

}  // namespace Norvane::Application::Notifications
