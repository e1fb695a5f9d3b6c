#pragma once

#include "base/reactive/Subject.h"
#include "base/time/Clock.h"
#include "ui/core/Widget.h"

#include <QPointer>

#include <vector>

namespace Norvane::UI::Widgets {

struct Padding {
    double left = 0;
    double top = 0;
    double right = 0;
    double bottom = 0;
};

/// Cells of one size in numbered slots, row after row, centred across its width; slots may stay empty. Its height
/// follows its rows. Changes are laid out together, at the end of the frame.
class GridLayout : public Widget {
    Q_OBJECT
    NORVANE_SETTING(QSizeF, cellSize, SetCellSize)
    NORVANE_SETTING(QSizeF, spacing, SetSpacing)

public:
    struct Element {
        QPointer<QQuickItem> item;
        int index = 0;
    };

    explicit GridLayout(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    void SetPadding(const Padding& padding);

    const std::vector<Element>& Children() const { return children_; }
    int Columns() const { return columns_; }
    int Rows() const { return rows_; }

    /// Into that slot, or into the one after as many slots as there are elements.
    void AddChild(QQuickItem* item, int index);
    void AddChild(QQuickItem* item) { AddChild(item, static_cast<int>(children_.size())); }
    /// Into the slots from 0 on, whatever is there already.
    void AddChilden(const std::vector<QQuickItem*>& items);
    /// The others keep their slots.
    void RemoveChild(const QQuickItem* item) { RemoveChildren({item}); }
    void RemoveChildren(const std::vector<const QQuickItem*>& items);

    int ElementsFitHorizontally(const QQuickItem& frame) const;
    int ElementsFitVertically(const QQuickItem& frame) const;
    /// As a fraction.
    double WhichRowIsThisY(double y) const;

    void MarkDirty();
    void Rebuild();
    Base::Observable<Base::Unit> OnRebuildComplete() const { return onRebuildComplete_; }

protected:
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;

private:
    double StepX() const { return cellSize().width() + spacing().width(); }
    double StepY() const { return cellSize().height() + spacing().height(); }

    std::shared_ptr<Base::Clock> clock_;
    Base::Disposable rebuild_;
    Padding padding_;
    std::vector<Element> children_;
    int columns_ = 1;
    int rows_ = 1;
    Base::Subject<> onRebuildComplete_;
};

}  // namespace Norvane::UI::Widgets
