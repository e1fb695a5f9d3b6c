#pragma once

#include "base/json/OrderedMap.h"
#include "domain/authentication/DefaultAvatars.h"
#include "domain/authentication/IDeviceAuthenticationRepository.h"

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}
namespace Norvane::Application::Config {
class ApplicationConfigService;
}

namespace Norvane::Application::Authentication {

class DeviceAuthenticationRepository : public Domain::Authentication::IDeviceAuthenticationRepository {
public:
    DeviceAuthenticationRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository,
                                   std::shared_ptr<Config::ApplicationConfigService> configService,
                                   std::shared_ptr<Domain::Authentication::DefaultAvatars> avatars)
        : repository_(std::move(repository)), configService_(std::move(configService)), avatars_(std::move(avatars))
    {
    }

    Base::Task<LoginResponse> Login(LoginRequest request) override;
    /// Fails in a build that has no secret to sign with.
    Base::Task<> Register(RegistrationRequest request) override;

    /// Proves to the backend that the fields come from the game: a digest of them with the secret that both know.
    static QString GenerateSignature(const Base::OrderedMap<QString, QString>& fields, const QString& delimiter,
                                     const QString& secret);

private:
    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
    std::shared_ptr<Config::ApplicationConfigService> configService_;
    std::shared_ptr<Domain::Authentication::DefaultAvatars> avatars_;
};

}  // namespace Norvane::Application::Authentication
