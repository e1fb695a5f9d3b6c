#pragma once

#include "ui/widgets/timer/FormattedCountDownTimer.h"
#include "ui/widgets/tooltip/TooltipService.h"

namespace Norvane::UI::Membership {

/// Stands beside the name of the store's experience boosters: how long the player's own runs yet, and what boosters are
/// good for. `XpBoostersHead` draws it.
class XpBoostersView : public Widget {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Widgets::FormattedCountDownTimer*, boosterExpireTimer, SetBoosterExpireTimer)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    /// The bubble points at that place of the canvas.
    Q_INVOKABLE void Explain(const QPointF& position);

private:
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Widgets::TooltipService> tooltips_;
};

}  // namespace Norvane::UI::Membership
