#pragma once

#include "domain/gamesetup/room/RoomBaseAsyncState.h"

namespace Norvane::Domain::GameSetup::Room {

/// Connects the room and moves it to the state that the server names: at the start, and again when a lost connection
/// has come back.
class RoomInitState final : public RoomBaseAsyncState {
public:
    explicit RoomInitState(ClientGameRoom& room) : RoomBaseAsyncState(room, ERoomState::Init) {}
    Base::Task<> OnEnter() override;
    /// Called when the room could not be connected again.
    Base::Task<> OnError(std::exception_ptr error) override;

private:
    int lossesBefore_ = 0;
};

}  // namespace Norvane::Domain::GameSetup::Room
