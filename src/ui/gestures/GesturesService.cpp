/*
 * Filters the window's events and turns one finger's path into a swipe or a plain release. Follow
 * collects canvas positions from press to release, then DetectSwipe empties the list and sends
 * exactly one of the two results. The events are only watched: eventFilter returns false, so they
 * still reach the items.
 */
#include "ui/gestures/GesturesService.h"

#include "ui/core/QmlHost.h"

#include <QQuickWindow>

#include <cmath>

namespace Norvane::UI::Gestures {

bool PotentialSwipe::DidSwipeBeginInRect(const QQuickItem& rect) const
{
    const Canvas* canvas = Canvas::Of(rect);
    return canvas && rect.contains(rect.mapFromItem(canvas, startPosition));
}

GesturesService::GesturesService(std::shared_ptr<QmlHost> host) : host_(std::move(host))
{
    const auto watch = [this](QQuickWindow* window) {
        if (window)
            window->installEventFilter(this);
    };
    watch(host_->Root().window());
    // The root may get its window later, or another one.
    connect(&host_->Root(), &QQuickItem::windowChanged, this, watch);
}

bool GesturesService::eventFilter(QObject*, QEvent* event)
{
    switch (event->type()) {
    case QEvent::MouseButtonPress:
    case QEvent::MouseMove:
    case QEvent::MouseButtonRelease:
        // A touch may come again as the mouse that it stands for.
        if (const auto* mouse = static_cast<QMouseEvent*>(event);
            mouse->pointingDevice()->type() != QInputDevice::DeviceType::TouchScreen)
            Follow(mouse->points().first().state(), mouse->scenePosition());
        break;
    case QEvent::TouchBegin:
    case QEvent::TouchUpdate:
    case QEvent::TouchEnd:
        for (const QEventPoint& point : static_cast<QTouchEvent*>(event)->points()) {
            if (event->type() == QEvent::TouchBegin)
                firstFinger_ = point.id();
            if (point.id() == firstFinger_)
                Follow(point.state(), point.scenePosition());
        }
        break;
    // A cancelled touch sends nothing, and later moves are ignored until the next press.
    case QEvent::TouchCancel: positions_.clear(); break;
    default: break;
    }
    return false;
}

void GesturesService::Follow(QEventPoint::State state, const QPointF& position)
{
    if (state == QEventPoint::Pressed)
        positions_.clear();
    else if (positions_.isEmpty() || state == QEventPoint::Stationary)
        return;  // a mouse without a button, or another finger's move
    // The release position is added too, so DetectSwipe never finds the list empty.
    positions_ << host_->Root().mapFromScene(position);
    if (state == QEventPoint::Released)
        DetectSwipe();
}

void GesturesService::DetectSwipe()
{
    const QList<QPointF> positions = std::exchange(positions_, {});
    const QPointF& last = positions.last();
    // Only how it moved at the end tells a swipe from a finger that wandered and stopped.
    const QPointF& reference = positions[std::max<qsizetype>(0, positions.size() - 1 - maxPositionsCount)];
    // At most five steps back: of 12 positions, the way runs from index 6 to 11. A swipe needs at
    // least six positions and more than 40 units over these steps, yet is reported from its first
    // position to its last.
    const QPointF way = last - reference;
    if (positions.size() > maxPositionsCount && std::hypot(way.x(), way.y()) > minimumDistance)
        onSwipe_.OnNext(CreateSwipe(positions.first(), last));
    else
        onNonSwipePointerUp_.OnNext({{{positions.first()}, last}});
}

Swipe GesturesService::CreateSwipe(const QPointF& startPosition, const QPointF& endPosition)
{
    // From (100, 200) to (160, 120) the way is (60, -80) and its length 100, so the direction is
    // (0.6, -0.8): mostly vertical with y below zero, which is Up.
    const QPointF way = endPosition - startPosition;
    const double length = std::hypot(way.x(), way.y());
    const QPointF direction = length > 0.00001 ? way / length : QPointF();
    return {{{startPosition}, endPosition}, direction, GetSwipeDirection(direction)};
}

SwipeType GesturesService::GetSwipeDirection(const QPointF& direction)
{
    if (std::abs(direction.x()) > std::abs(direction.y()))
        return direction.x() > 0 ? SwipeType::Right : SwipeType::Left;
    // Equal parts count as vertical, and a zero direction comes out as Down.
    return direction.y() < 0 ? SwipeType::Up : SwipeType::Down;
}

}  // namespace Norvane::UI::Gestures

#include "moc_GesturesService.cpp"
