#pragma once

#include "domain/bonuses/ISocialProgressiveBonusRepository.h"
#include "domain/bonuses/IVideoBonusRepository.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/utils/TimeService.h"
#include "ui/core/Widget.h"

namespace Norvane::UI::Bonuses {

/// The lobby's way to the free coins: it tells whether there are some, or when. `FreeCoinsTile` draws it.
class FreeCoinsTileView : public Widget {
    Q_OBJECT
    NORVANE_VALUE(bool, isReady, SetIsReady)
    NORVANE_VALUE(QString, timeLeft, SetTimeLeft)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void Open() { navigator_->GoToBonuses(Domain::Bonuses::BonusesTabs::FreeCoins).Forget(); }

private:
    void Update();

    std::shared_ptr<Domain::Utils::TimeService> time_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> navigator_;
    Domain::Bonuses::VideoBonus videoBonus_;
    Domain::Bonuses::SocialProgressiveBonus socialBonus_;
    Base::Disposable ticks_;
};

}  // namespace Norvane::UI::Bonuses
