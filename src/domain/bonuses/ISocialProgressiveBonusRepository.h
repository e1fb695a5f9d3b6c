#pragma once

#include "base/reactive/Observable.h"
#include "domain/bonuses/SocialProgressiveBonus.h"

namespace Norvane::Domain::Bonuses {

class ISocialProgressiveBonusRepository {
public:
    virtual ~ISocialProgressiveBonusRepository() = default;
    /// The current one as soon as it is known, then every new one.
    virtual Base::Observable<SocialProgressiveBonus> GetSocialProgressiveBonus() = 0;
    /// Takes the next coin. Waits for the connection.
    virtual Base::Task<SocialProgressiveBonus> ClaimSocialProgressiveBonus() = 0;
    virtual Base::Task<> RequestSocialProgressiveBonus() = 0;
};

}  // namespace Norvane::Domain::Bonuses
