#include "screens/store/RegisterTypes.h"

#include "screens/store/DonationsView.h"
#include "screens/store/ProductsView.h"
#include "screens/store/PurchaseAnimation.h"
#include "screens/store/SendDonationsView.h"
#include "screens/store/SkippiesView.h"
#include "screens/store/StoreView.h"
#include "screens/store/VideoShopChipsView.h"

#include <QQmlEngine>

namespace Norvane::UI::Store {

void RegisterTypes()
{
    qmlRegisterType<DonationsView>("Norvane", 1, 0, "DonationsView");
    qmlRegisterType<ProductsView>("Norvane", 1, 0, "ProductsView");
    qmlRegisterType<PurchaseAnimation>("Norvane", 1, 0, "PurchaseAnimation");
    qmlRegisterType<SendDonationsView>("Norvane", 1, 0, "SendDonationsView");
    qmlRegisterType<SkippiesView>("Norvane", 1, 0, "SkippiesView");
    qmlRegisterType<StoreView>("Norvane", 1, 0, "StoreView");
    qmlRegisterType<VideoShopChipsView>("Norvane", 1, 0, "VideoShopChipsView");
}

}  // namespace Norvane::UI::Store
