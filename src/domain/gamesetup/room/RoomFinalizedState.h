#pragma once

#include "domain/gamesetup/room/RoomBaseAsyncState.h"

namespace Norvane::Domain::GameSetup::Room {

/// The match is over. The server needs no word of the player's leaving.
class RoomFinalizedState final : public RoomBaseAsyncState {
public:
    explicit RoomFinalizedState(ClientGameRoom& room) : RoomBaseAsyncState(room, ERoomState::Finalize) {}
    Base::Task<> Leave(std::optional<int> timeout) override;
    Base::Task<> LeaveGame(std::optional<int> timeout) override;
    Base::Task<> OnRoomDestroy(std::optional<RoomDestroyReason> reason) override;
};

}  // namespace Norvane::Domain::GameSetup::Room
