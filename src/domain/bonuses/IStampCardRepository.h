#pragma once

#include "base/reactive/Observable.h"
#include "domain/bonuses/StampCard.h"

namespace Norvane::Domain::Bonuses {

class IStampCardRepository {
public:
    virtual ~IStampCardRepository() = default;
    /// The player's current card at once, then every new one.
    virtual Base::Observable<StampCard> GetStampCard() const = 0;
};

}  // namespace Norvane::Domain::Bonuses
