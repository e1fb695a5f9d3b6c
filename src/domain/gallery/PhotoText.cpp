#include "domain/gallery/PhotoText.h"

#include "base/log/Log.h"
#include "base/task/MainThread.h"

#include <QBuffer>
#include <QImageReader>
#include <QPainter>
#include <QThreadPool>

namespace Norvane::Domain::Gallery {

namespace {

/// What a phone puts in the place of a picture that was too large for it.
constexpr QSize placeholder(8, 8);

/// So that a picture of 20,000 x 20,000 points is never held in memory as a whole.
QImage ReadScaled(const QString& path, int longestSide)
{
    QImageReader reader(path);
    reader.setDecideFormatFromContent(true);
    reader.setAutoTransform(true);  // phones store photographs lying, with a note which way is up
    const QSize size = reader.size();
    if (std::max(size.width(), size.height()) > longestSide)
        reader.setScaledSize(size.scaled(longestSide, longestSide, Qt::KeepAspectRatio).expandedTo({1, 1}));
    const QImage image = reader.read();
    if (image.isNull())
        Base::Log::Error(QStringLiteral("Couldn't load texture from %1: %2").arg(path, reader.errorString()));
    return image;
}

PhotoText Encode(const QString& path, int longestSide, int quality)
{
    const QImage image = ReadScaled(path, longestSide);
    if (image.isNull())
        return {};
    if (image.size() == placeholder) {
        Base::Log::Error(
            QStringLiteral("Probably couldn't load texture from %1 or user uploaded a 8x8 pixels image").arg(path));
        return {{}, true};
    }
    QImage opaque(image.size(), QImage::Format_RGB32);
    opaque.fill(Qt::white);
    QPainter(&opaque).drawImage(0, 0, image);
    QByteArray jpeg;
    QBuffer buffer(&jpeg);
    buffer.open(QIODevice::WriteOnly);
    opaque.save(&buffer, "JPEG", quality);
    return {QStringLiteral("data:image/jpeg;base64,") + QString::fromLatin1(jpeg.toBase64())};
}

}  // namespace

Base::Task<PhotoText> ToPhotoText(const QString& path, int longestSide, int quality)
{
    Base::TaskCompletionSource<PhotoText> photo;
    QThreadPool::globalInstance()->start([path, longestSide, quality, photo]() mutable {
        const PhotoText encoded = Encode(path, longestSide, quality);
        Base::MainThread::Post([photo = std::move(photo), encoded] { photo.TrySetResult(encoded); });
    });
    return photo.GetTask();
}

}  // namespace Norvane::Domain::Gallery
