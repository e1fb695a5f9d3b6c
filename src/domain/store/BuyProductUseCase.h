#pragma once

#include "domain/analytics/IBrazeService.h"
#include "domain/analytics/IPromoOffers.h"
#include "domain/store/PaidGoods.h"

#include <set>

namespace Norvane::Domain::Store {

/// Buys a product for the player himself, with what its price says: chips of his wallet, or money. Run it by the
/// UseCaseRunner; screens leave all of that to the Cashier (`screens/store`).
///
/// Fails with a Communication::Exceptions::NotEnoughCoinsException, or with those of `StoreExceptions.h`.
class BuyProductUseCase : public Base::Owner {
public:
    BuyProductUseCase(std::shared_ptr<IStoreRepository> repository, std::shared_ptr<IBillingService> billing,
                      std::shared_ptr<PaidGoods> paidGoods, std::shared_ptr<Users::ICurrentUserDataRepository> user,
                      std::shared_ptr<Analytics::IBrazeService> engagement,
                      std::shared_ptr<Analytics::IPromoOffers> promoOffers);

    Base::Task<Transaction> Execute(StoreProduct product, PurchaseSource source);

private:
    Base::Task<Transaction> BuyWithChips(QString itemId, int price, PurchaseSource source);
    Base::Task<Transaction> BuyWithMoney(StoreProduct product, PurchaseSource source);

    std::shared_ptr<IStoreRepository> repository_;
    std::shared_ptr<IBillingService> billing_;
    std::shared_ptr<PaidGoods> paidGoods_;
    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Analytics::IBrazeService> engagement_;
    std::shared_ptr<Analytics::IPromoOffers> promoOffers_;
    std::set<QString> unanswered_;  ///< items that may have been paid for, for all the shop has said
};

}  // namespace Norvane::Domain::Store
