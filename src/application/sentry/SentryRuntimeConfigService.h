/*
 * Connects a shared configuration with services that exist later than it does. The constructor
 * hands them over through Init, and InitializeUser then lets each profile that arrives set the
 * user in the configuration. Until that call, reports carry no player from here.
 */
#pragma once

#include "application/sentry/SentryRuntimeConfiguration.h"
#include "domain/sentry/ISentryRuntimeConfigService.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Application::Sentry {

/// Gives the configuration, which is older than all services, what it reports about. Each player has his own.
class SentryRuntimeConfigService : public Domain::Sentry::ISentryRuntimeConfigService, public Base::Owner {
public:
    SentryRuntimeConfigService(std::shared_ptr<SentryRuntimeConfiguration> configuration,
                               std::shared_ptr<Domain::Services::AppLifecycleService> appLifecycleService,
                               std::shared_ptr<BestHttp::BestHttpRepository> bestHttpRepository,
                               std::shared_ptr<Config::ApplicationConfigService> applicationConfigService,
                               std::shared_ptr<Domain::Users::ICurrentUserDataRepository> currentUserDataRepository,
                               std::function<QString()> currentControllerName)
        : configuration_(std::move(configuration)), currentUserDataRepository_(std::move(currentUserDataRepository))
    {
        // The user repository is not passed on; it stays here for InitializeUser.
        configuration_->Init(std::move(appLifecycleService), std::move(bestHttpRepository),
                             std::move(applicationConfigService), std::move(currentControllerName));
    }
    // A destructor's body runs before the members are destroyed, so EndLife is called while
    // configuration_, which the profile subscription uses, still exists.
    ~SentryRuntimeConfigService() override { EndLife(); }

    void InitializeUser() override
    {
        // exchange returns the old flag: false on the first call, which subscribes, and true on
        // later ones, which do nothing. Without it, each call would add another subscription.
        if (!std::exchange(userInitialized_, true))
            Own(currentUserDataRepository_->Profile().SafeSubscribe(
                [this](const Domain::Profile::ProfileModel& profile) { configuration_->SetUser(profile); }));
    }

private:
    std::shared_ptr<SentryRuntimeConfiguration> configuration_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> currentUserDataRepository_;
    bool userInitialized_ = false;
};

}  // namespace Norvane::Application::Sentry
