#pragma once

#include "base/json/OrderedMap.h"
#include "base/task/Task.h"
#include "domain/store/Item.h"

namespace Norvane::Domain::Gifts {

/// One gift of the store. Its prices go by currency; the first one counts.
struct GiftsProduct {
    Store::Item item;
    Base::OrderedMap<QString, double> prices;
    NORVANE_RECORD(GiftsProduct, item, prices)
};

struct GiftsResponse {
    std::vector<GiftsProduct> products;
    NORVANE_RECORD(GiftsResponse, products)
};

/// Buys a gift for players of the buyer's room.
struct GiftsRequest {
    QString itemId;
    std::vector<QString> receivers;
    QString roomId;
    NORVANE_RECORD(GiftsRequest, itemId, receivers, roomId)
};

class IGiftsRepository {
public:
    virtual ~IGiftsRepository() = default;

    /// Asks the server once; a failure is not remembered.
    virtual Base::Task<GiftsResponse> GetGiftsData() = 0;
    virtual Base::Task<> SendGiftToPlayer(GiftsRequest request) = 0;
};

}  // namespace Norvane::Domain::Gifts
