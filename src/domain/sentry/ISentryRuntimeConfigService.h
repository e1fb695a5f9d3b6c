#pragma once

namespace Norvane::Domain::Sentry {

class ISentryRuntimeConfigService {
public:
    virtual ~ISentryRuntimeConfigService() = default;

    /// From the first call on, error reports name the signed-in player.
    virtual void InitializeUser() = 0;
};

}  // namespace Norvane::Domain::Sentry
