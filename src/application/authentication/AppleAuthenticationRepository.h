/*
 * Declares login and registration with an Apple identity. Both go through the shared HTTP
 * repository, and only registration uses the default avatars, to give a new account a picture.
 * Nothing is remembered between the calls: the response of a login goes to the caller and is not
 * kept here.
 */
#pragma once

#include "domain/authentication/DefaultAvatars.h"
#include "domain/authentication/IAppleAuthenticationRepository.h"

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}

namespace Norvane::Application::Authentication {

class AppleAuthenticationRepository : public Domain::Authentication::IAppleAuthenticationRepository {
public:
    AppleAuthenticationRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository,
                                  std::shared_ptr<Domain::Authentication::DefaultAvatars> avatars)
        : repository_(std::move(repository)), avatars_(std::move(avatars))
    {
    }

    Base::Task<LoginResponse> Login(LoginRequest request) override;
    Base::Task<> Register(RegistrationRequest request) override;

private:
    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
    std::shared_ptr<Domain::Authentication::DefaultAvatars> avatars_;
};

}  // namespace Norvane::Application::Authentication
