#pragma once

#include "base/task/Task.h"

#include <memory>

namespace Norvane::Domain::Services {
class IAppStore;
class IUrlService;
}  // namespace Norvane::Domain::Services
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::UI::Start {

/// Brings a newer version of the game from its store.
class InAppUpdateServices : public Base::Owner {
public:
    InAppUpdateServices(std::shared_ptr<Domain::Services::IAppStore> store,
                        std::shared_ptr<Domain::Services::IUrlService> urls,
                        std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications,
                        std::shared_ptr<Navigation::NavigationService> navigation, bool isProduction);

    /// The game cannot go on without it. Where the store has no update to give, its page opens. Ends only when the
    /// store has not restarted the game.
    Base::Task<> CheckForImmediateUpdate();
    /// Downloads one while the player plays, and asks him to install it when he is not in a match. In production only:
    /// whoever tests a build keeps it.
    void CheckForFlexibleUpdate();

private:
    Base::Task<> UpdateBeside();
    Base::Task<bool> Download();
    Base::Task<> AskToInstall();

    std::shared_ptr<Domain::Services::IAppStore> store_;
    std::shared_ptr<Domain::Services::IUrlService> urls_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Navigation::NavigationService> navigation_;
    bool isProduction_;
};

}  // namespace Norvane::UI::Start
