/*
 * Declares an event filter that answers the back key with the first thing that can go back, from
 * popups down to the navigation. It shares ownership of the services that it asks, and follows the
 * root item to whichever window shows it.
 */
#pragma once

#include "domain/services/notification/INotificationService.h"
#include "ui/core/QmlHost.h"
#include "ui/navigation/NavigationService.h"
#include "ui/widgets/loaders/GlobalLoaderService.h"
#include "ui/widgets/tooltip/TooltipService.h"

namespace Norvane::UI::Navigation {

class BackCatcher;

/// The device's back key; on a keyboard it is Escape. Nothing goes back under the global loader.
class BackButtonService : public QObject {
    Q_OBJECT

public:
    BackButtonService(std::shared_ptr<QmlHost> host, std::shared_ptr<Widgets::TooltipService> tooltipService,
                      std::shared_ptr<Domain::Services::NotificationService::INotificationService> notificationService,
                      std::shared_ptr<NavigationService> navigation,
                      std::shared_ptr<Widgets::GlobalLoaderService> globalLoaderService);

    // Needs no key event, so a call from elsewhere takes the same steps.
    void OnBackButtonClicked();

protected:
    bool eventFilter(QObject* watched, QEvent* event) override;

private:
    // Null when nothing is open; popups are not searched here.
    BackCatcher* OpenCatcher() const;

    std::shared_ptr<QmlHost> host_;
    std::shared_ptr<Widgets::TooltipService> tooltips_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<NavigationService> navigation_;
    std::shared_ptr<Widgets::GlobalLoaderService> loader_;
};

}  // namespace Norvane::UI::Navigation
