#pragma once

#include "ui/core/Widget.h"

class QSinglePointEvent;

namespace Norvane::UI::Widgets {

/// Follows one finger over itself and all that lies in it. What begins as a tap on a button turns into a drag once the
/// finger has moved; a drag across an axis on which the area does not move is left to the areas around it.
class DragArea : public Widget {
    Q_OBJECT
    NORVANE_SETTING(bool, horizontal, SetHorizontal)
    NORVANE_SETTING(bool, vertical, SetVertical)

public:
    explicit DragArea(QQuickItem* parent = nullptr);

    // For the screen around it, whatever the area itself does with the drag.
    Q_SIGNAL void dragBegan();
    Q_SIGNAL void dragged();
    Q_SIGNAL void dragEnded();

protected:
    // Positions are in the area's own units.

    /// Answers whether the touch has caught something that moved: then it drags at once, and taps nothing.
    virtual bool OnPress(const QPointF&) { return false; }
    virtual void OnBeginDrag(const QPointF&) {}
    virtual void OnDrag(const QPointF&) {}
    virtual void OnEndDrag(const QPointF&) {}

    bool childMouseEventFilter(QQuickItem* receiver, QEvent* event) override;
    void mousePressEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent* event) override;
    void mouseUngrabEvent() override;

private:
    enum class Touch { None, Pressed, Dragging, HandedOff };

    bool Press(QSinglePointEvent& event);
    bool Move(QSinglePointEvent& event);
    void EndDrag(const QPointF& position);
    bool Wants(const QSinglePointEvent& event) const;
    bool HandsOff(const QPointF& movement) const;
    bool IsTaken(const QSinglePointEvent& event) const;
    void BeginDrag(QSinglePointEvent& event);

    Touch touch_ = Touch::None;
    QPointF pressedAt_;  ///< in the window
    QPointF last_;
};

}  // namespace Norvane::UI::Widgets
