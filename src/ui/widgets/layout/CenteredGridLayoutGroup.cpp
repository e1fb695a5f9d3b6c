#include "ui/widgets/layout/CenteredGridLayoutGroup.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <vector>

namespace Norvane::UI::Widgets {

namespace {

int DividedUp(int count, int by) { return (count - 1) / by + 1; }

int Fit(double room, double step)
{
    // Rounding must not cost a cell.
    return step > 0 ? std::max(1, static_cast<int>(std::floor((room + 0.001) / step)))
                    : std::numeric_limits<int>::max();
}

}  // namespace

CenteredGridLayoutGroup::CenteredGridLayoutGroup(QQuickItem* parent) : Widget(parent)
{
    SetCellSize({100, 100});
    SetSpacing({0, 0});
    SetStartCorner(Qt::TopLeftCorner);
    SetStartAxis(Qt::Horizontal);
    SetChildAlignment(Qt::AlignHCenter | Qt::AlignTop);
    const auto changed = [this] { polish(); };
    connect(this, &CenteredGridLayoutGroup::cellSizeChanged, this, changed);
    connect(this, &CenteredGridLayoutGroup::spacingChanged, this, changed);
    connect(this, &CenteredGridLayoutGroup::paddingChanged, this, changed);
    connect(this, &CenteredGridLayoutGroup::fixedColumnsChanged, this, changed);
    connect(this, &CenteredGridLayoutGroup::fixedRowsChanged, this, changed);
    connect(this, &CenteredGridLayoutGroup::startCornerChanged, this, changed);
    connect(this, &CenteredGridLayoutGroup::startAxisChanged, this, changed);
    connect(this, &CenteredGridLayoutGroup::childAlignmentChanged, this, changed);
}

CenteredGridLayoutGroup::Cells CenteredGridLayoutGroup::Fitting(int count) const
{
    if (fixedColumns() > 0)
        return {fixedColumns(), DividedUp(count, fixedColumns())};
    if (fixedRows() > 0)
        return {DividedUp(count, fixedRows()), fixedRows()};
    return {Fit(width() - 2 * padding() + spacing().width(), cellSize().width() + spacing().width()),
            Fit(height() - 2 * padding() + spacing().height(), cellSize().height() + spacing().height())};
}

QPointF CenteredGridLayoutGroup::StartOffset(int columns, int rows) const
{
    const double blockWidth = columns * cellSize().width() + (columns - 1) * spacing().width();
    const double blockHeight = rows * cellSize().height() + (rows - 1) * spacing().height();
    const Qt::Alignment alignment = childAlignment();
    const double x = alignment & Qt::AlignRight ? 1 : alignment & Qt::AlignHCenter ? 0.5 : 0;
    const double y = alignment & Qt::AlignBottom ? 1 : alignment & Qt::AlignVCenter ? 0.5 : 0;
    return {padding() + (width() - 2 * padding() - blockWidth) * x,
            padding() + (height() - 2 * padding() - blockHeight) * y};
}

void CenteredGridLayoutGroup::Rebuild()
{
    std::vector<QQuickItem*> cells;
    for (QQuickItem* child : childItems()) {
        // A Repeater is an item too, but none to lay out.
        if (child->isVisible() && !child->inherits("QQuickRepeater"))
            cells.push_back(child);
    }
    const int count = static_cast<int>(cells.size());
    if (count == 0)
        return;
    const bool byRows = startAxis() == Qt::Horizontal;
    const Cells fitting = Fitting(count);
    const int perLine = byRows ? fitting.columns : fitting.rows;
    const int lines = std::clamp(byRows ? fitting.rows : fitting.columns, 1, DividedUp(count, perLine));
    const int lineLength = std::min(perLine, count);
    const int columns = byRows ? lineLength : lines;
    const int rows = byRows ? lines : lineLength;
    const int last = count % perLine == 0 ? perLine : count % perLine;

    const QPointF start = StartOffset(columns, rows);
    const QPointF lastStart = byRows ? StartOffset(last, rows) : StartOffset(columns, last);
    const bool fromRight = startCorner() == Qt::TopRightCorner || startCorner() == Qt::BottomRightCorner;
    const bool fromBottom = startCorner() == Qt::BottomLeftCorner || startCorner() == Qt::BottomRightCorner;
    for (int i = 0; i < count; ++i) {
        const bool isLast = i >= count - last;
        const int length = isLast ? last : lineLength;
        int column = byRows ? i % perLine : i / perLine;
        int row = byRows ? i / perLine : i % perLine;
        if (fromRight)
            column = (byRows ? length : columns) - 1 - column;
        if (fromBottom)
            row = (byRows ? rows : length) - 1 - row;
        const QPointF from = isLast ? lastStart : start;
        QQuickItem* cell = cells[static_cast<std::size_t>(i)];
        cell->setSize(cellSize());
        cell->setPosition({from.x() + (cellSize().width() + spacing().width()) * column,
                           from.y() + (cellSize().height() + spacing().height()) * row});
    }
}

void CenteredGridLayoutGroup::itemChange(ItemChange change, const ItemChangeData& data)
{
    Widget::itemChange(change, data);
    if (change == ItemChildAddedChange)
        connect(data.item, &QQuickItem::visibleChanged, this, [this] { polish(); });
    if (change == ItemChildRemovedChange)
        data.item->disconnect(this);
    if (change == ItemChildAddedChange || change == ItemChildRemovedChange)
        polish();
}

void CenteredGridLayoutGroup::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry)
{
    Widget::geometryChange(newGeometry, oldGeometry);
    polish();
}

}  // namespace Norvane::UI::Widgets

#include "moc_CenteredGridLayoutGroup.cpp"
