/*
 * Shows one of the game's own pictures at once and swaps it for the loaded one when that arrives.
 * Load runs on each change of picture and again from Construct, which brings the image service.
 */
#include "game/view/SeatPortrait.h"

#include "base/injection/Scope.h"
#include "domain/services/image/ImageEffects.h"

#include <QFileInfo>

namespace Norvane::Games::Tessellar {

using namespace Domain::Services::Image;

SeatPortrait::SeatPortrait(QQuickItem* parent) : Widget(parent)
{
    SetOwnPicture(QStringLiteral("default-avatar"));
    connect(this, &SeatPortrait::pictureChanged, this, &SeatPortrait::Load);
}

void SeatPortrait::Construct(Base::Scope& scope)
{
    imageService_ = scope.Resolve<IImageService>();
    Load();
}

void SeatPortrait::Load()
{
    // Dropped first, so that a late image of the former picture cannot replace the new one.
    loading_.Dispose();
    texture_.reset();
    SetImage({});
    const QString name = QFileInfo(picture()).completeBaseName();
    // True for "default-avatar2.png" but not for "x/default-avatar2.png", as only the right side
    // keeps the folder.
    const bool isOwn = name.startsWith(u"default-avatar") && name == picture().section(QLatin1Char('.'), 0, 0);
    SetOwnPicture(isOwn ? name : QStringLiteral("default-avatar"));
    if (isOwn || picture().isEmpty() || !imageService_)
        return;
    texture_ = imageService_->GetImage(ImageCategory::Avatar, std::make_shared<RoundedCornersImageEffect>(), picture());
    loading_ = texture_->Texture().SafeSubscribe(
        [this](const QImage& image) {
            SetImage(image);
            SetOwnPicture({});
        },
        [](const std::exception_ptr&) {});
}

}  // namespace Norvane::Games::Tessellar

#include "moc_SeatPortrait.cpp"
