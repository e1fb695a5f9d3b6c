#pragma once

#include "base/reactive/Subject.h"
#include "base/time/Clock.h"
#include "domain/generic/reward/Reward.h"
#include "domain/profile/Wallet.h"
#include "domain/profile/XP.h"
#include "ui/core/Widget.h"

namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}
namespace Norvane::UI::Audio {
class AudioService;
}
namespace Norvane::UI::Widgets {
class ProfileWidgetView;
class RewardAnimationService;
}  // namespace Norvane::UI::Widgets

namespace Norvane::Games::Match {

/// Celebrates a new level and hands over its rewards. `LevelUp` draws it.
class LevelUpAnimation : public UI::Widget {
    Q_OBJECT
    NORVANE_VALUE(bool, isOpen, SetIsOpen)
    NORVANE_VALUE(int, level, SetLevel)
    // Localised; empty for what there is none of.
    NORVANE_VALUE(QString, coins, SetCoins)
    NORVANE_VALUE(QString, skippies, SetSkippies)
    NORVANE_VALUE(QString, booster, SetBooster)
    NORVANE_VALUE(bool, areRewardsShown, SetAreRewardsShown)
    NORVANE_VALUE(bool, hasEffect, SetHasEffect)
    NORVANE_VALUE(bool, canContinue, SetCanContinue)

public:
    using UI::Widget::Widget;

    void Construct(Base::Scope& scope) override;

    using Rewards = std::vector<Domain::Generic::Reward::RewardItem>;

    /// The rewards may come while it is open, or too late for it.
    void PlayAnimation(const Domain::Profile::Wallet& wallet, const Domain::Profile::XP& xp,
                       Base::Task<Rewards> rewards);
    Q_INVOKABLE void Close();

    /// When the player has closed it; it fades out and is gone.
    Base::Observable<Base::Unit> OnAnimationClosed() const { return onAnimationClosed_; }

private:
    Base::Task<> LetGo();
    Base::Task<> HandOver(Base::Task<Rewards> rewards);
    void ShowRewards(const Rewards& rewards);
    void FlySkippies();

    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<UI::Audio::AudioService> audioService_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localizationService_;
    std::shared_ptr<UI::Widgets::RewardAnimationService> rewardAnimationService_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notificationService_;
    UI::Widgets::ProfileWidgetView* profileWidgetView_ = nullptr;
    int chips_ = 0;  ///< before the reward
    int chipsReward_ = 0;
    int skippiesReward_ = 0;
    qint64 boostersReward_ = 0;
    Base::Disposable end_;
    Base::Subject<> onAnimationClosed_;
};

}  // namespace Norvane::Games::Match
