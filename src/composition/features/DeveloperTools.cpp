// For those who make and test the game. Where they are off, nothing of them is there.

#include "screens/devtools/DeveloperTools.h"
#include "application/config/DevelopmentToolsEnabler.h"
#include "composition/Feature.h"
#include "screens/devtools/ConsoleLog.h"
#include "screens/devtools/DeveloperSettings.h"
#include "screens/devtools/FrameRate.h"
#include "screens/devtools/UiConsole.h"
#include "ui/core/RegisterType.h"

namespace Norvane::Composition {

using namespace UI::DevTools;

const RegisteredFeature developerTools({
    .types =
        [] {
            UI::RegisterType<ConsoleLog>("ConsoleLog");
            UI::RegisterType<UI::DevTools::DeveloperSettings>("DeveloperSettings");
            UI::RegisterType<FrameRate>("FrameRate");
            UI::RegisterType<UiConsole>("UiConsole");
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
