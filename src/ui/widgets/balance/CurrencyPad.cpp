/*
 * Pops up a signed amount, bumps it when a coin lands and fades it out. Show and OnCollision share
 * scaling_, so the later cuts the earlier short, while Hide has its own sequence and ends by
 * retiring the widget.
 */
#include "ui/widgets/balance/CurrencyPad.h"

#include "base/injection/Scope.h"
#include "domain/localization/ILocalizationService.h"

namespace Norvane::UI::Widgets {

void CurrencyPad::Construct(Base::Scope& scope)
{
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    tweens_ = scope.Resolve<Base::Tweens>();
}

Base::Tween CurrencyPad::Scale(double end, double seconds)
{
    // Not bound here, since the sequences it is appended to are bound to the widget.
    return tweens_->To([this] { return amountScale(); }, [this](double value) { SetAmountScale(value); }, end, seconds)
        .SetEase(QEasingCurve::OutSine);
}

Base::Tween CurrencyPad::Fade(double end)
{
    return tweens_->To([this] { return alpha(); }, [this](double value) { SetAlpha(value); }, end, 0.2).BindTo(*this);
}

void CurrencyPad::Show(int totalAmount, bool isPositive)
{
    SetIsPositive(isPositive);
    // The sign is added here, so callers pass the amount without one.
    SetAmount(QLatin1Char(isPositive ? '+' : '-') + localization_->GetLocalizedAmount(totalAmount));
    SetAmountScale(0);
    Fade(1);
    scaling_.Kill();
    scaling_ = tweens_->NewSequence();
    // Overshoots to 1.1 and settles at 1, in 0.2 seconds together.
    scaling_.Append(Scale(1.1, 0.15)).Append(Scale(1, 0.05)).BindTo(*this);
}

void CurrencyPad::OnCollision()
{
    scaling_.Kill();
    scaling_ = tweens_->NewSequence();
    scaling_.Append(Scale(1.2, 0.05)).Append(Scale(1, 0.05)).BindTo(*this);
}

void CurrencyPad::Hide(double delay)
{
    hiding_.Kill();
    hiding_ = tweens_->NewSequence();
    // A delay of 1 waits 1.1 seconds, then fades for 0.2.
    hiding_.AppendInterval(delay + 0.1).Append(Fade(0)).BindTo(*this).OnComplete([this] { Retire(); });
}

}  // namespace Norvane::UI::Widgets

#include "moc_CurrencyPad.cpp"
