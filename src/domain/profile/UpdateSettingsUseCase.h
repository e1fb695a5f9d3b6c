#pragma once

#include "domain/core/IUseCase.h"
#include "domain/profile/UpdateSettingsCommand.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Domain::Profile {

/// Changes go to the server one after the other. When one has failed, the settings that the game holds are the server's
/// all the same; one whose answer alone was lost has not.
class UpdateSettingsUseCase : public Core::IUseCase<UpdateSettingsCommand>, public Base::Owner {
public:
    explicit UpdateSettingsUseCase(std::shared_ptr<Users::ICurrentUserDataRepository> currentUserDataRepository)
        : user_(std::move(currentUserDataRepository))
    {
    }

    Base::Task<> Execute(UpdateSettingsCommand command) override;

private:
    Base::Task<> Send(Base::Task<> before, UpdateSettingsCommand command);

    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
    Base::Task<> last_ = Base::CompletedTask();
};

}  // namespace Norvane::Domain::Profile
