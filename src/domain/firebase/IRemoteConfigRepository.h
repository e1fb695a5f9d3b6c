#pragma once

#include "base/task/Task.h"

namespace Norvane::Domain::Firebase {

/// Flags that are set from afar for all players.
struct FirebaseRemoteConfigResponse {
    QString appVersion;  ///< the lowest version of the app that may still run
    bool bannerEnabled = false;
    bool excludeByRam = false;
    double excludeByRamThreshold = 0;  ///< megabytes; a device needs more to get ads
    bool excludeDevices = false;
    std::vector<QString> excludeDevicesList;  ///< models without ads, in small letters
};

class IRemoteConfigRepository {
public:
    virtual ~IRemoteConfigRepository() = default;

    /// Fails with an InternetNotAvailableException or a FetchRemoteConfigException. The first fetch that succeeds
    /// decides for the whole run.
    virtual Base::Task<FirebaseRemoteConfigResponse> GetRemoteConfig() = 0;
};

}  // namespace Norvane::Domain::Firebase
