/*
 * The constructor subscribes to the session, and from then on the session starts and stops the
 * timer by itself. Start and Stop are public as well and work on the same timer, so a call from
 * outside changes what the session has set up.
 */
#pragma once

#include "base/time/Clock.h"
#include "domain/authentication/sessions/ISessionService.h"
#include "domain/socketservice/ISocketService.h"
#include "domain/socketservice/ISocketStatus.h"

namespace Norvane::Domain::Users {

/// Tells the server every four minutes that the signed-in player is still there.
class UserPresenceService : public Base::Owner {
public:
    UserPresenceService(std::shared_ptr<Authentication::Sessions::ISessionService> sessionService,
                        std::shared_ptr<SocketService::ISocketService> socketService,
                        std::shared_ptr<SocketService::ISocketStatus> socketStatus, std::shared_ptr<Base::Clock> clock);

    void StartUserPresenceTouchInterval();
    void StopUserPresenceTouchInterval() { interval_.Dispose(); }

private:
    void Touch() const;

    std::shared_ptr<SocketService::ISocketService> socketService_;
    std::shared_ptr<SocketService::ISocketStatus> socketStatus_;
    std::shared_ptr<Base::Clock> clock_;
    // Declared last and so destroyed first, while the clock and the socket pointers that its
    // callback uses still exist.
    Base::Disposable interval_;
};

}  // namespace Norvane::Domain::Users
