#pragma once

#include "base/tween/Tweens.h"
#include "ui/widgets/scroll/DragArea.h"

namespace Norvane::UI::Widgets {

class CarouselSlot;

/// Rooms on an arc that turns under the finger: a short swipe moves on by one, any other drag ends at the nearest. The
/// room at the top can be played; it turns away, and the ground of the search for players turns into view.
/// `RoomCarousel` draws it.
class CarouselScrollRect : public DragArea {
    Q_OBJECT
    /// Only the current slot and its neighbours are seen.
    NORVANE_SETTING(bool, shouldHideSlots, SetShouldHideSlots)
    NORVANE_SETTING(double, radius, SetRadius)
    NORVANE_SETTING(double, betweenSlotsAngle, SetBetweenSlotsAngle)
    NORVANE_SETTING(int, startIndex, SetStartIndex)
    NORVANE_SETTING(bool, startInstantly, SetStartInstantly)
    NORVANE_VALUE(int, currentSlotIndex, PublishCurrentSlotIndex)
    /// How far the ground of the search has come into view, from 0 to 1.
    NORVANE_VALUE(double, groundShown, SetGroundShown)

public:
    enum class Direction { UP = 1, DOWN, LEFT, RIGHT, NONE };

    explicit CarouselScrollRect(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    void RotateToIndex(int index, bool instant);
    /// Everything as it was before a room was played.
    void ResetSlots();

    /// The way of a swipe, given as a unit vector on the screen.
    static Direction GetSwipeDirection(const QPointF& direction);

protected:
    bool OnPress(const QPointF& position) override;
    void OnBeginDrag(const QPointF& position) override;
    void OnDrag(const QPointF& position) override;
    void OnEndDrag(const QPointF& position) override;
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;

private:
    int LastIndex() const { return static_cast<int>(slots_.size()) - 1; }
    void UpdateSlots();
    void Turn(double angle);
    void SetCurrentSlot(int index);
    void ShowSlots();
    void HideOtherSlots();
    void ShowGround();
    void OnSwipeCompleted(Direction direction);
    bool IsSwipe(const QPointF& way) const;

    std::shared_ptr<Base::Tweens> tweens_;
    std::vector<CarouselSlot*> slots_;  ///< by their index
    double circleOffsetAngle_ = 0;
    Base::Tween rotationTween_;
    Base::Tween groundTween_;
    bool transitionMade_ = false;  ///< this drag has already moved to another slot
    QPointF startPosition_;
    double previousX_ = 0;
    Base::Milliseconds startTime_{0};
};

}  // namespace Norvane::UI::Widgets
