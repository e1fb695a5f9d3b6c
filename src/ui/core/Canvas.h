#pragma once

#include "ui/core/Value.h"

#include <QQuickItem>

#include <array>

namespace Norvane::UI {

/// What lies over what, from back to front.
enum class Layer { Screens, VFX, Modals, HigherModals, Popups };

/// The root of all that is shown: 1080 units wide and as high as the window's form makes it, scaled to the window.
class Canvas : public QQuickItem {
    Q_OBJECT
    /// Pixels of the screen for one unit: pictures are drawn in the size in which they are shown.
    NORVANE_VALUE(double, pixelsPerUnit, SetPixelsPerUnit)
    /// Pixels of the screen for one unit of its window.
    NORVANE_VALUE(double, pixelRatio, SetPixelRatio)

public:
    static constexpr double unitsWide = 1080;

    Canvas();

    /// The canvas that an item stands on; none for one that is not on the screen.
    static const Canvas* Of(const QQuickItem& item);

    /// A plane over the whole canvas; what lies in a later layer covers it.
    QQuickItem* LayerItem(Layer layer) const { return layers_[static_cast<std::size_t>(layer)]; }

    /// Fills the window and follows its size.
    void ShowIn(QQuickWindow& window);

private:
    void Fit(const QQuickWindow& window);
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;

    std::array<QQuickItem*, 5> layers_;
};

}  // namespace Norvane::UI
