#include "ui/widgets/list/ListScroller.h"

#include "base/injection/Scope.h"
#include "ui/core/PairOfTaps.h"

#include <algorithm>
#include <cmath>

namespace Norvane::UI::Widgets {

ListScroller::ListScroller(QQuickItem* parent) : DragArea(parent) { SetVertical(true); }

void ListScroller::Construct(Base::Scope& scope)
{
    tweens_ = scope.Resolve<Base::Tweens>();
    clock_ = scope.Resolve<Base::Clock>();
}

double ListScroller::Position() const { return list()->property("contentY").toDouble(); }

void ListScroller::SetPosition(double position)
{
    list()->setProperty("contentY", position);
    Q_EMIT moved();
}

/// A list that is shorter than its view stands at the end where it begins.
double ListScroller::FirstPosition() const
{
    const double top = list()->property("originY").toDouble();
    const bool growsUpwards = list()->property("verticalLayoutDirection").toInt() != 0;
    return growsUpwards ? std::min(top, LastPosition()) : top;
}

double ListScroller::LastPosition() const
{
    const double top = list()->property("originY").toDouble();
    const double last = top + list()->property("contentHeight").toDouble() - list()->height();
    const bool growsUpwards = list()->property("verticalLayoutDirection").toInt() != 0;
    return growsUpwards ? last : std::max(top, last);
}

double ListScroller::Above() const { return Position() - FirstPosition(); }

double ListScroller::Below() const { return LastPosition() - Position(); }

bool ListScroller::MoveBy(double step)
{
    const double from = Position();
    const double to = std::clamp(from + step, std::min(FirstPosition(), from), std::max(LastPosition(), from));
    SetPosition(to);
    return to != from;
}

Base::Tween ListScroller::ScrollTo(Qt::Edge edge, double seconds)
{
    constexpr double mostScreens = 3;  // of a longer way only the end is seen
    const auto end = [this, edge] { return edge == Qt::TopEdge ? FirstPosition() : LastPosition(); };
    const double longest = mostScreens * height();
    const double start = std::clamp(Position(), end() - longest, end() + longest);
    gliding_.Dispose();
    scrolling_.Kill();
    scrolling_ = tweens_
                     ->FromTo([this, end, start](double share) { SetPosition(start + (end() - start) * share); }, 0.0,
                              1.0, seconds)
                     .SetEase(QEasingCurve::InOutSine)
                     .BindTo(*this)
                     .OnComplete([this, end] {
                         // The lines that have come into view may be higher than was thought.
                         gliding_ = clock_->EachFrame([this, end](double) {
                             if (std::abs(end() - Position()) < 1)
                                 gliding_.Dispose();
                             else
                                 SetPosition(end());
                         });
                     });
    return scrolling_;
}

void ListScroller::BeginAt(int index)
{
    constexpr int beginning = 0;  // ListView.Beginning
    if (index == 0)
        QMetaObject::invokeMethod(list(), "positionViewAtBeginning");  // with the header
    else
        QMetaObject::invokeMethod(list(), "positionViewAtIndex", Q_ARG(int, index), Q_ARG(int, beginning));
}

bool ListScroller::childMouseEventFilter(QQuickItem* receiver, QEvent* event)
{
    if (event->type() == QEvent::MouseButtonRelease)
        lastTouch_ = {mapFromScene(static_cast<QSinglePointEvent*>(event)->scenePosition()), clock_->Now()};
    return DragArea::childMouseEventFilter(receiver, event);
}

bool ListScroller::IsSecondOfPair(const QPointF& position) const
{
    constexpr double samePlace = 80;  // a finger's breadth, and less than a row
    return lastTouch_ && clock_->Now() - lastTouch_->endedAt < pairOfTaps &&
           QLineF(lastTouch_->place, position).length() < samePlace;
}

bool ListScroller::OnPress(const QPointF& position)
{
    const bool hasStopped = static_cast<bool>(gliding_) || scrolling_.IsActive();
    gliding_.Dispose();
    scrolling_.Kill();
    return hasStopped || IsSecondOfPair(position);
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
    lastTouch_ = {position, clock_->Now()};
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
    scrolling_.Kill();
    event->setAccepted(MoveBy(-event->angleDelta().y() / 120.0 * notch));
}

}  // namespace Norvane::UI::Widgets

#include "moc_ListScroller.cpp"
