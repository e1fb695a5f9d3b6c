/*
 * Overrides just the restored connection; the room's other requests and events keep the throwing
 * defaults of the base state.
 */
#pragma once

#include "domain/gamesetup/room/RoomBaseAsyncState.h"

namespace Norvane::Domain::GameSetup::Room {

/// Waits for the lost connection.
class RoomDesyncState final : public RoomBaseAsyncState {
public:
    explicit RoomDesyncState(ClientGameRoom& room) : RoomBaseAsyncState(room, ERoomState::Desync) {}
    Base::Task<> OnConnectionRestored() override;
};

}  // namespace Norvane::Domain::GameSetup::Room
