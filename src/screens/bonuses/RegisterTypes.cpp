/*
 * Registers the view classes of the bonus screens in one call, each under a string equal to its
 * class name.
 */
#include "screens/bonuses/RegisterTypes.h"

#include "screens/bonuses/AdminBonusView.h"
#include "screens/bonuses/BonusesView.h"
#include "screens/bonuses/CashbackView.h"
#include "screens/bonuses/FreeCoinsTileView.h"
#include "screens/bonuses/LevelUpMapView.h"
#include "screens/bonuses/NotifyMeView.h"
#include "screens/bonuses/RegAdventBonusView.h"
#include "screens/bonuses/SocialProgressiveBonusView.h"
#include "screens/bonuses/StampCardStorePopupView.h"
#include "screens/bonuses/VideoBonusView.h"
#include "ui/core/RegisterType.h"

namespace Norvane::UI::Bonuses {

void RegisterTypes()
{
    // The class and its string are two separate arguments, and the compiler checks only the class.
    // When a view is renamed or added, its string must be changed here by hand to keep step.
    RegisterType<AdminBonusView>("AdminBonusView");
    RegisterType<BonusesView>("BonusesView");
    RegisterType<CashbackView>("CashbackView");
    RegisterType<FreeCoinsTileView>("FreeCoinsTileView");
    RegisterType<LevelUpMapView>("LevelUpMapView");
    RegisterType<NotifyMeView>("NotifyMeView");
    RegisterType<RegAdventBonusView>("RegAdventBonusView");
    RegisterType<SocialProgressiveBonusView>("SocialProgressiveBonusView");
    RegisterType<StampCardStorePopupView>("StampCardStorePopupView");
    RegisterType<VideoBonusView>("VideoBonusView");
}

}  // namespace Norvane::UI::Bonuses
