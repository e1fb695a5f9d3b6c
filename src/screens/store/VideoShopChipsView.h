#pragma once

#include "domain/ads/IAdsService.h"
#include "domain/bonuses/ClaimRewardedVideoUseCase.h"
#include "domain/core/UseCaseRunner.h"
#include "domain/services/notification/INotificationService.h"
#include "ui/core/Widget.h"

namespace Norvane::Base {
class Clock;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}

namespace Norvane::UI::Store {

/// The store's free coins: for a film, or for some skippies. `FreeChipsCard` draws them.
class VideoShopChipsView : public Widget {
    Q_OBJECT
    NORVANE_VALUE(QString, reward, SetReward)
    NORVANE_VALUE(bool, isBonusAvailable, SetIsBonusAvailable)
    NORVANE_VALUE(bool, canUseSkippies, SetCanUseSkippies)
    NORVANE_VALUE(int, skippiesCost, SetSkippiesCost)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void Claim();
    /// The next coins come from here, or do not after all.
    Q_SIGNAL void coinsExpected(bool areComing);

private:
    void Update();
    Base::Task<> ClaimChips(bool useSkippies);

    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<Domain::Localization::ILocalizationService> texts_;
    std::shared_ptr<Domain::Bonuses::ClaimRewardedVideoUseCase> claim_;
    std::shared_ptr<Domain::Core::UseCaseRunner> runner_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    Domain::Bonuses::VideoShopChips offer_;
    bool isFilmReady_ = false;
    bool isClaiming_ = false;
};

}  // namespace Norvane::UI::Store
