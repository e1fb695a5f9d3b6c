#pragma once

#include "domain/analytics/IPromoOffers.h"
#include "domain/store/IStoreRepository.h"

namespace Norvane::Domain::Store {

/// The catalogue by what the screens show, the cheapest first. A product may stand in several lists.
struct StoreProductsResult {
    std::vector<StoreProduct> chipsProducts;
    std::vector<StoreProduct> chipsDonationProducts;
    std::vector<StoreProduct> boosterProducts;
    std::vector<StoreProduct> skippiesProducts;
    std::optional<StoreProduct> vipProduct;
    std::optional<StoreProduct> vipDonationProduct;
    Base::Observable<std::vector<Analytics::PromoOffer>> promoOffers;
    std::optional<StoreProduct> dailyDealOffer;
    std::optional<StoreProduct> nameChanger;
};

/// Everything that the store sells today.
class GetStoreProductsUseCase : public Base::Owner {
public:
    GetStoreProductsUseCase(std::shared_ptr<IStoreRepository> repository,
                            std::shared_ptr<Analytics::IPromoOffers> promoOffers)
        : repository_(std::move(repository)), promoOffers_(std::move(promoOffers))
    {
    }

    Base::Task<StoreProductsResult> Execute();

private:
    Base::Task<std::optional<StoreProduct>> DailyDeal();

    std::shared_ptr<IStoreRepository> repository_;
    std::shared_ptr<Analytics::IPromoOffers> promoOffers_;
};

}  // namespace Norvane::Domain::Store
