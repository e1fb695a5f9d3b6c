#pragma once

#include "base/task/Task.h"

#include <QString>

namespace Norvane::Domain::Authentication {

/// Moves between the screens of signing in, and out of them.
class IAuthenticationNavigator {
public:
    virtual ~IAuthenticationNavigator() = default;
    virtual Base::Task<> GoToMain() = 0;
    /// There the player is told if something has gone wrong on the way.
    virtual Base::Task<> GoToLogin(bool hasFailed) = 0;
    virtual Base::Task<> GoToEmailLogin() = 0;
    virtual Base::Task<> GoToEmailRegistration() = 0;
    virtual Base::Task<> GoToEmailPasswordReset() = 0;
    /// With the token of the link in the mail.
    virtual Base::Task<> GoToEmailNewPassword(QString token) = 0;
};

}  // namespace Norvane::Domain::Authentication
