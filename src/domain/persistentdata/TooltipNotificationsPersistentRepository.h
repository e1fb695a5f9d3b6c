/*
 * Remembers, for each player separately, which tooltip notifications have been consumed, so that
 * this is still known after a restart.
 */
#pragma once

#include "domain/persistentdata/UserPersistentRepository.h"

#include <vector>

namespace Norvane::Domain::PersistentData {

struct TooltipNotificationsPersistentData : IPersistentData<TooltipNotificationsPersistentData> {
    // Under another name the store would start from an empty list and leave the old file unread.
    static constexpr auto FileName = "TooltipNotificationsData.json";
    Base::ReactiveProperty<std::vector<QString>> ConsumedTooltipNotifications;
    NORVANE_RECORD_OF(IPersistentData, TooltipNotificationsPersistentData, ConsumedTooltipNotifications)
};

class TooltipNotificationsPersistentRepository : public UserPersistentRepository<TooltipNotificationsPersistentData> {
public:
    using UserPersistentRepository::UserPersistentRepository;
};

}  // namespace Norvane::Domain::PersistentData
