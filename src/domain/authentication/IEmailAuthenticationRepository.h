#pragma once

#include "base/json/Record.h"
#include "base/task/Task.h"

#include <QString>

namespace Norvane::Domain::Authentication {

/// Accounts with an address and a password.
class IEmailAuthenticationRepository {
public:
    struct EmailLoginRequest {
        QString email;
        QString password;
    };
    struct EmailLoginResponse {
        QString token;
        NORVANE_RECORD(EmailLoginResponse, token)
    };
    struct EmailRegistrationRequest {
        QString email;
        QString password;
        QString avatar;
        QString lang;
        QString affiliateId;
        QString referralId;
    };
    struct EmailPasswordResetRequest {
        QString email;
    };
    struct EmailNewPasswordRequest {
        QString token;  ///< of the link in the mail
        QString password;
    };

    virtual ~IEmailAuthenticationRepository() = default;

    virtual Base::Task<EmailLoginResponse> Login(EmailLoginRequest request) = 0;
    /// Fails with a NotValidException when the address has an account already.
    virtual Base::Task<> Register(EmailRegistrationRequest request) = 0;
    /// Has a link mailed that leads to a new password.
    virtual Base::Task<> PasswordReset(EmailPasswordResetRequest request) = 0;
    virtual Base::Task<> NewPassword(EmailNewPasswordRequest request) = 0;
};

}  // namespace Norvane::Domain::Authentication
