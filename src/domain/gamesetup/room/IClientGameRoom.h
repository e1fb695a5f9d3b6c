#pragma once

#include "domain/gamesetup/activeroomprotocol/CommandArgs.h"
#include "domain/gamesetup/table/IClientGameTable.h"
#include "domain/generic/ForceDisconnect.h"

namespace Norvane::Domain::GameSetup::Room {

/// The table and the seat that are held for the player.
struct ReservedSeatData {
    Table::TableModel table;
    Player::Seat seat;
};

/// The online room that the player is in.
///
/// Requests wait until the room has finished changing its state, and then depend on that state. A time-out is in
/// milliseconds; without one it is 30000.
class IClientGameRoom {
public:
    virtual ~IClientGameRoom() = default;

    virtual const QString& Id() const = 0;
    virtual RoomType Type() const = 0;
    virtual const RoomModel& GetModel() const = 0;
    virtual ERoomState CurrentState() const = 0;
    /// Null while the player has none.
    virtual std::shared_ptr<Table::IClientGameTable> CurrentTable() const = 0;
    virtual std::optional<ReservedSeatData> GetActiveTableReservedSeat() const = 0;

    /// Starts the table's game, once, and reports the player ready. Only a ready room can. Does not wait: the room
    /// itself may be on its way to this table.
    virtual Base::Task<> StartGame() = 0;
    virtual Base::Task<RoomModel> Join(ActiveRoomProtocol::JoinRoomArgs args) = 0;
    virtual Base::Task<> Rematch(ActiveRoomProtocol::RematchArgs args, std::optional<int> timeoutMs) = 0;
    virtual Base::Task<> Leave(std::optional<int> timeoutMs) = 0;
    virtual Base::Task<> LeaveGame(std::optional<int> timeoutMs) = 0;
    virtual Base::Task<> Invite(ActiveRoomProtocol::InvitePlayerArgs args, std::optional<int> timeoutMs) = 0;
    virtual Base::Task<> AcceptInvite(ActiveRoomProtocol::JoinRoomArgs args, std::optional<int> timeoutMs) = 0;
    virtual Base::Task<> CancelInvite(ActiveRoomProtocol::InviteCancelArgs args, std::optional<int> timeoutMs) = 0;

    virtual Base::Observable<Base::Pair<ERoomState>> OnTransition() const = 0;
    virtual Base::Observable<ERoomState> OnEnter() const = 0;
    virtual Base::Observable<RoomDestroyData> OnDispose() const = 0;
    virtual Base::Observable<Generic::ForceDisconnect> OnForceDisconnect() const = 0;
    virtual Base::Observable<RoomModel> OnRoomModelUpdate() const = 0;
    virtual Base::Observable<Table::TableModel> OnCurrentTableUpdate() const = 0;
};

}  // namespace Norvane::Domain::GameSetup::Room
