/*
 * Paints the interface's pictures on request and keeps them for reuse. An id holds a scale, the
 * name of a painting and its arguments, parted by slashes. requestImage looks among the kept
 * pictures first and has Picture paint what is not there, using a table of paint functions that
 * Register can extend.
 */
#include "ui/art/ArtProvider.h"

#include "base/log/Log.h"
#include "ui/art/Furniture.h"

#include <QPainter>

#include <map>

namespace Norvane::UI::Art {

namespace {

std::map<QString, ArtProvider::Paint>& Paintings()
{
    // Built at the first call, so Register works even during the start-up of other static objects.
    // All providers share it.
    static std::map<QString, ArtProvider::Paint> paintings = {
        {QStringLiteral("button"), PaintButton},   {QStringLiteral("panel"), PaintPanel},
        {QStringLiteral("sheet"), PaintSheet},     {QStringLiteral("roll"), PaintRoll},
        {QStringLiteral("plate"), PaintPlate},     {QStringLiteral("disc"), PaintDisc},
        {QStringLiteral("rope"), PaintRope},       {QStringLiteral("room"), PaintRoom},
        {QStringLiteral("groove"), PaintGroove},   {QStringLiteral("picture"), PaintPicture},
        {QStringLiteral("letters"), PaintLetters},
    };
    return paintings;
}

}  // namespace

ArtProvider::ArtProvider(std::shared_ptr<KeptPictures> kept) : QQuickImageProvider(Image), kept_(std::move(kept)) {}

// A name that is already taken gets the new painting, built-in ones included.
void ArtProvider::Register(const QString& name, Paint paint) { Paintings().insert_or_assign(name, paint); }

QImage ArtProvider::Picture(const QString& id, const QSize& size, double unit)
{
    // The scale is already cut off here: "button/red" finds the painting "button" and hands it the
    // list with "red".
    QStringList parts = id.split(QLatin1Char('/'));
    const auto painting = Paintings().find(parts.takeFirst());
    if (painting == Paintings().end() || size.isEmpty()) {
        Base::Log::Warning(QStringLiteral("no picture is named ") + id);
        return {};
    }
    QImage image(size, QImage::Format_ARGB32_Premultiplied);
    // A new QImage holds undefined pixels, so it is cleared before anything is painted.
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    painting->second(painter, QRectF(QPointF(), QSizeF(size)), parts, unit);
    return image;
}

QImage ArtProvider::requestImage(const QString& id, QSize* size, const QSize& requestedSize)
{
    if (requestedSize.isEmpty()) {  // the frame has no size yet, and asks again once it has
        QImage nothing(1, 1, QImage::Format_ARGB32_Premultiplied);
        nothing.fill(Qt::transparent);
        return nothing;
    }
    // Sizes are kept without the screen's pixel ratio: 200 by 100 at a ratio of 2 is painted as
    // 100 by 50.
    const QSize pixels = requestedSize / pixelRatio_;
    // The first part is the scale, so that a picture's rims and nails have the same size in every frame.
    const QString name = QStringLiteral("%1 %2 %3").arg(id).arg(pixels.width()).arg(pixels.height());
    // The size belongs to the key, so one id is kept once per size: "1.5/button/red" at 100 by 50
    // becomes "1.5/button/red 100 50".
    QImage image = kept_->Find(name);
    if (image.isNull()) {
        image = Picture(id.section(QLatin1Char('/'), 1), pixels, id.section(QLatin1Char('/'), 0, 0).toDouble());
        kept_->Add(name, image);
    }
    if (size)
        *size = image.size();
    return image;
}

}  // namespace Norvane::UI::Art
