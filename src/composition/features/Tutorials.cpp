// The guided match: which game it teaches, the match itself, and what it has brought.

#include "composition/Feature.h"
#include "domain/persistentdata/TutorialPersistentRepository.h"
#include "domain/tutorials/ClaimRewardTutorialUseCase.h"
#include "domain/tutorials/CompleteTutorialUseCase.h"
#include "domain/tutorials/FinishTutorialUseCase.h"
#include "domain/tutorials/OwedTutorialReward.h"
#include "domain/tutorials/SelectTutorialUseCase.h"
#include "domain/tutorials/SkipTutorialPickerUseCase.h"
#include "domain/tutorials/StartTutorialUseCase.h"
#include "screens/interceptors/LeaveTutorialSummaryInterceptor.h"
#include "screens/interceptors/SkipTutorialConfirmationInterceptor.h"
#include "screens/interceptors/SkipTutorialPickerInterceptor.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/tutorial/RegisterTypes.h"
#include "screens/tutorial/TutorialPlaces.h"

namespace Norvane::Composition {

namespace {

using namespace UI::Navigation;
namespace Places = UI::Lobby::Places;

// Each route but afterTutorial names a view. That one has a path alone, so whatever reads these
// routes has to cope with an entry that leaves the view at its default.
std::vector<Route> Routes()
{
    // Read once because both the picker and the tutorial go back there. Places means the lobby's
    // places here, so the tutorial's own are spelled out in full.
    const QString home = Places::home.Path();
    return {
        {.path = Places::tutorialPicker.Path(),
         .view = QStringLiteral("TutorialPicker"),
         .goBackPath = home,
         .interceptor = Back<SkipTutorialPickerInterceptor>},
        {.path = Places::tutorial.Path(),
         .view = QStringLiteral("Tutorial"),
         .goBackPath = home,
         .interceptor = Back<SkipTutorialConfirmationInterceptor>},
        {.path = UI::Tutorial::Places::afterTutorial.Path()},
        {.path = UI::Tutorial::Places::tutorialMatchSummary.Path(),
         .view = QStringLiteral("TutorialMatchSummary"),
         .interceptor = Back<LeaveTutorialSummaryInterceptor>},
    };
}

}  // namespace

// The use cases and the repository live with the player, but OwedTutorialReward is bound for each
// scene and marked AtStart. The using directive in the unnamed namespace above reaches down here
// too, which is why the interceptor below needs no qualification.
const RegisteredFeature tutorials({
    .types = UI::Tutorial::RegisterTypes,
    .player =
        [](Base::Scope& scope) {
            using namespace Domain::Tutorials;
            scope.Bind<Domain::PersistentData::TutorialPersistentRepository>();
            scope.Bind<StartTutorialUseCase>();
            // As offers the use case under the type named inside the interceptor that guards the
            // way back from the tutorial, so a change to that nested name has to be followed here.
            scope.Bind<CompleteTutorialUseCase>().As<SkipTutorialConfirmationInterceptor::CompleteTutorialUseCase>();
            scope.Bind<ClaimRewardTutorialUseCase>();
            scope.Bind<FinishTutorialUseCase>();
            scope.Bind<SelectTutorialUseCase>();
            scope.Bind<SkipTutorialPickerUseCase>();
        },
    .scene = [](Base::Scope& scope) { scope.Bind<Domain::Tutorials::OwedTutorialReward>().AtStart(); },
    .routes = Routes(),
});

}  // namespace Norvane::Composition
