/*
 * Declares signing in by email over the backend's HTTP API: a login that yields a response, and
 * registration, password reset and new password tasks that yield no value. The HTTP repository is
 * only forward-declared here, since its own header is meant for source files.
 */
#pragma once

#include "domain/authentication/IEmailAuthenticationRepository.h"

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}

namespace Norvane::Application::Authentication {

class EmailAuthenticationRepository : public Domain::Authentication::IEmailAuthenticationRepository {
public:
    explicit EmailAuthenticationRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository)
        : repository_(std::move(repository))
    {
    }

    Base::Task<EmailLoginResponse> Login(EmailLoginRequest request) override;
    Base::Task<> Register(EmailRegistrationRequest request) override;
    Base::Task<> PasswordReset(EmailPasswordResetRequest request) override;
    Base::Task<> NewPassword(EmailNewPasswordRequest request) override;

private:
    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
};

}  // namespace Norvane::Application::Authentication
