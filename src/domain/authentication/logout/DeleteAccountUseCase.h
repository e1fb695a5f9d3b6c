#pragma once

#include "domain/authentication/sessions/ISessionService.h"
#include "domain/core/IUseCase.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Domain::Authentication::Logout {

struct DeleteAccountCommand {};

/// Lets the server delete the player's account. Once it has, the player is signed out, whatever else fails.
class DeleteAccountUseCase : public Core::IUseCase<DeleteAccountCommand>, public Base::Owner {
public:
    DeleteAccountUseCase(std::shared_ptr<Users::ICurrentUserDataRepository> user,
                         std::shared_ptr<Sessions::ISessionService> session,
                         std::shared_ptr<Main::IMetagameNavigator> navigator)
        : user_(std::move(user)), session_(std::move(session)), navigator_(std::move(navigator))
    {
    }

    Base::Task<> Execute(DeleteAccountCommand command) override;

private:
    /// Whether the server no longer knows the player.
    Base::Task<bool> IsForgotten();

    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Sessions::ISessionService> session_;
    std::shared_ptr<Main::IMetagameNavigator> navigator_;
};

}  // namespace Norvane::Domain::Authentication::Logout
