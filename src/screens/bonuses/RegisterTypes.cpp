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

#include <QQmlEngine>

namespace Norvane::UI::Bonuses {

void RegisterTypes()
{
    qmlRegisterType<AdminBonusView>("Norvane", 1, 0, "AdminBonusView");
    qmlRegisterType<BonusesView>("Norvane", 1, 0, "BonusesView");
    qmlRegisterType<CashbackView>("Norvane", 1, 0, "CashbackView");
    qmlRegisterType<FreeCoinsTileView>("Norvane", 1, 0, "FreeCoinsTileView");
    qmlRegisterType<LevelUpMapView>("Norvane", 1, 0, "LevelUpMapView");
    qmlRegisterType<NotifyMeView>("Norvane", 1, 0, "NotifyMeView");
    qmlRegisterType<RegAdventBonusView>("Norvane", 1, 0, "RegAdventBonusView");
    qmlRegisterType<SocialProgressiveBonusView>("Norvane", 1, 0, "SocialProgressiveBonusView");
    qmlRegisterType<StampCardStorePopupView>("Norvane", 1, 0, "StampCardStorePopupView");
    qmlRegisterType<VideoBonusView>("Norvane", 1, 0, "VideoBonusView");
}

}  // namespace Norvane::UI::Bonuses
