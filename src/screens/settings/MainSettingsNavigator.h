/*
 * Turns two destinations of the settings into navigation tasks: each method passes a fixed place
 * to the shared NavigationService and hands back its task, so the caller chooses whether to await
 * or forget it.
 */
#pragma once

#include "screens/settings/SettingsPlaces.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Settings {

/// Where only the settings lead.
class MainSettingsNavigator {
public:
    explicit MainSettingsNavigator(std::shared_ptr<Navigation::NavigationService> navigation)
        : navigation_(std::move(navigation))
    {
    }

    Base::Task<> GoToBlockList() { return navigation_->GoTo(Places::blockList); }
    Base::Task<> GoToChangePassword() { return navigation_->GoTo(Places::changePassword); }

private:
    std::shared_ptr<Navigation::NavigationService> navigation_;
};

}  // namespace Norvane::UI::Settings
