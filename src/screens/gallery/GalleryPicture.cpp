/*
 * Loads the picture for a url and publishes it together with its aspect and loading state. A
 * change of url or blur starts Load again, which clears the old picture before Ask picks the
 * source: the shared large textures or the image service.
 */
#include "screens/gallery/GalleryPicture.h"

#include "base/injection/Scope.h"
#include "domain/services/image/ImageEffects.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/gallery/GalleryTextures.h"

namespace Norvane::UI::Gallery {

using namespace Domain::Services::Image;

GalleryPicture::GalleryPicture(QQuickItem* parent) : Widget(parent) { SetAspect(1); }

void GalleryPicture::Construct(Base::Scope& scope)
{
    imageService_ = scope.Resolve<IImageService>();
    // isLarge has to be set before this point: the textures are resolved only here, and Ask relies
    // on them.
    if (isLarge())
        textures_ = scope.Resolve<GalleryTextures>();
    connect(this, &GalleryPicture::urlChanged, this, &GalleryPicture::Load);
    connect(this, &GalleryPicture::isBlurredChanged, this, &GalleryPicture::Load);
    // What could not be had without a connection.
    Own(scope.Resolve<Domain::Users::ICurrentUserDataRepository>()->OnRestored().SafeSubscribe([this] {
        if (!hasPhoto())
            Load();
    }));
    Load();
}

void GalleryPicture::Load()
{
    // Ending the old subscription first keeps a late answer for the previous url from being shown.
    loading_.Dispose();
    texture_.reset();
    Show({});
    // Has to follow Show, which sets the loading state to false.
    SetIsLoading(!url().isEmpty());
    if (!url().isEmpty())
        loading_ = Ask().SafeSubscribe([this](const QImage& image) { Show(image); },
                                       [this](const std::exception_ptr&) { Show({}); });
}

void GalleryPicture::Show(const QImage& image)
{
    SetIsLoading(false);
    // The cast avoids integer division: 800 by 600 gives 1.33, not 1. An empty image leaves the
    // aspect as it was.
    if (!image.isNull())
        SetAspect(static_cast<double>(image.width()) / image.height());
    SetPhoto(image);
    SetHasPhoto(!image.isNull());
}

Base::Observable<QImage> GalleryPicture::Ask()
{
    if (isLarge())
        return textures_->GetTexture(url());
    EffectPtr effect = std::make_shared<RoundedCornersImageEffect>(RoundedCornersImageEffectUniforms{0.0035f, 14});
    if (isBlurred())
        effect = std::make_shared<BlurImageEffect>();
    // Kept as a member so that the handle lasts until the next Load.
    texture_ = imageService_->GetImage(ImageCategory::Gallery, effect, url());
    return texture_->Texture();
}

}  // namespace Norvane::UI::Gallery

#include "moc_GalleryPicture.cpp"
