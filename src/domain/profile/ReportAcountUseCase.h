#pragma once

#include "domain/core/IUseCase.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Domain::Profile {

struct ReportAcountCommand {
    QString userId;
    QString reason;  ///< one of the server's; without one nothing is sent
};

/// Reports another player, and tells the signed-in one that it has been done.
class ReportAcountUseCase : public Core::IUseCase<ReportAcountCommand>, public Base::Owner {
public:
    using INotificationService = Services::NotificationService::INotificationService;

    ReportAcountUseCase(std::shared_ptr<Users::ICurrentUserDataRepository> currentUserDataRepository,
                        std::shared_ptr<INotificationService> notificationService)
        : user_(std::move(currentUserDataRepository)), notifications_(std::move(notificationService))
    {
    }

    Base::Task<> Execute(ReportAcountCommand command) override;

private:
    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<INotificationService> notifications_;
};

}  // namespace Norvane::Domain::Profile
