#pragma once

#include "base/reactive/Subject.h"
#include "base/tween/Tweens.h"
#include "ui/widgets/scroll/DragArea.h"
#include "ui/widgets/scroll/Swipe.h"

#include <cmath>

namespace Norvane::UI::Profile {

/// A board that hangs from the top of the screen on its ropes. It follows the finger, springs back from a short pull,
/// and leaves upwards from a long or a quick one.
class HangingSheet : public Widgets::DragArea {
    Q_OBJECT
    /// 1 at rest, more when it is pulled down, less on the way up; at 0 it has left.
    NORVANE_VALUE(double, position, SetPosition)
    /// The way from rest until it has left, in canvas units.
    NORVANE_SETTING(double, travel, SetTravel)
    /// How broad it is, in the middle of the screen.
    NORVANE_SETTING(double, breadth, SetBreadth)
    /// It does not move.
    NORVANE_VALUE(bool, isFixed, SetIsFixed)

public:
    explicit HangingSheet(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    /// Taps below and beside it are meant for the ground.
    bool contains(const QPointF& point) const override
    {
        return DragArea::contains(point) && std::abs(point.x() - width() / 2) < breadth() / 2 &&
               point.y() < position() * travel();
    }

    Base::Observable<Base::Unit> OnPulledAway() const { return onPulledAway_; }

protected:
    bool OnPress(const QPointF& position) override;
    void OnBeginDrag(const QPointF& position) override;
    void OnDrag(const QPointF& position) override;
    void OnEndDrag(const QPointF& position) override;

private:
    void MoveTo(double position);
    void SwingOn(double seconds);
    void SpringBack();
    void PullAway();

    std::shared_ptr<Base::Tweens> tweens_;
    Base::Tween settling_;
    Base::Disposable gliding_;
    Widgets::Swipe swipe_;
    double startY_ = 0;
    double startPosition_ = 1;
    double velocity_ = 0;  ///< units per second
    Base::Subject<> onPulledAway_;
};

}  // namespace Norvane::UI::Profile
