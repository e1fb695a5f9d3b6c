/*
 * Grows a bubble from nothing to full size and shrinks it away again, by tweens on its scale that
 * share one sequence handle; hiding ends in Retire, so a bubble serves for one showing.
 */
#include "ui/widgets/tooltip/Tooltip.h"

#include "base/injection/Scope.h"

namespace Norvane::UI::Widgets {

namespace {
constexpr int characterWrapLimit = 36;
}

void Tooltip::Construct(Base::Scope& scope) { tweens_ = scope.Resolve<Base::Tweens>(); }

Base::Tween Tooltip::ScaleTo(double scale, double seconds)
{
    return tweens_->To([this] { return bubbleScale(); }, [this](double value) { SetBubbleScale(value); }, scale,
                       seconds);
}

void Tooltip::Show(const QPointF& position, const QString& message, const QString& title)
{
    SetPosition(position);
    SetTitle(title);
    SetMessage(message);
    // The limit counts characters, not pixels: 36 still leave the width free, while 37 in either
    // text limit it.
    SetIsWidthLimited(title.size() > characterWrapLimit || message.size() > characterWrapLimit);
    SetBubbleScale(0);
    pop_ = tweens_->NewSequence();
    pop_.Append(ScaleTo(1.1, 0.04).SetEase(QEasingCurve::InOutSine))
        .Append(ScaleTo(1, 0.1).SetEase(QEasingCurve::InOutSine))
        .BindTo(*this);
}

void Tooltip::Hide()
{
    if (isHiding())
        return;
    SetIsHiding(true);
    // Told before the bubble shrinks, so that its holder can let go of it at once.
    onHide_.OnNext();
    pop_.Kill();
    pop_ = tweens_->NewSequence();
    pop_.Append(ScaleTo(1.1, 0.1))
        .Append(ScaleTo(0, 0.04).SetEase(QEasingCurve::InOutSine))
        .BindTo(*this)
        .OnComplete([this] { Retire(); });
}

}  // namespace Norvane::UI::Widgets

#include "moc_Tooltip.cpp"
