#pragma once

#include "base/reactive/Subject.h"
#include "base/time/Clock.h"
#include "domain/notifications/IDeviceNotifications.h"
#include "domain/permissions/INotificationPermission.h"

#include <QDBusConnection>
#include <QObject>

#include <map>
#include <set>

namespace Norvane::Domain::PersistentData {
class ScheduledNotificationsPersistentRepository;
}
namespace Norvane::Domain::Services {
class AppLifecycleService;
}

namespace Norvane::Infrastructure::Notifications {

/// The desktop's own notification service (org.freedesktop.Notifications). It schedules nothing, so the game keeps what
/// is to come, and shows it in time unless the player is looking at the game. What came due while the game was closed
/// is dropped. Where there is no such service nothing is shown.
class DesktopNotifications : public QObject,
                             public Domain::Notifications::IDeviceNotifications,
                             public Domain::Permissions::INotificationPermission {
    Q_OBJECT

public:
    using Notification = Domain::Notifications::DeviceNotification;
    using PermissionStatus = Domain::Permissions::PermissionStatus;
    using Store = Domain::PersistentData::ScheduledNotificationsPersistentRepository;

    DesktopNotifications(std::shared_ptr<Store> store, std::shared_ptr<Domain::Services::AppLifecycleService> lifecycle,
                         std::shared_ptr<Base::Clock> clock,
                         const QDBusConnection& bus = QDBusConnection::sessionBus());

    void CreateChannel(const Domain::Notifications::NotificationChannel& channel) override;
    void Schedule(const Notification& notification) override;
    bool IsScheduled(int id) const override;
    void Cancel(int id) override;
    void CancelAllDisplayed() override;
    void CancelAll() override;
    /// A desktop asks nobody for permission, so it has no page where it could be given.
    void OpenSettings() override {}
    std::vector<Notification> TakeTapped() override { return std::exchange(tapped_, {}); }
    Base::Observable<Base::Unit> OnTapped() const override { return onTapped_; }

    PermissionStatus Status() const override { return PermissionStatus::Allowed; }
    void Request() override {}
    PermissionStatus RequestStatus() const override { return Status(); }

private:
    struct Displayed {
        Notification notification;
        uint handle = 0;  ///< the service's own; 0 until it has answered
    };

    Q_SLOT void OnActionInvoked(uint handle, const QString& action);
    Q_SLOT void OnNotificationClosed(uint handle, uint reason);

    void AskForMarkup();
    void Keep(std::vector<Notification> scheduled);
    void ShowDue();
    void Show(const Notification& notification);
    void Close(const Displayed& displayed);
    std::map<int, Displayed>::iterator Find(uint handle);

    std::shared_ptr<Store> store_;
    std::shared_ptr<Domain::Services::AppLifecycleService> lifecycle_;
    std::shared_ptr<Base::Clock> clock_;
    QDBusConnection bus_;
    bool readsMarkup_ = true;  ///< the service, in a notification's text
    std::set<QString> silentChannels_;
    std::map<int, Displayed> displayed_;  ///< by the notification's id
    std::vector<Notification> tapped_;
    Base::Subject<> onTapped_;
    Base::Disposable waiting_;
};

}  // namespace Norvane::Infrastructure::Notifications
