#pragma once

#include "base/reactive/Observable.h"

namespace Norvane::Domain::Services {

enum class InstallStatus { Unknown, Pending, Downloading, Downloaded, Installing, Installed, Failed, Canceled };

struct AppUpdateInfo {
    bool isAvailable = false;
    InstallStatus status = InstallStatus::Unknown;  ///< of an update that an earlier run has begun
};

/// The store that the game was installed from.
class IAppStore {
public:
    virtual ~IAppStore() = default;
    /// Fails where there is no such store.
    virtual Base::Task<AppUpdateInfo> GetUpdateInfo() = 0;
    /// Ends when the player has agreed or not. An immediate update takes the whole screen and restarts the game.
    virtual Base::Task<InstallStatus> StartUpdate(bool isImmediate) = 0;
    /// How the download goes.
    virtual Base::Observable<InstallStatus> Status() const = 0;
    /// Installs what was downloaded, and restarts the game.
    virtual Base::Task<> CompleteUpdate() = 0;
};

}  // namespace Norvane::Domain::Services
