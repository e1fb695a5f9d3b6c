#pragma once

#include "domain/gamesetup/gamesplayclient/IGamesPlayClientService.h"
#include "domain/persistentdata/HomePersistentRepository.h"
#include "domain/services/notification/ITopBarNotificationService.h"
#include "ui/navigation/GoBackInterceptor.h"

namespace Norvane::UI::Navigation {

/// Ends the search for a match. When it cannot be ended, a match has been found and the player stays.
class CancelMatchmakingInterceptor : public GoBackInterceptor, public Base::Owner {
public:
    CancelMatchmakingInterceptor(
        std::shared_ptr<Domain::GameSetup::GamesPlayClient::IGamesPlayClientService> gamesPlayClientService,
        std::shared_ptr<Domain::PersistentData::HomePersistentRepository> homePersistentRepository,
        std::shared_ptr<Domain::Services::NotificationService::ITopBarNotificationService> topBarNotificationService);
    ~CancelMatchmakingInterceptor() override { EndLife(); }

    Base::Task<InterceptorResult> Execute() override;
    void Cancel() override;

private:
    std::shared_ptr<Domain::GameSetup::GamesPlayClient::IGamesPlayClientService> games_;
    std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home_;
    std::shared_ptr<Domain::Services::NotificationService::ITopBarNotificationService> topBar_;
};

}  // namespace Norvane::UI::Navigation
