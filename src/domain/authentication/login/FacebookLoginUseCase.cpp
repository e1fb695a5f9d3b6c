/*
 * Fetches the Facebook user once, lets the base class try to enter, and registers only when the
 * server does not know the player. Login and Register build their requests from the user that
 * Execute has stored.
 */
#include "domain/authentication/login/FacebookLoginUseCase.h"

namespace Norvane::Domain::Authentication::Login {

Base::Task<> FacebookLoginUseCase::Execute(FacebookLoginCommand)
{
    bool isKnown = false;
    try {
        facebookUser_ = co_await facebook_->GetFacebookUser();
        isKnown = co_await EnterIfKnown();
    } catch (...) {
        // Reached also when the Facebook user cannot be fetched. The error still goes on to the
        // caller.
        facebook_->LogOut();
        throw;
    }
    if (!isKnown)
        co_await RegisterAndEnter();
}

Base::Task<QString> FacebookLoginUseCase::Login(GameEntry::Origin)
{
    // The origin is left out here; only the registration sends it.
    const IFacebookAuthenticationRepository::LoginRequest request{facebookUser_.userId, facebookUser_.accessToken};
    const auto response = co_await accounts_->Login(request);
    co_return response.token;
}

Base::Task<> FacebookLoginUseCase::Register(GameEntry::Origin origin)
{
    const IFacebookAuthenticationRepository::RegistrationRequest request{
        facebookUser_.userId, facebookUser_.accessToken, origin.lang, origin.affiliateId, origin.referralId};
    co_await accounts_->Register(request);
}

}  // namespace Norvane::Domain::Authentication::Login
