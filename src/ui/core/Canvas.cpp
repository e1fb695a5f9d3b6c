/*
 * Scales a plane of fixed width to the window it is shown in. ShowIn hangs it under the window's
 * content item and calls Fit, at once and after each change of width, height or screen. Fit's new
 * size then reaches the layers through geometryChange.
 */
#include "ui/core/Canvas.h"

#include <QGuiApplication>
#include <QQuickWindow>

#include <algorithm>

namespace Norvane::UI {

Canvas::Canvas()
{
    // The layers must exist before setSize below, since geometryChange walks through them.
    for (std::size_t i = 0; i < layers_.size(); ++i) {
        layers_[i] = new QQuickItem(this);
        layers_[i]->setZ(static_cast<double>(i));
    }
    setTransformOrigin(TopLeft);
    setClip(true);  // in a broad window other pages lie beside it
    setSize({unitsWide, 1920});
    SetPixelsPerUnit(1);
    SetPixelRatio(qGuiApp->devicePixelRatio());
}

const Canvas* Canvas::Of(const QQuickItem& item)
{
    const QQuickItem* above = &item;
    while (above && !qobject_cast<const Canvas*>(above))
        above = above->parentItem();
    return static_cast<const Canvas*>(above);
}

void Canvas::ShowIn(QQuickWindow& window)
{
    setParentItem(window.contentItem());
    const auto fit = [this, &window] { Fit(window); };
    connect(&window, &QQuickWindow::widthChanged, this, fit);
    connect(&window, &QQuickWindow::heightChanged, this, fit);
    connect(&window, &QQuickWindow::screenChanged, this, fit);
    fit();
}

void Canvas::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry)
{
    QQuickItem::geometryChange(newGeometry, oldGeometry);
    for (QQuickItem* layer : layers_)
        layer->setSize(newGeometry.size());
}

void Canvas::Fit(const QQuickWindow& window)
{
    if (window.width() <= 0 || window.height() <= 0)
        return;
    // A window broader than a phone shows the phone's form in its middle.
    constexpr double broadest = 0.75;
    const double shown = std::min<double>(window.width(), window.height() * broadest);
    const double factor = shown / unitsWide;
    setScale(factor);
    // The height is in units: a window of 540 by 960 gives the factor 0.5 and a canvas of 1080 by
    // 1920.
    setSize({unitsWide, window.height() / factor});
    setX((window.width() - shown) / 2);
    SetPixelRatio(window.effectiveDevicePixelRatio());
    // Reads the ratio that was set just before.
    SetPixelsPerUnit(factor * pixelRatio());
}

}  // namespace Norvane::UI

#include "moc_Canvas.cpp"
