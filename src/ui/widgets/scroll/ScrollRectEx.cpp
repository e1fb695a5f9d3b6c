/*
 * Turns drags, wheel steps and frame ticks into one clamped or stretched offset. A drag computes
 * the offset from where it began and records samples; its end turns these into a velocity and
 * starts a per-frame glide, which slows down inside the range and springs back outside it. A
 * press, a wheel step or a position set from outside cancels that glide first, so two sources do
 * not move the content at once.
 */
#include "ui/widgets/scroll/ScrollRectEx.h"

#include "base/injection/Scope.h"

#include <algorithm>
#include <cmath>

namespace Norvane::UI::Widgets {

namespace {

constexpr double springRate = 12;  // per second
constexpr double wheelStep = 160;  // for one notch

/// Beyond its ends the content follows the finger less and less.
double Stretched(double wanted, double range, double viewport)
{
    const double inside = std::clamp(wanted, 0.0, range);
    const double beyond = std::abs(wanted - inside);
    if (beyond <= 0 || viewport <= 0)
        return inside;
    // The excess nears one viewport but never reaches it: with a viewport of 400, pulling 100 too
    // far shows about 48.
    return inside + std::copysign((1 - 1 / (beyond * 0.55 / viewport + 1)) * viewport, wanted - inside);
}

/// Moves one axis on; answers whether it goes on moving.
bool Advance(double& offset, double& velocity, double range, double seconds)
{
    const double end = std::clamp(offset, 0.0, range);
    if (offset != end) {
        velocity = 0;
        // The exponential makes the spring independent of the frame rate: at 60 frames per second
        // about 18% of the gap closes per frame. It would never quite arrive, hence the snap below
        // half a unit.
        offset += (end - offset) * (1 - std::exp(-springRate * seconds));
        if (std::abs(end - offset) < 0.5)
            offset = end;
        return offset != end;
    }
    velocity = Swipe::Slowed(velocity, seconds);
    offset += velocity * seconds;
    return velocity != 0;
}

}  // namespace

ScrollRectEx::ScrollRectEx(QQuickItem* parent) : DragArea(parent)
{
    SetVertical(true);
    connect(this, &ScrollRectEx::contentWidthChanged, this, &ScrollRectEx::Settle);
    connect(this, &ScrollRectEx::contentHeightChanged, this, &ScrollRectEx::Settle);
}

void ScrollRectEx::Construct(Base::Scope& scope) { clock_ = scope.Resolve<Base::Clock>(); }

QPointF ScrollRectEx::Range() const
{
    return {horizontal() ? std::max(0.0, contentWidth() - width()) : 0,
            vertical() ? std::max(0.0, contentHeight() - height()) : 0};
}

QPointF ScrollRectEx::Within(const QPointF& wanted) const
{
    const QPointF range = Range();
    return {std::clamp(wanted.x(), 0.0, range.x()), std::clamp(wanted.y(), 0.0, range.y())};
}

double ScrollRectEx::verticalNormalizedPosition() const
{
    const double range = Range().y();
    // With content of 1000 in a height of 400 the range is 600, so an offset of 150 gives 0.75.
    return range > 0 ? 1 - offset().y() / range : 0;
}

void ScrollRectEx::SetVerticalNormalizedPosition(double position)
{
    gliding_.Dispose();
    SetOffset({offset().x(), (1 - std::clamp(position, 0.0, 1.0)) * Range().y()});
}

bool ScrollRectEx::OnPress(const QPointF&)
{
    // Must be read before the glide is disposed: true makes the press a drag at once, so catching
    // moving content presses no button.
    const bool hasStopped = static_cast<bool>(gliding_);
    gliding_.Dispose();
    return hasStopped;
}

void ScrollRectEx::OnBeginDrag(const QPointF& position)
{
    isDragged_ = true;
    dragOrigin_ = position;
    offsetAtDrag_ = offset();
    swipe_.Clear();
}

void ScrollRectEx::OnDrag(const QPointF& position)
{
    if (swipe_.IsEmpty())
        dragOrigin_ = position;  // no jump over the distance that made it a drag
    // Measured from the start of the drag, not from the last offset, which may already be
    // stretched and would be stretched again with each step.
    const QPointF wanted = offsetAtDrag_ - (position - dragOrigin_);
    SetOffset({horizontal() ? Stretched(wanted.x(), Range().x(), width()) : offset().x(),
               vertical() ? Stretched(wanted.y(), Range().y(), height()) : offset().y()});
    swipe_.Add(clock_->Now(), position);
}

void ScrollRectEx::OnEndDrag(const QPointF& position)
{
    isDragged_ = false;
    // Content moves against the finger: 40 units up in 50 ms gives an offset velocity of +800. A
    // finger that rested longer than the swipe's memory gives 0, yet the glide still starts, to
    // spring back if needed.
    velocity_ = -swipe_.Velocity(clock_->Now(), position);
    gliding_ = clock_->EachFrame([this](double seconds) { Glide(seconds); });
}

void ScrollRectEx::Glide(double seconds)
{
    QPointF next = offset();
    const QPointF range = Range();
    // The axes advance in separate statements, so one that still moves does not keep the other
    // from its step.
    const bool movesX = horizontal() && Advance(next.rx(), velocity_.rx(), range.x(), seconds);
    const bool movesY = vertical() && Advance(next.ry(), velocity_.ry(), range.y(), seconds);
    SetOffset(next);
    if (!movesX && !movesY)
        gliding_.Dispose();
}

void ScrollRectEx::Settle()
{
    // Clamping during a drag or glide would cut off the stretch and the spring back.
    if (!isDragged_ && !gliding_)
        SetOffset(Within(offset()));
}

void ScrollRectEx::Wheel(const QPointF& movement)
{
    gliding_.Dispose();
    SetOffset(Within(offset() - movement));
}

void ScrollRectEx::wheelEvent(QWheelEvent* event)
{
    const QPointF notches = QPointF(event->angleDelta()) / 120;
    const QPointF movement = notches * wheelStep;
    // What it cannot follow is for the views around it.
    if (Within(offset() - movement) == offset())
        event->ignore();
    else
        Wheel(movement);
}

void ScrollRectEx::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry)
{
    DragArea::geometryChange(newGeometry, oldGeometry);
    Settle();
}

}  // namespace Norvane::UI::Widgets

#include "moc_ScrollRectEx.cpp"
