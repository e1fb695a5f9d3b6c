#pragma once

#include "base/task/Task.h"

#include <QString>

namespace Norvane::Infrastructure::Authentication {

/// The device's own keeper of Google accounts.
class IGoogleSignInSdk {
public:
    virtual ~IGoogleSignInSdk() = default;
    /// False where there is none.
    virtual bool IsThere() const = 0;
    /// Lets the player choose among all accounts of the device, each time, and gives the chosen one's ID token for that
    /// backend. The message of a failure is the service's own word for it.
    virtual Base::Task<QString> GetIdToken(QString serverClientId) = 0;
    virtual void SignOut() = 0;
};

}  // namespace Norvane::Infrastructure::Authentication
