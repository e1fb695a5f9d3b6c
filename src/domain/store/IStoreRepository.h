#pragma once

#include "base/reactive/Observable.h"
#include "base/task/Task.h"
#include "domain/store/IBillingService.h"
#include "domain/store/StoreProduct.h"

namespace Norvane::Domain::Store {

/// Where an order is placed.
struct PurchaseSource {
    QString storeId = QStringLiteral("store:customization");
    QString campaignName = {};  ///< null outside of campaigns

    static PurchaseSource Campaign(const QString& name) { return {QStringLiteral("store%3Apromo"), name}; }
};

/// An order that is paid with chips.
struct InitiatePurchaseRequest {
    PurchaseSource source;
    QString itemId;
    QString receiverId;  ///< the buyer himself, unless it is a present
};

/// The store's catalogue and its till. The catalogue is kept for a while.
class IStoreRepository {
public:
    virtual ~IStoreRepository() = default;

    virtual Base::Task<std::vector<StoreProduct>> GetStoreProducts() = 0;
    /// None on a day without one.
    virtual Base::Task<std::optional<StoreProduct>> GetStoreDailyDealData() = 0;
    virtual Base::Task<Transaction> VnkChips(InitiatePurchaseRequest request) = 0;
    /// Hands over what the player has paid with money. A payment gives its goods once, however often it is asked for.
    virtual Base::Task<Transaction> Redeem(Payment payment, PurchaseSource source) = 0;

    /// Whether the catalogue has any; false until it is known.
    virtual Base::Observable<bool> XpBoostersProductsAvailable() const = 0;
    virtual Base::Observable<bool> NameChangerProductAvailable() const = 0;
};

}  // namespace Norvane::Domain::Store
