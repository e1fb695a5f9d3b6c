#pragma once

#include "base/json/Record.h"
#include "base/task/Task.h"

#include <QString>

namespace Norvane::Domain::Authentication {

/// The guest account of this device.
class IDeviceAuthenticationRepository {
public:
    struct LoginRequest {
        QString mobileId;
        QString affiliateId;
        QString referralId;
        QString lang;
    };
    struct LoginResponse {
        QString token;
        NORVANE_RECORD(LoginResponse, token)
    };
    struct RegistrationRequest {
        QString mobileId;
        QString lang;
        QString affiliateId;
        QString referralId;
    };
    struct RegistrationResponse {
        struct Registration {
            QString token;
            QString country;
            QString username;
            NORVANE_RECORD(Registration, token, country, username)
        };
        Registration token;
        NORVANE_RECORD(RegistrationResponse, token)
    };

    virtual ~IDeviceAuthenticationRepository() = default;

    /// Fails with a NotFoundException when the device has no account yet.
    virtual Base::Task<LoginResponse> Login(LoginRequest request) = 0;
    virtual Base::Task<RegistrationResponse> Register(RegistrationRequest request) = 0;
};

}  // namespace Norvane::Domain::Authentication
