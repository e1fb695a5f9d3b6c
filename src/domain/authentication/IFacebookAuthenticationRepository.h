#pragma once

#include "base/json/Record.h"
#include "base/task/Task.h"

#include <QString>

namespace Norvane::Domain::Authentication {

/// Accounts that a Facebook user has here.
class IFacebookAuthenticationRepository {
public:
    struct LoginRequest {
        QString fbUserId;
        QString accessToken;
    };
    struct LoginResponse {
        QString token;
        NORVANE_RECORD(LoginResponse, token)
    };
    struct RegistrationRequest {
        QString fbUserId;
        QString accessToken;
        QString lang;
        QString affiliateId;
        QString referralId;
    };

    virtual ~IFacebookAuthenticationRepository() = default;

    /// Fails with a NotFoundException when the player has no account yet.
    virtual Base::Task<LoginResponse> Login(LoginRequest request) = 0;
    virtual Base::Task<> Register(RegistrationRequest request) = 0;
};

}  // namespace Norvane::Domain::Authentication
