#pragma once

#include "domain/services/notification/ITopBarNotificationService.h"
#include "screens/interceptors/ConfirmationInterceptor.h"

namespace Norvane::Games::Match {
class TableStage;
}

namespace Norvane::UI::Navigation {

/// From a training match home. The match can be continued later, unless it is over: then nothing is asked.
class LeaveSinglePlayerGameConfirmationInterceptor : public ConfirmationInterceptor {
public:
    LeaveSinglePlayerGameConfirmationInterceptor(
        std::shared_ptr<INotificationService> notificationService,
        std::shared_ptr<Domain::Services::NotificationService::ITopBarNotificationService> topBarNotificationService,
        std::shared_ptr<Games::Match::TableStage> tableStage);

    Base::Task<InterceptorResult> Execute() override;

protected:
    bool IsBlocked() const override;
    Base::Task<InterceptorResult> Accept() override;

private:
    std::shared_ptr<Domain::Services::NotificationService::ITopBarNotificationService> topBar_;
    std::shared_ptr<Games::Match::TableStage> stage_;
};

}  // namespace Norvane::UI::Navigation
