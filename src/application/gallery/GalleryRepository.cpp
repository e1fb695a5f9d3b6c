/*
 * Reads and changes photo galleries over HTTP and keeps the player's own list in ownImages_ for
 * its listeners. Uploads and deletions patch that list in place, while the choice of an avatar
 * loads it anew. Requests for a list go through lastWord_, which OnChange tells of each patch.
 */
#include "application/gallery/GalleryRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "domain/communication/exceptions/NotFound.h"

#include <algorithm>

namespace Norvane::Application::Gallery {

using BestHttp::Escape;
using Domain::Gallery::GalleryImage;
using Domain::Gallery::GalleryImagePtr;
using Domain::Gallery::GalleryImages;

namespace {

struct Photos {
    std::vector<GalleryImage> photos;
    NORVANE_RECORD(Photos, photos)
};

struct Upload {
    QString image;
    NORVANE_RECORD(Upload, image)
};

struct Report {
    QString objectId;
    QString targetUserId;
    NORVANE_RECORD(Report, objectId, targetUserId)
};

auto Is(const QString& id)
{
    return [id](const GalleryImagePtr& photo) { return photo->id == id; };
}

}  // namespace

Base::Task<GalleryImages> GalleryRepository::GetGallery(QString userId)
{
    const QString path = QStringLiteral("/social/gallery/%1/list").arg(Escape(userId));
    // Handed over as a function and not as a running task, so lastWord_ itself starts the request.
    const auto request = [this, path] { return repository_->Get<Photos>(path); };
    const auto answer = co_await lastWord_.Ask(request);
    GalleryImages images;
    for (const GalleryImage& photo : answer.photos)
        images.push_back(std::make_shared<GalleryImage>(photo));
    // Another player's gallery is returned but not published. The published list and the returned
    // one point to the same image objects.
    if (userId == user_->UserId())
        ownImages_.SetValueAndForceNotify(images);
    co_return images;
}

Base::Task<> GalleryRepository::UploadImage(QString image)
{
    const Upload upload{image};
    const auto photo =
        co_await repository_->PostRawData<GalleryImage>(QStringLiteral("/social/gallery/photo/upload"), {}, upload);
    if (!ownImages_.Value()) {  // or the new one would seem to be the only one
        co_await lastWord_.Renew([this] { return LoadOwn(); });
        co_return;
    }
    lastWord_.OnChange();
    // Copied only after the upload has been awaited, since a load may have replaced the list in
    // the meantime.
    GalleryImages images = *ownImages_.Value();
    if (std::any_of(images.begin(), images.end(), Is(photo.id)))
        co_return;  // a list that was quicker has it already
    // The newest goes first: with a and b in the list, an uploaded c gives c, a, b.
    images.insert(images.begin(), std::make_shared<GalleryImage>(photo));
    ownImages_.SetValueAndForceNotify(images);
}

Base::Task<> GalleryRepository::DeleteImage(QString imageId)
{
    // A photo that is not found counts as deleted and leaves the list as well. Any other failure
    // is thrown on from here, before the list is touched.
    try {
        co_await repository_->Delete(QStringLiteral("/social/gallery/photo/") + Escape(imageId));
    } catch (const Domain::Core::Exceptions::DomainException& refusal) {
        if (!Domain::Communication::Exceptions::IsNotFound(refusal))
            throw;  // else an earlier answer was lost
    }
    lastWord_.OnChange();
    GalleryImages images = ownImages_.Value().value_or(GalleryImages());
    std::erase_if(images, Is(imageId));
    ownImages_.SetValueAndForceNotify(images);
}

Base::Task<> GalleryRepository::SetImageAsAvatar(QString imageId)
{
    // Whatever comes of it, the list tells which photo it is.
    const Base::Finally end(*this, [this] {
        // Without a list there is nothing to bring up to date. The reload is not awaited, so the
        // caller may have its answer before the new list is in.
        if (ownImages_.Value())
            lastWord_.Renew([this] { return LoadOwn(); }).Forget();
    });
    co_await repository_->Post(QStringLiteral("/social/gallery/photo/avatar/") + Escape(imageId));
}

// The result can be dropped, because GetGallery publishes the list itself when the id is the
// player's own.
Base::Task<> GalleryRepository::LoadOwn() { co_await GetGallery(user_->UserId()); }

// Touches no list here, so a like shows in one only after the gallery is loaded again.
Base::Task<> GalleryRepository::LikeImage(QString userId, QString imageId)
{
    return repository_->Post(QStringLiteral("/social/gallery/%1/photo/%2/like").arg(Escape(userId), Escape(imageId)));
}

Base::Task<> GalleryRepository::ReportImage(QString userId, QString imageId)
{
    // Follows the order of Report's fields, photo first and owner second, the reverse of the
    // parameters. Both are strings, so the compiler would not notice a swap.
    const Report report{imageId, userId};
    return repository_->PostRawData(QStringLiteral("/feedback/galleryReport"), {}, report);
}

}  // namespace Norvane::Application::Gallery
