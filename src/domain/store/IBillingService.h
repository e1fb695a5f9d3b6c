#pragma once

#include "base/reactive/Observable.h"
#include "base/task/Task.h"
#include "domain/core/Id.h"
#include "domain/store/StoreProduct.h"

namespace Norvane::Domain::Store {

/// Money that the player has paid and that the backend can check.
struct Payment {
    QString provider;   ///< the platform's shop, such as "google"
    QString productId;  ///< the product's name there
    QString token;      ///< the payment's own; the same one whenever it is told of
    QString itemId;     ///< what it was paid for
    NORVANE_RECORD(Payment, provider, productId, token, itemId)
};

/// The platform's shop, where products with a price in money are paid.
class IBillingService {
public:
    virtual ~IBillingService() = default;

    /// Whether the product can be paid for on this device.
    virtual bool Sells(const StoreProduct& product) const = 0;
    /// Ends when the player has paid. Otherwise a PurchaseCancelledException, PurchasePendingException or
    /// PurchaseFailedException rises.
    virtual Base::Task<Payment> Pay(StoreProduct product, Core::UserId player) = 0;
    /// The player's payments that were never finished: the game has ended too early, or the money has come late.
    virtual Base::Task<std::vector<Payment>> Unfinished(Core::UserId player) = 0;
    /// The goods have been handed over.
    virtual Base::Task<> Finish(Payment payment) = 0;
};

}  // namespace Norvane::Domain::Store
