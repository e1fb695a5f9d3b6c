/*
 * Lets the player choose a tutorial once at a time and takes him to it. While a reward is still
 * open, the choice is also passed to the use case, without waiting for its answer.
 */
#include "screens/tutorial/TutorialPickerView.h"

#include "base/injection/Scope.h"
#include "domain/tutorials/ITutorialRepository.h"
#include "domain/tutorials/SelectTutorialUseCase.h"
#include "screens/lobby/LobbyPlaces.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Tutorial {

void TutorialPickerView::Construct(Base::Scope& scope)
{
    navigation_ = scope.Resolve<Navigation::NavigationService>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    selectTutorial_ = scope.Resolve<Domain::Tutorials::SelectTutorialUseCase>();
    // The reward stays on offer until the player has learnt to play; this is read once, when the
    // view is built.
    SetHasReward(!scope.Resolve<Domain::Tutorials::ITutorialRepository>()->HasLearntToPlay());
    SetCanChoose(true);
    View::Construct(scope);
}

void TutorialPickerView::OnChosenTutorial(const QString& gameMode)
{
    if (!canChoose())
        return;
    SetCanChoose(false);
    if (hasReward())
        selectTutorial_->Execute({gameMode}).Forget();
    GoToTutorial(gameMode).Forget();
}

Base::Task<> TutorialPickerView::GoToTutorial(QString gameMode)
{
    // The choice opens again however the navigation ends, so a failed one does not leave the
    // picker locked.
    const Base::Finally end(*this, [this] { SetCanChoose(true); });
    const Lobby::TutorialViewPayload payload{gameMode};
    co_await navigation_->GoTo(Lobby::Places::tutorial, payload);
}

void TutorialPickerView::OnSkipButtonClicked() { navigation_->GoBack().Forget(); }

}  // namespace Norvane::UI::Tutorial

#include "moc_TutorialPickerView.cpp"
