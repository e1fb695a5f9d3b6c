#pragma once

#include "application/sentry/SentryEvent.h"
#include "base/task/Owner.h"

#include <memory>

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}
namespace Norvane::Application::Config {
class ApplicationConfigService;
}
namespace Norvane::Domain::Profile {
struct ProfileModel;
}
namespace Norvane::Domain::Services {
class AppLifecycleService;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::Application::Sentry {

/// Adds to every error report where the game stood, and drops those that only tell of a bad connection. Works from the
/// start; what it does not know yet reads "N/A".
class SentryRuntimeConfiguration : public Base::Owner {
public:
    void Configure(SentryOptions& options) const;

    void Init(std::shared_ptr<Domain::Services::AppLifecycleService> appLifecycleService,
              std::shared_ptr<BestHttp::BestHttpRepository> bestHttpRepository,
              std::shared_ptr<Config::ApplicationConfigService> configService,
              std::shared_ptr<Domain::Users::ICurrentUserDataRepository> currentUserDataRepository,
              std::function<QString()> currentControllerName);
    /// Follows the player's profile from the first call on.
    void InitializeUser();

private:
    std::optional<SentryEvent> BeforeSend(SentryEvent event) const;
    void SetUser(const Domain::Profile::ProfileModel& profile);

    std::shared_ptr<Domain::Services::AppLifecycleService> appLifecycleService_;
    std::shared_ptr<BestHttp::BestHttpRepository> bestHttpRepository_;
    std::shared_ptr<Config::ApplicationConfigService> configService_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> currentUserDataRepository_;
    std::function<QString()> currentControllerName_;  ///< null when there is none
    QString userId_;
    QString username_;
    bool userInitialized_ = false;
};

}  // namespace Norvane::Application::Sentry
