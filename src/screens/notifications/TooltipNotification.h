#pragma once

#include "base/time/Clock.h"
#include "domain/notifications/ITooltipNotificationService.h"
#include "ui/core/Widget.h"

namespace Norvane::Domain::Services {
class AppLifecycleService;
}
namespace Norvane::UI::Audio {
class AudioService;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::UI::Notifications {

/// A bubble that points to a button of the lobby, because something new waits behind it. `NewsBubble` draws it.
class TooltipNotification : public Widget {
    Q_OBJECT
    NORVANE_VALUE(QString, words, SetWords)
    /// A gain; else it is merely news.
    NORVANE_VALUE(bool, isGain, SetIsGain)
    /// The point of the canvas that it is about, and whether it hangs below that.
    NORVANE_VALUE(QPointF, position, SetPosition)
    NORVANE_VALUE(bool, isBelow, SetIsBelow)
    NORVANE_VALUE(bool, isShown, SetIsShown)
    /// Grows each time that it shakes itself.
    NORVANE_VALUE(int, calls, SetCalls)
    /// It hangs still.
    NORVANE_SETTING(bool, isResting, SetIsResting)

public:
    using Type = Domain::Notifications::TooltipNotificationType;

    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    void Show(bool isBelow, const Type& type);
    void Hide();

    Q_SIGNAL void tapped();

private:
    void Call();
    bool IsSeen() const;

    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<Audio::AudioService> audio_;
    std::shared_ptr<Domain::Services::AppLifecycleService> lifecycle_;
    std::shared_ptr<Navigation::NavigationService> navigation_;
    Base::Disposable calling_;
};

}  // namespace Norvane::UI::Notifications
