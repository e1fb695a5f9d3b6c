#pragma once

#include "domain/notifications/ITooltipNotificationService.h"
#include "ui/core/Widget.h"

#include <QPointer>

namespace Norvane::Base {
class Clock;
}
namespace Norvane::Domain::Main {
class IMetagameNavigator;
}
namespace Norvane::UI {
class QmlHost;
}

namespace Norvane::UI::Notifications {

class TooltipNotification;

/// Hangs the bubbles on the lobby's buttons. A tap on one is a tap on its button.
class TooltipNotificationManager : public Widget {
    Q_OBJECT
    NORVANE_SETTING(QQuickItem*, inbox, SetInbox)
    NORVANE_SETTING(QQuickItem*, cashback, SetCashback)
    NORVANE_SETTING(QQuickItem*, missions, SetMissions)
    NORVANE_SETTING(QQuickItem*, chats, SetChats)
    NORVANE_SETTING(QQuickItem*, events, SetEvents)

public:
    using Widget::Widget;
    ~TooltipNotificationManager() override;

    void Construct(Base::Scope& scope) override;

protected:
    /// The bubbles go and come with the lobby.
    void itemChange(ItemChange change, const ItemChangeData& data) override;

private:
    using Type = Domain::Notifications::TooltipNotificationType;

    struct Target {
        QQuickItem* button = nullptr;
        bool isAtHead = false;
        std::function<Base::Task<>()> go;
    };

    Target TargetOf(const QString& kind) const;
    void Show(const std::optional<Type>& type);
    /// Once the buttons have found their places.
    void PlaceSoon();
    void Place();

    Base::Scope* scope_ = nullptr;
    std::shared_ptr<QmlHost> host_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> navigator_;
    std::shared_ptr<Base::Clock> clock_;
    QPointer<TooltipNotification> bubble_;
    Target target_;
    Base::Disposable placing_;
};

}  // namespace Norvane::UI::Notifications
