#pragma once

#include "domain/core/exceptions/DomainException.h"

namespace Norvane::Domain::Authentication::Exceptions {

// Error codes of the server about accounts and profiles.
NORVANE_DOMAIN_EXCEPTION(TargetProfileBlockedException)
NORVANE_DOMAIN_EXCEPTION(MyProfileBlockedException)
NORVANE_DOMAIN_EXCEPTION(MutedException)
NORVANE_DOMAIN_EXCEPTION(BannedException)
NORVANE_DOMAIN_EXCEPTION(NotValidException)
NORVANE_DOMAIN_EXCEPTION(NotFoundException)
NORVANE_DOMAIN_EXCEPTION(LimitReachedException)
NORVANE_DOMAIN_EXCEPTION(RequirementNotMeetException)
NORVANE_DOMAIN_EXCEPTION(DeactivatedAccountException)

}  // namespace Norvane::Domain::Authentication::Exceptions
