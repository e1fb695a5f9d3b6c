/*
 * Hands out large photos by url from a map, so that pictures asking for the same url share one
 * download.
 */
#include "screens/gallery/GalleryTextures.h"

#include "domain/services/image/ImageEffects.h"

namespace Norvane::UI::Gallery {

using namespace Domain::Services::Image;

Base::Observable<QImage> GalleryTextures::GetTexture(const QString& url)
{
    // operator[] adds an empty entry for a new url, which the next lines fill.
    TexturePtr& texture = textures_[url];
    if (!texture) {
        const auto rounded = std::make_shared<RoundedCornersImageEffect>(RoundedCornersImageEffectUniforms{0.0035f, 8});
        texture = imageService_->GetImageWithoutCaching(ImageCategory::Gallery, rounded, url);
        // This subscription only listens for failure: it removes the entry, so a later request
        // starts a new download.
        Own(texture->Texture().SafeSubscribe([](const QImage&) {},
                                             [this, url](const std::exception_ptr&) { textures_.erase(url); }));
    }
    return texture ? texture->Texture() : Base::Observable<QImage>();
}

}  // namespace Norvane::UI::Gallery
