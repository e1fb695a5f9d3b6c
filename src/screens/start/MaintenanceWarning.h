#pragma once

#include "base/injection/Scope.h"

namespace Norvane::Domain::Maintenance {
class IMaintenanceRepository;
struct MaintenanceResponse;
}  // namespace Norvane::Domain::Maintenance
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
class IPopup;
}  // namespace Norvane::Domain::Services::NotificationService
namespace Norvane::Domain::Utils {
class TimeService;
}

namespace Norvane::UI::Start {

/// Tells the player when the servers will go down for maintenance, for as long as it is to come. Begins with the first
/// screen that asks for it, and the next one does not tell him again.
class MaintenanceWarning : public Base::Owner, public Base::IDisposable {
public:
    MaintenanceWarning(std::shared_ptr<Domain::Maintenance::IMaintenanceRepository> maintenance,
                       std::shared_ptr<Domain::Utils::TimeService> time,
                       std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications);

    void Dispose() override;

private:
    void Show(const Domain::Maintenance::MaintenanceResponse& news);

    std::shared_ptr<Domain::Utils::TimeService> time_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Domain::Services::NotificationService::IPopup> popup_;
};

}  // namespace Norvane::UI::Start
