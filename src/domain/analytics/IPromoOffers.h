#pragma once

#include "base/reactive/Observable.h"
#include "domain/analytics/PromoOffer.h"

#include <vector>

namespace Norvane::Domain::Analytics {

/// What the engagement service wants to sell to the player.
class IPromoOffers {
public:
    virtual ~IPromoOffers() = default;

    /// The store's offers: those of the moment, then every new list.
    virtual Base::Observable<std::vector<PromoOffer>> StoreBehaviorSubject() const = 0;
    /// The player has bought the item, so it needs no offer any more.
    virtual void OnConversion(const QString& itemId) = 0;
};

}  // namespace Norvane::Domain::Analytics
