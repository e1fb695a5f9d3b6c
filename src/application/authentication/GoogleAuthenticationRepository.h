/*
 * Declares Google login and registration on top of a shared BestHttpRepository, which is held by
 * shared_ptr so that it lives as long as this object. Neither method keeps anything between calls.
 */
#pragma once

#include "domain/authentication/IGoogleAuthenticationRepository.h"

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}

namespace Norvane::Application::Authentication {

class GoogleAuthenticationRepository : public Domain::Authentication::IGoogleAuthenticationRepository {
public:
    explicit GoogleAuthenticationRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository)
        : repository_(std::move(repository))
    {
    }

    Base::Task<LoginResponse> Login(LoginRequest request) override;
    Base::Task<> Register(RegistrationRequest request) override;

private:
    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
};

}  // namespace Norvane::Application::Authentication
