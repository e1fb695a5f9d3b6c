#pragma once

#include "base/reactive/Subject.h"
#include "base/tween/Tweens.h"
#include "domain/notifications/Notification.h"
#include "ui/widgets/avatar/Avatar.h"

namespace Norvane::Domain::Main {
class IMetagameNavigator;
}
namespace Norvane::Domain::Services {
class AppLifecycleService;
}

namespace Norvane::UI {
class QmlHost;
}

namespace Norvane::UI::Notifications {

/// A banner that comes down from the upper edge of the screen, says one thing, and goes up again: by itself after five
/// seconds in which the player could see and touch it, when he closes it, or when he has done what it offers.
class TopBarNotification : public Widget {
    Q_OBJECT
    /// 0 above the edge, 1 in its place.
    NORVANE_VALUE(double, position, SetPosition)
    /// From 1 to 0; a banner without a timer stays at 1.
    NORVANE_VALUE(double, timeLeft, SetTimeLeft)
    NORVANE_VALUE(bool, areButtonsOn, EnableButtons)
    /// What it says: a key path, or only the sender's name where there is none.
    NORVANE_VALUE(QString, words, SetWords)
    NORVANE_VALUE(QVariantList, wordsValues, SetWordsValues)
    NORVANE_VALUE(QString, sender, SetSender)
    /// At a table it is one low row: seats and buttons stay in sight.
    NORVANE_VALUE(bool, isLow, SetIsLow)
    NORVANE_SETTING(bool, hasTimer, SetHasTimer)
    /// May be absent.
    NORVANE_SETTING(Norvane::UI::Widgets::Avatar*, avatar, SetAvatar)

public:
    using Notification = Domain::Notifications::Notification;

    explicit TopBarNotification(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    virtual void SetData(const Notification& notification);
    virtual void Show();
    void Hide();
    Base::Observable<Base::Unit> OnHidden() const { return onHidden_; }

    /// The player has had enough of it, or its time is up.
    Q_INVOKABLE virtual void Close();
    Q_INVOKABLE virtual void NavigateToProfile();

protected:
    const Notification& Data() const { return notification_; }
    /// Else his desktop tells him, and he may yet come.
    bool IsGameInFront() const;
    Domain::Main::IMetagameNavigator& Navigator() const { return *navigator_; }
    /// Nothing lies over it, and the game is on the screen.
    virtual bool IsWithinReach() const;
    virtual bool IsLowOn(const QString& screen) const;
    /// Switches it off while it does what the player wants.
    void Work();

private:
    void StartTimer();
    Base::Tween Slide(double end);

    Notification notification_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> navigator_;
    std::shared_ptr<Domain::Services::AppLifecycleService> lifecycle_;
    std::shared_ptr<QmlHost> host_;
    std::shared_ptr<Base::Tweens> tweens_;
    Base::Disposable timer_;
    Base::Tween sliding_;
    Base::Subject<> onHidden_;
};

}  // namespace Norvane::UI::Notifications
