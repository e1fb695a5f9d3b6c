/*
 * Enters the rematch phase by handing the player's last table to the table already open, or by
 * opening it. No game is started here, and without a table of the player nothing happens.
 */
#include "domain/gamesetup/room/RoomRematchState.h"

#include "domain/gamesetup/room/ClientGameRoom.h"
#include "domain/gamesetup/room/PlayRoomUtils.h"

namespace Norvane::Domain::GameSetup::Room {

Base::Task<> RoomRematchState::OnEnter()
{
    const auto* found =
        Utils::PlayRoomUtils::FindLastPlayerTable(clientGameRoom.PlayerId(), clientGameRoom.GetModel().tables);
    if (!found)
        co_return;
    const Table::TableModel myTable = *found;
    if (const auto table = clientGameRoom.PlayersTable()) {
        co_await table->OnTableUpdate(myTable);
        co_return;
    }
    co_await clientGameRoom.OpenTable(myTable);
    // Only a reconnection leads to the summary from here, whatever state the table is in.
    if (clientGameRoom.reconnecting)
        co_await clientGameRoom.GoToMatchSummary();
}

}  // namespace Norvane::Domain::GameSetup::Room
