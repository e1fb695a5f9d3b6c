#pragma once

#include "ui/art/KeptPictures.h"

#include <QQuickImageProvider>

class QPainter;

namespace Norvane::UI::Art {

/// Paints the pictures that layouts name as "image://art/NAME/ARGUMENT...", in the size in which they are shown. New
/// kinds of picture are added with `Register`.
class ArtProvider : public QQuickImageProvider {
public:
    /// Paints into the area, given in pixels. `units` is how many pixels a canvas unit has.
    using Paint = void (*)(QPainter& painter, const QRectF& area, const QStringList& arguments, double unit);

    explicit ArtProvider(std::shared_ptr<KeptPictures> kept);

    static void Register(const QString& name, Paint paint);

    QImage requestImage(const QString& id, QSize* size, const QSize& requestedSize) override;

private:
    static QImage Picture(const QString& id, const QSize& size, double unit);

    const std::shared_ptr<KeptPictures> kept_;
};

}  // namespace Norvane::UI::Art
