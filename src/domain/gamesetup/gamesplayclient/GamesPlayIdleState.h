#pragma once

#include "domain/gamesetup/gamesplayclient/GamesPlayClientAsyncState.h"

namespace Norvane::Domain::GameSetup::GamesPlayClient {

/// The player does nothing online: everything can begin here.
class GamesPlayIdleState final : public GamesPlayClientAsyncState {
public:
    explicit GamesPlayIdleState(GamesPlayClient& client) : GamesPlayClientAsyncState(client, EGameClientState::Idle) {}
    Base::Task<> OnEnter() override;
    Base::Task<> FindRoom(ActiveRoomProtocol::RoomSearchArgs args, std::optional<int> timeout) override;
    /// The server has not answered the search yet.
    Base::Task<> CancelSearch(QString poolId) override;
    Base::Task<Room::RoomModel> CreateRoom(ActiveRoomProtocol::CreateRoomArgs args,
                                           std::optional<int> timeout) override;
    Base::Task<> AcceptInvite(Room::ActionRoomModel roomModel, ActiveRoomProtocol::JoinRoomArgs args,
                              std::optional<int> timeout) override;
    Base::Task<> ReconnectToRoom(Game::CurrentPlayState playState) override;

private:
    /// One that was cancelled meanwhile ends quietly.
    Base::Task<> Search(ActiveRoomProtocol::RoomSearchArgs args, std::optional<int> timeout, int cancellations);
    Base::Task<Room::RoomModel> CreateAndJoin(ActiveRoomProtocol::CreateRoomArgs args, std::optional<int> timeout);

    int cancellations_ = 0;
};

}  // namespace Norvane::Domain::GameSetup::GamesPlayClient
