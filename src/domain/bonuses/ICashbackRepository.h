#pragma once

#include "base/reactive/Observable.h"
#include "domain/bonuses/Cashback.h"

namespace Norvane::Domain::Bonuses {

class ICashbackRepository {
public:
    virtual ~ICashbackRepository() = default;
    /// The current one as soon as it is known, then every new one.
    virtual Base::Observable<Cashback> GetCashback() = 0;
    /// Fetches it anew, several times if need be. Never fails.
    virtual Base::Task<> RequestCashback() = 0;
};

}  // namespace Norvane::Domain::Bonuses
