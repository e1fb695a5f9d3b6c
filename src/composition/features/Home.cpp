/*
 * Sets up the home screen, its helpers and the route for rating the game. Home opens from outside
 * and asks before quitting when the player goes back. The A/B test repository is bound for the
 * player, the screen's helpers for the scene.
 */
#include "application/abtest/ABTestRepository.h"
#include "composition/Feature.h"
#include "domain/main/HandleHomePayloadUseCase.h"
#include "screens/home/GameBoardGenerator.h"
#include "screens/home/HomeNavigator.h"
#include "screens/home/HomeViewModel.h"
#include "screens/home/RegisterTypes.h"
#include "screens/home/RegistrationCalendar.h"
#include "screens/interceptors/QuitAppConfirmationInterceptor.h"

namespace Norvane::Composition {

using AfterMatch = UI::Home::HomeViewModel::HandleHomePayloadUseCase;

const RegisteredFeature home({
    .types = UI::Home::RegisterTypes,
    .player =
        [](Base::Scope& scope) {
            scope.BindTo<Domain::ABTest::IABTestRepository, Application::ABTest::ABTestRepository>();
        },
    .scene =
        [](Base::Scope& scope) {
            // Forwards the type the view model asks for to the domain's use case, which the
            // mainScene feature binds in the same step. Without that binding this one has nothing
            // to return. The returned pointer must stay convertible to AfterMatch.
            scope.Bind<AfterMatch>(
                [](Base::Scope& scene) { return scene.Resolve<Domain::Main::HandleHomePayloadUseCase>(); });
            scope.Bind<UI::Home::GameBoardGenerator>();
            scope.Bind<UI::Home::HomeNavigator>();
            scope.Bind<UI::Home::RegistrationCalendar>();
        },
    .routes = {{.path = UI::Lobby::Places::home.Path(),
                .view = QStringLiteral("Home"),
                .openFromOutside = true,
                .interceptor = UI::Navigation::Back<UI::Navigation::QuitAppConfirmationInterceptor>},
               {.path = UI::Lobby::Places::rateUs.Path(), .view = QStringLiteral("RateUsPopup")}},
});

}  // namespace Norvane::Composition
