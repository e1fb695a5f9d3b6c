/*
 * Declares the last step of a password reset, which swaps the token from the mail and a new
 * password for a toast with the outcome.
 */
#pragma once

#include "domain/authentication/IEmailAuthenticationRepository.h"
#include "domain/core/IUseCase.h"
#include "domain/services/notification/INotificationService.h"

namespace Norvane::Domain::Authentication::Login {

struct EmailNewPasswordCommand {
    // Proves the right to change the password, so no old password or address is asked for.
    QString token;
    QString password;
};

/// Sets a new password with the token of that link.
class EmailNewPasswordUseCase : public Core::IUseCase<EmailNewPasswordCommand>, public Base::Owner {
public:
    EmailNewPasswordUseCase(std::shared_ptr<IEmailAuthenticationRepository> accounts,
                            std::shared_ptr<Services::NotificationService::INotificationService> notifications)
        : accounts_(std::move(accounts)), notifications_(std::move(notifications))
    {
    }

    // Does not sign the player in; he has to log in with the new password afterwards.
    Base::Task<> Execute(EmailNewPasswordCommand command) override;

private:
    std::shared_ptr<IEmailAuthenticationRepository> accounts_;
    std::shared_ptr<Services::NotificationService::INotificationService> notifications_;
};

}  // namespace Norvane::Domain::Authentication::Login
