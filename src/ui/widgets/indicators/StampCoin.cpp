/*
 * Plays two separate animations, the stamping of the coin and the glow around it. Each kills its
 * own former run, sets its state and, unless it is instant, builds a new sequence.
 */
#include "ui/widgets/indicators/StampCoin.h"

#include "base/injection/Scope.h"

namespace Norvane::UI::Widgets {

void StampCoin::Construct(Base::Scope& scope) { tweens_ = scope.Resolve<Base::Tweens>(); }

Base::Tween StampCoin::Press(double scale)
{
    return tweens_->To([this] { return coinScale(); }, [this](double value) { SetCoinScale(value); }, scale, 0.2);
}

Base::Tween StampCoin::Glow(double scale, double seconds)
{
    return tweens_->To([this] { return glowScale(); }, [this](double value) { SetGlowScale(value); }, scale, seconds)
        .SetEase(QEasingCurve::Linear);
}

void StampCoin::Show(bool instant)
{
    showSequence_.Kill();
    // This is the final state, and the instant way ends with it; the animated one then sets its
    // own starting values.
    SetIsStamped(true);
    SetCoinOpacity(1);
    SetCoinScale(1);
    if (instant)
        return;
    SetIsSmoking(true);
    SetCoinOpacity(0);
    SetCoinScale(2.5);
    const auto setOpacity = [this](double value) { SetCoinOpacity(value); };
    showSequence_ = tweens_->NewSequence();
    // The coin goes from 2.5 to 0.8, 1.2 and 1 in 0.6 seconds, and is opaque after the first 0.05.
    showSequence_.Append(Press(0.8))
        .Append(Press(1.2))
        .Append(Press(1))
        .Insert(0, tweens_->FromTo(setOpacity, 0.0, 1.0, 0.05));
    showSequence_.BindTo(*this).OnComplete([this] {
        SetIsSmoking(false);
        // Told only after an animated stamping, not after an instant one.
        onAnimationCompleted_.OnNext();
    });
}

void StampCoin::ShowCollectAnimation(bool instant)
{
    showGlowSequence_.Kill();
    SetIsGlowing(true);
    SetGlowScale(instant ? 1 : 0.9);
    SetIsGlowTurning(instant);
    if (instant)
        return;
    showGlowSequence_ = tweens_->NewSequence();
    // The turning starts halfway through the 0.15 seconds, while the glow is still growing.
    showGlowSequence_.Append(Glow(1.2, 0.1)).Append(Glow(1.1, 0.05)).InsertCallback(0.075, [this] {
        SetIsGlowTurning(true);
    });
    showGlowSequence_.BindTo(*this);
}

}  // namespace Norvane::UI::Widgets

#include "moc_StampCoin.cpp"
