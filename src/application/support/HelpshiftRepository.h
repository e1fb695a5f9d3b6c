/*
 * Declares the repository that turns a text into an issue at the support desk; it holds the
 * build's configuration, the current user and an HTTP client of its own.
 */
#pragma once

#include "base/http/HttpClient.h"
#include "domain/support/IHelpshiftRepository.h"

namespace Norvane::Application::Config {
class ApplicationConfigService;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::Application::Support {

/// Files what players write to the support desk over its own API.
class HelpshiftRepository : public Domain::Support::IHelpshiftRepository, public Base::Owner {
public:
    HelpshiftRepository(std::shared_ptr<Config::ApplicationConfigService> build,
                        std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                        std::shared_ptr<Base::Clock> clock)
        : build_(std::move(build)), user_(std::move(user)), http_(std::move(clock))
    {
    }

    Base::Task<> CreateIssue(QString content) override;

private:
    // Held as the service and not as a copy of its values, because CreateIssue reads the
    // configuration anew on each call.
    std::shared_ptr<Config::ApplicationConfigService> build_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    Base::Http::HttpClient http_;
};

}  // namespace Norvane::Application::Support
