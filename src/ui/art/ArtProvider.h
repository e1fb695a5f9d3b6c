#pragma once

#include "ui/art/KeptPictures.h"

#include <QQuickImageProvider>

#include <atomic>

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

    /// The window's pixels for one of Qt's units. Layouts ask in pixels already, and Qt multiplies by this once more.
    void SetPixelRatio(double ratio) { pixelRatio_ = ratio; }

    QImage requestImage(const QString& id, QSize* size, const QSize& requestedSize) override;

private:
    static QImage Picture(const QString& id, const QSize& size, double unit);

    const std::shared_ptr<KeptPictures> kept_;
    std::atomic<double> pixelRatio_{1};  ///< some pictures are painted on a thread of their own
};

}  // namespace Norvane::UI::Art
