/*
 * Declares a use case with one public entry, Execute, whose private steps share the injected
 * services and one flag. The services are held by shared_ptr, so forward declarations do for most
 * of them. Sending can only follow a granted permission, and Execute keeps that order.
 */
#pragma once

#include "domain/core/IUseCase.h"
#include "domain/services/IPhotoPicker.h"

#include <memory>

namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::Profile {
class UpdateAvatarUseCase;
}
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::Domain::Gallery {

class IGalleryRepository;

// Decides the route in Upload: Gallery goes through AddToGallery, anything else through the
// avatar's use case.
enum class PhotoTarget { Avatar, Gallery };

// Left as it is, it takes a photo from the library into the gallery.
struct UploadPhotoCommand {
    Services::PhotoSource source = Services::PhotoSource::Library;
    PhotoTarget target = PhotoTarget::Gallery;
};

/// Lets the player choose a photo, and sends it where he wants to have it: one at a time. What goes wrong he is told by
/// a toast.
class UploadPhotoUseCase : public Core::IUseCase<UploadPhotoCommand>, public Base::Owner {
public:
    using INotificationService = Services::NotificationService::INotificationService;

    UploadPhotoUseCase(std::shared_ptr<Services::IPhotoPicker> picker,
                       std::shared_ptr<IGalleryRepository> galleryRepository,
                       std::shared_ptr<Profile::UpdateAvatarUseCase> updateAvatar,
                       std::shared_ptr<Users::ICurrentUserDataRepository> currentUserDataRepository,
                       std::shared_ptr<Config::IConfigRepository> configRepository,
                       std::shared_ptr<INotificationService> notificationService);

    // The task carries no result: it ends alike after an upload, an empty choice or a toast.
    Base::Task<> Execute(UploadPhotoCommand command) override;

private:
    Base::Task<bool> IsAllowed(Services::PhotoSource source);
    Base::Task<> Upload(QString text, PhotoTarget target);
    // Doesn't send a second time after a lost connection, but looks whether the photo is there.
    Base::Task<> AddToGallery(QString text);
    Base::Task<> ReloadGallery();

    std::shared_ptr<Services::IPhotoPicker> picker_;
    std::shared_ptr<IGalleryRepository> gallery_;
    std::shared_ptr<Profile::UpdateAvatarUseCase> updateAvatar_;
    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Config::IConfigRepository> config_;
    std::shared_ptr<INotificationService> notifications_;
    // True from the start of Execute to its end. It is a plain bool, so Execute has to be called
    // from one thread.
    bool isUnderWay_ = false;
};

}  // namespace Norvane::Domain::Gallery
