#pragma once

#include "ui/core/Value.h"

#include <QQuickItem>

namespace Norvane::UI {

/// The root of all that is shown: 1080 units wide and as high as the window's form makes it, scaled to the window.
class Canvas : public QQuickItem {
    Q_OBJECT
    /// Pixels of the screen for one unit: pictures are drawn in the size in which they are shown.
    NORVANE_VALUE(double, pixelsPerUnit, SetPixelsPerUnit)

public:
    static constexpr double unitsWide = 1080;

    Canvas();

    /// Fills the window and follows its size.
    void ShowIn(QQuickWindow& window);

private:
    void Fit(const QQuickWindow& window);
};

}  // namespace Norvane::UI
