/*
 * Declares the Facebook variant of the shared login-or-register flow. The base class runs the
 * sequence and calls back into the two private overrides, which talk to the repository, while the
 * Facebook service supplies the identity.
 */
#pragma once

#include "domain/authentication/IFacebookAuthenticationRepository.h"
#include "domain/authentication/IFacebookService.h"
#include "domain/authentication/login/RegisteringLogin.h"
#include "domain/core/IUseCase.h"

namespace Norvane::Domain::Authentication::Login {

struct FacebookLoginCommand {};

/// With a Facebook account. It is signed out of again when a known player cannot enter.
class FacebookLoginUseCase : public RegisteringLogin, public Core::IUseCase<FacebookLoginCommand> {
public:
    FacebookLoginUseCase(std::shared_ptr<IFacebookAuthenticationRepository> accounts,
                         std::shared_ptr<IFacebookService> facebook, std::shared_ptr<GameEntry> entry)
        : RegisteringLogin(std::move(entry)), accounts_(std::move(accounts)), facebook_(std::move(facebook))
    {
    }

    Base::Task<> Execute(FacebookLoginCommand command) override;

private:
    Base::Task<QString> Login(GameEntry::Origin origin) override;
    Base::Task<> Register(GameEntry::Origin origin) override;

    std::shared_ptr<IFacebookAuthenticationRepository> accounts_;
    std::shared_ptr<IFacebookService> facebook_;
    // Set by Execute before either override runs. It has to be a member, because the base class
    // hands the overrides nothing but the origin.
    FacebookUser facebookUser_;
};

}  // namespace Norvane::Domain::Authentication::Login
