#pragma once

#include "domain/core/exceptions/DomainException.h"

namespace Norvane::Domain::Ads {

/// There is no film to watch.
NORVANE_DOMAIN_EXCEPTION(RewardedVideoNotReadyException)
/// The player has closed the film before its end.
NORVANE_DOMAIN_EXCEPTION(RewardedVideoNotCompletedException)

}  // namespace Norvane::Domain::Ads
