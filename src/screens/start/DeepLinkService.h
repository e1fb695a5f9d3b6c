#pragma once

#include "base/task/Owner.h"
#include "domain/deeplink/DeepLink.h"
#include "domain/deeplink/IDeepLinkService.h"

namespace Norvane::Domain::Analytics {
class IAttributionService;
}
namespace Norvane::Domain::Services {
class LinkInbox;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::UI::Start {

/// Follows a link at once where the player stands in the lobby or at the sign-in, and keeps it through a start.
class DeepLinkService : public Domain::DeepLink::IDeepLinkService, public Base::Owner {
public:
    DeepLinkService(std::shared_ptr<Domain::Services::LinkInbox> inbox,
                    std::shared_ptr<Domain::Analytics::IAttributionService> attribution,
                    std::shared_ptr<Navigation::NavigationService> navigation);

    bool HasPendingLink() const override { return pending_.has_value(); }
    bool IsLoginRequired() const override;
    bool LeadsToScreen() const override { return pending_ && !pending_->path.startsWith(QLatin1Char('*')); }
    Base::Task<bool> Follow() override;

private:
    void Receive(Domain::DeepLink::DeepLink link);
    bool CanFollowNow() const;
    /// Whether the player stands where a link may lead him away from something.
    bool IsBusy(const Domain::DeepLink::DeepLink& link) const;
    Base::Task<> LeaveMatch();

    std::shared_ptr<Navigation::NavigationService> navigation_;
    std::optional<Domain::DeepLink::DeepLink> pending_;
    bool isLeavingMatch_ = false;
};

}  // namespace Norvane::UI::Start
