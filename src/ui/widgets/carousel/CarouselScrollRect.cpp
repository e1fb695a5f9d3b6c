/*
 * Lays slots along a large circle and turns it by finger or by index until one stands in the
 * middle. The shared state is circleOffsetAngle_: drags and tweens change it through Turn, and
 * UpdateSlots derives the places from it. Construct gathers and sorts the slots before it places
 * them. A drag goes from OnPress through OnBeginDrag and OnDrag to OnEndDrag, which settles on a
 * slot with RotateToIndex. Events from the slots hide the others and fade in the ground;
 * ResetSlots undoes both.
 */
#include "ui/widgets/carousel/CarouselScrollRect.h"

#include "base/exceptions/Exception.h"
#include "base/injection/Scope.h"
#include "ui/widgets/carousel/CarouselSlot.h"

#include <QtMath>

#include <algorithm>
#include <cmath>

namespace Norvane::UI::Widgets {

namespace {
using namespace std::chrono_literals;
constexpr double outOfBoundsOffset = 1000;  // how far past its ends a drag may turn the arc
constexpr double minimumSwipe = 150;
constexpr Base::Milliseconds longestSwipe = 150ms;
constexpr double leftRightThreshold = 0.8;
}  // namespace

CarouselScrollRect::CarouselScrollRect(QQuickItem* parent) : DragArea(parent)
{
    SetHorizontal(true);
    SetRadius(5000);
    SetBetweenSlotsAngle(5);
}

void CarouselScrollRect::Construct(Base::Scope& scope)
{
    tweens_ = scope.Resolve<Base::Tweens>();
    for (QQuickItem* child : childItems()) {
        if (auto* slot = qobject_cast<CarouselSlot*>(child))
            slots_.push_back(slot);
    }
    if (slots_.empty())
        throw Base::Exception(QStringLiteral("No slots are provided! How do you expect this to work!?"));
    // Slots with equal indexes keep their order as children.
    std::stable_sort(slots_.begin(), slots_.end(),
                     [](const CarouselSlot* a, const CarouselSlot* b) { return a->index() < b->index(); });
    for (const CarouselSlot* slot : slots_) {
        Own(slot->OnButtonClicked().SafeSubscribe([this] { HideOtherSlots(); }));
        Own(slot->OnRotationCompleted().SafeSubscribe([this] { ShowGround(); }));
    }
    UpdateSlots();
    // Needed here because SetCurrentSlot skips it when the start index is already the current one.
    ShowSlots();
    RotateToIndex(startIndex(), startInstantly());
}

// ---- the arc

void CarouselScrollRect::UpdateSlots()
{
    // The centre lies one radius below the middle, so a slot with no lean stands exactly in the
    // middle. At radius 5000 and 5 degrees, its neighbour is about 436 to the right and 19 lower.
    const QPointF centre(width() / 2, height() / 2 + radius());
    double lean = -circleOffsetAngle_;  // clockwise from the top
    for (CarouselSlot* slot : slots_) {
        const QPointF place =
            centre + radius() * QPointF(std::sin(qDegreesToRadians(lean)), -std::cos(qDegreesToRadians(lean)));
        slot->setPosition(place - QPointF(slot->width(), slot->height()) / 2);
        slot->setRotation(lean);
        lean += betweenSlotsAngle();
    }
}

void CarouselScrollRect::Turn(double angle)
{
    circleOffsetAngle_ = angle;
    UpdateSlots();
}

void CarouselScrollRect::RotateToIndex(int index, bool instant)
{
    if (slots_.empty())
        return;
    // A swipe past an end asks for an index that does not exist; clamped, it swings back to the
    // end slot.
    index = std::clamp(index, 0, LastIndex());
    const double angle = betweenSlotsAngle() * index;
    rotationTween_.Kill();
    // Published before the tween arrives, so buttons and visibility change as the turn begins.
    SetCurrentSlot(index);
    if (instant) {
        Turn(angle);
        return;
    }
    rotationTween_ =
        tweens_->To([this] { return circleOffsetAngle_; }, [this](double value) { Turn(value); }, angle, 0.4)
            .SetEase(QEasingCurve::OutBack)
            .BindTo(*this);
}

void CarouselScrollRect::SetCurrentSlot(int index)
{
    if (index == currentSlotIndex())
        return;
    PublishCurrentSlotIndex(index);
    ShowSlots();
}

void CarouselScrollRect::ShowSlots()
{
    for (int i = 0; i <= LastIndex(); ++i) {
        CarouselSlot* slot = slots_[static_cast<std::size_t>(i)];
        // With hiding on, index 2 leaves slots 1 to 3 visible.
        slot->setVisible(!shouldHideSlots() || std::abs(i - currentSlotIndex()) <= 1);
        slot->EnableButton(i == currentSlotIndex());
    }
}

void CarouselScrollRect::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry)
{
    DragArea::geometryChange(newGeometry, oldGeometry);
    // The circle's centre depends on the size, so the slots have to be placed anew.
    UpdateSlots();
}

