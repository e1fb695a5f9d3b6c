#pragma once

#include "base/reactive/BehaviorSubject.h"
#include "domain/socketservice/ISocketService.h"

namespace Norvane::Base {
class Clock;
}
namespace Norvane::Domain::Analytics {
class IAnalyticsService;
}
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
class IPopup;
}  // namespace Norvane::Domain::Services::NotificationService
namespace Norvane::UI::Popups {
struct WaysOut;
}

namespace Norvane::UI::Main {

/// Tells the player when the line to the server is gone, and when another device of his has taken his place.
class ConnectionWatch : public Base::Owner, public Base::IDisposable {
public:
    ConnectionWatch(std::shared_ptr<Domain::SocketService::ISocketService> socket,
                    std::shared_ptr<Domain::Analytics::IAnalyticsService> analytics,
                    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications,
                    std::shared_ptr<Popups::WaysOut> waysOut, std::shared_ptr<Base::Clock> clock);

    void Dispose() override;
    /// For when somebody else has told the player already.
    void BeSilent();

private:
    void OnReconnectAttempt();
    void OnReconnect();
    void OnReconnectFailed();
    void OnTransportBack();
    void OnClosed(const QString& reason);
    void OnForceDisconnect(const QString& reason);
    void Report(const char* state) const;
    void ShowPopup();

    std::shared_ptr<Domain::Analytics::IAnalyticsService> analytics_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Popups::WaysOut> waysOut_;
    std::shared_ptr<Base::Clock> clock_;
    Domain::SocketService::SocketNamespacePtr root_;

    Base::BehaviorSubject<int> attempts_{0};  ///< in a row
    Base::BehaviorSubject<bool> hasFailed_{false};
    Base::Subject<> reconnected_;
    Base::Disposable patience_;  ///< with a server that does not say that it knows the player
    Base::Disposable return_;
    bool isSilent_ = false;
    bool isForcedOut_ = false;
    std::shared_ptr<Domain::Services::NotificationService::IPopup> popup_;
};

}  // namespace Norvane::UI::Main
