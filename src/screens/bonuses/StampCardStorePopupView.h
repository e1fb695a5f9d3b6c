#pragma once

#include "domain/bonuses/IStampCardRepository.h"
#include "domain/bonuses/StampCardPrize.h"
#include "domain/persistentdata/OnboardingPersistentRepository.h"
#include "screens/bonuses/PrizeReveal.h"
#include "ui/widgets/indicators/StampsContainer.h"
#include "ui/widgets/timer/FormattedCountDownTimer.h"

namespace Norvane::Base {
class Random;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}

namespace Norvane::UI::Bonuses {

/// The player's stamp card, which lies at the foot of the store until he takes it up, or until it is full: then he
/// finds its prize in one of three chests. A player who has not had one before is told how it works. `StampCardDock`
/// draws it.
class StampCardStorePopupView : public Widget {
    Q_OBJECT
    NORVANE_VALUE(bool, isShown, SetIsShown)
    /// He has taken it up.
    NORVANE_VALUE(bool, isMaximized, SetIsMaximized)
    NORVANE_VALUE(bool, isFull, SetIsFull)
    /// The chests are open, or the prize is on its way.
    NORVANE_VALUE(bool, isCollecting, SetIsCollecting)
    /// The most that the chests can hold.
    NORVANE_VALUE(QString, rewardAmount, SetRewardAmount)
    NORVANE_VALUE(bool, isTutorialShown, SetIsTutorialShown)
    NORVANE_SETTING(Norvane::UI::Widgets::StampsContainer*, stampsContainer, SetStampsContainer)
    NORVANE_SETTING(Norvane::UI::Widgets::FormattedCountDownTimer*, timer, SetTimer)
    /// Where the prize's coins fly to.
    NORVANE_SETTING(Norvane::UI::Widgets::MyBalance*, myBalance, SetMyBalance)
    /// Where the chests stand.
    NORVANE_SETTING(QQuickItem*, miniGameViewHolder, SetMiniGameViewHolder)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void Maximize() { SetIsMaximized(true); }
    Q_INVOKABLE void Minimize() { SetIsMaximized(false); }
    Q_INVOKABLE void ShowTutorial() { SetIsTutorialShown(true); }
    Q_INVOKABLE void FinishTutorial();
    Q_INVOKABLE void Collect() { CollectReward().Forget(); }

protected:
    /// What he has won is his also when he turns away from the chests.
    void OnSwitchedOff() override { prize_->ClaimUnseen(); }

private:
    void ShowCard(const Domain::Bonuses::StampCard& card);
    void ShowStamps(const Domain::Bonuses::StampCardModel& card);
    Chests ChestsOf(const Domain::Bonuses::StampCardMiniGame& game) const;
    Base::Task<> CollectReward();

    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::PersistentData::OnboardingPersistentRepository> onboarding_;
    std::shared_ptr<Domain::Bonuses::StampCardPrize> prize_;
    std::shared_ptr<Base::Random> random_;
    std::shared_ptr<PrizeReveal> reveal_;
    std::optional<Domain::Bonuses::StampCardModel> card_;
};

}  // namespace Norvane::UI::Bonuses
