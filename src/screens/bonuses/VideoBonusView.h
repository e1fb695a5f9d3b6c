#pragma once

#include "domain/ads/IAdsService.h"
#include "domain/bonuses/VideoBonusPrize.h"
#include "screens/bonuses/PrizeReveal.h"
#include "ui/widgets/timer/FormattedCountDownTimer.h"

#include <QVariant>

namespace Norvane::UI::Bonuses {

class RemindersOffer;

/// The video bonus: chests that open one after the other, each for a film or for some skippies. `VideoBonusPanel` draws
/// it.
class VideoBonusView : public Widget {
    Q_OBJECT
    NORVANE_VALUE(bool, isLoaded, SetIsLoaded)
    /// {reward, isClaimed, isNext} of each chest.
    NORVANE_VALUE(QVariantList, boxes, SetBoxes)
    /// What the next chest's button is: "loading", "retry", "film", "skippies", or "open" when the film has been seen.
    NORVANE_VALUE(QString, action, SetAction)
    NORVANE_VALUE(int, skippiesCost, SetSkippiesCost)
    NORVANE_VALUE(bool, isBusy, SetIsBusy)
    NORVANE_SETTING(Norvane::UI::Widgets::FormattedCountDownTimer*, timer, SetTimer)
    NORVANE_SETTING(Norvane::UI::Widgets::MyBalance*, myBalance, SetMyBalance)
    /// Where the chests of the reveal stand.
    NORVANE_SETTING(QQuickItem*, miniGameViewHolder, SetMiniGameViewHolder)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    /// The button of the next chest.
    Q_INVOKABLE void Act();

protected:
    /// What he has earned is claimed also when he turns away from the chests.
    void OnSwitchedOff() override { prize_->TurnAway(); }

private:
    void Update();
    /// What the button would be now.
    QString NextAction();
    Base::Task<> UnlockVideoBonus(QString how);
    Base::Task<bool> Watch();
    Base::Task<> ShowClaimAnimation();

    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<PrizeReveal> reveal_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::Ads::IAdsService> ads_;
    std::shared_ptr<Domain::Bonuses::VideoBonusPrize> prize_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<RemindersOffer> reminders_;
    Domain::Bonuses::VideoBonus bonus_;
    bool isUnlocking_ = false;
    bool isBeingClaimed_ = false;  ///< perhaps since the player was here before
    bool isVideoReady_ = false;
    bool hasGivenUp_ = false;  ///< no film came in time; the player may try again
    Base::Disposable waiting_;
};

}  // namespace Norvane::UI::Bonuses
