/*
 * Declares one exception type, so that handlers can catch it by name.
 */
#pragma once

#include "domain/core/exceptions/DomainException.h"

namespace Norvane::Domain::Users {

NORVANE_DOMAIN_EXCEPTION(ExpiredOrWrongTokenException)

}  // namespace Norvane::Domain::Users
