/*
 * Fills the store interface for a game without one: asking for an update fails, starting one
 * reports Failed, and completing one does nothing.
 */
#pragma once

#include "domain/services/IAppStore.h"

namespace Norvane::Infrastructure::Device {

/// The game came from nowhere in particular.
class NoAppStore : public Domain::Services::IAppStore {
public:
    Base::Task<Domain::Services::AppUpdateInfo> GetUpdateInfo() override
    {
        throw Base::ApplicationException(QStringLiteral("there is no store to update from"));
        // Never reached, but it makes the function a coroutine, so the exception ends up in the
        // task and not at the call.
        co_return Domain::Services::AppUpdateInfo();
    }
    Base::Task<Domain::Services::InstallStatus> StartUpdate(bool) override
    {
        return Base::CompletedTask(Domain::Services::InstallStatus::Failed);
    }
    Base::Observable<Domain::Services::InstallStatus> Status() const override { return {}; }
    Base::Task<> CompleteUpdate() override { return Base::CompletedTask(); }
};

}  // namespace Norvane::Infrastructure::Device
