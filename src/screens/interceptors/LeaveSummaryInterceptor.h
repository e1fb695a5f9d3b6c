#pragma once

#include "screens/interceptors/LeaveRoomInterceptor.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Navigation {

/// On a match's summary "back" is its button. Only who is just accepting a duel leaves from here.
class LeaveSummaryInterceptor : public LeaveRoomInterceptor {
public:
    LeaveSummaryInterceptor(
        std::shared_ptr<INotificationService> notificationService,
        std::shared_ptr<Domain::GameSetup::GamesPlayClient::IGamesPlayClientService> gamesPlayClientService,
        std::shared_ptr<Domain::GameSettings::CurrentMatch> match,
        std::shared_ptr<Domain::Services::NotificationService::ITopBarNotificationService> topBarNotificationService,
        std::shared_ptr<NavigationService> navigation);

    Base::Task<InterceptorResult> Execute() override;

protected:
    InterceptorResult Destination() const override;

private:
    std::shared_ptr<NavigationService> navigation_;
};

}  // namespace Norvane::UI::Navigation
