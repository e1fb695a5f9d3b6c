#pragma once

#include "ui/core/Value.h"

#include <QPointF>
#include <QQuickItem>
#include <QVariantList>

namespace Norvane::UI::Tutorial {

/// An arrow of single pieces along a curve from its start to its end.
class ArrowWithTail : public QQuickItem {
    Q_OBJECT
    NORVANE_SETTING(QPointF, start, SetStart)
    NORVANE_SETTING(QPointF, curve, SetCurve)  ///< draws the way towards itself
    NORVANE_SETTING(QPointF, end, SetEnd)
    NORVANE_SETTING(double, spacing, SetSpacing)
    /// {x, y, angle} of each, in degrees from upright; the last one is the head.
    NORVANE_VALUE(QVariantList, pieces, SetPieces)

public:
    explicit ArrowWithTail(QQuickItem* parent = nullptr);

private:
    void DrawPath();
};

}  // namespace Norvane::UI::Tutorial
