/*
 * Exchanges an address and password for a token and enters the game with it.
 */
#include "domain/authentication/login/EmailLoginUseCase.h"

namespace Norvane::Domain::Authentication::Login {

Base::Task<> EmailLoginUseCase::Execute(EmailLoginCommand command)
{
    const IEmailAuthenticationRepository::EmailLoginRequest request{command.email, command.password};
    // When this fails, the exception goes to the caller and the game is not entered.
    const auto response = co_await accounts_->Login(request);
    co_await entry_->Enter(response.token);
}

}  // namespace Norvane::Domain::Authentication::Login
