#pragma once

#include "base/json/Record.h"
#include "base/reactive/Observable.h"
#include "domain/utils/TimeService.h"

namespace Norvane::Domain::Maintenance {

/// When the servers are down for maintenance.
struct MaintenanceResponse {
    qint64 timestamp = -1;  ///< -1: not soon; 0: now; else the Unix second of its beginning
    bool operator==(const MaintenanceResponse&) const = default;
    NORVANE_RECORD(MaintenanceResponse, timestamp)

    bool IsInProgress(const Utils::TimeService& time) const
    {
        return timestamp == 0 || (timestamp > 0 && SecondsLeft(time) < 1);
    }
    bool IsAnnounced(const Utils::TimeService& time) const { return timestamp > 0 && SecondsLeft(time) >= 1; }

private:
    qint64 SecondsLeft(const Utils::TimeService& time) const { return timestamp - time.GetServerTimeS(); }
};

class IMaintenanceRepository {
public:
    virtual ~IMaintenanceRepository() = default;
    virtual Base::Task<MaintenanceResponse> GetMaintenance() = 0;
    /// What is known, then every change that the server tells of.
    virtual Base::Observable<MaintenanceResponse> Current() const = 0;
    virtual Base::Task<> SubscribeForSocketEvents() = 0;
};

}  // namespace Norvane::Domain::Maintenance
