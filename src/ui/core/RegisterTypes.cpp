#include "ui/core/RegisterTypes.h"

#include "ui/core/Theme.h"
#include "ui/navigation/View.h"

namespace Norvane::UI {

void RegisterTypes()
{
    constexpr const char* module = "Norvane";

    qmlRegisterSingletonType<Theme>(module, 1, 0, "Theme", [](QQmlEngine*, QJSEngine*) -> QObject* { return new Theme; });

    qmlRegisterType<Navigation::View>(module, 1, 0, "View");
    qmlRegisterAnonymousType<Navigation::TransitionAnimation>(module, 1);
    qmlRegisterType<Navigation::AppearFromY>(module, 1, 0, "AppearFromY");
    qmlRegisterType<Navigation::DisappearToY>(module, 1, 0, "DisappearToY");
    qmlRegisterType<Navigation::FadeIn>(module, 1, 0, "FadeIn");
    qmlRegisterType<Navigation::FadeOut>(module, 1, 0, "FadeOut");
}

}  // namespace Norvane::UI
