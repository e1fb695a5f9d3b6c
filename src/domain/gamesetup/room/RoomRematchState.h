#pragma once

#include "domain/gamesetup/room/RoomReadyState.h"

namespace Norvane::Domain::GameSetup::Room {

/// The players set up their next match, while they look at the last one's summary.
class RoomRematchState final : public RoomReadyState {
public:
    explicit RoomRematchState(ClientGameRoom& room) : RoomReadyState(room, ERoomState::Rematch) {}
    Base::Task<> OnEnter() override;
    /// Starts no game: the room does when it is ready.
    Base::Task<> HandleMyTableUpdate(Table::TableModel update) override { return FollowTable(std::move(update)); }
};

}  // namespace Norvane::Domain::GameSetup::Room
