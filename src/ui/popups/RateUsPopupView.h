#pragma once

#include "base/tween/Tweens.h"
#include "domain/persistentdata/RateUsPersistentRepository.h"
#include "domain/services/IUrlService.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/services/overlay/IOverlayManagerService.h"
#include "domain/support/SendFeedbackUseCase.h"
#include "ui/navigation/View.h"

namespace Norvane::UI::Popups {

/// Asks whether the player enjoys the game: whoever does is led to the store page, or thanked where there is
/// none, and whoever does not may say why. However it ends, he is left in peace for two days. `RateUsPopup` draws it.
class RateUsPopupView : public Navigation::View {
    Q_OBJECT
    /// The question is on the screen, and not the letter to us.
    NORVANE_VALUE(bool, isRatesOpened, SetIsRatesOpened)
    NORVANE_VALUE(bool, areButtonsOn, EnableButtons)
    NORVANE_SETTING(QQuickItem*, rateSection, SetRateSection)
    NORVANE_SETTING(QQuickItem*, feedbackSection, SetFeedbackSection)

public:
    using View::View;

    void Construct(Base::Scope& scope) override;
    void Leave() override;

    Q_INVOKABLE void Yes();
    Q_INVOKABLE void No();
    Q_INVOKABLE void Submit(const QString& feedback) { SubmitFeedback(feedback).Forget(); }

private:
    void ShowRates();
    void HideSection(QQuickItem& section);
    Base::Tween Fade(QQuickItem& section, double opacity, double seconds);
    Base::Tween Grow(QQuickItem& section, double scale, double seconds);
    Base::Task<> SubmitFeedback(QString feedback);

    std::shared_ptr<Base::Tweens> tweens_;
    std::shared_ptr<Domain::Support::SendFeedbackUseCase> sendFeedback_;
    std::shared_ptr<Domain::PersistentData::RateUsPersistentRepository> rateUs_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Domain::Services::Overlay::IOverlayManagerService> overlays_;
    std::shared_ptr<Domain::Services::IUrlService> urls_;
};

}  // namespace Norvane::UI::Popups
