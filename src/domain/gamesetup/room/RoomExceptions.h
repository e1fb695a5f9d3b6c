#pragma once

#include "domain/core/exceptions/DomainException.h"

namespace Norvane::Domain::GameSetup::Room {

/// The room refused the connection, or dropped it while connecting.
NORVANE_DOMAIN_EXCEPTION(RoomConnectionRejectedException)
/// The room is gone.
NORVANE_DOMAIN_EXCEPTION(RoomDestroyedException)
/// The player has joined a table that the room does not tell of.
NORVANE_DOMAIN_EXCEPTION(TableNotFoundException)

}  // namespace Norvane::Domain::GameSetup::Room
