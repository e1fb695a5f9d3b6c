#pragma once

#include "base/time/Clock.h"
#include "domain/services/image/IImageService.h"
#include "ui/core/Widget.h"

namespace Norvane::UI::Offers {

/// An offer that is a picture, with the time that it has left. `PromoCard` draws it.
class EngagementImageView : public Widget {
    Q_OBJECT
    /// Its whole address.
    NORVANE_SETTING(QString, imageUrl, SetImageUrl)
    /// Unix milliseconds; 0 for an offer without end.
    NORVANE_SETTING(double, expiresAt, SetExpiresAt)
    NORVANE_VALUE(QImage, sprite, SetSprite)
    NORVANE_VALUE(QString, timeLeft, SetTimeLeft)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    /// "01d 01h 01m", and on the last day "23h 59m 59s".
    static QString Format(qint64 seconds);

private:
    Domain::Services::Image::TexturePtr picture_;
    Base::Disposable ticks_;
};

}  // namespace Norvane::UI::Offers
