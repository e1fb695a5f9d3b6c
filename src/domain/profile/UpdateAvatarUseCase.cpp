/*
 * Checks the picture's size before sending it, so that one over the configured limit costs no
 * upload. A refused upload ends in a toast; other exceptions reach the caller.
 */
#include "domain/profile/UpdateAvatarUseCase.h"

#include "domain/communication/exceptions/CommunicationExceptions.h"

namespace Norvane::Domain::Profile {

using namespace Services::NotificationService;

Base::Task<> UpdateAvatarUseCase::Execute(UpdateAvatarCommand command)
{
    // The server counts two bytes for each character.
    if (command.image.size() * 2 > config_->Platform().baseImgConfig.maxImageSize) {
        // With a limit of 1000, 501 characters count as 1002 and end here, while 500 are sent.
        notifications_->ShowToast(ToastType::ImageTooBig, ToastClass::Error);
        co_return;
    }
    bool isRefused = false;
    try {
        co_await user_->UpdateAvatar(command.image);
    } catch (const Communication::Exceptions::UploadFailedException&) {
        isRefused = true;
    } catch (const Communication::Exceptions::BadRequestException&) {
        isRefused = true;
    }
    if (isRefused)
        notifications_->ShowToast(ToastType::ImageUploadFailed, ToastClass::Error);
}

}  // namespace Norvane::Domain::Profile
