#pragma once

#include "domain/bonuses/BonusesPayload.h"
#include "ui/navigation/View.h"
#include "ui/widgets/rewards/RewardAnimationService.h"
#include "ui/widgets/tabs/TabSelector.h"

namespace Norvane::UI::Bonuses {

/// What there is for nothing: the day's free coins, and on the other tab the rewards of all levels. `Bonuses` draws it.
class BonusesView : public Navigation::View {
    Q_OBJECT
    /// Where it opens when nobody says otherwise.
    NORVANE_SETTING(int, firstTab, SetFirstTab)
    NORVANE_VALUE(int, tab, SetTab)
    NORVANE_SETTING(Norvane::UI::Widgets::TabSelector*, tabSelector, SetTabSelector)

public:
    using View::View;

    void Construct(Base::Scope& scope) override;
    void OnPayload(const std::any& payload) override;
    void Start() override;
    void Leave() override { rewards_->HideAllParticles(); }

private:
    std::shared_ptr<Widgets::RewardAnimationService> rewards_;
};

}  // namespace Norvane::UI::Bonuses
