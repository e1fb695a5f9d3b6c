/*
 * Registers the home's widget classes with QML under the names that layouts use, and then the
 * board art. It has to run before a layout that uses these names is loaded.
 */
#include "screens/home/RegisterTypes.h"

#include "screens/home/BoardArt.h"
#include "screens/home/HomeView.h"
#include "screens/home/PlayerCountSwitch.h"
#include "ui/core/RegisterType.h"

#include <QQmlEngine>

namespace Norvane::UI::Home {

void RegisterTypes()
{
    constexpr const char* module = "Norvane";
    // Layouts can refer to the base board by name but cannot create one; only its concrete boards
    // can be made.
    qmlRegisterUncreatableType<BaseGameBoardView>(module, 1, 0, "BaseGameBoardView", QString());
    RegisterType<Carousel>("Carousel");
    RegisterType<DynamicGameBoardView>("DynamicGameBoardView");
    RegisterType<GameModePickerView>("GameModePickerView");
    RegisterType<GamePicker>("GamePicker");
    RegisterType<GameRoomTileView>("GameRoomTileView");
    RegisterType<HomeView>("HomeView");
    RegisterType<PlayerCountSwitch>("PlayerCountSwitch");
    RegisterType<SinglePlayerGameBoardView>("SinglePlayerGameBoardView");
    RegisterBoardArt();
}

}  // namespace Norvane::UI::Home
