/*
 * Declares the object that plans reminders; its whole work is started by constructing it, and
 * there is nothing else to call. The private handlers run from subscriptions made in the
 * constructor, so the object must be kept alive for as long as reminders should follow the
 * player's state.
 */
#pragma once

#include "base/task/Owner.h"

#include <memory>

namespace Norvane::Base {
class Random;
}
namespace Norvane::Domain::Bonuses {
class IStampCardRepository;
}
namespace Norvane::Domain::Challenges {
class IChallengesRepository;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Membership {
class IMembershipRepository;
}
namespace Norvane::Domain::Permissions {
class PermissionService;
}
namespace Norvane::Domain::PersistentData {
class MainSettingsPersistentRepository;
}
namespace Norvane::Domain::Services {
class AppLifecycleService;
}
namespace Norvane::Domain::Utils {
class TimeService;
}

namespace Norvane::Domain::Notifications {

class IPushNotificationService;

/// Lets the device remind the player of what ends soon, and call him when he has not played for days.
class Reminders : public Base::Owner {
public:
    Reminders(std::shared_ptr<IPushNotificationService> push, std::shared_ptr<Membership::IMembershipRepository> vip,
              std::shared_ptr<Bonuses::IStampCardRepository> stampCard,
              std::shared_ptr<Challenges::IChallengesRepository> challenges,
              std::shared_ptr<Permissions::PermissionService> permissions,
              std::shared_ptr<PersistentData::MainSettingsPersistentRepository> settings,
              std::shared_ptr<Localization::ILocalizationService> localization,
              std::shared_ptr<Services::AppLifecycleService> lifecycle, std::shared_ptr<Utils::TimeService> time,
              std::shared_ptr<Base::Random> random);

private:
    // Takes Unix seconds and replans both membership reminders.
    void OnVipExpireAtChanged(qint64 expiresAt);
    // Takes no argument, since it has several triggers; it reads the setting, the permission and
    // the end time afresh.
    void OnDailyChallengesChanged();
    // An expiresAt of 0 stands for no active card.
    void OnStampCardChanged(qint64 expiresAt);
    void ScheduleInactivityNotification();
    // Asks first whether the id is scheduled and otherwise does nothing.
    void Cancel(int id);
    // Measured against the server's time; below 1 means too late to schedule.
    int SecondsUntil(qint64 unixSeconds) const;

    std::shared_ptr<IPushNotificationService> push_;
    std::shared_ptr<Challenges::IChallengesRepository> challenges_;
    std::shared_ptr<PersistentData::MainSettingsPersistentRepository> settings_;
    std::shared_ptr<Localization::ILocalizationService> localization_;
    std::shared_ptr<Utils::TimeService> time_;
    std::shared_ptr<Base::Random> random_;
};

}  // namespace Norvane::Domain::Notifications
