/*
 * Registers C++ classes with QML in version 1.0 of the module that QmlHost also puts the layout
 * files in. Theme and Graphics become singletons, one for each engine; most others can be written
 * as elements. The registrations are global to Qt, so no engine has to be at hand.
 */
#include "ui/core/RegisterTypes.h"

#include "ui/core/Graphics.h"
#include "ui/core/RawImage.h"
#include "ui/core/RegisterType.h"
#include "ui/core/Theme.h"
#include "ui/navigation/BackCatcher.h"
#include "ui/navigation/View.h"
#include "ui/popups/PlayerTimeoutPopup.h"
#include "ui/popups/RateUsPopupView.h"
#include "ui/popups/SheetPopup.h"
#include "ui/popups/StampCardPopup.h"
#include "ui/popups/Toast.h"
#include "ui/popups/XpBoosterActivatedPopup.h"
#include "ui/widgets/RegisterWidgets.h"
#include "ui/widgets/buttons/ButtonExt.h"
#include "ui/widgets/text/LocalizedTMP.h"

namespace Norvane::UI {

void RegisterTypes()
{
    constexpr const char* module = "Norvane";

    // The engine calls this when the type is first needed and owns what it returns.
    qmlRegisterSingletonType<Theme>(module, 1, 0, "Theme",
                                    [](QQmlEngine*, QJSEngine*) -> QObject* { return new Theme; });
    // GraphicsQuality looks this one up by the same module, version and name, so they must change
    // together.
    qmlRegisterSingletonType<Graphics>(module, 1, 0, "Graphics",
                                       [](QQmlEngine*, QJSEngine*) -> QObject* { return new Graphics; });

    RegisterType<RawImage>("RawImage");

    RegisterType<Navigation::View>("View");
    RegisterType<Navigation::BackCatcher>("BackCatcher");
    // Without a name layouts cannot create one, but QML knows the type where a property holds it.
    qmlRegisterAnonymousType<Navigation::TransitionAnimation>(module, 1);
    RegisterType<Navigation::AppearFromY>("AppearFromY");
    RegisterType<Navigation::DisappearToY>("DisappearToY");
    RegisterType<Navigation::FadeIn>("FadeIn");
    RegisterType<Navigation::FadeOut>("FadeOut");
    RegisterType<Navigation::FadeInSprites>("FadeInSprites");
    RegisterType<Navigation::FadeOutSprites>("FadeOutSprites");
    RegisterType<Navigation::SwingIn>("SwingIn");

    RegisterType<Widgets::ButtonExt>("ButtonExt");
    RegisterType<Widgets::LocalizedTMP>("LocalizedTMP");

    RegisterType<Popups::BaseScrollPopup>("BaseScrollPopup");
    RegisterType<Popups::PlayerTimeoutPopup>("PlayerTimeoutPopup");
    RegisterType<Popups::RateUsPopupView>("RateUsPopupView");
    RegisterType<Popups::SheetPopup>("SheetPopup");
    RegisterType<Popups::StampCardPopup>("StampCardPopup");
    RegisterType<Popups::Toast>("Toast");
    RegisterType<Popups::XpBoosterActivatedPopup>("XpBoosterActivatedPopup");

    Widgets::RegisterWidgets();
}

}  // namespace Norvane::UI
