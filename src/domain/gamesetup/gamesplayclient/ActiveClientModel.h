#pragma once

#include "domain/gamesetup/activeroomprotocol/CommandArgs.h"
#include "domain/gamesetup/activeroomprotocol/RoomSearchArgs.h"
#include "domain/gamesetup/room/RoomModel.h"
#include "domain/matchmaking/PoolStatistics.h"

#include <memory>

namespace Norvane::Domain::GameSetup::Room {
class ClientGameRoom;
}

namespace Norvane::Domain::GameSetup::GamesPlayClient {

/// The running search, or the last one.
struct RoomSearchModel : ActiveRoomProtocol::RoomSearchArgs {
    std::optional<Matchmaking::PoolStatistics> poolStats;
};

/// The invitation that is being accepted.
struct AcceptInviteModel {
    Room::ActionRoomModel roomModel;
    ActiveRoomProtocol::JoinRoomArgs args;
};

/// What the player is doing online.
struct ActiveClientModel {
    std::shared_ptr<Room::ClientGameRoom> currentRoom;
    std::optional<RoomSearchModel> roomSearchModel;
    std::optional<Room::RoomModel> foundRoomModel;
    std::optional<AcceptInviteModel> acceptInviteModel;
    QString leftRoomId;  ///< left without a connection: the server does not know yet
};

}  // namespace Norvane::Domain::GameSetup::GamesPlayClient
