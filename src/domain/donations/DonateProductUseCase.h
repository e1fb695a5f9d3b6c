#pragma once

#include "domain/donations/IDonationsRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/users/IUsersDataRepository.h"

namespace Norvane::Domain::Donations {

/// Gives an item away; everybody who looks at the receiver's profile sees it. Run it by the UseCaseRunner.
class DonateProductUseCase : public Base::Owner {
public:
    DonateProductUseCase(std::shared_ptr<IDonationsRepository> repository,
                         std::shared_ptr<Users::IUsersDataRepository> users,
                         std::shared_ptr<Users::ICurrentUserDataRepository> currentUser)
        : repository_(std::move(repository)), users_(std::move(users)), currentUser_(std::move(currentUser))
    {
    }

    Base::Task<> Execute(DonationsRequest request);

private:
    std::shared_ptr<IDonationsRepository> repository_;
    std::shared_ptr<Users::IUsersDataRepository> users_;
    std::shared_ptr<Users::ICurrentUserDataRepository> currentUser_;
};

}  // namespace Norvane::Domain::Donations
