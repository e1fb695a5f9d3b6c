#pragma once

#include "base/reactive/Observable.h"
#include "domain/bonuses/BonusDto.h"

namespace Norvane::Domain::Bonuses {

/// The states of all bonuses, as the player's data brought them and the server's events have changed them since.
class IBonusesRepository {
public:
    virtual ~IBonusesRepository() = default;
    virtual Base::Task<> SubscribeForSocketEvents() = 0;
    virtual Base::Observable<BonusDto> Bonuses() const = 0;
};

}  // namespace Norvane::Domain::Bonuses
