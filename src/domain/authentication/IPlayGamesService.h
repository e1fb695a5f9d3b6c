#pragma once

#include "base/task/Task.h"

#include <QString>

namespace Norvane::Domain::Authentication {

/// Asks the player for his Google account.
class IPlayGamesService {
public:
    struct PlayGamesUser {
        QString accessToken;
    };

    virtual ~IPlayGamesService() = default;
    /// Where it is not, nothing offers it.
    virtual bool IsAvailable() const = 0;
    /// Fails with an AuthorizationCancelledException when he would rather not.
    virtual Base::Task<PlayGamesUser> GetPlayGamesUser() = 0;
    virtual void LogOut() = 0;
};

}  // namespace Norvane::Domain::Authentication
