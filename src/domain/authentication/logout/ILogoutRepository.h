/*
 * Declares the call that tells the server of a logout; request and response are empty, so only an
 * exception shows failure.
 */
#pragma once

#include "base/task/Task.h"

namespace Norvane::Domain::Authentication::Logout {

class ILogoutRepository {
public:
    struct LogoutRequest {};
    struct LogoutResponse {};

    virtual ~ILogoutRepository() = default;
    virtual Base::Task<LogoutResponse> Logout(LogoutRequest request) = 0;
};

}  // namespace Norvane::Domain::Authentication::Logout
