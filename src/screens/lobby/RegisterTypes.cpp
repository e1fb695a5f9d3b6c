#include "screens/lobby/RegisterTypes.h"

#include "screens/lobby/MetagameView.h"
#include "screens/lobby/TopBarView.h"

#include <QQmlEngine>

namespace Norvane::UI::Lobby {

void RegisterTypes()
{
    qmlRegisterType<CashbackButton>("Norvane", 1, 0, "CashbackButton");
    qmlRegisterType<MetagameView>("Norvane", 1, 0, "MetagameView");
    qmlRegisterType<NavigationBarView>("Norvane", 1, 0, "NavigationBarView");
    qmlRegisterType<RegAdventBonusButton>("Norvane", 1, 0, "RegAdventBonusButton");
    qmlRegisterType<TopBarView>("Norvane", 1, 0, "TopBarView");
}

}  // namespace Norvane::UI::Lobby
