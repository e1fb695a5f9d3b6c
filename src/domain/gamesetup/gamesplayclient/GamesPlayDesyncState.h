/*
 * Keeps cancelling, leaving and reconnecting possible while the connection is down. Operations
 * that are not overridden, such as FindRoom and CreateRoom, still throw the base's exception.
 */
#pragma once

#include "domain/gamesetup/gamesplayclient/GamesPlayClientAsyncState.h"

namespace Norvane::Domain::GameSetup::GamesPlayClient {

/// The connection was lost. When it is back, the server says where the player is.
class GamesPlayDesyncState final : public GamesPlayClientAsyncState {
public:
    explicit GamesPlayDesyncState(GamesPlayClient& client) : GamesPlayClientAsyncState(client, EGameClientState::Desync)
    {
    }
    Base::Task<> CancelSearch(QString poolId) override;
    Base::Task<> LeaveCurrentRoom(std::optional<int> timeout) override;
    Base::Task<> ReconnectToRoom(Game::CurrentPlayState playState) override;
    Base::Task<> OnConnectionLost() override;
    Base::Task<> OnConnectionRestored() override;

private:
    // Lets its exceptions through; OnConnectionRestored decides whether to ask again.
    Base::Task<> Resynchronise();
    Base::Task<> LeaveForHome(std::shared_ptr<Room::ClientGameRoom> room,
                              std::optional<Room::RoomDestroyReason> reason);
};

}  // namespace Norvane::Domain::GameSetup::GamesPlayClient
