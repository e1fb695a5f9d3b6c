/*
 * Declares a queue that lets one overlay action at a time onto the screen and moves on when it
 * ends.
 */
#pragma once

#include "domain/services/overlay/IOverlayManagerService.h"
#include "ui/navigation/NavigationService.h"

#include <deque>

namespace Norvane::UI::Popups {

/// Shows one action after the other. One that cannot be shown ends at once.
class OverlayManagerService : public Domain::Services::Overlay::IOverlayManagerService, public Base::Owner {
public:
    using ActionPtr = std::shared_ptr<Domain::Services::Overlay::IOverlayAction>;

    explicit OverlayManagerService(std::shared_ptr<Navigation::NavigationService> navigation)
        : navigation_(std::move(navigation))
    {
    }

    void AddAction(ActionPtr action) override;
    void ClearQueue() override;
    void StartQueue() override;
    void ClearCurrentAction() override;

private:
    // True while the current screen is one of the in-game screens; with no screen it is false.
    bool IsPlayerBusy() const;
    void ShowNext();
    Base::Task<> Show(ActionPtr action);

    std::shared_ptr<Navigation::NavigationService> navigation_;
    std::deque<ActionPtr> queue_;
    // Null means idle, which is what lets StartQueue() begin.
    ActionPtr currentAction_;
    // Subscription to the end of the current action.
    Base::Disposable isCurrentActionReady_;
    Base::Disposable modalEnd_;
};

}  // namespace Norvane::UI::Popups
