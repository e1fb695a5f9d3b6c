/*
 * Turns a vertical drag into the sheet's position and decides on release whether it returns or
 * leaves. A drag moves it directly; letting go starts a glide that SwingOn slows frame by frame
 * until SpringBack or PullAway ends it. Being fixed stops the drag handling, and PullAway fixes
 * the sheet itself.
 */
#include "screens/profile/HangingSheet.h"

#include "base/injection/Scope.h"

#include <algorithm>
#include <cmath>

namespace Norvane::UI::Profile {

namespace {

constexpr double lowest = 1.1;
// A held sheet has to go much further up than one let go, which leaves as soon as it glides above
// 0.7.
constexpr double goneWhileHeld = 0.2;
constexpr double goneWhenLetGo = 0.7;
constexpr double slow = 750;  ///< units per second
constexpr double springDuration = 0.2;

}  // namespace

HangingSheet::HangingSheet(QQuickItem* parent) : DragArea(parent)
{
    SetVertical(true);
    SetPosition(1);
    SetTravel(1);
}

void HangingSheet::Construct(Base::Scope& scope) { tweens_ = scope.Resolve<Base::Tweens>(); }

bool HangingSheet::OnPress(const QPointF&)
{
    // Both motions are stopped, or they would go on changing the position under the finger.
    const bool wasMoving = settling_.IsActive() || gliding_;
    settling_.Kill();
    gliding_.Dispose();
    return wasMoving;
}

void HangingSheet::OnBeginDrag(const QPointF& position)
{
    startY_ = position.y();
    startPosition_ = this->position();
    swipe_.Clear();
}

void HangingSheet::OnDrag(const QPointF& position)
{
    if (isFixed())
        return;
    swipe_.Add(tweens_->GetClock()->Now(), position);
    // With a travel of 400, a finger 100 units up from the start takes a resting sheet from 1 to
    // 0.75.
    MoveTo(startPosition_ + (position.y() - startY_) / travel());
}

void HangingSheet::OnEndDrag(const QPointF& position)
{
    if (isFixed()) {  // since it is held, or because it has been pulled away
        if (this->position() >= goneWhileHeld)
            SpringBack();
        return;
    }
    velocity_ = swipe_.Velocity(tweens_->GetClock()->Now(), position).y();
    gliding_ = tweens_->GetClock()->EachFrame([this](double seconds) { SwingOn(seconds); });
    // Decides at once, without moving: a slow release springs back in this call. gliding_ has to
    // be assigned before, so that it can be disposed here.
    SwingOn(0);
}

void HangingSheet::MoveTo(double position)
{
    SetPosition(std::min(position, lowest));
    if (this->position() < goneWhileHeld)
        PullAway();
}

/// Until it has slowed down, or is too far up to come back.
void HangingSheet::SwingOn(double seconds)
{
    velocity_ = Widgets::Swipe::Slowed(velocity_, seconds);
    SetPosition(std::min(position() + velocity_ * seconds / travel(), lowest));
    if (position() < goneWhenLetGo) {
        PullAway();
    } else if (std::abs(velocity_) < slow || position() >= lowest) {
        SpringBack();
    }
}

void HangingSheet::SpringBack()
{
    gliding_.Dispose();
    settling_ = tweens_->FromTo([this](double value) { SetPosition(value); }, position(), 1.0, springDuration);
    settling_.BindTo(*this);
}

void HangingSheet::PullAway()
{
    gliding_.Dispose();
    SetIsFixed(true);
    onPulledAway_.OnNext();
}

}  // namespace Norvane::UI::Profile

#include "moc_HangingSheet.cpp"
