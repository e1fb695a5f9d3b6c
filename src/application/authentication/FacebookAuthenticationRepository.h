/*
 * Declares Facebook login and registration as tasks that run over a shared BestHttpRepository.
 * Login yields a response while registration only finishes or throws; the object holds no state
 * besides that pointer.
 */
#pragma once

#include "domain/authentication/IFacebookAuthenticationRepository.h"

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}

namespace Norvane::Application::Authentication {

class FacebookAuthenticationRepository : public Domain::Authentication::IFacebookAuthenticationRepository {
public:
    explicit FacebookAuthenticationRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository)
        : repository_(std::move(repository))
    {
    }

    Base::Task<LoginResponse> Login(LoginRequest request) override;
    Base::Task<> Register(RegistrationRequest request) override;

private:
    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
};

}  // namespace Norvane::Application::Authentication
