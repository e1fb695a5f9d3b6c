#pragma once

#include "base/json/Record.h"
#include "base/task/Task.h"

#include <QString>

namespace Norvane::Domain::Authentication {

/// Accounts that a Google user has here.
class IGoogleAuthenticationRepository {
public:
    struct LoginRequest {
        QString accessToken;
    };
    struct LoginResponse {
        QString token;
        NORVANE_RECORD(LoginResponse, token)
    };
    struct RegistrationRequest {
        QString accessToken;
        QString lang;
        QString affiliateId;
        QString referralId;
    };

    virtual ~IGoogleAuthenticationRepository() = default;

    /// Fails with a NotFoundException when the player has no account yet.
    virtual Base::Task<LoginResponse> Login(LoginRequest request) = 0;
    virtual Base::Task<> Register(RegistrationRequest request) = 0;
};

}  // namespace Norvane::Domain::Authentication
