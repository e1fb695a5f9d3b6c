/*
 * Registers an address and then signs in with the same email and password, since Register gives
 * back no token. The registration is reported only after that login has succeeded.
 */
#include "domain/authentication/login/EmailRegistrationUseCase.h"

#include "domain/authentication/exceptions/AuthenticationExceptions.h"

namespace Norvane::Domain::Authentication::Login {

Base::Task<> EmailRegistrationUseCase::Execute(EmailRegistrationCommand command)
{
    std::exception_ptr taken;
    try {
        co_await Register(command);
    } catch (const Exceptions::NotValidException&) {
        if (!command.isRepeated)
            throw;
        // Kept for later, since co_await is not allowed inside a catch block. The login below then
        // shows whether the account is this player's own.
        taken = std::current_exception();
    }
    const EmailLoginCommand login{command.email, command.password};
    try {
        co_await login_->Execute(login);
    } catch (const Core::Exceptions::DomainException&) {
        // When the login is refused too, the caller gets the first refusal and not the login's.
        if (taken)
            std::rethrow_exception(taken);
        throw;
    }
    entry_->ReportRegistration();
}

Base::Task<> EmailRegistrationUseCase::Register(EmailRegistrationCommand command)
{
    const GameEntry::Origin origin = entry_->OriginOfPlayer();
    const IEmailAuthenticationRepository::EmailRegistrationRequest request{
        command.email, command.password, avatars_->PickOne(), origin.lang, origin.affiliateId, origin.referralId};
    return accounts_->Register(request);
}

}  // namespace Norvane::Domain::Authentication::Login
