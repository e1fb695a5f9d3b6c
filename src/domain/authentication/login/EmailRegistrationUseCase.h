#pragma once

#include "domain/authentication/DefaultAvatars.h"
#include "domain/authentication/login/EmailLoginUseCase.h"

namespace Norvane::Domain::Authentication::Login {

struct EmailRegistrationCommand {
    QString email;
    QString password;
    /// The last attempt got no answer, so the account may be there already.
    bool isRepeated = false;
};

/// Makes an account for an address, and signs in there.
class EmailRegistrationUseCase : public Core::IUseCase<EmailRegistrationCommand>, public Base::Owner {
public:
    EmailRegistrationUseCase(std::shared_ptr<IEmailAuthenticationRepository> accounts,
                             std::shared_ptr<EmailLoginUseCase> login, std::shared_ptr<GameEntry> entry,
                             std::shared_ptr<DefaultAvatars> avatars)
        : accounts_(std::move(accounts)),
          login_(std::move(login)),
          entry_(std::move(entry)),
          avatars_(std::move(avatars))
    {
    }

    /// Fails with a NotValidException when the address is somebody else's.
    Base::Task<> Execute(EmailRegistrationCommand command) override;

private:
    Base::Task<> Register(EmailRegistrationCommand command);

    std::shared_ptr<IEmailAuthenticationRepository> accounts_;
    std::shared_ptr<EmailLoginUseCase> login_;
    std::shared_ptr<GameEntry> entry_;
    std::shared_ptr<DefaultAvatars> avatars_;
};

}  // namespace Norvane::Domain::Authentication::Login
