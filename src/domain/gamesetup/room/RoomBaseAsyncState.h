#pragma once

#include "domain/gamesetup/activeroomprotocol/CommandArgs.h"
#include "domain/gamesetup/room/RoomModel.h"
#include "domain/gamesetup/statemachine/AsyncState.h"

#include "base/json/Json.h"

namespace Norvane::Domain::GameSetup::Room {

class ClientGameRoom;

/// What a room does depends on its state. What a state does not provide throws a NotImplementedInStateException, and
/// the room has an answer of its own.
class RoomBaseAsyncState : public StateMachine::AsyncState {
public:
    RoomBaseAsyncState(ClientGameRoom& room, ERoomState state);
    QString Kind() const override { return QStringLiteral("Room State"); }

    /// Ends with the room record of the server's answer; null when the room has begun without one.
    virtual Base::Task<Base::JsonValue> Join(ActiveRoomProtocol::JoinRoomArgs args);
    virtual Base::Task<> Rematch(ActiveRoomProtocol::RematchArgs args, std::optional<int> timeout);
    virtual Base::Task<> Leave(std::optional<int> timeout);
    virtual Base::Task<> LeaveGame(std::optional<int> timeout);
    virtual Base::Task<> StartGame();
    virtual Base::Task<> Invite(ActiveRoomProtocol::InvitePlayerArgs args, std::optional<int> timeout);
    virtual Base::Task<> AcceptInvite(ActiveRoomProtocol::JoinRoomArgs args, std::optional<int> timeout);
    virtual Base::Task<> CancelInvite(ActiveRoomProtocol::InviteCancelArgs args, std::optional<int> timeout);

    /// The player's table has changed; the room's record knows it already.
    virtual Base::Task<> HandleMyTableUpdate(Table::TableModel update);
    virtual Base::Task<> OnRoomDestroy(std::optional<RoomDestroyReason> reason);
    virtual Base::Task<> OnConnectionRestored();

protected:
    /// When no answer comes to the step's command, the room ends and the player goes home.
    Base::Task<> GoHomeOnTimeout(Base::Task<> step);
    /// Tells the server, and ends the room whether it answers or not.
    Base::Task<> LeaveRoom(std::optional<int> timeout, std::optional<RoomDestroyReason> reasonWhenAnswered);

    ClientGameRoom& clientGameRoom;
};

}  // namespace Norvane::Domain::GameSetup::Room
