#include "ui/widgets/layout/GridLayout.h"

#include "base/injection/Scope.h"

#include <algorithm>
#include <cmath>

namespace Norvane::UI::Widgets {

GridLayout::GridLayout(QQuickItem* parent) : Widget(parent)
{
    SetCellSize({100, 100});
    SetSpacing({0, 0});
    connect(this, &GridLayout::cellSizeChanged, this, &GridLayout::MarkDirty);
    connect(this, &GridLayout::spacingChanged, this, &GridLayout::MarkDirty);
}

void GridLayout::Construct(Base::Scope& scope)
{
    clock_ = scope.Resolve<Base::Clock>();
    MarkDirty();
}

void GridLayout::SetPadding(const Padding& padding)
{
    padding_ = padding;
    MarkDirty();
}

void GridLayout::MarkDirty()
{
    if (clock_ && !rebuild_)
        rebuild_ = clock_->AtEndOfFrame([this] { Rebuild(); });
}

void GridLayout::AddChild(QQuickItem* item, int index)
{
    children_.push_back({item, index});
    item->setParentItem(this);
    MarkDirty();
}

void GridLayout::AddChilden(const std::vector<QQuickItem*>& items)
{
    int index = 0;
    for (QQuickItem* item : items)
        AddChild(item, index++);
}

void GridLayout::RemoveChildren(const std::vector<const QQuickItem*>& items)
{
    std::erase_if(children_, [&items](const Element& element) {
        return std::find(items.begin(), items.end(), element.item.data()) != items.end();
    });
    MarkDirty();
}

void GridLayout::Rebuild()
{
    rebuild_.Dispose();
    std::erase_if(children_, [](const Element& element) { return !element.item; });
    int maxIndex = 0;
    for (const Element& element : children_)
        maxIndex = std::max(maxIndex, element.index);
    const double room = width() - padding_.left - padding_.right + spacing().width();
    columns_ = std::max(1, static_cast<int>(std::floor(room / StepX())));
    rows_ = maxIndex / columns_ + 1;
    setHeight(padding_.top + StepY() * rows_ - spacing().height() + padding_.bottom);
    const double contentWidth = padding_.left + StepX() * columns_ - spacing().width() + padding_.right;
    const double left = (width() - contentWidth) / 2 + padding_.left;
    for (const Element& element : children_)
        element.item->setPosition(
            {left + StepX() * (element.index % columns_), padding_.top + StepY() * (element.index / columns_)});
    onRebuildComplete_.OnNext();
}

int GridLayout::ElementsFitHorizontally(const QQuickItem& frame) const
{
    return static_cast<int>(std::floor((frame.width() - padding_.left - padding_.right + StepX()) / StepX()));
}

int GridLayout::ElementsFitVertically(const QQuickItem& frame) const
{
    return static_cast<int>(std::floor((frame.height() - padding_.top - padding_.bottom + StepY()) / StepY()));
}

double GridLayout::WhichRowIsThisY(double y) const { return (y - padding_.top + spacing().height()) / StepY(); }

void GridLayout::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry)
{
    Widget::geometryChange(newGeometry, oldGeometry);
    if (newGeometry.width() != oldGeometry.width())
        MarkDirty();
}

}  // namespace Norvane::UI::Widgets

#include "moc_GridLayout.cpp"
