/*
 * Runs the shared sequence around the virtual steps Login and Register, and enters the game with
 * the token that Login gives.
 */
#include "domain/authentication/login/RegisteringLogin.h"

#include "domain/authentication/exceptions/AuthenticationExceptions.h"

namespace Norvane::Domain::Authentication::Login {

Base::Task<bool> RegisteringLogin::EnterIfKnown()
{
    try {
        const QString token = co_await Login(entry_->OriginOfPlayer());
        co_await entry_->Enter(token);
    } catch (const Exceptions::NotFoundException&) {
        // Only this exception stands for an unknown player; others reach the caller.
        co_return false;
    }
    co_return true;
}

Base::Task<> RegisteringLogin::RegisterAndEnter()
{
    co_await Register(entry_->OriginOfPlayer());
    // Register gives no token, so a login must follow.
    const QString token = co_await Login(entry_->OriginOfPlayer());
    co_await entry_->Enter(token);
    entry_->ReportRegistration();
}

}  // namespace Norvane::Domain::Authentication::Login
