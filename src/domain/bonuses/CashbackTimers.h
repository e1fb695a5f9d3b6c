#pragma once

#include "base/reactive/Disposable.h"
#include "base/task/Owner.h"
#include "domain/bonuses/Cashback.h"

#include <memory>

namespace Norvane::Domain::Notifications {
class IPushNotificationService;
}
namespace Norvane::Domain::Permissions {
class PermissionService;
}
namespace Norvane::Domain::Utils {
class TimeService;
}

namespace Norvane::Domain::Bonuses {

class ICashbackRepository;

/// Fetches the cashback anew when its time has come, and lets the device remind the player before it empties.
class CashbackTimers : public Base::Owner {
public:
    CashbackTimers(std::shared_ptr<ICashbackRepository> repository,
                   std::shared_ptr<Notifications::IPushNotificationService> push,
                   std::shared_ptr<Permissions::PermissionService> permissions,
                   std::shared_ptr<Utils::TimeService> time);

private:
    void OnCashback(const Cashback& cashback);
    /// There is only one: each takes the place of the last.
    void RequestAt(qint64 unixSeconds);
    void RemindAt(qint64 unixSeconds);

    std::shared_ptr<ICashbackRepository> repository_;
    std::shared_ptr<Notifications::IPushNotificationService> push_;
    std::shared_ptr<Utils::TimeService> time_;
    Base::Disposable countdown_;
};

}  // namespace Norvane::Domain::Bonuses
