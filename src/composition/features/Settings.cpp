// What the player can decide, and the menu that leads there.

#include "composition/Feature.h"
#include "domain/authentication/logout/DeleteAccountUseCase.h"
#include "domain/performanceanalyzer/PerformanceAnalyzerService.h"
#include "domain/settings/ChangeLanguageUseCase.h"
#include "infrastructure/device/Hardware.h"
#include "screens/interceptors/MainSettingsConfirmationInterceptor.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/settings/MainSettingsNavigator.h"
#include "screens/settings/RegisterTypes.h"
#include "screens/settings/ServerSwitches.h"
#include "ui/core/GraphicsQuality.h"
#include "ui/core/WindowRenderer.h"

namespace Norvane::Composition {

using namespace Domain;
namespace Places = UI::Settings::Places;

// The main settings take their path from the lobby's places, the other three from the settings'
// own. Place and view names need not agree: inGameSettings opens SettingsScrollPopup. The main
// settings alone have an interceptor, set for going back.
const RegisteredFeature settings({
    .types = UI::Settings::RegisterTypes,
    .application =
        [](Base::Scope& scope) {
            // The performance analyzer belongs to the domain and sees hardware and renderer
            // through interfaces. One is filled in from the infrastructure and the other from the
            // UI, so the analyzer depends on neither.
            scope.BindTo<PerformanceAnalyzer::IHardware, Infrastructure::Device::Hardware>();
            scope.BindTo<PerformanceAnalyzer::IRenderer, UI::WindowRenderer>();
            scope.Bind<PerformanceAnalyzer::PerformanceAnalyzerService>();
        },
    .player =
        [](Base::Scope& scope) {
            // Marked AtStart so that it is in place even if the player does not open the settings.
            // The bindings after it serve the menu and can wait until they are asked for.
            scope.Bind<UI::GraphicsQuality>().AtStart();
            scope.Bind<Settings::ChangeLanguageUseCase>();
            scope.Bind<Authentication::Logout::DeleteAccountUseCase>();
            scope.Bind<UI::Settings::MainSettingsNavigator>();
            scope.Bind<UI::Settings::ServerSwitches>();
        },
    .routes = {{.path = UI::Lobby::Places::mainSettings.Path(),
                .view = QStringLiteral("MainSettings"),
                .interceptor = UI::Navigation::Back<UI::Navigation::MainSettingsConfirmationInterceptor>},
               {.path = Places::blockList.Path(), .view = QStringLiteral("BlockList")},
               {.path = Places::changePassword.Path(), .view = QStringLiteral("ChangePassword")},
               {.path = Places::inGameSettings.Path(), .view = QStringLiteral("SettingsScrollPopup")}},
});

}  // namespace Norvane::Composition
