/*
 * Changes the player's name through the current-user repository. If the connection fails before
 * the answer comes, Execute fetches the user data again and passes the failure on only when the
 * new name is not there.
 */
#pragma once

#include "domain/core/IUseCase.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Domain::Profile {

struct EditUsernameCommand {
    QString username;
};

/// Gives the player a new name.
class EditUsernameUseCase : public Core::IUseCase<EditUsernameCommand>, public Base::Owner {
public:
    explicit EditUsernameUseCase(std::shared_ptr<Users::ICurrentUserDataRepository> currentUserDataRepository)
        : user_(std::move(currentUserDataRepository))
    {
    }

    Base::Task<> Execute(EditUsernameCommand command) override;

private:
    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
};

}  // namespace Norvane::Domain::Profile
