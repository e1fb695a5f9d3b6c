/*
 * Joins the Play Games service, which supplies the user, to the repository that logs in or
 * registers with that user's access token. The order of those calls lives in the base class, which
 * reaches the private overrides through its virtual methods.
 */
#pragma once

#include "domain/authentication/IGoogleAuthenticationRepository.h"
#include "domain/authentication/IPlayGamesService.h"
#include "domain/authentication/login/RegisteringLogin.h"
#include "domain/core/IUseCase.h"

namespace Norvane::Domain::Authentication::Login {

struct GoogleLoginCommand {};

/// With a Google account. It is signed out of again when a new player's registration fails.
class GoogleLoginUseCase : public RegisteringLogin, public Core::IUseCase<GoogleLoginCommand> {
public:
    GoogleLoginUseCase(std::shared_ptr<IGoogleAuthenticationRepository> accounts,
                       std::shared_ptr<IPlayGamesService> google, std::shared_ptr<GameEntry> entry)
        : RegisteringLogin(std::move(entry)), accounts_(std::move(accounts)), google_(std::move(google))
    {
    }

    Base::Task<> Execute(GoogleLoginCommand command) override;

private:
    Base::Task<QString> Login(GameEntry::Origin origin) override;
    Base::Task<> Register(GameEntry::Origin origin) override;

    std::shared_ptr<IGoogleAuthenticationRepository> accounts_;
    std::shared_ptr<IPlayGamesService> google_;
    // Execute must fill this in before it calls the base class, since both overrides read the
    // access token from it.
    IPlayGamesService::PlayGamesUser googleUser_;
};

}  // namespace Norvane::Domain::Authentication::Login
