#pragma once

#include "base/task/Task.h"
#include "ui/widgets/buttons/ButtonExt.h"

namespace Norvane::Domain::Main {
class IMetagameNavigator;
}
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::UI::Widgets {

/// A button for VIP players: `click` is theirs alone. Others are told so in a match, and anywhere else are offered to
/// become one. `VipButton` draws it.
class ButtonExtVipRequired : public ButtonExt {
    Q_OBJECT

public:
    explicit ButtonExtVipRequired(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    Q_SIGNAL void click();

private:
    Base::Task<> PassGate();

    std::shared_ptr<Domain::Main::IMetagameNavigator> metagameNavigator_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notificationService_;
    std::shared_ptr<Navigation::NavigationService> navigation_;
    bool isVip_ = false;
};

}  // namespace Norvane::UI::Widgets
