#pragma once

#include "base/time/Clock.h"
#include "domain/gamesetup/GamesPlayNamespaceClient.h"
#include "domain/gamesetup/activeroomprotocol/CommandArgs.h"
#include "domain/gamesetup/room/RoomModel.h"
#include "domain/socketservice/ISocketService.h"

namespace Norvane::Domain::GameSetup::Room {

/// The client of one room's namespace. Room records come as the server sent them, which may be in part.
class GameRoomSdk : public GamesPlayNamespaceClient {
public:
    GameRoomSdk(std::shared_ptr<SocketService::ISocketService> socketService, std::shared_ptr<Base::Clock> clock,
                QString roomId);

    /// Opens the room's namespace, anew if need be, and ends when the room has let the player in. Fails with a
    /// TimeoutException, or with a RoomConnectionRejectedException when the room refuses or the connection drops.
    Base::Task<RoomModel> ConnectToGameRoom();
    Base::Task<Base::JsonValue> Connect();

    Base::Task<Base::JsonValue> Join(ActiveRoomProtocol::JoinRoomArgs args);
    Base::Task<> Ready();
    Base::Task<> Rematch(ActiveRoomProtocol::RematchArgs args, std::optional<int> timeoutMs);
    Base::Task<> Leave(ActiveRoomProtocol::LeaveRoomArgs args, std::optional<int> timeoutMs);
    Base::Task<> Invite(ActiveRoomProtocol::InvitePlayerArgs args, std::optional<int> timeoutMs);
    Base::Task<> CancelInvite(ActiveRoomProtocol::InviteCancelArgs args);

private:
    std::shared_ptr<SocketService::ISocketService> socketService_;
    std::shared_ptr<Base::Clock> clock_;
    QString roomId_;
};

}  // namespace Norvane::Domain::GameSetup::Room
