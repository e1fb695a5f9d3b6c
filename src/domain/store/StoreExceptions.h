#pragma once

#include "domain/core/exceptions/DomainException.h"

namespace Norvane::Domain::Store {

/// Nothing was sold, and nothing was paid as far as the shop could tell.
NORVANE_DOMAIN_EXCEPTION(PurchaseFailedException)
/// The player has changed his mind at the till.
NORVANE_DOMAIN_EXCEPTION(PurchaseCancelledException)
/// The payment is still on its way; the goods come when it has arrived.
NORVANE_DOMAIN_EXCEPTION(PurchasePendingException)

}  // namespace Norvane::Domain::Store
