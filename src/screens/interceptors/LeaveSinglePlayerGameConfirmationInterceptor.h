#pragma once

#include "domain/services/notification/ITopBarNotificationService.h"
#include "screens/interceptors/ConfirmationInterceptor.h"

namespace Norvane::UI::Navigation {

/// From a training match home. The match can be continued later.
class LeaveSinglePlayerGameConfirmationInterceptor : public ConfirmationInterceptor {
public:
    LeaveSinglePlayerGameConfirmationInterceptor(
        std::shared_ptr<INotificationService> notificationService,
        std::shared_ptr<Domain::Services::NotificationService::ITopBarNotificationService> topBarNotificationService);

protected:
    bool IsBlocked() const override;
    Base::Task<InterceptorResult> Accept() override;

private:
    std::shared_ptr<Domain::Services::NotificationService::ITopBarNotificationService> topBar_;
};

}  // namespace Norvane::UI::Navigation
