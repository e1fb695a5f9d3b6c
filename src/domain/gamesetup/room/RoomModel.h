/*
 * Defines the states of a room, the reasons for its end and the records that carry both. The room
 * states act on these values: the optional ones may be missing, and the handlers have a path for
 * that.
 */
#pragma once

#include "domain/gamesetup/table/TableModel.h"

namespace Norvane::Domain::GameSetup::Room {

enum class ERoomState { Init, Waiting, Ready, Finalize, Desync, Rematch, Any };
// The last text is not always the name in small letters: Finalize has "fin".
NORVANE_ENUM(ERoomState, {ERoomState::Init, "Init", "init"}, {ERoomState::Waiting, "Waiting", "waiting"},
             {ERoomState::Ready, "Ready", "ready"}, {ERoomState::Finalize, "Finalize", "fin"},
             {ERoomState::Desync, "Desync", "desync"}, {ERoomState::Rematch, "Rematch", "rematch"},
             {ERoomState::Any, "Any", "any"})

enum class RoomDestroyReason {
    // Given when the entry of the init state ends in a timeout.
    ActionTimeout,
    UnsupportedOperation,
    LeaveRoom,
    RoomNoActivePlayers,
    NoLongerInRoom,
    // The waiting state passes on this reason as it is, and turns all others into Error.
    WaitingTimeout,
    Error
};
NORVANE_ENUM(RoomDestroyReason, {RoomDestroyReason::ActionTimeout, "ActionTimeout", "actionTimeout"},
             {RoomDestroyReason::UnsupportedOperation, "UnsupportedOperation", "unsupportedOp"},
             {RoomDestroyReason::LeaveRoom, "LeaveRoom", "leaveRoom"},
             {RoomDestroyReason::RoomNoActivePlayers, "RoomNoActivePlayers", "roomNoActivePlayers"},
             {RoomDestroyReason::NoLongerInRoom, "NoLongerInRoom", "noLongerInRoom"},
             {RoomDestroyReason::WaitingTimeout, "WaitingTimeout", "wtimeout"},
             {RoomDestroyReason::Error, "Error", "error"})

/// A room as the server tells it. Its id is also the name of its namespace.
struct RoomModel {
    QString id;
    RoomSettings settings;
    // If it is missing, the init state asks for no further state and the room stays there.
    std::optional<ERoomState> state;
    // The order matters: after a rematch request the ready state opens the last table.
    std::vector<Table::TableModel> tables;  ///< the last is the newest
    QString poolId;
    std::vector<QString> blocklist;
    NORVANE_RECORD(RoomModel, id, settings, state, tables, poolId, blocklist)
};

/// What the client needs to make a room object.
struct ActionRoomModel {
    QString id;
    RoomType type = RoomType::SinglePlayer;
    NORVANE_RECORD(ActionRoomModel, id, type)
};

struct RoomDestroyData {
    QString id;
    // A missing reason is handled like Error by the waiting state.
    std::optional<RoomDestroyReason> reason;
    NORVANE_RECORD(RoomDestroyData, id, reason)
};

}  // namespace Norvane::Domain::GameSetup::Room
