#pragma once

#include "domain/gamesetup/game/CurrentPlayState.h"
#include "domain/gamesetup/gamesplayclient/IGamesPlayClient.h"
#include "domain/gamesetup/statemachine/AsyncState.h"

namespace Norvane::Domain::GameSetup::GamesPlayClient {

class GamesPlayClient;

/// What the client does depends on its state. What a state does not provide throws a NotImplementedInStateException,
/// and the client has an answer of its own.
class GamesPlayClientAsyncState : public StateMachine::AsyncState {
public:
    GamesPlayClientAsyncState(GamesPlayClient& client, EGameClientState state);
    QString Kind() const override { return QStringLiteral("PlayClient State"); }

    virtual Base::Task<> FindRoom(ActiveRoomProtocol::RoomSearchArgs args, std::optional<int> timeout);
    virtual Base::Task<> CancelSearch(QString poolId);
    virtual Base::Task<> LeaveCurrentRoom(std::optional<int> timeout);
    virtual Base::Task<Room::RoomModel> CreateRoom(ActiveRoomProtocol::CreateRoomArgs args, std::optional<int> timeout);
    virtual Base::Task<> Invite(ActiveRoomProtocol::InvitePlayerArgs args, std::optional<int> timeout);
    virtual Base::Task<> RematchRoom(ActiveRoomProtocol::RematchArgs args, std::optional<int> timeout);
    virtual Base::Task<> AcceptInvite(Room::ActionRoomModel roomModel, ActiveRoomProtocol::JoinRoomArgs args,
                                      std::optional<int> timeout);
    virtual Base::Task<> ReconnectToRoom(Game::CurrentPlayState playState);

    virtual Base::Task<> OnConnectionLost();
    virtual Base::Task<> OnConnectionRestored();
    virtual Base::Task<> OnRoomFound(Room::RoomModel roomModel);
    /// The client is in that room no more.
    virtual Base::Task<> OnRoomDisposed(Room::RoomDestroyData data);

protected:
    [[noreturn]] void ThrowNotImplemented() const;

    GamesPlayClient& gamesPlayClient;
};

}  // namespace Norvane::Domain::GameSetup::GamesPlayClient
