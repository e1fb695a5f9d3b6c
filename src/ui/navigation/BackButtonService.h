#pragma once

#include "domain/services/notification/INotificationService.h"
#include "ui/core/QmlHost.h"
#include "ui/navigation/NavigationService.h"
#include "ui/widgets/tooltip/TooltipService.h"

namespace Norvane::UI::Navigation {

/// The device's back key; on a keyboard it is Escape.
class BackButtonService : public QObject {
    Q_OBJECT

public:
    BackButtonService(std::shared_ptr<QmlHost> host, std::shared_ptr<Widgets::TooltipService> tooltipService,
                      std::shared_ptr<Domain::Services::NotificationService::INotificationService> notificationService,
                      std::shared_ptr<NavigationService> navigation);

    void OnBackButtonClicked();

protected:
    bool eventFilter(QObject* watched, QEvent* event) override;

private:
    std::shared_ptr<QmlHost> host_;
    std::shared_ptr<Widgets::TooltipService> tooltips_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<NavigationService> navigation_;
};

}  // namespace Norvane::UI::Navigation
