#pragma once

#include "base/tween/Tweens.h"
#include "ui/core/Widget.h"

namespace Norvane::Domain::Localization {
class ILocalizationService;
}

namespace Norvane::UI::Widgets {

/// A badge at a balance that tells for a moment what has come or gone. `AmountPad` draws it.
class CurrencyPad : public Widget {
    Q_OBJECT
    NORVANE_VALUE(QString, amount, SetAmount)
    NORVANE_VALUE(bool, isPositive, SetIsPositive)
    NORVANE_VALUE(double, alpha, SetAlpha)
    NORVANE_VALUE(double, amountScale, SetAmountScale)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    void ShowPositive(int totalAmount) { Show(totalAmount, true); }
    void ShowNegative(int totalAmount) { Show(totalAmount, false); }
    /// A coin has arrived.
    void OnCollision();
    /// Fades after that many seconds, and is gone.
    void Hide(double delay);

private:
    void Show(int totalAmount, bool isPositive);
    Base::Tween Scale(double end, double seconds);
    Base::Tween Fade(double end);

    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Base::Tweens> tweens_;
    Base::Sequence scaling_, hiding_;
};

}  // namespace Norvane::UI::Widgets
