/*
 * Watches presses both on itself and, through the child filter, on the items inside it, and
 * decides when a press becomes a drag. Press notes where the touch began, Move waits until it has
 * gone far enough, and BeginDrag then takes the pointer from whichever item held it. From there
 * positions go to the OnDrag hooks until a release or a lost grab leads to EndDrag. The touch
 * state ties these steps together, so hooks for dragging and ending run only after BeginDrag.
 */
#include "ui/widgets/scroll/DragArea.h"

#include <QGuiApplication>
#include <QStyleHints>

#include <algorithm>
#include <cmath>

namespace Norvane::UI::Widgets {

DragArea::DragArea(QQuickItem* parent) : Widget(parent)
{
    setAcceptedMouseButtons(Qt::LeftButton);
    setFiltersChildMouseEvents(true);
}

bool DragArea::childMouseEventFilter(QQuickItem* receiver, QEvent* event)
{
    // A touch comes here a second time as the mouse event that is made from it.
    switch (event->type()) {
    case QEvent::MouseButtonPress: return Press(*static_cast<QSinglePointEvent*>(event));
    case QEvent::MouseMove: {
        auto& move = *static_cast<QSinglePointEvent*>(event);
        const auto* inner = qobject_cast<DragArea*>(receiver);
        // The outer area is asked before the inner one sees the move, so it holds back while the
        // inner area could still claim it.
        return !(inner && inner->Wants(move)) && Move(move);
    }
    case QEvent::MouseButtonRelease: touch_ = Touch::None; return false;
    default: return false;
    }
}

void DragArea::mousePressEvent(QMouseEvent* event) { Press(*event); }

void DragArea::mouseMoveEvent(QMouseEvent* event) { Move(*event); }

void DragArea::mouseReleaseEvent(QMouseEvent* event) { EndDrag(mapFromScene(event->scenePosition())); }

void DragArea::mouseUngrabEvent() { EndDrag(last_); }

bool DragArea::Press(QSinglePointEvent& event)
{
    touch_ = Touch::Pressed;
    pressedAt_ = event.scenePosition();
    last_ = mapFromScene(pressedAt_);
    if (!OnPress(last_))
        return false;
    BeginDrag(event);
    return true;
}

bool DragArea::Move(QSinglePointEvent& event)
{
    const QPointF movement = event.scenePosition() - pressedAt_;
    if (touch_ == Touch::Pressed) {
        const int threshold = QGuiApplication::styleHints()->startDragDistance();
        if (std::max(std::abs(movement.x()), std::abs(movement.y())) < threshold)
            return false;
        // Handing off lasts until the next press: a finger that later turns onto this area's axis
        // does not bring the drag back.
        if (IsTaken(event) || HandsOff(movement)) {
            touch_ = Touch::HandedOff;
            return false;
        }
        BeginDrag(event);
    }
    if (touch_ != Touch::Dragging)
        return false;
    last_ = mapFromScene(event.scenePosition());
    Q_EMIT dragged();
    OnDrag(last_);
    return true;
}

void DragArea::EndDrag(const QPointF& position)
{
    setKeepMouseGrab(false);
    // Release and loss of the grab can both arrive for one drag; the exchange lets the end be
    // reported once.
    if (std::exchange(touch_, Touch::None) != Touch::Dragging)
        return;
    Q_EMIT dragEnded();
    OnEndDrag(position);
}

bool DragArea::Wants(const QSinglePointEvent& event) const
{
    return touch_ == Touch::Pressed && !HandsOff(event.scenePosition() - pressedAt_);
}

bool DragArea::HandsOff(const QPointF& movement) const
{
    const double x = std::abs(movement.x());
    const double y = std::abs(movement.y());
    // A vertical area leaves a movement of (12, 5) to others and keeps (5, 12); an exact diagonal
    // is refused by neither test.
    return (!horizontal() && x > y) || (!vertical() && x < y);
}

bool DragArea::IsTaken(const QSinglePointEvent& event) const
{
    const auto* grabber = qobject_cast<QQuickItem*>(event.exclusiveGrabber(event.points().first()));
    return grabber && grabber != this && grabber->keepMouseGrab();
}

void DragArea::BeginDrag(QSinglePointEvent& event)
{
    event.setExclusiveGrabber(event.points().first(), this);
    setKeepMouseGrab(true);
    touch_ = Touch::Dragging;
    Q_EMIT dragBegan();
    OnBeginDrag(last_);
}

}  // namespace Norvane::UI::Widgets

#include "moc_DragArea.cpp"
