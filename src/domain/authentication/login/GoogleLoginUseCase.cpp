/*
 * Gets the Play Games user, tries to enter with that user's access token, and registers when the
 * server finds no such player. Both requests read the user that Execute has stored.
 */
#include "domain/authentication/login/GoogleLoginUseCase.h"

namespace Norvane::Domain::Authentication::Login {

Base::Task<> GoogleLoginUseCase::Execute(GoogleLoginCommand)
{
    googleUser_ = co_await google_->GetPlayGamesUser();
    if (const bool isKnown = co_await EnterIfKnown(); isKnown)
        co_return;
    try {
        co_await RegisterAndEnter();
    } catch (...) {
        // The catch covers the whole of RegisterAndEnter, so a failed login or entry after the
        // registration signs out of Google as well.
        google_->LogOut();
        throw;
    }
}

Base::Task<QString> GoogleLoginUseCase::Login(GameEntry::Origin)
{
    // The access token alone says who the player is; no user id goes with it.
    const IGoogleAuthenticationRepository::LoginRequest request{googleUser_.accessToken};
    const auto response = co_await accounts_->Login(request);
    co_return response.token;
}

Base::Task<> GoogleLoginUseCase::Register(GameEntry::Origin origin)
{
    const IGoogleAuthenticationRepository::RegistrationRequest request{googleUser_.accessToken, origin.lang,
                                                                       origin.affiliateId, origin.referralId};
    co_await accounts_->Register(request);
}

}  // namespace Norvane::Domain::Authentication::Login
