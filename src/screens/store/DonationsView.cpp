/*
 * Shows the products meant for giving away, and counts how many of each the player holds. The
 * counts follow the profile and the products follow the store, independently of each other.
 */
#include "screens/store/DonationsView.h"

#include "base/injection/Scope.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/store/ProductLooks.h"

namespace Norvane::UI::Store {

void DonationsView::Construct(Base::Scope& scope)
{
    Own(scope.Resolve<Domain::Users::ICurrentUserDataRepository>()->Profile().SafeSubscribe(
        [this](const Domain::Profile::ProfileModel& profile) {
            // Counted from nothing each time, so items given away disappear. Entries a, b, a give
            // {a: 2, b: 1}.
            QVariantMap held;
            for (const auto& entry : profile.inventory.items)
                held[entry.item.id] = held.value(entry.item.id).toInt() + 1;
            SetHeld(held);
        }));
    BaseProductsView::Construct(scope);
}

void DonationsView::ShowStore(const Domain::Store::StoreProductsResult& store)
{
    ShowSections(store.chipsDonationProducts);
    SetVipProduct(store.vipDonationProduct ? LooksOf(*store.vipDonationProduct, Texts()) : QVariantMap());
    // The VIP product is in no section, so without this Buy would not find it.
    if (store.vipDonationProduct)
        Offer(*store.vipDonationProduct);
    SetIsFilled(true);
}

}  // namespace Norvane::UI::Store

#include "moc_DonationsView.cpp"
