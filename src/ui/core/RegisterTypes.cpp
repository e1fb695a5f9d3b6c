#include "ui/core/RegisterTypes.h"

#include "ui/core/Graphics.h"
#include "ui/core/RawImage.h"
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

    qmlRegisterSingletonType<Theme>(module, 1, 0, "Theme",
                                    [](QQmlEngine*, QJSEngine*) -> QObject* { return new Theme; });
    qmlRegisterSingletonType<Graphics>(module, 1, 0, "Graphics",
                                       [](QQmlEngine*, QJSEngine*) -> QObject* { return new Graphics; });

    qmlRegisterType<RawImage>(module, 1, 0, "RawImage");

    qmlRegisterType<Navigation::View>(module, 1, 0, "View");
    qmlRegisterType<Navigation::BackCatcher>(module, 1, 0, "BackCatcher");
    qmlRegisterAnonymousType<Navigation::TransitionAnimation>(module, 1);
    qmlRegisterType<Navigation::AppearFromY>(module, 1, 0, "AppearFromY");
    qmlRegisterType<Navigation::DisappearToY>(module, 1, 0, "DisappearToY");
    qmlRegisterType<Navigation::FadeIn>(module, 1, 0, "FadeIn");
    qmlRegisterType<Navigation::FadeOut>(module, 1, 0, "FadeOut");
    qmlRegisterType<Navigation::FadeInSprites>(module, 1, 0, "FadeInSprites");
    qmlRegisterType<Navigation::FadeOutSprites>(module, 1, 0, "FadeOutSprites");
    qmlRegisterType<Navigation::SwingIn>(module, 1, 0, "SwingIn");

    qmlRegisterType<Widgets::ButtonExt>(module, 1, 0, "ButtonExt");
    qmlRegisterType<Widgets::LocalizedTMP>(module, 1, 0, "LocalizedTMP");

    qmlRegisterType<Popups::BaseScrollPopup>(module, 1, 0, "BaseScrollPopup");
    qmlRegisterType<Popups::PlayerTimeoutPopup>(module, 1, 0, "PlayerTimeoutPopup");
    qmlRegisterType<Popups::RateUsPopupView>(module, 1, 0, "RateUsPopupView");
    qmlRegisterType<Popups::SheetPopup>(module, 1, 0, "SheetPopup");
    qmlRegisterType<Popups::StampCardPopup>(module, 1, 0, "StampCardPopup");
    qmlRegisterType<Popups::Toast>(module, 1, 0, "Toast");
    qmlRegisterType<Popups::XpBoosterActivatedPopup>(module, 1, 0, "XpBoosterActivatedPopup");

    Widgets::RegisterWidgets(module);
}

}  // namespace Norvane::UI
