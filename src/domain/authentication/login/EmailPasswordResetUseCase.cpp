/*
 * Requests the reset mail and confirms it to the player in a toast.
 */
#include "domain/authentication/login/EmailPasswordResetUseCase.h"

namespace Norvane::Domain::Authentication::Login {

using namespace Services::NotificationService;

Base::Task<> EmailPasswordResetUseCase::Execute(EmailPasswordResetCommand command)
{
    const IEmailAuthenticationRepository::EmailPasswordResetRequest request{command.email};
    co_await accounts_->PasswordReset(request);
    // Shown only after the request has succeeded; a failure skips it and goes to the caller.
    notifications_->ShowToast(ToastType::PasswordResetSent, ToastClass::Confirmation);
}

}  // namespace Norvane::Domain::Authentication::Login
