/*
 * Declares the service that stands between the game's notification calls and the device. Opening
 * the settings, cancelling and asking whether something is scheduled go straight to device_ and
 * leave reminders_ as it is. Reminders are remembered together with the moment they fire, while
 * the device stays the authority on what is still pending. An entry in the map is therefore no
 * proof that a reminder waits.
 */
#pragma once

#include "domain/notifications/IDeviceNotifications.h"
#include "domain/notifications/IPushNotificationService.h"
#include "domain/notifications/PushNotificationFactory.h"
#include "domain/permissions/INotificationPermission.h"

namespace Norvane::Base {
class Clock;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::PersistentData {
class MainSettingsPersistentRepository;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::Application::Notifications {

/// Hands reminders over to the device, in the player's words and as he wants them. When he chooses another language,
/// those that still wait are said anew.
class PushNotificationService : public Domain::Notifications::IPushNotificationService, public Base::Owner {
public:
    // localization comes by reference and gets no member, while each of the other six arguments
    // has one.
    PushNotificationService(std::shared_ptr<Domain::Notifications::IDeviceNotifications> device,
                            std::shared_ptr<Domain::Permissions::INotificationPermission> permission,
                            std::shared_ptr<Domain::Notifications::PushNotificationFactory> factory,
                            std::shared_ptr<Domain::PersistentData::MainSettingsPersistentRepository> settings,
                            std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                            const std::shared_ptr<Domain::Localization::ILocalizationService>& localization,
                            std::shared_ptr<Base::Clock> clock);

    void InitNotificationChannels() override;
    bool IsPermissionGranted() const override;
    void OpenNotificationSettings() override { device_->OpenSettings(); }
    bool IsNotificationScheduled(int id) const override { return device_->IsScheduled(id); }
    void ScheduleNotification(const Domain::Notifications::PushNotification& notification) override;
    // The reminder's entry in reminders_ survives this call, so code that walks the map must ask
    // the device about each id first.
    void CancelNotification(int id) override { device_->Cancel(id); }
    void CancelAllDisplayedNotifications() override { device_->CancelAllDisplayed(); }

private:
    struct Reminder {
        Domain::Notifications::PushNotification notification;
        // A point in time and not a delay, so it stays right however long the reminder has been
        // kept.
        qint64 firesAt = 0;  ///< by the device's clock, Unix milliseconds
    };

    void HandOver(const Reminder& reminder);
    void SayAnew();
    bool IsWanted(Domain::Notifications::PushNotificationType type) const;
    QString WithUsername(QString text) const;

    std::shared_ptr<Domain::Notifications::IDeviceNotifications> device_;
    std::shared_ptr<Domain::Permissions::INotificationPermission> permission_;
    std::shared_ptr<Domain::Notifications::PushNotificationFactory> factory_;
    std::shared_ptr<Domain::PersistentData::MainSettingsPersistentRepository> settings_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Base::Clock> clock_;
    // The key allows one reminder per id; two notifications that share an id cannot both be
    // remembered.
    std::map<int, Reminder> reminders_;  ///< by their ids; the device knows which of them still wait
};

}  // namespace Norvane::Application::Notifications
