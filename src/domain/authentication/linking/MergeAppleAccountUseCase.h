/*
 * Declares the linking of an Apple account to the player's current one, where the service supplies
 * the credentials and the account link sends them on.
 */
#pragma once

#include "domain/authentication/IAppleAuthenticationService.h"
#include "domain/authentication/linking/AccountLink.h"
#include "domain/core/IUseCase.h"

namespace Norvane::Domain::Authentication::Linking {

// Empty, as the credentials come from the service and not from the caller.
struct MergeAppleAccountCommand {};

class MergeAppleAccountUseCase : public Core::IUseCase<MergeAppleAccountCommand>, public Base::Owner {
public:
    MergeAppleAccountUseCase(std::shared_ptr<IAppleAuthenticationService> apple, std::shared_ptr<AccountLink> link)
        : apple_(std::move(apple)), link_(std::move(link))
    {
    }

    Base::Task<> Execute(MergeAppleAccountCommand command) override;

private:
    std::shared_ptr<IAppleAuthenticationService> apple_;
    std::shared_ptr<AccountLink> link_;
};

}  // namespace Norvane::Domain::Authentication::Linking
