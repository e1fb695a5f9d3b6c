#pragma once

#include "domain/services/image/IImageService.h"

#include <map>

namespace Norvane::UI::Gallery {

/// The large photos of one visit to a gallery: each is downloaded once, and again when it could not be had.
class GalleryTextures : public Base::Owner {
public:
    explicit GalleryTextures(std::shared_ptr<Domain::Services::Image::IImageService> imageService)
        : imageService_(std::move(imageService))
    {
    }

    Base::Observable<QImage> GetTexture(const QString& url);

private:
    std::shared_ptr<Domain::Services::Image::IImageService> imageService_;
    std::map<QString, Domain::Services::Image::TexturePtr> textures_;
};

}  // namespace Norvane::UI::Gallery
