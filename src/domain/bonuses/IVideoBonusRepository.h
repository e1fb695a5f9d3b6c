#pragma once

#include "base/reactive/Observable.h"
#include "domain/bonuses/VideoBonus.h"

namespace Norvane::Domain::Bonuses {

class IVideoBonusRepository {
public:
    virtual ~IVideoBonusRepository() = default;
    /// The current one as soon as it is known, then every new one.
    virtual Base::Observable<VideoBonus> GetVideoBonus() = 0;
    /// Takes the current step's prize, for a film or for skippies. Waits for the connection.
    virtual Base::Task<VideoBonus> ClaimVideoBonus(bool useSkippies) = 0;
    /// The current step's film has been watched.
    virtual void MakeVideoBonusClaimable() = 0;
    /// Fetches it anew, several times if need be. Never fails.
    virtual Base::Task<> RequestVideoBonus() = 0;
};

}  // namespace Norvane::Domain::Bonuses
