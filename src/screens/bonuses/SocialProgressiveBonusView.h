#pragma once

#include "domain/bonuses/ClaimSocialProgressiveBonusUseCase.h"
#include "domain/core/UseCaseRunner.h"
#include "domain/services/notification/INotificationService.h"
#include "ui/widgets/balance/BaseBalance.h"
#include "ui/widgets/loaders/GlobalLoaderService.h"
#include "ui/widgets/rewards/RewardAnimationService.h"
#include "ui/widgets/timer/FormattedCountDownTimer.h"

#include <QVariant>

namespace Norvane::UI::Bonuses {

class RemindersOffer;

/// The coin trail: one coin after the other, each worth more than the last. `CoinTrail` draws it.
class SocialProgressiveBonusView : public Widget {
    Q_OBJECT
    NORVANE_VALUE(bool, isLoaded, SetIsLoaded)
    /// {state, amount} of each coin; the states are "claimed", "ready" and "later".
    NORVANE_VALUE(QVariantList, coins, SetCoins)
    /// "claim", "wait" or "done".
    NORVANE_VALUE(QString, buttonState, SetButtonState)
    NORVANE_VALUE(QString, rewardAmount, SetRewardAmount)
    NORVANE_VALUE(QString, timeLeft, SetTimeLeft)
    /// A claim is on its way.
    NORVANE_VALUE(bool, isBusy, SetIsBusy)
    /// An advertisement comes before the claim.
    NORVANE_VALUE(bool, hasAdvert, SetHasAdvert)
    NORVANE_SETTING(Norvane::UI::Widgets::FormattedCountDownTimer*, timer, SetTimer)
    NORVANE_SETTING(Norvane::UI::Widgets::MyBalance*, myBalance, SetMyBalance)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    /// The coins fly from the item.
    Q_INVOKABLE void Claim(QQuickItem* coin) { ClaimBonus(coin).Forget(); }

private:
    void Show(const Domain::Bonuses::SocialProgressiveBonus& bonus);
    /// Whether an advertisement may come before the next coin.
    bool MayShowAdvert() const;
    void Tick();
    Base::Task<> ClaimBonus(QPointer<QQuickItem> coin);
    void Fly(QQuickItem* coin, int amount);

    std::shared_ptr<Domain::Utils::TimeService> time_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Utils::VipUtil> vipUtil_;
    std::shared_ptr<Domain::Membership::IMembershipRepository> membership_;
    std::shared_ptr<Domain::Ads::IAdsClient> ads_;
    std::shared_ptr<Domain::Ads::IAdsRepository> adsRepository_;
    std::shared_ptr<Domain::Bonuses::ClaimSocialProgressiveBonusUseCase> claim_;
    std::shared_ptr<Domain::Core::UseCaseRunner> runner_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Widgets::GlobalLoaderService> loader_;
    std::shared_ptr<Widgets::RewardAnimationService> rewards_;
    std::shared_ptr<RemindersOffer> reminders_;
    Domain::Bonuses::SocialProgressiveBonus bonus_;
    Base::Disposable ticks_;
};

}  // namespace Norvane::UI::Bonuses
