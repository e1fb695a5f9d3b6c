#pragma once

#include "screens/lobby/NavigationBarView.h"
#include "ui/navigation/View.h"

namespace Norvane::Base {
class Clock;
}
namespace Norvane::Domain::Ads {
class IAdsService;
}
namespace Norvane::Domain::Bonuses {
class IAdminBonusRepository;
}
namespace Norvane::Domain::Main {
class IMetagameNavigator;
}
namespace Norvane::Domain::Notifications {
class ITooltipNotificationService;
struct TooltipNotificationType;
}  // namespace Norvane::Domain::Notifications
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}
namespace Norvane::Domain::Services::Overlay {
class IOverlayManagerService;
}

namespace Norvane::UI::Lobby {

class MetagameViewModel;

/// The lobby's frame: its bars, and the room behind its tabs. It points to whatever is new.
class MetagameView : public Navigation::View {
    Q_OBJECT
    /// Where the room behind stands: 0.5 shows its left end, -0.5 its right.
    NORVANE_VALUE(double, backgroundShift, SetBackgroundShift)
    NORVANE_VALUE(int, unreadConversations, SetUnreadConversations)
    NORVANE_SETTING(Norvane::UI::Lobby::NavigationBarView*, navigationBar, SetNavigationBar)
    NORVANE_SETTING(Norvane::UI::Widgets::ButtonExt*, chatsButton, SetChatsButton)

public:
    using Navigation::View::View;

    void Construct(Base::Scope& scope) override;
    void Show() override;

private:
    using Tooltip = Domain::Notifications::TooltipNotificationType;

    void FollowChallenges();
    void FollowNews();
    void OfferAdminBonus();
    /// Points to something that is new, or no longer to what is not.
    void PointTo(const Tooltip& news, bool isNew);

    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<MetagameViewModel> vm_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> navigator_;
    std::shared_ptr<Domain::Ads::IAdsService> ads_;
    std::shared_ptr<Domain::Notifications::ITooltipNotificationService> tooltips_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Domain::Services::Overlay::IOverlayManagerService> overlays_;
    std::shared_ptr<Domain::Bonuses::IAdminBonusRepository> adminBonus_;
    Base::Disposable untilPresent_;
};

}  // namespace Norvane::UI::Lobby
