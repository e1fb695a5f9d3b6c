/*
 * A tap on the room's button is reported at once, then a sequence turns the slot out of sight and
 * reports its index at the end.
 */
#include "ui/widgets/carousel/CarouselSlot.h"

#include "base/injection/Scope.h"

namespace Norvane::UI::Widgets {

void CarouselSlot::Construct(Base::Scope& scope) { tweens_ = scope.Resolve<Base::Tweens>(); }

void CarouselSlot::OnRoomButtonClicked()
{
    // The turn takes 0.8 seconds; a tap during it is dropped.
    if (!canPlay() || flip_.IsActive())
        return;
    onButtonClicked_.OnNext();
    const auto turnTo = [this](double from, double to, double seconds) {
        return tweens_->FromTo([this](double value) { SetTurn(value); }, from, to, seconds);
    };
    flip_ = tweens_->NewSequence();
    flip_.Append(turnTo(0, -40, 0.3).SetEase(QEasingCurve::Linear))
        .Append(turnTo(-40, 90, 0.5).SetEase(QEasingCurve::InCirc))
        .BindTo(*this)
        .OnComplete([this] { onRotationCompleted_.OnNext(index()); });
}

void CarouselSlot::Reset()
{
    // Killed first, or a running turn would go on writing over the 0.
    flip_.Kill();
    EnableButton(true);
    SetTurn(0);
}

}  // namespace Norvane::UI::Widgets

#include "moc_CarouselSlot.cpp"
