#include "domain/authentication/logout/LogoutUseCase.h"

#include "base/log/Log.h"

namespace Norvane::Domain::Authentication::Logout {

Base::Task<> LogoutUseCase::Execute(LogoutCommand)
{
    try {
        co_await repository_->Logout({});
    } catch (const Base::TaskAbandonedException&) {
        throw;
    } catch (...) {
        Base::Log::Exception(std::current_exception());  // whoever could be told ends with the player's stay
    }
    farewell_->Say();
    co_await navigator_->GoToLogin();
}

}  // namespace Norvane::Domain::Authentication::Logout
