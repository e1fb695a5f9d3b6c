#pragma once

#include "domain/core/IUseCase.h"
#include "domain/profile/UpdateSettingsCommand.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Domain::Profile {

class UpdateSettingsUseCase : public Core::IUseCase<UpdateSettingsCommand> {
public:
    explicit UpdateSettingsUseCase(std::shared_ptr<Users::ICurrentUserDataRepository> currentUserDataRepository)
        : user_(std::move(currentUserDataRepository))
    {
    }

    Base::Task<> Execute(UpdateSettingsCommand command) override { return user_->UpdateSettings(command.settings); }

private:
    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
};

}  // namespace Norvane::Domain::Profile
