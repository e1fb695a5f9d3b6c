/*
 * Declares a store repository that keeps two answers of the backend in memory, the list of
 * products and the daily deal, each with its own moment, so that one can go stale without the
 * other. Both ways to buy answer with a Transaction. Two boolean properties, false at first, are
 * handed out as observables for boosters and the name changer.
 */
#pragma once

#include "base/json/Json.h"
#include "base/reactive/ReactiveProperty.h"
#include "domain/persistentdata/PurchasesPersistentRepository.h"
#include "domain/store/IStoreRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/utils/TimeService.h"

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}

namespace Norvane::Application::Store {

/// The backend's store. What it sells is read anew after an hour, on a new day, and when an order was refused.
class StoreRepository : public Domain::Store::IStoreRepository, public Base::Owner {
public:
    StoreRepository(std::shared_ptr<BestHttp::BestHttpRepository> http,
                    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                    std::shared_ptr<Domain::Utils::TimeService> time,
                    std::shared_ptr<Domain::PersistentData::PurchasesPersistentRepository> purchases);

    Base::Task<std::vector<Domain::Store::StoreProduct>> GetStoreProducts() override;
    Base::Task<std::optional<Domain::Store::StoreProduct>> GetStoreDailyDealData() override;
    Base::Task<Domain::Store::Transaction> VnkChips(Domain::Store::InitiatePurchaseRequest request) override;
    Base::Task<Domain::Store::Transaction> Redeem(Domain::Store::Payment payment,
                                                  Domain::Store::PurchaseSource source) override;

    Base::Observable<bool> XpBoostersProductsAvailable() const override { return hasBoosters_; }
    Base::Observable<bool> NameChangerProductAvailable() const override { return hasNameChanger_; }

private:
    template <class T>
    struct Kept {
        // Empty until an answer is kept; since has a meaning only beside a value.
        std::optional<T> value;
        qint64 since = 0;  ///< seconds of the server
    };

    template <class T>
    bool IsFresh(const Kept<T>& kept) const;
    Base::Task<Domain::Store::Transaction> Settled(Base::Task<Base::JsonValue> purchase);
    void Remember(const QString& transactionId);

    std::shared_ptr<BestHttp::BestHttpRepository> http_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::Utils::TimeService> time_;
    std::shared_ptr<Domain::PersistentData::PurchasesPersistentRepository> purchases_;
    Kept<std::vector<Domain::Store::StoreProduct>> products_;
    // The optionals are nested: the outer one tells whether an answer is kept, the inner one
    // whether there is a deal, so that a day without a deal can be kept too. Assigning
    // std::nullopt to value empties the outer one; to keep "no deal" takes an empty optional of
    // StoreProduct.
    Kept<std::optional<Domain::Store::StoreProduct>> dailyDeal_;
    Base::ReactiveProperty<bool> hasBoosters_{false};
    Base::ReactiveProperty<bool> hasNameChanger_{false};
};

}  // namespace Norvane::Application::Store
