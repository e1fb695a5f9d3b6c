#include "ui/core/RawImage.h"

#include "ui/core/Canvas.h"

#include <QQuickWindow>
#include <QSGImageNode>

namespace Norvane::UI {

namespace {

/// The middle of the picture in exactly the pixels that the frame has: the renderer would only pick some of them.
QImage AdjustAspect(const QImage& image, const QSize& frame)
{
    // Cut first: a very long picture would be scaled to many times the frame.
    const QSize shown = frame.scaled(image.size(), Qt::KeepAspectRatio).expandedTo({1, 1});
    const QPoint corner((image.width() - shown.width()) / 2, (image.height() - shown.height()) / 2);
    return image.copy(QRect(corner, shown)).scaled(frame, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
}

}  // namespace

RawImage::RawImage(QQuickItem* parent) : QQuickItem(parent)
{
    setFlag(ItemHasContents);
    connect(this, &RawImage::textureChanged, this, &RawImage::Redraw);
}

void RawImage::Redraw()
{
    isChanged_ = true;
    update();
}

void RawImage::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry)
{
    QQuickItem::geometryChange(newGeometry, oldGeometry);
    if (newGeometry.size() != oldGeometry.size())
        Redraw();
}

QSGNode* RawImage::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    auto* node = static_cast<QSGImageNode*>(old);
    // Not the size it has this moment: it may be growing out of a point.
    const Canvas* canvas = Canvas::Of(*this);
    const QSize frame = (size() * (canvas ? canvas->pixelsPerUnit() : 1)).toSize().boundedTo({4096, 4096});
    if (texture().isNull() || frame.isEmpty()) {
        delete node;
        return nullptr;
    }
    if (!node) {
        node = window()->createImageNode();
        node->setOwnsTexture(true);
        node->setFiltering(QSGTexture::Linear);
        isChanged_ = true;
    }
    if (std::exchange(isChanged_, false))
        node->setTexture(window()->createTextureFromImage(AdjustAspect(texture(), frame)));
    node->setRect(boundingRect());
    return node;
}

}  // namespace Norvane::UI

#include "moc_RawImage.cpp"
