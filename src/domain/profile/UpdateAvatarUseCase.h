/*
 * Takes a picture as a data URL, checks it against the size limit in the platform config, and
 * uploads it through the current-user repository. The player hears only of failures; a success
 * shows no toast here.
 */
#pragma once

#include "domain/config/IConfigRepository.h"
#include "domain/core/IUseCase.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Domain::Profile {

struct UpdateAvatarCommand {
    // The size check counts the whole string, the "data:" prefix included, and not the decoded
    // picture.
    QString image;  ///< "data:image/jpeg;base64,..."
};

/// Gives the player a new picture. What the server does not take he is told by a toast.
class UpdateAvatarUseCase : public Core::IUseCase<UpdateAvatarCommand>, public Base::Owner {
public:
    using INotificationService = Services::NotificationService::INotificationService;

    UpdateAvatarUseCase(std::shared_ptr<Users::ICurrentUserDataRepository> currentUserDataRepository,
                        std::shared_ptr<Config::IConfigRepository> configRepository,
                        std::shared_ptr<INotificationService> notificationService)
        : user_(std::move(currentUserDataRepository)),
          config_(std::move(configRepository)),
          notifications_(std::move(notificationService))
    {
    }

    Base::Task<> Execute(UpdateAvatarCommand command) override;

private:
    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
    // Asked for the limit on each Execute, not once at construction.
    std::shared_ptr<Config::IConfigRepository> config_;
    std::shared_ptr<INotificationService> notifications_;
};

}  // namespace Norvane::Domain::Profile
