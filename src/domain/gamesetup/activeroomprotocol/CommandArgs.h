/*
 * Plain records of what goes out with the room commands, all built on one base that holds the
 * answer's id.
 */
#pragma once

#include "base/json/Record.h"

#include <QString>

#include <optional>

namespace Norvane::Domain::GameSetup {

/// What every room command carries: the answer comes as an event named by this id.
struct BaseCmdArgs {
    // The 0 is only a start: RequestWithCmdAck writes its own number under this name before it
    // sends.
    int cid = 0;
    NORVANE_RECORD(BaseCmdArgs, cid)
};

}  // namespace Norvane::Domain::GameSetup

/// The commands of a room's namespace.
namespace Norvane::Domain::GameSetup::ActiveRoomProtocol {

// Each field is named again in the macro, so a new one has to be added in both places.
struct JoinRoomArgs : BaseCmdArgs {
    int seatId = 0;
    QString tableId;
    QString roomCode;
    // Without a value it says nothing at all, which is not the same as false.
    std::optional<bool> inviteAccepted;
    std::optional<int> buyInAmount;
    std::optional<bool> isAutoTopUpEnabled;
    NORVANE_RECORD_OF(BaseCmdArgs, JoinRoomArgs, seatId, tableId, roomCode, inviteAccepted, buyInAmount,
                      isAutoTopUpEnabled)
};

struct LeaveRoomArgs : BaseCmdArgs {
    QString currentClientRoomStateName;
    QString currentClientTableStateName;
    std::optional<bool> onlyLeaveTable;
    NORVANE_RECORD_OF(BaseCmdArgs, LeaveRoomArgs, currentClientRoomStateName, currentClientTableStateName,
                      onlyLeaveTable)
};

// Adds nothing to the id; a type of its own keeps the command apart from the others.
struct PlayerReadyArgs : BaseCmdArgs {};

struct RematchArgs : BaseCmdArgs {};

struct InvitePlayerArgs : BaseCmdArgs {
    QString playerId;
    int seatId = 0;
    NORVANE_RECORD_OF(BaseCmdArgs, InvitePlayerArgs, playerId, seatId)
};

struct InviteCancelArgs : BaseCmdArgs {
    int seatId = 0;
    NORVANE_RECORD_OF(BaseCmdArgs, InviteCancelArgs, seatId)
};

}  // namespace Norvane::Domain::GameSetup::ActiveRoomProtocol
