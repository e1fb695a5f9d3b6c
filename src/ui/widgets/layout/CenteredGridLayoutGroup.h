#pragma once

#include "ui/core/Widget.h"

namespace Norvane::UI::Widgets {

/// A grid of its visible children whose last line, when it is not full, is aligned by itself: centred under the others.
class CenteredGridLayoutGroup : public Widget {
    Q_OBJECT
    NORVANE_SETTING(QSizeF, cellSize, SetCellSize)
    NORVANE_SETTING(QSizeF, spacing, SetSpacing)
    NORVANE_SETTING(double, padding, SetPadding)
    /// As many columns or rows; none of both: as many as fit.
    NORVANE_SETTING(int, fixedColumns, SetFixedColumns)
    NORVANE_SETTING(int, fixedRows, SetFixedRows)
    /// Where the first cell stands, and whether cells go on along rows or along columns.
    NORVANE_SETTING(Qt::Corner, startCorner, SetStartCorner)
    NORVANE_SETTING(Qt::Orientation, startAxis, SetStartAxis)
    NORVANE_SETTING(Qt::Alignment, childAlignment, SetChildAlignment)

public:
    explicit CenteredGridLayoutGroup(QQuickItem* parent = nullptr);

    void Rebuild();

protected:
    void updatePolish() override { Rebuild(); }
    void itemChange(ItemChange change, const ItemChangeData& data) override;
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;

private:
    struct Cells {
        int columns;
        int rows;
    };
    Cells Fitting(int count) const;
    /// Where a block of that many cells begins.
    QPointF StartOffset(int columns, int rows) const;
};

}  // namespace Norvane::UI::Widgets
