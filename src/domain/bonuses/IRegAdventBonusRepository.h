#pragma once

#include "base/reactive/Observable.h"
#include "domain/bonuses/RegAdventBonus.h"

namespace Norvane::Domain::Bonuses {

class IRegAdventBonusRepository {
public:
    virtual ~IRegAdventBonusRepository() = default;
    /// The current one as soon as it is known, then every new one. With `force` it is fetched anew.
    virtual Base::Observable<RegAdventBonus> GetRegAdventBonus(bool force) = 0;
    /// Takes the next day's gift, and gives what was in it.
    virtual Base::Task<RegAdventBonusReward> ClaimRegAdventBonus() = 0;
    virtual bool IsBonusClaimable() const = 0;
};

}  // namespace Norvane::Domain::Bonuses
