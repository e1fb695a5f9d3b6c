/*
 * Follows the session and runs a repeating timer while there is one. Each tick sends a touch
 * message over the socket, provided that it is connected; the end of the session disposes the
 * timer.
 */
#include "domain/users/UserPresenceService.h"

namespace Norvane::Domain::Users {

namespace {

constexpr std::chrono::minutes interval{4};

}  // namespace

UserPresenceService::UserPresenceService(std::shared_ptr<Authentication::Sessions::ISessionService> sessionService,
                                         std::shared_ptr<SocketService::ISocketService> socketService,
                                         std::shared_ptr<SocketService::ISocketStatus> socketStatus,
                                         std::shared_ptr<Base::Clock> clock)
    : socketService_(std::move(socketService)), socketStatus_(std::move(socketStatus)), clock_(std::move(clock))
{
    // Subscribed in the body, after the members are set, because a session that already exists may
    // call the handler at once.
    Own(sessionService->Session().SafeSubscribe([this](const auto& session) {
        if (session)
            StartUserPresenceTouchInterval();
        else
            StopUserPresenceTouchInterval();
    }));
}

void UserPresenceService::StartUserPresenceTouchInterval()
{
    // A new session while signed in comes here again: the new timer takes the old one's place and
    // the four minutes start over.
    interval_ = clock_->Every(interval, [this] { Touch(); });
}

// A touch that finds the line down is dropped, not kept for later; the next tick tries again.
void UserPresenceService::Touch() const
{
    // Opening the line here would shut out the device on which the player goes on.
    if (socketStatus_->IsConnected())
        socketService_->CreateNamespace(QStringLiteral("/"), 30000, true)->Emit(QStringLiteral("sscmd.touch"));
}

}  // namespace Norvane::Domain::Users
