/*
 * Declares the link between a device's push token and the server. It keeps no token and no state
 * of its own, so every call sends a request.
 */
#pragma once

#include "domain/notifications/IPushRegistration.h"

#include <memory>

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}

namespace Norvane::Application::Notifications {

class PushNotificationRepository : public Domain::Notifications::IPushNotificationRepository {
public:
    explicit PushNotificationRepository(std::shared_ptr<BestHttp::BestHttpRepository> http) : http_(std::move(http)) {}

    Base::Task<> RegisterDeviceToken(QString token) override;

private:
    std::shared_ptr<BestHttp::BestHttpRepository> http_;
};

}  // namespace Norvane::Application::Notifications
