#include "ui/widgets/list/ListScroller.h"

#include "base/injection/Scope.h"

#include <algorithm>

namespace Norvane::UI::Widgets {

ListScroller::ListScroller(QQuickItem* parent) : DragArea(parent) { SetVertical(true); }

void ListScroller::Construct(Base::Scope& scope) { clock_ = scope.Resolve<Base::Clock>(); }

bool ListScroller::MoveBy(double step)
{
    const double top = list()->property("originY").toDouble();
    const double bottom = top + std::max(0.0, list()->property("contentHeight").toDouble() - list()->height());
    const double from = list()->property("contentY").toDouble();
    const double to = std::clamp(from + step, std::min(top, from), std::max(bottom, from));
    list()->setProperty("contentY", to);
    return to != from;
}

bool ListScroller::OnPress(const QPointF&)
{
    const bool hasStopped = static_cast<bool>(gliding_);
    gliding_.Dispose();
    return hasStopped;
}

void ListScroller::OnBeginDrag(const QPointF&) { swipe_.Clear(); }

void ListScroller::OnDrag(const QPointF& position)
{
    if (!swipe_.IsEmpty())  // no jump over the distance that made it a drag
        MoveBy(lastY_ - position.y());
    lastY_ = position.y();
    swipe_.Add(clock_->Now(), position);
}

void ListScroller::OnEndDrag(const QPointF& position)
{
    velocity_ = -swipe_.Velocity(clock_->Now(), position).y();
    gliding_ = clock_->EachFrame([this](double seconds) {
        velocity_ = Swipe::Slowed(velocity_, seconds);
        if (velocity_ == 0 || !MoveBy(velocity_ * seconds))
            gliding_.Dispose();
    });
}

void ListScroller::wheelEvent(QWheelEvent* event)
{
    constexpr double notch = 160;
    gliding_.Dispose();
    event->setAccepted(MoveBy(-event->angleDelta().y() / 120.0 * notch));
}

}  // namespace Norvane::UI::Widgets
