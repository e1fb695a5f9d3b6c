#pragma once

#include "base/reactive/Observable.h"
#include "domain/bonuses/Cashback.h"

namespace Norvane::Domain::Bonuses {

class ICashbackRepository {
public:
    virtual ~ICashbackRepository() = default;
    /// The current one as soon as it is known, then every new one.
    virtual Base::Observable<Cashback> GetCashback() = 0;
    /// Whether what the client knows of it is out of date.
    virtual Base::Observable<bool> GetDesync() = 0;
    /// Empties it.
    virtual Base::Task<Cashback> ClaimCashback() = 0;
    /// Fetches it anew, several times if need be. Never fails.
    virtual Base::Task<> RequestCashback() = 0;
};

}  // namespace Norvane::Domain::Bonuses
