/*
 * Makes the store's widgets known by name, each under a string that equals its class name.
 */
#include "screens/store/RegisterTypes.h"

#include "screens/store/DonationsView.h"
#include "screens/store/ProductsView.h"
#include "screens/store/PurchaseAnimation.h"
#include "screens/store/SendDonationsView.h"
#include "screens/store/SkippiesView.h"
#include "screens/store/StoreView.h"
#include "screens/store/VideoShopChipsView.h"
#include "ui/core/RegisterType.h"

namespace Norvane::UI::Store {

void RegisterTypes()
{
    // The string is not derived from the type, so a renamed class needs both changed, along with
    // whatever asks for the old name.
    RegisterType<DonationsView>("DonationsView");
    RegisterType<ProductsView>("ProductsView");
    RegisterType<PurchaseAnimation>("PurchaseAnimation");
    RegisterType<SendDonationsView>("SendDonationsView");
    RegisterType<SkippiesView>("SkippiesView");
    RegisterType<StoreView>("StoreView");
    RegisterType<VideoShopChipsView>("VideoShopChipsView");
}

}  // namespace Norvane::UI::Store
