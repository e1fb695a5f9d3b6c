#pragma once

#include "domain/gamesettings/CurrentMatch.h"
#include "domain/gamesetup/gamesplayclient/IGamesPlayClientService.h"
#include "domain/services/notification/ITopBarNotificationService.h"
#include "ui/navigation/GoBackInterceptor.h"

namespace Norvane::UI::Navigation {

/// Ends the search for a match. When it cannot be ended, a match has been found and the player stays.
class CancelMatchmakingInterceptor : public GoBackInterceptor, public Base::Owner {
public:
    CancelMatchmakingInterceptor(
        std::shared_ptr<Domain::GameSetup::GamesPlayClient::IGamesPlayClientService> gamesPlayClientService,
        std::shared_ptr<Domain::GameSettings::CurrentMatch> match,
        std::shared_ptr<Domain::Services::NotificationService::ITopBarNotificationService> topBarNotificationService);

    Base::Task<InterceptorResult> Execute() override;
    void Cancel() override;

private:
    std::shared_ptr<Domain::GameSetup::GamesPlayClient::IGamesPlayClientService> games_;
    std::shared_ptr<Domain::GameSettings::CurrentMatch> match_;
    std::shared_ptr<Domain::Services::NotificationService::ITopBarNotificationService> topBar_;
};

}  // namespace Norvane::UI::Navigation
