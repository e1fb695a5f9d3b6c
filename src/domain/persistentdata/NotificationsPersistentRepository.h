/*
 * Remembers for each player which of two expiry notices he has seen; the flags lie in his own
 * file, so another player on the same device has his own, and each change is saved by itself.
 */
#pragma once

#include "domain/persistentdata/UserPersistentRepository.h"

namespace Norvane::Domain::PersistentData {

struct NotificationsPersistentData : IPersistentData<NotificationsPersistentData> {
    static constexpr auto FileName = "NotificationsData.json";
    Base::ReactiveProperty<bool> IsVipExpireNotificationSeen;
    Base::ReactiveProperty<bool> IsStampCardExpireNotificationSeen;
    NORVANE_RECORD_OF(IPersistentData, NotificationsPersistentData, IsVipExpireNotificationSeen,
                      IsStampCardExpireNotificationSeen)
};

class NotificationsPersistentRepository : public UserPersistentRepository<NotificationsPersistentData> {
public:
    using UserPersistentRepository::UserPersistentRepository;
};

}  // namespace Norvane::Domain::PersistentData
