#pragma once

#include "base/reactive/Subject.h"
#include "base/tween/Tweens.h"
#include "ui/core/Widget.h"

namespace Norvane::UI::Widgets {

/// One place of the stamp card: empty, stamped, or glowing on a full card. `Stamp` draws it.
class StampCoin : public Widget {
    Q_OBJECT
    NORVANE_VALUE(bool, isStamped, SetIsStamped)
    NORVANE_VALUE(double, coinOpacity, SetCoinOpacity)
    NORVANE_VALUE(double, coinScale, SetCoinScale)
    /// Dust flies up under the stamp.
    NORVANE_VALUE(bool, isSmoking, SetIsSmoking)
    NORVANE_VALUE(bool, isGlowing, SetIsGlowing)
    NORVANE_VALUE(double, glowScale, SetGlowScale)
    NORVANE_VALUE(bool, isGlowTurning, SetIsGlowTurning)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    void Show(bool instant);
    void ShowCollectAnimation(bool instant);
    /// When the stamp has come down.
    Base::Observable<Base::Unit> OnAnimationCompleted() const { return onAnimationCompleted_; }

private:
    Base::Tween Press(double scale);
    Base::Tween Glow(double scale, double seconds);

    std::shared_ptr<Base::Tweens> tweens_;
    Base::Sequence showSequence_;
    Base::Sequence showGlowSequence_;
    Base::Subject<> onAnimationCompleted_;
};

}  // namespace Norvane::UI::Widgets
