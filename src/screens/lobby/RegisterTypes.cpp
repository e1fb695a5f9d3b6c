/*
 * Registers the widgets of the lobby's frame under fixed names; a name changed here has to change
 * in the layouts that use it.
 */
#include "screens/lobby/RegisterTypes.h"

#include "screens/lobby/MetagameView.h"
#include "screens/lobby/TopBarView.h"
#include "ui/core/RegisterType.h"

namespace Norvane::UI::Lobby {

void RegisterTypes()
{
    RegisterType<CashbackButton>("CashbackButton");
    RegisterType<MetagameView>("MetagameView");
    RegisterType<NavigationBarView>("NavigationBarView");
    RegisterType<RegAdventBonusButton>("RegAdventBonusButton");
    RegisterType<TopBarView>("TopBarView");
}

}  // namespace Norvane::UI::Lobby
