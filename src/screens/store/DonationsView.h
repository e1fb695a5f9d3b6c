#pragma once

#include "screens/store/BaseProductsView.h"

namespace Norvane::UI::Store {

/// The tab with what players buy to give it to others. `DonationsTab` draws it.
class DonationsView : public BaseProductsView {
    Q_OBJECT
    /// A product as in the sections; empty when there is none.
    NORVANE_VALUE(QVariantMap, vipProduct, SetVipProduct)
    /// How many of each item the player has to give, by the item's id.
    NORVANE_VALUE(QVariantMap, held, SetHeld)
    /// What there is has come.
    NORVANE_VALUE(bool, isFilled, SetIsFilled)

public:
    using BaseProductsView::BaseProductsView;

    void Construct(Base::Scope& scope) override;

protected:
    void ShowStore(const Domain::Store::StoreProductsResult& store) override;
};

}  // namespace Norvane::UI::Store
