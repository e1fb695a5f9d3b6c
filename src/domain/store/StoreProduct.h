#pragma once

#include "base/json/OrderedMap.h"
#include "domain/items/Item.h"
#include "domain/store/StoreTabs.h"

namespace Norvane::Domain::Store {

enum class ECurrencyType { Chips = 0, BGN = 9, EUR = 10, USD = 11 };
NORVANE_ENUM(ECurrencyType, {ECurrencyType::Chips, "Chips", "chips"}, {ECurrencyType::BGN, "BGN", "bgn"},
             {ECurrencyType::EUR, "EUR", "eur"}, {ECurrencyType::USD, "USD", "usd"})

struct Price {
    double amount = 0;
    ECurrencyType type = ECurrencyType::Chips;

    bool IsChips() const { return type == ECurrencyType::Chips; }
    /// Digits alone, the same in every language: 20000000, 4.99.
    QString Text() const;
};

/// What a product's card boasts of.
struct StoreProductFlags {
    bool bestValue = false;
    bool mostPopular = false;
    NORVANE_RECORD(StoreProductFlags, bestValue, mostPopular)
};

/// Something that the store sells.
struct StoreProduct {
    Items::Item item;
    Base::OrderedMap<ECurrencyType, double> prices;  ///< in the server's order
    EStoreCategory group = EStoreCategory::Currency;
    std::optional<double> tierBonus;               ///< the part of the item's amount that comes on top
    Base::OrderedMap<QString, QString> productId;  ///< its name in the shops of the platforms, such as "google"
    StoreProductFlags flags;
    NORVANE_RECORD(StoreProduct, item, prices, group, tierBonus, productId, flags)

    /// What the player pays, and what is shown: the chips price if there is one, or else the first. None means that it
    /// cannot be bought.
    std::optional<Price> PriceToPay() const;
};

/// A completed purchase.
struct Transaction {
    QString transactionId;
    std::optional<StoreProduct> product;
    double amount = 0;
    NORVANE_RECORD(Transaction, transactionId, product, amount)
};

}  // namespace Norvane::Domain::Store
