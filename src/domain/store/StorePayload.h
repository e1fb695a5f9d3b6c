#pragma once

#include "domain/store/StoreTabs.h"

#include <optional>

namespace Norvane::Domain::Store {

/// Opens the store on a tab, and scrolls to a category when one is named.
struct StorePayload {
    StoreTabs tab = StoreTabs::Store;
    std::optional<EStoreCategory> scrollToCategory;
};

struct VipPopupPayload {
    bool IsBoughtInStore = false;
};

}  // namespace Norvane::Domain::Store
