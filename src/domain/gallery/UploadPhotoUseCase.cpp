/*
 * Execute carries one command through permission, choice, encoding and sending, and gathers what
 * goes wrong on the way into a single toast at the end. Upload then parts the ways: an avatar goes
 * through updateAvatar_, a gallery photo through AddToGallery. Both lean on ReloadGallery, which
 * refreshes the list that gallery_->OwnImages() shows. AddToGallery compares the length of that
 * list before and after an unanswered upload to learn whether the photo has arrived.
 */
#include "domain/gallery/UploadPhotoUseCase.h"

#include "base/exceptions/ConnectionExceptions.h"
#include "base/log/Log.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"
#include "domain/gallery/IGalleryRepository.h"
#include "domain/gallery/PhotoText.h"
#include "domain/profile/UpdateAvatarUseCase.h"

namespace Norvane::Domain::Gallery {

using namespace Services::NotificationService;
using Services::PhotoPermission;
using Services::PhotoSource;

UploadPhotoUseCase::UploadPhotoUseCase(std::shared_ptr<Services::IPhotoPicker> picker,
                                       std::shared_ptr<IGalleryRepository> galleryRepository,
                                       std::shared_ptr<Profile::UpdateAvatarUseCase> updateAvatar,
                                       std::shared_ptr<Users::ICurrentUserDataRepository> currentUserDataRepository,
                                       std::shared_ptr<Config::IConfigRepository> configRepository,
                                       std::shared_ptr<INotificationService> notificationService)
    : picker_(std::move(picker)),
      gallery_(std::move(galleryRepository)),
      updateAvatar_(std::move(updateAvatar)),
      user_(std::move(currentUserDataRepository)),
      config_(std::move(configRepository)),
      notifications_(std::move(notificationService))
{
}

Base::Task<> UploadPhotoUseCase::Execute(UploadPhotoCommand command)
{
    // Tests and sets the flag in one step, before the first co_await. A second call made while the
    // first is suspended returns at once, without a toast.
    if (std::exchange(isUnderWay_, true))
        co_return;
    // Stands after the test, so that a call turned away there doesn't clear the flag of the one
    // still running. It also covers the early returns and exceptions below.
    const Base::Finally end(*this, [this] { isUnderWay_ = false; });
    // Outside the try block: an exception from the permission step goes to the caller and shows no
    // toast.
    const bool isAllowed = co_await IsAllowed(command.source);
    if (!isAllowed)
        co_return;
    std::optional<ToastType> failure;
    try {
        const QString path = co_await picker_->Pick(command.source);
        // No path means no photo to send, which is no failure: it ends without a toast.
        if (path.isEmpty())
            co_return;
        const auto& image = config_->Platform().baseImgConfig;
        // front() of an empty list is undefined, so this has to come before it is read below.
        if (image.defaultSize.empty())
            throw Base::ArgumentException(QStringLiteral("nobody knows how large a photo may be"));
        // The first size is the limit for the longest side. With 1024 there, a photo of 4000 x
        // 3000 is sent as 1024 x 768; one of 800 x 600 keeps its size.
        const PhotoText photo = co_await ToPhotoText(path, image.defaultSize.front(), image.quality);
        // A picture that is too big comes with an empty text as well, so this has to be asked
        // first; otherwise it would be reported as ImageUploadFailed.
        if (photo.isTooBig)
            failure = ToastType::ImageTooBig;
        else if (photo.text.isEmpty())
            failure = ToastType::ImageUploadFailed;
        else
            co_await Upload(photo.text, command.target);
    } catch (const Communication::Exceptions::BadRequestException&) {
        // Handlers are tried in order, so this one has to stay above the general one to keep its
        // own toast.
        failure = ToastType::GalleryFull;
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("the photo cannot be sent: ") + error.Message());
        failure = ToastType::Error;
    }
    if (failure)
        notifications_->ShowToast(*failure, ToastClass::Error);
}

// Only ShouldAsk waits for the player. Denied puts up a dialog and yields false at once, so after
// a visit to the settings the upload has to be started anew.
Base::Task<bool> UploadPhotoUseCase::IsAllowed(PhotoSource source)
{
    const PhotoPermission permission = picker_->CheckPermission(source);
    if (permission == PhotoPermission::ShouldAsk)
        return picker_->RequestPermission(source);
    if (permission == PhotoPermission::Denied) {
        // The dialog may be answered long after this has returned, so the handler holds the picker
        // itself and not this object.
        Confirmation question{source == PhotoSource::Camera ? ConfirmationType::CameraPermissionDenied
                                                            : ConfirmationType::GalleryPermissionDenied,
                              [picker = picker_] {
                                  picker->OpenSettings();
                                  return Base::CompletedTask();
                              },
                              {}};
        question.noButtonType = PopupButtonTypes::Red;
        question.yesButtonType = PopupButtonTypes::Green;
        notifications_->ShowConfirmation(question);
    }
    return Base::CompletedTask(permission == PhotoPermission::Granted);
}

// The text is taken by value because the coroutine still needs it after it has been suspended.
Base::Task<> UploadPhotoUseCase::Upload(QString text, PhotoTarget target)
{
    if (target == PhotoTarget::Gallery) {
        co_await AddToGallery(text);
        co_return;
    }
    const Profile::UpdateAvatarCommand newAvatar{text};
    std::exception_ptr failure;
    try {
        co_await updateAvatar_->Execute(newAvatar);
    } catch (const Base::Exception&) {
        // A handler may not contain co_await. The error is therefore kept, the gallery reloaded,
        // and the error thrown again afterwards, so that Execute can still choose the toast.
        failure = std::current_exception();
    }
    co_await ReloadGallery();  // another photo may have been his avatar, and no answer is no refusal
    if (failure)
        std::rethrow_exception(failure);
}

// Returns normally only when the photo was accepted or is seen to have arrived; otherwise the
// upload's own error goes on to Execute.
Base::Task<> UploadPhotoUseCase::AddToGallery(QString text)
{
    if (!gallery_->OwnImages().Latest())
        co_await ReloadGallery();  // else nobody could tell whether an unanswered one has arrived
    // May still be empty, since ReloadGallery swallows its failure.
    const auto before = gallery_->OwnImages().Latest();
    std::exception_ptr unanswered;
    try {
        co_await gallery_->UploadImage(text);
        co_return;
    } catch (const Base::ConnectionException&) {
        // Only a lost connection leaves the outcome open. Other errors pass straight through,
        // without a reload.
        unanswered = std::current_exception();
    }
    // It may be there all the same; sent again, it would be there twice.
    co_await ReloadGallery();
    // With 5 images before, 6 now mean that it arrived, and the error is dropped; 5 mean that it
    // didn't. Without a count from before nothing can be proved, so the error stands.
    if (!before || gallery_->OwnImages().Latest()->size() <= before->size())
        std::rethrow_exception(unanswered);
}

// A failure is only logged, so that it can't hide the outcome of the upload itself. Callers then
// go on with the list as it was.
Base::Task<> UploadPhotoUseCase::ReloadGallery()
{
    try {
        co_await gallery_->GetGallery(user_->UserId());
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("the gallery is not up to date: ") + error.Message());
    }
}

}  // namespace Norvane::Domain::Gallery
