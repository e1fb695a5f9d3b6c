/*
 * Declares the picker that offers the game modes and shows the chips in the player's wallet. The
 * flag canChoose guards the choice: it is cleared by the first one and set again when its
 * navigation is over.
 */
#pragma once

#include "domain/localization/ILocalizationService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "ui/navigation/View.h"

namespace Norvane::Domain::Tutorials {
class SelectTutorialUseCase;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::UI::Tutorial {

/// Which game does the player want to learn? The first one is rewarded.
class TutorialPickerView : public Navigation::View {
    Q_OBJECT
    NORVANE_VALUE(bool, hasReward, SetHasReward)
    NORVANE_VALUE(bool, canChoose, SetCanChoose)
    NORVANE_SHOWN(QString, amount, user_->Wallet().Select([this](const Domain::Profile::Wallet& wallet) {
        // Needs user_ and localization_, so both must be resolved in Construct before the amount
        // is read.
        return localization_->GetLocalizedAmount(wallet.chips);
    }))

public:
    using Navigation::View::View;

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void OnChosenTutorial(const QString& gameMode);
    /// As the back key: asks first.
    Q_INVOKABLE void OnSkipButtonClicked();

private:
    // The mode is taken by value because a coroutine outlives the call: a reference could dangle
    // after the first co_await.
    Base::Task<> GoToTutorial(QString gameMode);

    std::shared_ptr<Navigation::NavigationService> navigation_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Tutorials::SelectTutorialUseCase> selectTutorial_;
};

}  // namespace Norvane::UI::Tutorial
