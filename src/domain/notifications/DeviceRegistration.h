#pragma once

#include "base/task/Owner.h"
#include "base/task/Task.h"

#include <memory>

namespace Norvane::Domain::Support {
class IHelpshiftService;
}

namespace Norvane::Domain::Notifications {

class ICloudMessagingRepository;
class IPushNotificationRepository;

/// Lets the backend and the support desk know where they reach the player.
class DeviceRegistration : public Base::Owner {
public:
    DeviceRegistration(std::shared_ptr<ICloudMessagingRepository> messaging,
                       std::shared_ptr<IPushNotificationRepository> backend,
                       std::shared_ptr<Support::IHelpshiftService> support);

    /// Nothing fails with it: without it the player is merely not called.
    Base::Task<> Register();

private:
    std::shared_ptr<ICloudMessagingRepository> messaging_;
    std::shared_ptr<IPushNotificationRepository> backend_;
    std::shared_ptr<Support::IHelpshiftService> support_;
};

}  // namespace Norvane::Domain::Notifications
