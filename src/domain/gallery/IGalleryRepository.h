#pragma once

#include "base/reactive/Observable.h"
#include "domain/gallery/GalleryImage.h"

namespace Norvane::Domain::Gallery {

/// The players' photos: ten at most for each.
class IGalleryRepository {
public:
    virtual ~IGalleryRepository() = default;

    /// The signed-in player's own, the newest first: at once, then after every change. Empty until they are loaded.
    virtual Base::Observable<GalleryImages> OwnImages() const = 0;
    virtual Base::Task<GalleryImages> GetGallery(QString userId) = 0;

    /// As "data:image/jpeg;base64,...".
    virtual Base::Task<> UploadImage(QString image) = 0;
    virtual Base::Task<> DeleteImage(QString imageId) = 0;
    virtual Base::Task<> SetImageAsAvatar(QString imageId) = 0;
    // Of the player with that id.
    virtual Base::Task<> LikeImage(QString userId, QString imageId) = 0;
    virtual Base::Task<> ReportImage(QString userId, QString imageId) = 0;
};

}  // namespace Norvane::Domain::Gallery
