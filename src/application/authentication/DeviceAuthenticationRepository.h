#pragma once

#include "base/json/OrderedMap.h"
#include "base/random/Random.h"
#include "domain/authentication/IDeviceAuthenticationRepository.h"

namespace Norvane::Domain::Config {
class IConfigRepository;
}

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}
namespace Norvane::Application::Config {
class ApplicationConfigService;
}

namespace Norvane::Application::Authentication {

class DeviceAuthenticationRepository : public Domain::Authentication::IDeviceAuthenticationRepository,
                                       public Base::Owner {
public:
    DeviceAuthenticationRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository,
                                   std::shared_ptr<Config::ApplicationConfigService> configService,
                                   std::shared_ptr<Domain::Config::IConfigRepository> configRepository,
                                   std::shared_ptr<Base::Random> random);
    ~DeviceAuthenticationRepository() override { EndLife(); }

    Base::Task<LoginResponse> Login(LoginRequest request) override;
    Base::Task<RegistrationResponse> Register(RegistrationRequest request) override;

    /// Proves to the backend that the fields come from the game: a digest of them with the secret that both know.
    static QString GenerateSignature(const Base::OrderedMap<QString, QString>& fields, const QString& delimiter,
                                     const QString& secret);

private:
    QString GetRandomDefaultAvatar() const;

    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
    std::shared_ptr<Config::ApplicationConfigService> configService_;
    std::shared_ptr<Domain::Config::IConfigRepository> configRepository_;
    std::shared_ptr<Base::Random> random_;
};

}  // namespace Norvane::Application::Authentication
