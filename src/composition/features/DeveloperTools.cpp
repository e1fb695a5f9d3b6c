// For those who make and test the game. Where they are off, nothing of them is there.

#include "screens/devtools/DeveloperTools.h"
#include "application/config/DevelopmentToolsEnabler.h"
#include "composition/Feature.h"
#include "screens/devtools/ConsoleLog.h"
#include "screens/devtools/DeveloperSettings.h"
#include "screens/devtools/FrameRate.h"
#include "screens/devtools/UiConsole.h"

#include <QQmlEngine>

namespace Norvane::Composition {

using namespace UI::DevTools;

const RegisteredFeature developerTools({
    .types =
        [] {
            qmlRegisterType<ConsoleLog>("Norvane", 1, 0, "ConsoleLog");
            qmlRegisterType<UI::DevTools::DeveloperSettings>("Norvane", 1, 0, "DeveloperSettings");
            qmlRegisterType<FrameRate>("Norvane", 1, 0, "FrameRate");
            qmlRegisterType<UiConsole>("Norvane", 1, 0, "UiConsole");
        },
    .application =
        [](Base::Scope& scope) {
            scope.Bind<Application::Config::DevelopmentToolsEnabler>();
            scope.Bind<DebugLog>();
        },
    .player =
        [](Base::Scope& scope) {
            if (scope.Resolve<Application::Config::DevelopmentToolsEnabler>()->AreEnabled())
                scope.Bind<DeveloperTools>().AtStart(1);  // after all that does not wait for a layout
        },
});

}  // namespace Norvane::Composition
