#pragma once

#include "domain/services/image/IImageService.h"
#include "ui/core/Widget.h"

namespace Norvane::UI::Gallery {

class GalleryTextures;

/// Loads a photo from the content server, and another one when it is given another name.
class GalleryPicture : public Widget {
    Q_OBJECT
    NORVANE_SETTING(QString, url, SetUrl)
    /// Only its colours can be guessed.
    NORVANE_SETTING(bool, isBlurred, SetIsBlurred)
    /// The whole photo, not the small picture of it.
    NORVANE_SETTING(bool, isLarge, SetIsLarge)
    NORVANE_VALUE(QImage, photo, SetPhoto)
    NORVANE_VALUE(bool, hasPhoto, SetHasPhoto)
    /// Width by height; 1 until it is there.
    NORVANE_VALUE(double, aspect, SetAspect)

public:
    explicit GalleryPicture(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

private:
    void Load();
    void Show(const QImage& image);
    Base::Observable<QImage> Ask();

    std::shared_ptr<Domain::Services::Image::IImageService> imageService_;
    std::shared_ptr<GalleryTextures> textures_;
    Domain::Services::Image::TexturePtr texture_;
    Base::Disposable loading_;
};

}  // namespace Norvane::UI::Gallery
