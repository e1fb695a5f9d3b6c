#pragma once

#include "base/task/Task.h"

#include <QString>

namespace Norvane::Domain::Authentication {

struct FacebookUser {
    QString userId;
    QString accessToken;
};

/// Asks the player for his Facebook account.
class IFacebookService {
public:
    virtual ~IFacebookService() = default;
    /// Where it is not, nothing offers it.
    virtual bool IsAvailable() const = 0;
    /// Once, when the game starts.
    virtual void Init() = 0;
    /// Fails with an AuthorizationCancelledException when he would rather not.
    virtual Base::Task<FacebookUser> GetFacebookUser() = 0;
    virtual void LogOut() = 0;
};

}  // namespace Norvane::Domain::Authentication
