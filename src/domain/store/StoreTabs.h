/*
 * Names the store's tabs and the categories of its main tab, and gives the categories their text
 * forms.
 */
#pragma once

#include "base/json/Record.h"

namespace Norvane::Domain::Store {

enum class StoreTabs { Store, Donations, Skippies };

/// The sections of the store's main tab.
enum class EStoreCategory { Currency, Utility, PromoDeals, Bundles, Vip, Boosters, Skippies };
// The last text of each entry starts in lower case: PromoDeals is promoDeals. A new category needs
// its entry here.
NORVANE_ENUM(EStoreCategory, {EStoreCategory::Currency, "Currency", "currency"},
             {EStoreCategory::Utility, "Utility", "utility"}, {EStoreCategory::PromoDeals, "PromoDeals", "promoDeals"},
             {EStoreCategory::Bundles, "Bundles", "bundles"}, {EStoreCategory::Vip, "Vip", "vip"},
             {EStoreCategory::Boosters, "Boosters", "boosters"}, {EStoreCategory::Skippies, "Skippies", "skippies"})

}  // namespace Norvane::Domain::Store
