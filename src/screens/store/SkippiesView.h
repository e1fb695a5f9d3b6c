#pragma once

#include "screens/store/BaseProductsView.h"

namespace Norvane::UI::Store {

/// The tab with packs of skippies. `SkippiesTab` draws it.
class SkippiesView : public BaseProductsView {
    Q_OBJECT

public:
    using BaseProductsView::BaseProductsView;

protected:
    void ShowStore(const Domain::Store::StoreProductsResult& store) override { ShowSections(store.skippiesProducts); }
};

}  // namespace Norvane::UI::Store
