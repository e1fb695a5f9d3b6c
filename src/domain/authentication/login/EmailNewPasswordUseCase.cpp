/*
 * Sends a new password with its link token and tells the player in a toast how it went.
 */
#include "domain/authentication/login/EmailNewPasswordUseCase.h"

#include "domain/authentication/exceptions/AuthenticationExceptions.h"

namespace Norvane::Domain::Authentication::Login {

using namespace Services::NotificationService;

Base::Task<> EmailNewPasswordUseCase::Execute(EmailNewPasswordCommand command)
{
    const IEmailAuthenticationRepository::EmailNewPasswordRequest request{command.token, command.password};
    try {
        co_await accounts_->NewPassword(request);
        notifications_->ShowToast(ToastType::PasswordSuccessfullyChanged, ToastClass::Confirmation);
    } catch (const Exceptions::NotFoundException&) {
        // An unknown token is told to the player as an expired link. The task still ends normally,
        // so the caller cannot tell this from success; other failures pass through.
        notifications_->ShowToast(ToastType::PasswordLinkExpired, ToastClass::Error);
    }
}

}  // namespace Norvane::Domain::Authentication::Login