// ---- the finger

bool CarouselScrollRect::OnPress(const QPointF& position)
{
    // The first OnDrag measures its step from here.
    previousX_ = position.x();
    return false;
}

void CarouselScrollRect::OnBeginDrag(const QPointF& position)
{
    // The finger takes over; a running tween would go on writing the angle.
    rotationTween_.Kill();
    transitionMade_ = false;
    startPosition_ = position;
    startTime_ = tweens_->GetClock()->Now();
}

void CarouselScrollRect::OnDrag(const QPointF& position)
{
    // Positive when the finger moves left, which turns towards higher indexes. The position moves
    // on even if the step is refused below, so way past an end does not add up.
    const double step = std::exchange(previousX_, position.x()) - position.x();
    if (slots_.empty())
        return;
    // Measures where a slot's centre would be after this step; a step that takes an end slot too
    // far is dropped whole.
    const auto fromMiddle = [this, step](const CarouselSlot* slot) {
        return slot->x() + slot->width() / 2 - width() / 2 - step;
    };
    if (fromMiddle(slots_.front()) > outOfBoundsOffset || fromMiddle(slots_.back()) < -outOfBoundsOffset)
        return;
    // Way divided by radius gives radians: 100 at radius 5000 is 0.02, about 1.15 degrees.
    Turn(circleOffsetAngle_ + qRadiansToDegrees(step / radius()));
    // The nearest slot wins: with 5 degrees between slots, 7 gives 1.4 and slot 1, 8 gives 1.6 and
    // slot 2.
    const int nearest = static_cast<int>(std::nearbyint(circleOffsetAngle_ / betweenSlotsAngle()));
    const int next = std::clamp(nearest, 0, LastIndex());
    // Stays true even if the finger drags back, so IsSwipe adds no further step to a drag that has
    // already changed the slot.
    transitionMade_ = transitionMade_ || next != currentSlotIndex();
    SetCurrentSlot(next);
}

bool CarouselScrollRect::IsSwipe(const QPointF& way) const
{
    return !transitionMade_ && std::hypot(way.x(), way.y()) >= minimumSwipe &&
           tweens_->GetClock()->Now() - startTime_ <= longestSwipe;
}

void CarouselScrollRect::OnEndDrag(const QPointF& position)
{
    const QPointF way = position - startPosition_;
    // The division happens only after IsSwipe has found the way at least 150 long, so never by
    // zero.
    OnSwipeCompleted(IsSwipe(way) ? GetSwipeDirection(way / std::hypot(way.x(), way.y())) : Direction::NONE);
}

CarouselScrollRect::Direction CarouselScrollRect::GetSwipeDirection(const QPointF& direction)
{
    // Up and down come first and need just 0.2, so a sideways swipe must be nearly level: (0.95,
    // 0.31) is DOWN, (0.99, 0.1) is RIGHT.
    constexpr double upDownThreshold = 1 - leftRightThreshold;
    if (direction.y() < -upDownThreshold)
        return Direction::UP;
    if (direction.y() > upDownThreshold)
        return Direction::DOWN;
    if (direction.x() < -leftRightThreshold)
        return Direction::LEFT;
    return direction.x() > leftRightThreshold ? Direction::RIGHT : Direction::NONE;
}

void CarouselScrollRect::OnSwipeCompleted(Direction direction)
{
    // A swipe to the left brings the next slot; UP, DOWN and NONE settle on the current one.
    const int step = direction == Direction::LEFT ? 1 : direction == Direction::RIGHT ? -1 : 0;
    RotateToIndex(currentSlotIndex() + step, false);
}

// ---- playing a room

void CarouselScrollRect::HideOtherSlots()
{
    for (int i = 0; i <= LastIndex(); ++i)
        slots_[static_cast<std::size_t>(i)]->setVisible(i == currentSlotIndex());
}

void CarouselScrollRect::ShowGround()
{
    groundTween_.Kill();
    groundTween_ = tweens_->FromTo([this](double value) { SetGroundShown(value); }, 0.0, 1.0, 0.3)
                       .SetEase(QEasingCurve::Linear)
                       .BindTo(*this);
}

void CarouselScrollRect::ResetSlots()
{
    for (CarouselSlot* slot : slots_)
        slot->Reset();
    // Brings back the neighbours that HideOtherSlots has hidden.
    ShowSlots();
    // Ended before the 0 is set, or a running fade would raise the ground again.
    groundTween_.Kill();
    SetGroundShown(0);
}

}  // namespace Norvane::UI::Widgets

#include "moc_CarouselScrollRect.cpp"
