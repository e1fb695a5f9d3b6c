#pragma once

#include "base/reactive/Observable.h"

#include <QImage>

namespace Norvane::Domain::Cache {
class IImageEffect;
}

namespace Norvane::Domain::Services::Image {

/// Where a picture lies on the content server. Banners bring their whole address.
enum class ImageCategory { Banner, Avatar, Gallery, Tournament };

/// A picture on loan. Dispose it, once, when it leaves the screen; letting go of the last copy does the same.
class IDisposableTexture {
public:
    virtual ~IDisposableTexture() = default;

    /// The picture as soon as there is one, then each that takes its place; fails when it cannot be had.
    virtual Base::Observable<QImage> Texture() const = 0;
    virtual void Dispose() = 0;
};

using TexturePtr = std::shared_ptr<IDisposableTexture>;
using EffectPtr = std::shared_ptr<const Cache::IImageEffect>;  ///< or none

/// Pictures from the content server. All who show the same one with the same effect share it.
class IImageService {
public:
    virtual ~IImageService() = default;

    virtual TexturePtr GetImage(ImageCategory imageCategory, const EffectPtr& effect, const QString& url) = 0;
    /// Downloads it again for all who show it.
    virtual void RefreshImage(ImageCategory imageCategory, const EffectPtr& effect, const QString& url) = 0;
    /// Puts a picture that came as text ("data:image/jpeg;base64,...") in the place of the downloaded one.
    virtual TexturePtr RefreshImageWithBase64(ImageCategory imageCategory, const EffectPtr& effect, const QString& url,
                                              const QString& base64) = 0;
    TexturePtr GetImage(ImageCategory imageCategory, const QString& url) { return GetImage(imageCategory, {}, url); }
    /// For large pictures that are looked at once.
    virtual TexturePtr GetImageWithoutCaching(ImageCategory imageCategory, const EffectPtr& effect,
                                              const QString& url) = 0;
};

}  // namespace Norvane::Domain::Services::Image
