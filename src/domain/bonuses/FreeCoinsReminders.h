#pragma once

#include "domain/bonuses/ISocialProgressiveBonusRepository.h"
#include "domain/bonuses/IVideoBonusRepository.h"
#include "domain/notifications/IPushNotificationService.h"
#include "domain/permissions/PermissionService.h"
#include "domain/persistentdata/MainSettingsPersistentRepository.h"
#include "domain/utils/TimeService.h"

namespace Norvane::Domain::Bonuses {

/// Lets the device tell the player when there are free coins again: from the moment on in which he permits it, and as
/// long as he wants it.
class FreeCoinsReminders : public Base::Owner {
public:
    FreeCoinsReminders(std::shared_ptr<IVideoBonusRepository> videoBonus,
                       std::shared_ptr<ISocialProgressiveBonusRepository> socialBonus,
                       std::shared_ptr<Notifications::IPushNotificationService> push,
                       std::shared_ptr<Permissions::PermissionService> permissions,
                       std::shared_ptr<PersistentData::MainSettingsPersistentRepository> settings,
                       std::shared_ptr<Utils::TimeService> time);

private:
    void Schedule(Notifications::PushNotificationType type, int id, qint64 when) const;

    std::shared_ptr<Notifications::IPushNotificationService> push_;
    std::shared_ptr<PersistentData::MainSettingsPersistentRepository> settings_;
    std::shared_ptr<Utils::TimeService> time_;
};

}  // namespace Norvane::Domain::Bonuses
