#pragma once

#include "domain/gamesetup/gamesplayclient/GamesPlayClientAsyncState.h"

namespace Norvane::Domain::GameSetup::GamesPlayClient {

/// The player is in a room.
class GamesPlayActiveState final : public GamesPlayClientAsyncState {
public:
    explicit GamesPlayActiveState(GamesPlayClient& client) : GamesPlayClientAsyncState(client, EGameClientState::Active)
    {
    }
    /// Tears the whole client down, even when the room could not be left in order, unless the player plays on already.
    Base::Task<> LeaveCurrentRoom(std::optional<int> timeout) override;
    Base::Task<> Invite(ActiveRoomProtocol::InvitePlayerArgs args, std::optional<int> timeout) override;
    Base::Task<> RematchRoom(ActiveRoomProtocol::RematchArgs args, std::optional<int> timeout) override;

private:
    std::shared_ptr<Room::ClientGameRoom> CurrentRoom() const;
    bool HasGoneOnFrom(const std::shared_ptr<Room::ClientGameRoom>& left) const;
};

}  // namespace Norvane::Domain::GameSetup::GamesPlayClient
