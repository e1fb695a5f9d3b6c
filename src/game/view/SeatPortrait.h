#pragma once

#include "domain/services/image/IImageService.h"
#include "ui/core/Widget.h"

#include <QImage>

namespace Norvane::Games::Tessellar {

/// The picture of a player at the table. The game's own ones are there at once, others come from the content server.
class SeatPortrait : public UI::Widget {
    Q_OBJECT
    NORVANE_SETTING(QString, picture, SetPicture)
    /// Empty while there is none.
    NORVANE_VALUE(QImage, image, SetImage)
    /// Of the game's own pictures, the one that stands here, or stands in until the player's own has come.
    NORVANE_VALUE(QString, ownPicture, SetOwnPicture)

public:
    explicit SeatPortrait(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

private:
    void Load();

    std::shared_ptr<Domain::Services::Image::IImageService> imageService_;
    Domain::Services::Image::TexturePtr texture_;
    Base::Disposable loading_;
};

}  // namespace Norvane::Games::Tessellar
