#pragma once

#include "domain/authentication/IAuthenticationNavigator.h"
#include "domain/authentication/logout/ILogoutRepository.h"
#include "domain/authentication/sessions/ISessionService.h"
#include "domain/core/IUseCase.h"

namespace Norvane::Domain::Authentication::Logout {

struct LogoutCommand {};

/// Signs the player out, whether the server has heard of it or not, and leads to the login.
class LogoutUseCase : public Core::IUseCase<LogoutCommand>, public Base::Owner {
public:
    LogoutUseCase(std::shared_ptr<ILogoutRepository> repository, std::shared_ptr<Sessions::ISessionService> session,
                  std::shared_ptr<IAuthenticationNavigator> navigator)
        : repository_(std::move(repository)), session_(std::move(session)), navigator_(std::move(navigator))
    {
    }

    Base::Task<> Execute(LogoutCommand command) override;

private:
    std::shared_ptr<ILogoutRepository> repository_;
    std::shared_ptr<Sessions::ISessionService> session_;
    std::shared_ptr<IAuthenticationNavigator> navigator_;
};

}  // namespace Norvane::Domain::Authentication::Logout
