#pragma once

#include "domain/bonuses/ClaimRegAdventBonusUseCase.h"
#include "domain/core/UseCaseRunner.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/services/overlay/IOverlayManagerService.h"
#include "ui/navigation/View.h"
#include "ui/widgets/rewards/RewardAnimationService.h"
#include "ui/widgets/timer/FormattedCountDownTimer.h"

namespace Norvane::UI::Bonuses {

/// The calendar of a new player's first days, each with a gift. `RegAdventBonus` draws it.
class RegAdventBonusView : public Navigation::View {
    Q_OBJECT
    /// {day, isHighlighted, state, gifts} of each; the states are "collected", "ready" and "later". A gift is {kind,
    /// picture, text}.
    NORVANE_VALUE(QVariantList, days, SetDays)
    /// The day that was collected just now; -1 for none.
    NORVANE_VALUE(int, newlyCollected, SetNewlyCollected)
    NORVANE_VALUE(bool, isClaiming, SetIsClaiming)
    NORVANE_SETTING(Norvane::UI::Widgets::FormattedCountDownTimer*, timer, SetTimer)

public:
    explicit RegAdventBonusView(QQuickItem* parent = nullptr) : View(parent) { SetNewlyCollected(-1); }

    void Construct(Base::Scope& scope) override;
    void Start() override;
    void Leave() override { overlays_->ClearCurrentAction(); }

    /// The gifts fly from the day's box.
    Q_INVOKABLE void Claim(QQuickItem* box) { ClaimReward(box).Forget(); }

private:
    bool IsOver(const Domain::Bonuses::RegAdventBonus& bonus) const;
    void ShowCalendar(const Domain::Bonuses::RegAdventBonus& bonus);
    QVariantMap LooksOfDay(const Domain::Bonuses::RegAdventBonusModel& model, int place) const;
    Base::Task<> ClaimReward(QPointer<QQuickItem> box);
    void Celebrate(const Domain::Bonuses::RegAdventBonusReward& reward, QQuickItem& box);

    std::shared_ptr<Domain::Utils::TimeService> time_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Bonuses::IRegAdventBonusRepository> repository_;
    std::shared_ptr<Domain::Bonuses::ClaimRegAdventBonusUseCase> claim_;
    std::shared_ptr<Domain::Core::UseCaseRunner> runner_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Domain::Services::Overlay::IOverlayManagerService> overlays_;
    std::shared_ptr<Widgets::RewardAnimationService> rewards_;
    std::optional<int> daysCollected_;
};

}  // namespace Norvane::UI::Bonuses
