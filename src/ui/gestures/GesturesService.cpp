#include "ui/gestures/GesturesService.h"

#include "ui/core/QmlHost.h"

#include <QQuickWindow>

#include <cmath>

namespace Norvane::UI::Gestures {

bool PotentialSwipe::DidSwipeBeginInRect(const QQuickItem& rect) const
{
    const QQuickItem* canvas = &rect;
    while (canvas && !qobject_cast<const Canvas*>(canvas))
        canvas = canvas->parentItem();
    return canvas && rect.contains(rect.mapFromItem(canvas, startPosition));
}

GesturesService::GesturesService(std::shared_ptr<QmlHost> host) : host_(std::move(host))
{
    const auto watch = [this](QQuickWindow* window) {
        if (window)
            window->installEventFilter(this);
    };
    watch(host_->Root().window());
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
            Follow(event->type(), mouse->position());
        break;
    case QEvent::TouchBegin:
    case QEvent::TouchUpdate:
    case QEvent::TouchEnd: {
        // Fingers are numbered in the order in which they come.
        const QEventPoint& first = static_cast<QTouchEvent*>(event)->points().first();
        if (first.state() == QEventPoint::Pressed && event->type() == QEvent::TouchBegin)
            Follow(QEvent::MouseButtonPress, first.position());
        else if (first.state() == QEventPoint::Updated)
            Follow(QEvent::MouseMove, first.position());
        else if (first.state() == QEventPoint::Released)
            Follow(QEvent::MouseButtonRelease, first.position());
        break;
    }
    default: break;
    }
    return false;
}

void GesturesService::Follow(QEvent::Type type, const QPointF& position)
{
    if (type == QEvent::MouseButtonPress)
        positions_.clear();
    else if (positions_.isEmpty())
        return;  // a mouse without a button
    positions_ << host_->Root().mapFromScene(position);
    if (type == QEvent::MouseButtonRelease)
        DetectSwipe();
}

void GesturesService::DetectSwipe()
{
    const QList<QPointF> positions = std::exchange(positions_, {});
    const QPointF& last = positions.last();
    // Only how it moved at the end tells a swipe from a finger that wandered and stopped.
    const QPointF& reference = positions[std::max<qsizetype>(0, positions.size() - 1 - maxPositionsCount)];
    const QPointF way = last - reference;
    if (positions.size() > maxPositionsCount && std::hypot(way.x(), way.y()) > minimumDistance)
        onSwipe_.OnNext(CreateSwipe(positions.first(), last));
    else
        onNonSwipePointerUp_.OnNext({{{positions.first()}, last}});
}

Swipe GesturesService::CreateSwipe(const QPointF& startPosition, const QPointF& endPosition)
{
    const QPointF way = endPosition - startPosition;
    const double length = std::hypot(way.x(), way.y());
    const QPointF direction = length > 0.00001 ? way / length : QPointF();
    return {{{startPosition}, endPosition}, direction, GetSwipeDirection(direction)};
}

SwipeType GesturesService::GetSwipeDirection(const QPointF& direction)
{
    if (std::abs(direction.x()) > std::abs(direction.y()))
        return direction.x() > 0 ? SwipeType::Right : SwipeType::Left;
    return direction.y() < 0 ? SwipeType::Up : SwipeType::Down;
}

}  // namespace Norvane::UI::Gestures
