#pragma once

#include "domain/core/exceptions/DomainException.h"

namespace Norvane::Domain::Bonuses {

/// There is no step left to claim today.
NORVANE_DOMAIN_EXCEPTION(AlreadyClaimedException)

}  // namespace Norvane::Domain::Bonuses
