#pragma once

#include "base/task/Task.h"

#include <QStringList>

#include <optional>

namespace Norvane::Infrastructure::Authentication {

struct FacebookToken {
    QString userId;
    QString text;
    qint64 expiresAt = 0;  ///< in milliseconds of the device's clock
};

/// Facebook itself, which keeps its sign-in between runs.
class IFacebookSdk {
public:
    virtual ~IFacebookSdk() = default;
    /// False where there is none.
    virtual bool IsThere() const = 0;
    virtual bool IsInitialized() const = 0;
    virtual Base::Task<> Initialize() = 0;
    /// Counts a start of the game.
    virtual void ActivateApp() = 0;

    virtual bool IsLoggedIn() const = 0;
    /// Nothing when the player would rather not.
    virtual Base::Task<std::optional<FacebookToken>> LogIn(QStringList readPermissions) = 0;
    virtual Base::Task<std::optional<FacebookToken>> RefreshAccessToken() = 0;
    virtual void LogOut() = 0;
};

}  // namespace Norvane::Infrastructure::Authentication
