/*
 * Asks the repository anew on each call and reduces the catalogue to ids and whole prices.
 */
#include "domain/gifts/GiftsUseCase.h"

#include "base/log/Log.h"

namespace Norvane::Domain::Gifts {

Base::Task<std::vector<GiftProductDTO>> GiftsUseCase::Execute()
{
    const GiftsResponse catalogue = co_await repository_->GetGiftsData();
    std::vector<GiftProductDTO> products;
    for (const GiftsProduct& product : catalogue.products) {
        // The first price counts, cut to a whole number: 99.9 becomes 99. Without one, front()
        // would have nothing to return.
        if (product.prices.empty())
            Base::Log::Warning(QStringLiteral("a gift without a price: ") + product.item.id);
        else
            products.push_back({product.item.id, static_cast<int>(product.prices.front().second)});
    }
    co_return products;
}

}  // namespace Norvane::Domain::Gifts
