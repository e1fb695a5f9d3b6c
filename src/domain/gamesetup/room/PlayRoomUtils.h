#pragma once

#include "domain/gamesetup/table/TableModel.h"

/// Finds a player's tables among a room's. Null means that there is none.
namespace Norvane::Domain::GameSetup::Room::Utils::PlayRoomUtils {

using Tables = std::vector<Table::TableModel>;

/// The first table that has not ended where the player sits, or has a seat held for him, and is not inactive.
const Table::TableModel* FindPlayerActiveTable(const QString& playerId, const Tables& tables);

/// The last table where the player sits and is not inactive. A seat held for him does not count.
const Table::TableModel* FindLastPlayerTable(const QString& playerId, const Tables& tables);

/// All tables with a seat that the player has or that is held for him.
std::vector<const Table::TableModel*> FindPlayerTablesById(const QString& playerId, const Tables& tables);

/// The last of the player's tables in that state.
const Table::TableModel* FindLastTableByState(const QString& playerId, const Tables& tables, Table::ETableState state);

/// The last of the player's tables, when it is not his only one and still waits.
const Table::TableModel* GetRematchTable(const QString& playerId, const Tables& tables);

/// The first seat that nobody has and that is held for nobody.
const Player::Seat* GetFirstFreeSeat(const Table::TableModel& table);

}  // namespace Norvane::Domain::GameSetup::Room::Utils::PlayRoomUtils
