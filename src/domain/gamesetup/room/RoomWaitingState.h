#pragma once

#include "domain/gamesetup/room/RoomBaseAsyncState.h"

namespace Norvane::Domain::GameSetup::Room {

/// The room gathers its players: they join their tables, and may leave before the game.
class RoomWaitingState : public RoomBaseAsyncState {
public:
    explicit RoomWaitingState(ClientGameRoom& room) : RoomBaseAsyncState(room, ERoomState::Waiting) {}
    Base::Task<Base::JsonValue> Join(ActiveRoomProtocol::JoinRoomArgs args) override;
    Base::Task<> Leave(std::optional<int> timeout) override;
    Base::Task<> LeaveGame(std::optional<int> timeout) override;
    Base::Task<> OnRoomDestroy(std::optional<RoomDestroyReason> reason) override;

private:
    Base::Task<> Ask(ActiveRoomProtocol::JoinRoomArgs args, Base::TaskCompletionSource<Base::JsonValue> joined);
};

}  // namespace Norvane::Domain::GameSetup::Room
