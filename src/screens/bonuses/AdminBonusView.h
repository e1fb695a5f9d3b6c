/*
 * Exposes a title, a message, a list of gifts and a busy flag to the layout, and lets the layout
 * start the collecting. Collect() launches the coroutine CollectGift() and does not wait for its
 * end, so the layout gets no result back from the call. overlays_ has to be set before Leave()
 * runs, because Leave() dereferences it without a test.
 */
#pragma once

#include "domain/bonuses/ClaimAdminBonusUseCase.h"
#include "domain/core/UseCaseRunner.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/services/overlay/IOverlayManagerService.h"
#include "ui/navigation/View.h"
#include "ui/widgets/rewards/RewardAnimationService.h"

namespace Norvane::UI::Bonuses {

/// A present from the house, with a few words. `AdminBonus` draws it.
class AdminBonusView : public Navigation::View {
    Q_OBJECT
    NORVANE_VALUE(QString, title, SetTitle)
    NORVANE_VALUE(QString, message, SetMessage)
    /// {kind, picture, text} of each thing in it.
    NORVANE_VALUE(QVariantList, gifts, SetGifts)
    NORVANE_VALUE(bool, isClaiming, SetIsClaiming)

public:
    using View::View;

    void Construct(Base::Scope& scope) override;
    void Start() override;
    void Leave() override { overlays_->ClearCurrentAction(); }

    /// The coins and the skippies fly from these.
    Q_INVOKABLE void Collect(QQuickItem* chips, QQuickItem* skippies) { CollectGift(chips, skippies).Forget(); }

private:
    void ShowGifts(const Domain::Bonuses::AdminBonus& bonus);
    // The items come as QPointers because they may be destroyed while the coroutine is suspended.
    // A QPointer turns null then, so it has to be tested again after a co_await.
    Base::Task<> CollectGift(QPointer<QQuickItem> chips, QPointer<QQuickItem> skippies);

    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Bonuses::IAdminBonusRepository> repository_;
    std::shared_ptr<Domain::Bonuses::ClaimAdminBonusUseCase> claim_;
    std::shared_ptr<Domain::Core::UseCaseRunner> runner_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Domain::Services::Overlay::IOverlayManagerService> overlays_;
    std::shared_ptr<Widgets::RewardAnimationService> rewards_;
};

}  // namespace Norvane::UI::Bonuses
