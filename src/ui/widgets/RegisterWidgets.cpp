/*
 * Makes the widget classes known to QML, so that layouts can create them by name. Each
 * RegisterType call ties a C++ class to the string that layouts write, and one base class is
 * registered without a name. The function keeps no state of its own; what it changes is the type
 * registry that QML looks names up in.
 */
#include "ui/widgets/RegisterWidgets.h"

#include "ui/core/RegisterType.h"
#include "ui/widgets/accordion/AccordionMenu.h"
#include "ui/widgets/avatar/AdminAvatar.h"
#include "ui/widgets/avatar/Avatar.h"
#include "ui/widgets/balance/BaseBalance.h"
#include "ui/widgets/balance/CurrencyPad.h"
#include "ui/widgets/buttons/PreferredLoginButton.h"
#include "ui/widgets/buttons/SelectableButton.h"
#include "ui/widgets/carousel/CarouselScrollRect.h"
#include "ui/widgets/carousel/CarouselSlot.h"
#include "ui/widgets/chests/MiniGameView.h"
#include "ui/widgets/dropdown/DropdownButton.h"
#include "ui/widgets/gated/ButtonExtVipAndLevelRequired.h"
#include "ui/widgets/ground/TapGround.h"
#include "ui/widgets/indicators/LinkOpener.h"
#include "ui/widgets/indicators/Lockpad.h"
#include "ui/widgets/indicators/ScrollRectWithHidingMasks.h"
#include "ui/widgets/indicators/SplashScreen.h"
#include "ui/widgets/indicators/StampsContainer.h"
#include "ui/widgets/indicators/TimerPad.h"
#include "ui/widgets/indicators/XpIcon.h"
#include "ui/widgets/layout/CenteredGridLayoutGroup.h"
#include "ui/widgets/layout/GridLayout.h"
#include "ui/widgets/layout/KeyboardDetectionUtil.h"
#include "ui/widgets/lifted/Lifted.h"
#include "ui/widgets/list/ListScroller.h"
#include "ui/widgets/loaders/CircleLoader.h"
#include "ui/widgets/loaders/GlobalLoader.h"
#include "ui/widgets/loaders/LocalLoader.h"
#include "ui/widgets/profile/ProfileWidgetView.h"
#include "ui/widgets/reportuser/ReportUserPopup.h"
#include "ui/widgets/rewards/ParticlesWithMagnet.h"
#include "ui/widgets/scroll/ScrollRectLightEx.h"
#include "ui/widgets/switches/BasicSwitch.h"
#include "ui/widgets/switches/FancyToggleSwitch.h"
#include "ui/widgets/switches/ToggleExt.h"
#include "ui/widgets/tabs/NavigationBarToggle.h"
#include "ui/widgets/tabs/TabSelector.h"
#include "ui/widgets/text/TmpUtils.h"
#include "ui/widgets/textinput/TextInput.h"
#include "ui/widgets/timer/FormattedCountDownTimer.h"
#include "ui/widgets/tooltip/Tooltip.h"

namespace Norvane::UI::Widgets {

// Has to run before the first layout that uses one of these names is loaded, because QML resolves
// type names when it compiles a document. A new widget for layouts needs its header above and a
// line here.
void RegisterWidgets()
{
    // The compiler checks the class but not the string. A misspelt string still builds, and the
    // mistake shows only when a layout asks for the type.
    RegisterType<AccordionMenu>("AccordionMenu");
    RegisterType<AdminAvatar>("AdminAvatar");
    // SheetPopup hands its profile to one of these through its avatar setting.
    RegisterType<Avatar>("Avatar");
    // No header above bears this class's name, so it arrives through one of the others. The same
    // goes for DropdownMenu, MyBalance and StampCoin, among others: removing an include because
    // its own widget is gone may break another line.
    RegisterType<Badge>("Badge");
    RegisterType<BasicSwitch>("BasicSwitch");
    RegisterType<ButtonExtVipAndLevelRequired>("ButtonExtVipAndLevelRequired");
    RegisterType<ButtonExtVipRequired>("ButtonExtVipRequired");
    RegisterType<CarouselScrollRect>("CarouselScrollRect");
    RegisterType<CarouselSlot>("CarouselSlot");
    RegisterType<CenteredGridLayoutGroup>("CenteredGridLayoutGroup");
    RegisterType<CircleLoader>("CircleLoader");
    RegisterType<CurrencyPad>("CurrencyPad");
    RegisterType<DropdownButton>("DropdownButton");
    RegisterType<DropdownMenu>("DropdownMenu");
    RegisterType<FancyToggleSwitch>("FancyToggleSwitch");
    RegisterType<FormattedCountDownTimer>("FormattedCountDownTimer");
    RegisterType<GlobalLoader>("GlobalLoader");
    RegisterType<GridLayout>("GridLayout");
    RegisterType<KeyboardDetectionUtil>("KeyboardDetectionUtil");
    RegisterType<Lifted>("Lifted");
    RegisterType<TapGround>("TapGround");
    RegisterType<LinkOpener>("LinkOpener");
    RegisterType<ListScroller>("ListScroller");
    // Registered without a name: QML can then use the type for properties and inherited members,
    // but a layout cannot create one. The arguments are the module's URI and its major version.
    qmlRegisterAnonymousType<LoaderBase>("Norvane", 1);
    RegisterType<LocalLoader>("LocalLoader");
    RegisterType<Lockpad>("Lockpad");
    RegisterType<MiniGameView>("MiniGameView");
    RegisterType<MyBalance>("MyBalance");
    RegisterType<NavigationBarToggle>("NavigationBarToggle");
    RegisterType<OthersProfileAvatar>("OthersProfileAvatar");
    RegisterType<ParticlesWithMagnet>("ParticlesWithMagnet");
    RegisterType<PreferredLoginButton>("PreferredLoginButton");
    RegisterType<ProfileWidgetView>("ProfileWidgetView");
    RegisterType<ReportUserPopup>("ReportUserPopup");
    RegisterType<ScrollRectEx>("ScrollRectEx");
    RegisterType<ScrollRectLightEx>("ScrollRectLightEx");
    RegisterType<ScrollRectWithHidingMasks>("ScrollRectWithHidingMasks");
    RegisterType<SelectableButton>("SelectableButton");
    RegisterType<SkippiesBalance>("SkippiesBalance");
    RegisterType<SplashScreen>("SplashScreen");
    RegisterType<StampCoin>("StampCoin");
    // StampCardPopup drives one of these with Init and CollectStamp.
    RegisterType<StampsContainer>("StampsContainer");
    RegisterType<TabSelector>("TabSelector");
    // The one RegisterType call whose string differs from its class, so layouts have to write
    // TextInputWidget to get this class.
    RegisterType<TextInput>("TextInputWidget");  // the toolkit has a TextInput of its own
    RegisterType<TimerPad>("TimerPad");
    RegisterType<TmpUtils>("TmpUtils");
    RegisterType<ToggleExt>("ToggleExt");
    RegisterType<Tooltip>("Tooltip");
    RegisterType<XpIcon>("XpIcon");
}

}  // namespace Norvane::UI::Widgets
