/*
 * Declares a repository whose requests wait on a shared completion source instead of on their own
 * fetch.
 */
#pragma once

#include "domain/firebase/IRemoteConfigRepository.h"

namespace Norvane::Application::Config {
class ApplicationConfigService;
}
namespace Norvane::Domain::Services {
class IReachability;
}

namespace Norvane::Application::FirebaseLib {

class IRemoteConfigClient;

class FirebaseRemoteConfigRepository : public Domain::Firebase::IRemoteConfigRepository, public Base::Owner {
public:
    FirebaseRemoteConfigRepository(std::shared_ptr<Config::ApplicationConfigService> configService,
                                   std::shared_ptr<IRemoteConfigClient> client,
                                   std::shared_ptr<Domain::Services::IReachability> reachability);

    // Fails with InternetNotAvailableException when offline, and with FetchRemoteConfigException
    // when the flags cannot be fetched or read.
    Base::Task<Domain::Firebase::FirebaseRemoteConfigResponse> GetRemoteConfig() override;

private:
    // Catches standard exceptions itself and passes them on through response_, which is why it can
    // be started and forgotten.
    Base::Task<> Fetch();
    Domain::Firebase::FirebaseRemoteConfigResponse ReadResponse() const;

    std::shared_ptr<IRemoteConfigClient> client_;
    std::shared_ptr<Domain::Services::IReachability> reachability_;
    QString appVersionKey_;
    // Tasks taken before a failed fetch belong to the former source, which Fetch fails after
    // putting a new one here.
    Base::TaskCompletionSource<Domain::Firebase::FirebaseRemoteConfigResponse> response_;
};

}  // namespace Norvane::Application::FirebaseLib
