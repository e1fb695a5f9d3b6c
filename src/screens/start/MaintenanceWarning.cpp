/*
 * Keeps at most one popup about coming maintenance in step with the latest news. Each piece of
 * news takes the old popup away and shows a new one only if maintenance is still announced by the
 * clock.
 */
#include "screens/start/MaintenanceWarning.h"

#include "domain/maintenance/IMaintenanceRepository.h"
#include "domain/services/notification/INotificationService.h"

namespace Norvane::UI::Start {

MaintenanceWarning::MaintenanceWarning(
    std::shared_ptr<Domain::Maintenance::IMaintenanceRepository> maintenance,
    std::shared_ptr<Domain::Utils::TimeService> time,
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications)
    : time_(std::move(time)), notifications_(std::move(notifications))
{
    Own(maintenance->Current().SafeSubscribe(
        [this](const Domain::Maintenance::MaintenanceResponse& news) { Show(news); }));
}

void MaintenanceWarning::Dispose()
{
    // The pointer is emptied before Hide, so a second Dispose finds nothing to hide.
    if (const auto outdated = std::exchange(popup_, nullptr))
        outdated->Hide();
}

void MaintenanceWarning::Show(const Domain::Maintenance::MaintenanceResponse& news)
{
    Dispose();
    if (news.IsAnnounced(*time_))
        popup_ = notifications_->ShowMaintenance(news.timestamp);
}

}  // namespace Norvane::UI::Start
