#pragma once

#include "domain/services/notification/INotificationService.h"
#include "ui/navigation/NavigationService.h"
#include "ui/popups/NotificationService.h"

namespace Norvane::UI::Popups {

/// What follows when a screen cannot be made: a modal stays closed with a toast, a screen leads home, and without a
/// home the game has to begin anew.
class FailedScreens : public Base::Owner {
public:
    FailedScreens(std::shared_ptr<Navigation::NavigationService> navigation,
                  std::shared_ptr<Domain::Services::NotificationService::INotificationService> notificationService,
                  std::shared_ptr<WaysOut> waysOut);

private:
    void OnFailed(const Navigation::ViewController& controller);
    Base::Task<> GoHome();

    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<WaysOut> waysOut_;
    bool isGoingHome_ = false;
};

}  // namespace Norvane::UI::Popups
