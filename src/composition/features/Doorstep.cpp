/*
 * Offers a small start screen at the home path, with the quit interceptor on its way back. The
 * main path is a route without a view of its own.
 */
#include "composition/Feature.h"
#include "screens/doorstep/DoorstepView.h"
#include "screens/doorstep/GameStarter.h"
#include "screens/interceptors/QuitAppConfirmationInterceptor.h"
#include "screens/lobby/LobbyPlaces.h"

#include <QQmlEngine>

namespace Norvane::Composition {

namespace Places = UI::Lobby::Places;

// The type is registered directly with Qt, so QML must import module Norvane 1.0 to use
// DoorstepView.
const RegisteredFeature doorstep({
    .types = [] { qmlRegisterType<App::DoorstepView>("Norvane", 1, 0, "DoorstepView"); },
    .scene = [](Base::Scope& scope) { scope.Bind<App::GameStarter>(); },
    .routes = {{.path = Places::main.Path()},
               {.path = Places::home.Path(),
                .view = QStringLiteral("Doorstep"),
                .interceptor = UI::Navigation::Back<UI::Navigation::QuitAppConfirmationInterceptor>}},
});

}  // namespace Norvane::Composition
