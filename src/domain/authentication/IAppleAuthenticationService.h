#pragma once

#include "base/task/Task.h"

#include <QString>

namespace Norvane::Domain::Authentication {

/// Asks the player for his Apple account.
class IAppleAuthenticationService {
public:
    struct AppleIdCredential {
        QString appleId;
        // Apple tells these only once; they are empty afterwards.
        QString firstName;
        QString lastName;
        QString email;
        QString authorizationCode;
    };

    virtual ~IAppleAuthenticationService() = default;
    /// Where it is not, nothing offers it.
    virtual bool IsAvailable() const = 0;
    /// Fails with an AuthorizationCancelledException when he would rather not.
    virtual Base::Task<AppleIdCredential> GetAppleCredentials() = 0;
};

}  // namespace Norvane::Domain::Authentication
