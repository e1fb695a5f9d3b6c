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

    virtual ~IDeviceAuthenticationRepository() = default;

    /// Fails with a NotFoundException when the device has no account yet.
    virtual Base::Task<LoginResponse> Login(LoginRequest request) = 0;
    virtual Base::Task<> Register(RegistrationRequest request) = 0;
};

}  // namespace Norvane::Domain::Authentication
