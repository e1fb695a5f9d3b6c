#pragma once

#include "application/sentry/SentryRuntimeConfiguration.h"
#include "domain/sentry/ISentryRuntimeConfigService.h"

namespace Norvane::Application::Sentry {

/// Gives the configuration, which is older than all services, what it reports about.
class SentryRuntimeConfigService : public Domain::Sentry::ISentryRuntimeConfigService {
public:
    SentryRuntimeConfigService(std::shared_ptr<SentryRuntimeConfiguration> configuration,
                               std::shared_ptr<Domain::Services::AppLifecycleService> appLifecycleService,
                               std::shared_ptr<BestHttp::BestHttpRepository> bestHttpRepository,
                               std::shared_ptr<Config::ApplicationConfigService> applicationConfigService,
                               std::shared_ptr<Domain::Users::ICurrentUserDataRepository> currentUserDataRepository,
                               std::function<QString()> currentControllerName)
        : configuration_(std::move(configuration))
    {
        configuration_->Init(std::move(appLifecycleService), std::move(bestHttpRepository),
                             std::move(applicationConfigService), std::move(currentUserDataRepository),
                             std::move(currentControllerName));
    }

    void InitializeUser() override { configuration_->InitializeUser(); }

private:
    std::shared_ptr<SentryRuntimeConfiguration> configuration_;
};

}  // namespace Norvane::Application::Sentry
