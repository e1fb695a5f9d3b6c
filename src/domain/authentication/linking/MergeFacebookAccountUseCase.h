/*
 * Declares the linking of a Facebook account to the player's current one, in two steps: the
 * service names the user, then the account link passes him on.
 */
#pragma once

#include "domain/authentication/IFacebookService.h"
#include "domain/authentication/linking/AccountLink.h"
#include "domain/core/IUseCase.h"

namespace Norvane::Domain::Authentication::Linking {

// Carries nothing, because Execute gets the user id and token itself.
struct MergeFacebookAccountCommand {};

class MergeFacebookAccountUseCase : public Core::IUseCase<MergeFacebookAccountCommand>, public Base::Owner {
public:
    MergeFacebookAccountUseCase(std::shared_ptr<IFacebookService> facebook, std::shared_ptr<AccountLink> link)
        : facebook_(std::move(facebook)), link_(std::move(link))
    {
    }

    Base::Task<> Execute(MergeFacebookAccountCommand command) override;

private:
    std::shared_ptr<IFacebookService> facebook_;
    std::shared_ptr<AccountLink> link_;
};

}  // namespace Norvane::Domain::Authentication::Linking
