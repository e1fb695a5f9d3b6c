/*
 * Declares the sign-in by address and password, a single request followed by entering the game
 * with the token it returns.
 */
#pragma once

#include "domain/authentication/IEmailAuthenticationRepository.h"
#include "domain/authentication/login/GameEntry.h"
#include "domain/core/IUseCase.h"

namespace Norvane::Domain::Authentication::Login {

// Both are sent as given, without a check for empty text.
struct EmailLoginCommand {
    QString email;
    QString password;
};

/// With an address and its password. Nobody is registered on the way.
class EmailLoginUseCase : public Core::IUseCase<EmailLoginCommand>, public Base::Owner {
public:
    EmailLoginUseCase(std::shared_ptr<IEmailAuthenticationRepository> accounts, std::shared_ptr<GameEntry> entry)
        : accounts_(std::move(accounts)), entry_(std::move(entry))
    {
    }

    Base::Task<> Execute(EmailLoginCommand command) override;

private:
    std::shared_ptr<IEmailAuthenticationRepository> accounts_;
    // Held directly, since this class has no RegisteringLogin base to hold it.
    std::shared_ptr<GameEntry> entry_;
};

}  // namespace Norvane::Domain::Authentication::Login
