#pragma once

#include "base/reactive/Observable.h"
#include "domain/bonuses/StampCard.h"

namespace Norvane::Domain::Bonuses {

class IStampCardRepository {
public:
    virtual ~IStampCardRepository() = default;
    virtual Base::Task<> SubscribeForSocketEvents() = 0;
    /// The player's current card at once, then every new one. Before it is known there is an inactive one.
    virtual Base::Observable<StampCard> GetStampCard() = 0;
    /// Takes what the full card gives.
    virtual Base::Task<> ClaimStampCard() = 0;
    /// A stamp has come in that the player has not seen in the store.
    virtual Base::Observable<Base::Unit> OnStampCardUpdated() const = 0;
};

}  // namespace Norvane::Domain::Bonuses
