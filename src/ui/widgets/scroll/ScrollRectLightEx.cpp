/*
 * Moves the content by the difference between successive finger positions, where the base class
 * measures from the start of the drag. Drag steps and wheel steps share one path that remembers
 * the latest few and clamps the offset; at release their average becomes the speed of a glide
 * counted in frames.
 */
#include "ui/widgets/scroll/ScrollRectLightEx.h"

#include <cmath>
#include <numeric>

namespace Norvane::UI::Widgets {

namespace {
constexpr std::size_t offsetsAveraged = 4;
constexpr double deceleration = 0.135;  // lost per frame
}  // namespace

bool ScrollRectLightEx::OnPress(const QPointF& position)
{
    lastY_ = position.y();
    offsets_.clear();
    const bool hasStopped = static_cast<bool>(gliding_);
    gliding_.Dispose();
    return hasStopped;
}

void ScrollRectLightEx::OnBeginDrag(const QPointF&) {}

void ScrollRectLightEx::OnDrag(const QPointF& position)
{
    Wheel({0, position.y() - std::exchange(lastY_, position.y())});
}

void ScrollRectLightEx::Wheel(const QPointF& movement)
{
    offsets_.push_back(-movement.y());
    if (offsets_.size() > offsetsAveraged)
        offsets_.pop_front();
    OffsetContent(-movement.y());
}

void ScrollRectLightEx::OnEndDrag(const QPointF& position)
{
    OnDrag(position);
    // The divisor stays 4 even with fewer steps, so a short flick glides more slowly: steps of 8
    // and 12 give 5.
    velocity_ = std::accumulate(offsets_.begin(), offsets_.end(), 0.0) / offsetsAveraged;
    offsets_.clear();
    gliding_ = GetClock()->EachFrame([this](double) { Glide(); });
}

void ScrollRectLightEx::Glide()
{
    // Rounding the magnitude down guarantees an end: 10 becomes 8, then 6, 5, 4, 3, 2, 1, 0.
    // Flooring a negative speed directly would stick at -1.
    velocity_ = std::copysign(std::floor(std::abs(velocity_) * (1 - deceleration)), velocity_);
    if (velocity_ == 0)
        gliding_.Dispose();
    else
        OffsetContent(velocity_);
}

void ScrollRectLightEx::OffsetContent(double givenOffset)
{
    SetOffset(Within(offset() + QPointF(0, givenOffset)));
    onValueChanged_.OnNext();
}

}  // namespace Norvane::UI::Widgets

#include "moc_ScrollRectLightEx.cpp"
