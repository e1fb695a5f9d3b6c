#pragma once

#include "base/task/Owner.h"
#include "domain/notifications/IDeviceNotifications.h"

namespace Norvane::Domain::Analytics {
class IFirebaseAnalyticsRepository;
}
namespace Norvane::Domain::Services {
class LinkInbox;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}
namespace Norvane::UI::Notifications {

class TopBarNotificationService;

/// Does what the notifications that the player has tapped on his device stand for, once each: whether he has opened the
/// game with one or comes back to it. Where they lead waits until he is in the lobby; who invites him to a duel does
/// not.
class TappedNotifications : public Base::Owner {
public:
    TappedNotifications(std::shared_ptr<Domain::Notifications::IDeviceNotifications> device,
                        std::shared_ptr<Navigation::NavigationService> navigation,
                        std::shared_ptr<TopBarNotificationService> banners,
                        std::shared_ptr<Domain::Services::LinkInbox> links,
                        std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                        std::shared_ptr<Domain::Analytics::IFirebaseAnalyticsRepository> analytics,
                        std::shared_ptr<Base::Clock> clock);

private:
    using Notification = Domain::Notifications::DeviceNotification;

    void Take();
    void Handle(const Notification& notification);
    void HandlePush(const Notification& notification);
    void LeadTo(const QString& path);
    void LeadOn();

    std::shared_ptr<Domain::Notifications::IDeviceNotifications> device_;
    std::shared_ptr<Navigation::NavigationService> navigation_;
    std::shared_ptr<TopBarNotificationService> banners_;
    std::shared_ptr<Domain::Services::LinkInbox> links_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::Analytics::IFirebaseAnalyticsRepository> analytics_;
    std::shared_ptr<Base::Clock> clock_;
    std::function<void()> way_;  ///< where the last one leads
    Base::Disposable settling_;
};

}  // namespace Norvane::UI::Notifications
