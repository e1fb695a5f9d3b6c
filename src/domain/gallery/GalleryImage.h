#pragma once

#include "base/json/Record.h"

#include <QString>

#include <memory>
#include <vector>

namespace Norvane::Domain::Gallery {

struct GalleryImage {
    QString id;
    qint64 createdAt = 0;
    QString url;    ///< the picture's name on the content server
    QString thumb;  ///< the same of the small one
    int likes = 0;
    bool isAvatar = false;
    NORVANE_RECORD(GalleryImage, id, createdAt, url, thumb, likes, isAvatar)
};

/// Whoever shows a photo shares it: what one screen changes of it, the other shows too.
using GalleryImagePtr = std::shared_ptr<GalleryImage>;
using GalleryImages = std::vector<GalleryImagePtr>;

}  // namespace Norvane::Domain::Gallery
