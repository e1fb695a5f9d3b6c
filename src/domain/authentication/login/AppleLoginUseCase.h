/*
 * Declares the Apple sign-in, in which a log-in step and a registration step work from one set of
 * credentials that Execute has fetched.
 */
#pragma once

#include "domain/authentication/IAppleAuthenticationRepository.h"
#include "domain/authentication/IAppleAuthenticationService.h"
#include "domain/authentication/login/RegisteringLogin.h"
#include "domain/core/IUseCase.h"

namespace Norvane::Domain::Authentication::Login {

// Empty, since the player is asked for his account during the run.
struct AppleLoginCommand {};

/// With an Apple account.
class AppleLoginUseCase : public RegisteringLogin, public Core::IUseCase<AppleLoginCommand> {
public:
    // The entry goes to the base class and is not kept here a second time.
    AppleLoginUseCase(std::shared_ptr<IAppleAuthenticationRepository> accounts,
                      std::shared_ptr<IAppleAuthenticationService> apple, std::shared_ptr<GameEntry> entry)
        : RegisteringLogin(std::move(entry)), accounts_(std::move(accounts)), apple_(std::move(apple))
    {
    }

    Base::Task<> Execute(AppleLoginCommand command) override;

private:
    Base::Task<QString> Login(GameEntry::Origin origin) override;
    Base::Task<> Register(GameEntry::Origin origin) override;

    std::shared_ptr<IAppleAuthenticationRepository> accounts_;
    std::shared_ptr<IAppleAuthenticationService> apple_;
    // Replaced at the start of each Execute; before the first one its texts are null.
    IAppleAuthenticationService::AppleIdCredential appleUser_;
};

}  // namespace Norvane::Domain::Authentication::Login
