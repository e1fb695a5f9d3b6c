#include "screens/home/RegisterTypes.h"

#include "screens/home/BoardArt.h"
#include "screens/home/HomeView.h"
#include "screens/home/PlayerCountSwitch.h"

#include <QQmlEngine>

namespace Norvane::UI::Home {

void RegisterTypes()
{
    constexpr const char* module = "Norvane";
    qmlRegisterUncreatableType<BaseGameBoardView>(module, 1, 0, "BaseGameBoardView", QString());
    qmlRegisterType<Carousel>(module, 1, 0, "Carousel");
    qmlRegisterType<DynamicGameBoardView>(module, 1, 0, "DynamicGameBoardView");
    qmlRegisterType<GameModePickerView>(module, 1, 0, "GameModePickerView");
    qmlRegisterType<GamePicker>(module, 1, 0, "GamePicker");
    qmlRegisterType<GameRoomTileView>(module, 1, 0, "GameRoomTileView");
    qmlRegisterType<HomeView>(module, 1, 0, "HomeView");
    qmlRegisterType<PlayerCountSwitch>(module, 1, 0, "PlayerCountSwitch");
    qmlRegisterType<SinglePlayerGameBoardView>(module, 1, 0, "SinglePlayerGameBoardView");
    RegisterBoardArt();
}

}  // namespace Norvane::UI::Home
