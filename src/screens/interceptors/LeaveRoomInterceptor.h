/*
 * Declares the shared base for leaving an online table. The question comes from
 * ConfirmationInterceptor, the leaving of the room from Accept, and a subclass adds only where to
 * go.
 */
#pragma once

#include "domain/gamesettings/CurrentMatch.h"
#include "domain/gamesetup/gamesplayclient/IGamesPlayClientService.h"
#include "domain/services/notification/ITopBarNotificationService.h"
#include "screens/interceptors/ConfirmationInterceptor.h"

namespace Norvane::UI::Navigation {

/// Asks at an online table, and leaves the room before the screen.
class LeaveRoomInterceptor : public ConfirmationInterceptor {
public:
    LeaveRoomInterceptor(
        std::shared_ptr<INotificationService> notificationService,
        std::shared_ptr<Domain::GameSetup::GamesPlayClient::IGamesPlayClientService> gamesPlayClientService,
        std::shared_ptr<Domain::GameSettings::CurrentMatch> match,
        std::shared_ptr<Domain::Services::NotificationService::ITopBarNotificationService> topBarNotificationService);

protected:
    // Lets a subclass read the match for its destination without owning it.
    const Domain::GameSettings::CurrentMatch& Match() const { return *match_; }
    bool DuelAcceptInProgress() const { return topBar_->DuelAcceptInProgress(); }

    bool IsBlocked() const override;
    // Can also be called without a question first, as the summary's interceptor does.
    Base::Task<InterceptorResult> Accept() override;
    // Asked for once the room has been left, found gone or failed to close; not when the duel is
    // no longer on.
    virtual InterceptorResult Destination() const = 0;

private:
    std::shared_ptr<Domain::GameSetup::GamesPlayClient::IGamesPlayClientService> games_;
    std::shared_ptr<Domain::GameSettings::CurrentMatch> match_;
    std::shared_ptr<Domain::Services::NotificationService::ITopBarNotificationService> topBar_;
};

}  // namespace Norvane::UI::Navigation
