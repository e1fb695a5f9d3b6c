#pragma once

#include "application/sentry/SentryEvent.h"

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

namespace Norvane::Application::Sentry {

/// Adds to every error report where the game stood, and drops those that only tell of a bad connection. Works from the
/// start; what it does not know yet reads "N/A".
class SentryRuntimeConfiguration {
public:
    void Configure(SentryOptions& options) const;

    void Init(std::shared_ptr<Domain::Services::AppLifecycleService> appLifecycleService,
              std::shared_ptr<BestHttp::BestHttpRepository> bestHttpRepository,
              std::shared_ptr<Config::ApplicationConfigService> configService,
              std::function<QString()> currentControllerName);
    void SetUser(const Domain::Profile::ProfileModel& profile);

private:
    std::optional<SentryEvent> BeforeSend(SentryEvent event) const;

    std::shared_ptr<Domain::Services::AppLifecycleService> appLifecycleService_;
    std::shared_ptr<BestHttp::BestHttpRepository> bestHttpRepository_;
    std::shared_ptr<Config::ApplicationConfigService> configService_;
    std::function<QString()> currentControllerName_;  ///< null when there is none
    QString userId_;
    QString username_;
};

}  // namespace Norvane::Application::Sentry
