#pragma once

#include "base/reactive/ReactiveProperty.h"
#include "domain/authentication/LoginProviders.h"
#include "domain/core/IUseCase.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Domain::Authentication::Linking {

struct GetAvailableConnectAccountsCommand {};
struct GetAvailableConnectAccountsResult {
    /// The ways to sign in that do not lead to the player's account yet: at once, and after each change.
    Base::Observable<std::vector<QString>> accounts;
};

class GetAvailableConnectAccountsUseCase
    : public Core::IUseCase<GetAvailableConnectAccountsCommand, GetAvailableConnectAccountsResult> {
public:
    GetAvailableConnectAccountsUseCase(std::shared_ptr<LoginProviders> providers,
                                       std::shared_ptr<Users::ICurrentUserDataRepository> user)
        : providers_(std::move(providers)), user_(std::move(user))
    {
    }

    Base::Task<GetAvailableConnectAccountsResult> Execute(GetAvailableConnectAccountsCommand command) override;

private:
    std::shared_ptr<LoginProviders> providers_;
    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
};

}  // namespace Norvane::Domain::Authentication::Linking
