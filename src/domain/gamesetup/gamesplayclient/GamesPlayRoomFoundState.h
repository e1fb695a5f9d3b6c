#pragma once

#include "domain/gamesetup/gamesplayclient/GamesPlayClientAsyncState.h"

namespace Norvane::Domain::GameSetup::GamesPlayClient {

/// The player takes his seat in the found room, and waits there for the others.
class GamesPlayRoomFoundState final : public GamesPlayClientAsyncState {
public:
    explicit GamesPlayRoomFoundState(GamesPlayClient& client)
        : GamesPlayClientAsyncState(client, EGameClientState::RoomFound)
    {
    }
    Base::Task<> OnEnter() override;
    Base::Task<> OnExit() override;
    Base::Task<> LeaveCurrentRoom(std::optional<int> timeout) override;
    Base::Task<> OnRoomDisposed(Room::RoomDestroyData data) override;

private:
    Base::Task<> JoinFoundRoom();

    Base::Disposable roomEntries_;
};

}  // namespace Norvane::Domain::GameSetup::GamesPlayClient
