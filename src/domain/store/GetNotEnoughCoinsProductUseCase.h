#pragma once

#include "domain/store/IStoreRepository.h"

#include <algorithm>

namespace Norvane::Domain::Store {

/// Finds the chips for a player who lacks some.
class GetNotEnoughCoinsProductUseCase : public Base::Owner {
public:
    explicit GetNotEnoughCoinsProductUseCase(std::shared_ptr<IStoreRepository> repository)
        : repository_(std::move(repository))
    {
    }

    /// The catalogue's first pack that is enough; none when all are too small.
    Base::Task<std::optional<StoreProduct>> Execute(int missingCoins)
    {
        const auto products = co_await repository_->GetStoreProducts();
        const auto enough = std::find_if(products.begin(), products.end(), [missingCoins](const StoreProduct& product) {
            return product.group == EStoreCategory::Currency && !product.item.giftOnly && product.PriceToPay() &&
                   product.item.amount && *product.item.amount >= missingCoins;
        });
        co_return enough == products.end() ? std::nullopt : std::optional(*enough);
    }

private:
    std::shared_ptr<IStoreRepository> repository_;
};

}  // namespace Norvane::Domain::Store
