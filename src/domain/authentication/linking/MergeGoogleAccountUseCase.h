/*
 * Declares the linking of a Google account to the player's current one, with the token fetched
 * from the Play Games service on each run.
 */
#pragma once

#include "domain/authentication/IPlayGamesService.h"
#include "domain/authentication/linking/AccountLink.h"
#include "domain/core/IUseCase.h"

namespace Norvane::Domain::Authentication::Linking {

// Has no fields: the token is asked for during the run and never passed in.
struct MergeGoogleAccountCommand {};

class MergeGoogleAccountUseCase : public Core::IUseCase<MergeGoogleAccountCommand>, public Base::Owner {
public:
    MergeGoogleAccountUseCase(std::shared_ptr<IPlayGamesService> google, std::shared_ptr<AccountLink> link)
        : google_(std::move(google)), link_(std::move(link))
    {
    }

    Base::Task<> Execute(MergeGoogleAccountCommand command) override;

private:
    std::shared_ptr<IPlayGamesService> google_;
    std::shared_ptr<AccountLink> link_;
};

}  // namespace Norvane::Domain::Authentication::Linking
