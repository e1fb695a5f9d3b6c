#include "ui/widgets/RegisterWidgets.h"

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

void RegisterWidgets(const char* module)
{
    qmlRegisterType<AccordionMenu>(module, 1, 0, "AccordionMenu");
    qmlRegisterType<AdminAvatar>(module, 1, 0, "AdminAvatar");
    qmlRegisterType<Avatar>(module, 1, 0, "Avatar");
    qmlRegisterType<Badge>(module, 1, 0, "Badge");
    qmlRegisterType<BasicSwitch>(module, 1, 0, "BasicSwitch");
    qmlRegisterType<ButtonExtVipAndLevelRequired>(module, 1, 0, "ButtonExtVipAndLevelRequired");
    qmlRegisterType<ButtonExtVipRequired>(module, 1, 0, "ButtonExtVipRequired");
    qmlRegisterType<CarouselScrollRect>(module, 1, 0, "CarouselScrollRect");
    qmlRegisterType<CarouselSlot>(module, 1, 0, "CarouselSlot");
    qmlRegisterType<CenteredGridLayoutGroup>(module, 1, 0, "CenteredGridLayoutGroup");
    qmlRegisterType<CircleLoader>(module, 1, 0, "CircleLoader");
    qmlRegisterType<CurrencyPad>(module, 1, 0, "CurrencyPad");
    qmlRegisterType<DropdownButton>(module, 1, 0, "DropdownButton");
    qmlRegisterType<DropdownMenu>(module, 1, 0, "DropdownMenu");
    qmlRegisterType<FancyToggleSwitch>(module, 1, 0, "FancyToggleSwitch");
    qmlRegisterType<FormattedCountDownTimer>(module, 1, 0, "FormattedCountDownTimer");
    qmlRegisterType<GlobalLoader>(module, 1, 0, "GlobalLoader");
    qmlRegisterType<GridLayout>(module, 1, 0, "GridLayout");
    qmlRegisterType<KeyboardDetectionUtil>(module, 1, 0, "KeyboardDetectionUtil");
    qmlRegisterType<Lifted>(module, 1, 0, "Lifted");
    qmlRegisterType<TapGround>(module, 1, 0, "TapGround");
    qmlRegisterType<LinkOpener>(module, 1, 0, "LinkOpener");
    qmlRegisterType<ListScroller>(module, 1, 0, "ListScroller");
    qmlRegisterAnonymousType<LoaderBase>(module, 1);
    qmlRegisterType<LocalLoader>(module, 1, 0, "LocalLoader");
    qmlRegisterType<Lockpad>(module, 1, 0, "Lockpad");
    qmlRegisterType<MiniGameView>(module, 1, 0, "MiniGameView");
    qmlRegisterType<MyBalance>(module, 1, 0, "MyBalance");
    qmlRegisterType<NavigationBarToggle>(module, 1, 0, "NavigationBarToggle");
    qmlRegisterType<OthersProfileAvatar>(module, 1, 0, "OthersProfileAvatar");
    qmlRegisterType<ParticlesWithMagnet>(module, 1, 0, "ParticlesWithMagnet");
    qmlRegisterType<PreferredLoginButton>(module, 1, 0, "PreferredLoginButton");
    qmlRegisterType<ProfileWidgetView>(module, 1, 0, "ProfileWidgetView");
    qmlRegisterType<ReportUserPopup>(module, 1, 0, "ReportUserPopup");
    qmlRegisterType<ScrollRectEx>(module, 1, 0, "ScrollRectEx");
    qmlRegisterType<ScrollRectLightEx>(module, 1, 0, "ScrollRectLightEx");
    qmlRegisterType<ScrollRectWithHidingMasks>(module, 1, 0, "ScrollRectWithHidingMasks");
    qmlRegisterType<SelectableButton>(module, 1, 0, "SelectableButton");
    qmlRegisterType<SkippiesBalance>(module, 1, 0, "SkippiesBalance");
    qmlRegisterType<SplashScreen>(module, 1, 0, "SplashScreen");
    qmlRegisterType<StampCoin>(module, 1, 0, "StampCoin");
    qmlRegisterType<StampsContainer>(module, 1, 0, "StampsContainer");
    qmlRegisterType<TabSelector>(module, 1, 0, "TabSelector");
    qmlRegisterType<TextInput>(module, 1, 0, "TextInputWidget");  // the toolkit has a TextInput of its own
    qmlRegisterType<TimerPad>(module, 1, 0, "TimerPad");
    qmlRegisterType<TmpUtils>(module, 1, 0, "TmpUtils");
    qmlRegisterType<ToggleExt>(module, 1, 0, "ToggleExt");
    qmlRegisterType<Tooltip>(module, 1, 0, "Tooltip");
    qmlRegisterType<XpIcon>(module, 1, 0, "XpIcon");
}

}  // namespace Norvane::UI::Widgets
