/*
 * Loads the picture at imageUrl and, for an offer that ends, rewrites the time left once a second
 * by the server's clock.
 */
#include "screens/offers/EngagementImageView.h"

#include "base/injection/Scope.h"
#include "base/time/Clock.h"
#include "domain/utils/TimeService.h"

namespace Norvane::UI::Offers {

void EngagementImageView::Construct(Base::Scope& scope)
{
    picture_ = scope.Resolve<Domain::Services::Image::IImageService>()->GetImage(
        Domain::Services::Image::ImageCategory::Banner, imageUrl());
    Own(picture_->Texture().SafeSubscribe([this](const QImage& image) { SetSprite(image); }));
    if (expiresAt() <= 0)
        return;
    const auto tick = [this, time = scope.Resolve<Domain::Utils::TimeService>()] {
        // Milliseconds become whole seconds: 90500 with the server at 60 leaves 30.
        const qint64 left = static_cast<qint64>(expiresAt()) / 1000 - time->GetServerTimeS();
        // Past its end the offer stays at zero instead of counting below it.
        SetTimeLeft(Format(std::max<qint64>(left, 0)));
    };
    ticks_ = scope.Resolve<Base::Clock>()->Every(Base::Milliseconds(1000), tick);
    // The text is set at once, not only after the first second.
    tick();
}

QString EngagementImageView::Format(qint64 seconds)
{
    const auto twoDigits = [](qint64 count) { return QStringLiteral("%1").arg(count, 2, 10, QLatin1Char('0')); };
    const QString minutes = twoDigits(seconds / 60 % 60);
    // 90061 seconds take this branch: 1 day, 25 % 24 = 1 hour and 1501 % 60 = 1 minute.
    if (seconds >= 86400)
        return QStringLiteral("%1d %2h %3m").arg(twoDigits(seconds / 86400), twoDigits(seconds / 3600 % 24), minutes);
    return QStringLiteral("%1h %2m %3s").arg(twoDigits(seconds / 3600), minutes, twoDigits(seconds % 60));
}

}  // namespace Norvane::UI::Offers

#include "moc_EngagementImageView.cpp"
