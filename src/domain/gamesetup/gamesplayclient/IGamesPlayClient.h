#pragma once

#include "domain/gamesetup/createroomprotocol/CreateRoomArgs.h"
#include "domain/gamesetup/gamesplayclient/ActiveClientModel.h"
#include "domain/gamesetup/room/IClientGameRoom.h"

namespace Norvane::Domain::GameSetup::GamesPlayClient {

enum class EGameClientState { Idle, Searching, RoomFound, Active, Desync };
NORVANE_ENUM(EGameClientState, {EGameClientState::Idle, "Idle", "idle"},
             {EGameClientState::Searching, "Searching", "searching"},
             {EGameClientState::RoomFound, "RoomFound", "roomFound"}, {EGameClientState::Active, "Active", "active"},
             {EGameClientState::Desync, "Desync", "desync"})

/// The player's place in one game's online play. Screens read it and use the requests here; searching, leaving and
/// duels go through the IGamesPlayClientService.
class IGamesPlayClient {
public:
    virtual ~IGamesPlayClient() = default;

    virtual EGameClientState CurrentState() const = 0;
    /// Null when the player is in no room.
    virtual std::shared_ptr<Room::IClientGameRoom> CurrentRoom() const = 0;
    virtual const ActiveClientModel& GetActiveClientModel() const = 0;

    virtual Base::Task<> RematchRoom(ActiveRoomProtocol::RematchArgs args, std::optional<int> timeoutMs) = 0;
    virtual Base::Task<> Invite(ActiveRoomProtocol::InvitePlayerArgs args, std::optional<int> timeoutMs) = 0;
    virtual Base::Task<> CancelInvite(Room::ActionRoomModel roomModel, ActiveRoomProtocol::InviteCancelArgs args,
                                      std::optional<int> timeoutMs) = 0;

    virtual Base::Observable<Room::RoomModel> OnRoomUpdate() const = 0;
    virtual Base::Observable<Table::TableModel> OnCurrentTableUpdate() const = 0;
};

}  // namespace Norvane::Domain::GameSetup::GamesPlayClient
