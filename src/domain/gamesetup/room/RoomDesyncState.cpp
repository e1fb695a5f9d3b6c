/*
 * Sends a room whose connection is back through Init again, marked as reconnecting before that
 * state begins.
 */
#include "domain/gamesetup/room/RoomDesyncState.h"

#include "domain/gamesetup/room/ClientGameRoom.h"

namespace Norvane::Domain::GameSetup::Room {

Base::Task<> RoomDesyncState::OnConnectionRestored()
{
    clientGameRoom.reconnecting = true;
    co_await clientGameRoom.To(ERoomState::Init);
}

}  // namespace Norvane::Domain::GameSetup::Room
