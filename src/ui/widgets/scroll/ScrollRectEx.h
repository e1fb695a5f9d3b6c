#pragma once

#include "base/time/Clock.h"
#include "ui/widgets/scroll/DragArea.h"
#include "ui/widgets/scroll/Swipe.h"

namespace Norvane::UI::Widgets {

/// A window on something larger, moved by drag and wheel. It glides on after a swipe and springs back at its ends.
/// Scroll views may lie in each other: each takes the drags along its own axis. `ScrollArea` draws it.
class ScrollRectEx : public DragArea {
    Q_OBJECT
    NORVANE_SETTING(double, contentWidth, SetContentWidth)
    NORVANE_SETTING(double, contentHeight, SetContentHeight)
    /// The point of the content that stands at the top left.
    NORVANE_VALUE(QPointF, offset, SetOffset)
    Q_PROPERTY(double verticalNormalizedPosition READ verticalNormalizedPosition WRITE SetVerticalNormalizedPosition
                   NOTIFY offsetChanged FINAL)

public:
    explicit ScrollRectEx(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    /// From 1, the top, to 0, the bottom; what fits in wholly stands at its bottom.
    double verticalNormalizedPosition() const;
    void SetVerticalNormalizedPosition(double position);

protected:
    /// How far the content can move.
    QPointF Range() const;
    QPointF Within(const QPointF& wanted) const;
    const std::shared_ptr<Base::Clock>& GetClock() const { return clock_; }
    /// Of the content after a drag, until it rests: in units per second.
    QPointF Velocity() const { return gliding_ ? velocity_ : QPointF(); }
    void StopGliding() { gliding_.Dispose(); }

    bool OnPress(const QPointF& position) override;
    void OnBeginDrag(const QPointF& position) override;
    void OnDrag(const QPointF& position) override;
    void OnEndDrag(const QPointF& position) override;
    virtual void Wheel(const QPointF& movement);

    void wheelEvent(QWheelEvent* event) override;
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;

private:
    void Glide(double seconds);
    void Settle();

    std::shared_ptr<Base::Clock> clock_;
    Base::Disposable gliding_;
    QPointF velocity_;  ///< units per second
    QPointF dragOrigin_;
    QPointF offsetAtDrag_;
    Swipe swipe_;
    bool isDragged_ = false;
};

}  // namespace Norvane::UI::Widgets
