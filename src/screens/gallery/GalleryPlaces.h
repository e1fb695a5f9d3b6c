/*
 * Carries what a gallery is opened with; the view brings the start index into range and leaves at
 * once when there are no photos.
 */
#pragma once

#include "domain/gallery/GalleryImage.h"
#include "ui/navigation/Place.h"

namespace Norvane::UI::Gallery {

/// Opens a player's photos.
struct GalleryViewPayload {
    Domain::Gallery::GalleryImages images;
    QString userId;
    bool isMyGallery = false;
    int selectedImageIndex = 0;
};

namespace Places {

inline constexpr Navigation::Place<GalleryViewPayload> gallery{u"*#Gallery"};

}  // namespace Places

}  // namespace Norvane::UI::Gallery
