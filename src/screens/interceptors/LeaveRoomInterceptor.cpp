/*
 * Carries out a "yes" at an online table: check the duel, leave the room, then ask the subclass
 * for the destination.
 */
#include "screens/interceptors/LeaveRoomInterceptor.h"

#include "base/log/Log.h"

namespace Norvane::UI::Navigation {

LeaveRoomInterceptor::LeaveRoomInterceptor(
    std::shared_ptr<INotificationService> notificationService,
    std::shared_ptr<Domain::GameSetup::GamesPlayClient::IGamesPlayClientService> gamesPlayClientService,
    std::shared_ptr<Domain::GameSettings::CurrentMatch> match,
    std::shared_ptr<Domain::Services::NotificationService::ITopBarNotificationService> topBarNotificationService)
    : ConfirmationInterceptor(std::move(notificationService), ConfirmationType::QuitGame),
      games_(std::move(gamesPlayClientService)),
      match_(std::move(match)),
      topBar_(std::move(topBarNotificationService))
{
}

bool LeaveRoomInterceptor::IsBlocked() const
{
    // Either popup makes "back" do nothing until it is gone.
    return Notifications().CurrentInactivityPopup() || Notifications().CurrentTimeoutPopup();
}

Base::Task<InterceptorResult> LeaveRoomInterceptor::Accept()
{
    const bool isWorthIt = co_await topBar_->IsDuelStillOn();
    // Returning before LeaveRoom keeps the player both in the room and on the screen.
    if (!isWorthIt)
        co_return InterceptorResult();
    // Looked up after the wait, since the room may have ended during it.
    const auto client = games_->CurrentPlayClient();
    if (!client || !client->CurrentRoom())
        co_return Destination();  // the room has ended meanwhile
    try {
        co_await games_->LeaveRoom({});
    } catch (const std::exception& error) {  // or the room has ended meanwhile
        // A failed leave does not hold the player: he has said yes, so he goes on to the
        // destination.
        Base::Log::Warning(Base::Describe(error));
    }
    co_return Destination();
}

}  // namespace Norvane::UI::Navigation
