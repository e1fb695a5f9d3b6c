/*
 * Lets callers follow the banner's state and claim it, for a film or, with the flag set, for
 * skippies.
 */
#pragma once

#include "base/reactive/Observable.h"
#include "domain/bonuses/VideoDeltaBanner.h"

namespace Norvane::Domain::Bonuses {

class IVideoDeltaBannerRepository {
public:
    virtual ~IVideoDeltaBannerRepository() = default;
    virtual Base::Observable<VideoDeltaBanner> GetVideoDeltaBanner() = 0;
    /// Waits for the connection.
    virtual Base::Task<VideoDeltaBanner> ClaimVideoDeltaBanner(bool useSkippies) = 0;
};

}  // namespace Norvane::Domain::Bonuses
