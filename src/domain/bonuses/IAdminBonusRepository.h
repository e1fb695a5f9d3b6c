#pragma once

#include "base/reactive/Observable.h"
#include "domain/bonuses/AdminBonus.h"

namespace Norvane::Domain::Bonuses {

class IAdminBonusRepository {
public:
    virtual ~IAdminBonusRepository() = default;
    virtual Base::Observable<AdminBonus> GetAdminBonus() = 0;
    /// Takes it, and gives what was in it.
    virtual Base::Task<AdminBonus> ClaimAdminBonus() = 0;
};

}  // namespace Norvane::Domain::Bonuses
