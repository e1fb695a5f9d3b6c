/*
 * Slides a message in by moving its offset from 1100 to 0, keeps it there, then slides it out and
 * retires it. Show needs the tweens that Construct resolves.
 */
#include "ui/popups/Toast.h"

#include "base/injection/Scope.h"

namespace Norvane::UI::Popups {

namespace {
constexpr double offScreen = 1100;
constexpr Base::Milliseconds displayTime{3000};
}  // namespace

Toast::Toast(QQuickItem* parent) : Widget(parent) { SetOffset(offScreen); }

void Toast::Construct(Base::Scope& scope) { tweens_ = scope.Resolve<Base::Tweens>(); }

Base::Tween Toast::Slide(double end)
{
    return tweens_->To([this] { return offset(); }, [this](double next) { SetOffset(next); }, end, 0.1)
        .SetEase(QEasingCurve::InOutSine)
        .BindTo(*this);
}

void Toast::Show()
{
    SetOffset(offScreen);
    // The three seconds count from the end of the slide.
    Slide(0).OnComplete([this] { stay_ = tweens_->GetClock()->After(displayTime, [this] { Hide(); }); });
}

void Toast::Hide()
{
    // A tap and the timer may both call this; only the first counts.
    if (std::exchange(isLeaving_, true))
        return;
    Slide(offScreen).OnComplete([this] {
        onDestroyed_.OnNext();
        Retire();
    });
}

}  // namespace Norvane::UI::Popups

#include "moc_Toast.cpp"
