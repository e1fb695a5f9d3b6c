/*
 * Keeps the device notifications that are still to be shown in one JSON file for the whole device,
 * so the list outlives a restart and does not change hands when another player signs in.
 */
#pragma once

#include "domain/notifications/IDeviceNotifications.h"
#include "domain/persistentdata/DevicePersistentRepository.h"

namespace Norvane::Domain::PersistentData {

/// What a device that schedules nothing by itself has yet to show.
struct ScheduledNotificationsData : IPersistentData<ScheduledNotificationsData> {
    static constexpr auto FileName = "ScheduledNotificationsData.json";
    // Assign a new list to change it: that is the change the store reacts to by writing the file.
    Base::ReactiveProperty<std::vector<Notifications::DeviceNotification>> Scheduled;
    NORVANE_RECORD_OF(IPersistentData, ScheduledNotificationsData, Scheduled)
};

class ScheduledNotificationsPersistentRepository : public DevicePersistentRepository<ScheduledNotificationsData> {
public:
    using DevicePersistentRepository::DevicePersistentRepository;
};

}  // namespace Norvane::Domain::PersistentData
