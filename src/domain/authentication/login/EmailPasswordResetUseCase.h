/*
 * Declares the first step of a password reset, which needs only an address and leaves the password
 * itself untouched.
 */
#pragma once

#include "domain/authentication/IEmailAuthenticationRepository.h"
#include "domain/core/IUseCase.h"
#include "domain/services/notification/INotificationService.h"

namespace Norvane::Domain::Authentication::Login {

struct EmailPasswordResetCommand {
    // Sent as given; no check of its form is made before the request.
    QString email;
};

/// Has a link mailed to a player who has forgotten his password.
class EmailPasswordResetUseCase : public Core::IUseCase<EmailPasswordResetCommand>, public Base::Owner {
public:
    EmailPasswordResetUseCase(std::shared_ptr<IEmailAuthenticationRepository> accounts,
                              std::shared_ptr<Services::NotificationService::INotificationService> notifications)
        : accounts_(std::move(accounts)), notifications_(std::move(notifications))
    {
    }

    // Ends once the request is answered and the toast is shown, without waiting for the player to
    // follow the link.
    Base::Task<> Execute(EmailPasswordResetCommand command) override;

private:
    std::shared_ptr<IEmailAuthenticationRepository> accounts_;
    std::shared_ptr<Services::NotificationService::INotificationService> notifications_;
};

}  // namespace Norvane::Domain::Authentication::Login
