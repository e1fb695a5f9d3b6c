/*
 * Declares the "back" handler of the duel's waiting screen. Execute checks ownership through
 * IsMyDuel, leaves the room and answers with the way back; Cancel has no effect on a leave already
 * begun.
 */
#pragma once

#include "domain/gamesettings/CurrentMatch.h"
#include "domain/gamesetup/gamesplayclient/IGamesPlayClientService.h"
#include "domain/services/notification/ITopBarNotificationService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "ui/navigation/GoBackInterceptor.h"

namespace Norvane::UI::Navigation {

/// Closes a duel's room and returns to where the duel was begun. Only who opened the room can.
class CancelDuelMatchmakingInterceptor : public GoBackInterceptor, public Base::Owner {
public:
    CancelDuelMatchmakingInterceptor(
        std::shared_ptr<Domain::GameSetup::GamesPlayClient::IGamesPlayClientService> gamesPlayClientService,
        std::shared_ptr<Domain::Users::ICurrentUserDataRepository> currentUserDataRepository,
        std::shared_ptr<Domain::GameSettings::CurrentMatch> match,
        std::shared_ptr<Domain::Services::NotificationService::ITopBarNotificationService> topBarNotificationService);

    // Gives an empty result both when the duel is not the player's and when the room could not be
    // left.
    Base::Task<InterceptorResult> Execute() override;
    void Cancel() override;

private:
    // False also without a client, a room, a table or a seated first player.
    bool IsMyDuel() const;

    std::shared_ptr<Domain::GameSetup::GamesPlayClient::IGamesPlayClientService> games_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    // Supplies the room's tracking id for the way home.
    std::shared_ptr<Domain::GameSettings::CurrentMatch> match_;
    std::shared_ptr<Domain::Services::NotificationService::ITopBarNotificationService> topBar_;
};

}  // namespace Norvane::UI::Navigation
