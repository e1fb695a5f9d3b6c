#pragma once

#include "base/reactive/Observable.h"
#include "domain/membership/Membership.h"

namespace Norvane::Domain::Membership {

class IMembershipRepository {
public:
    virtual ~IMembershipRepository() = default;

    /// The signed-in player's membership: the current one at once, then every new one.
    virtual Base::Observable<Membership> GetMembership() const = 0;
    /// Asks the server, as soon as there is a connection: he may have bought one outside of the game.
    virtual Base::Task<Membership> RequestMembership() = 0;
};

}  // namespace Norvane::Domain::Membership
