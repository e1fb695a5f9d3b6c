/*
 * Signs a player in with his Apple account, and registers him first if he is not known yet.
 */
#include "domain/authentication/login/AppleLoginUseCase.h"

namespace Norvane::Domain::Authentication::Login {

Base::Task<> AppleLoginUseCase::Execute(AppleLoginCommand)
{
    // Must come first: Login and Register are given no credentials and read them from this field.
    appleUser_ = co_await apple_->GetAppleCredentials();
    if (const bool isKnown = co_await EnterIfKnown(); !isKnown)
        co_await RegisterAndEnter();
}

Base::Task<QString> AppleLoginUseCase::Login(GameEntry::Origin)
{
    const IAppleAuthenticationRepository::LoginRequest request{appleUser_.appleId, appleUser_.authorizationCode};
    const auto response = co_await accounts_->Login(request);
    co_return response.token;
}

Base::Task<> AppleLoginUseCase::Register(GameEntry::Origin origin)
{
    // Filled by position, and the fields are all strings, so a swapped pair would still compile.
    // Names and email may be empty.
    const IAppleAuthenticationRepository::RegistrationRequest request{
        appleUser_.appleId, appleUser_.authorizationCode, origin.lang,      appleUser_.firstName, appleUser_.lastName,
        appleUser_.email,   origin.affiliateId,           origin.referralId};
    co_await accounts_->Register(request);
}

}  // namespace Norvane::Domain::Authentication::Login
