#include "application/abtest/ABTestRepository.h"
#include "composition/Feature.h"
#include "screens/home/GameBoardGenerator.h"
#include "screens/home/HomeNavigator.h"
#include "screens/home/RegisterTypes.h"
#include "screens/home/RegistrationCalendar.h"
#include "screens/interceptors/QuitAppConfirmationInterceptor.h"

namespace Norvane::Composition {

const RegisteredFeature home({
    .types = UI::Home::RegisterTypes,
    .player =
        [](Base::Scope& scope) { scope.BindTo<Domain::ABTest::IABTestRepository, Application::ABTest::ABTestRepository>(); },
    .scene =
        [](Base::Scope& scope) {
            scope.Bind<UI::Home::GameBoardGenerator>();
            scope.Bind<UI::Home::HomeNavigator>();
            scope.Bind<UI::Home::RegistrationCalendar>();
        },
    .routes = {{.path = UI::Lobby::Places::home.Path(),
                .view = QStringLiteral("Home"),
                .interceptor = UI::Navigation::Back<UI::Navigation::QuitAppConfirmationInterceptor>}},
});

}  // namespace Norvane::Composition
