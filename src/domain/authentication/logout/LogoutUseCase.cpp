/*
 * Asks the repository to log out, then ends the local session and opens the login even if that
 * request has failed.
 */
#include "domain/authentication/logout/LogoutUseCase.h"

#include "base/log/Log.h"

namespace Norvane::Domain::Authentication::Logout {

Base::Task<> LogoutUseCase::Execute(LogoutCommand)
{
    bool hasFailed = false;
    try {
        co_await repository_->Logout({});
    } catch (const Base::Exception&) {
        Base::Log::Exception(std::current_exception());
        // The navigator alone learns of this; the error is logged and not rethrown.
        hasFailed = true;
    }
    session_->EndSession();
    co_await navigator_->GoToLogin(hasFailed);  // whoever asked for it ends on the way
}

}  // namespace Norvane::Domain::Authentication::Logout
