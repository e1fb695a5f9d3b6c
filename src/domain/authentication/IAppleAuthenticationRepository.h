#pragma once

#include "base/json/Record.h"
#include "base/task/Task.h"

#include <QString>

namespace Norvane::Domain::Authentication {

/// Accounts that an Apple user has here.
class IAppleAuthenticationRepository {
public:
    struct LoginRequest {
        QString appleId;
        QString authorizationCode;
    };
    struct LoginResponse {
        QString token;
        NORVANE_RECORD(LoginResponse, token)
    };
    struct RegistrationRequest {
        QString appleId;
        QString authorizationCode;
        QString lang;
        QString firstName;
        QString lastName;
        QString email;
        QString affiliateId;
        QString referralId;
    };

    virtual ~IAppleAuthenticationRepository() = default;

    /// Fails with a NotFoundException when the player has no account yet.
    virtual Base::Task<LoginResponse> Login(LoginRequest request) = 0;
    virtual Base::Task<> Register(RegistrationRequest request) = 0;
};

}  // namespace Norvane::Domain::Authentication
