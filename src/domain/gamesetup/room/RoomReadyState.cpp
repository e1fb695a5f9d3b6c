/*
 * Brings the player to his table and gets its game running. Entry and table updates both lead to
 * StartGame or to the ready report, and isStarting keeps the two from doing it twice for one
 * table. A rematch or an update for another table replaces the open one, and the room object holds
 * the table that all methods look at.
 */
#include "domain/gamesetup/room/RoomReadyState.h"

#include "domain/gamesetup/room/ClientGameRoom.h"
#include "domain/gamesetup/room/PlayRoomUtils.h"

namespace Norvane::Domain::GameSetup::Room {

using Client::EClientGameState;
using Table::ETableState;

namespace {

// A disposed game counts like one that never began, so both lead to a new start.
bool HasNoGame(EClientGameState state)
{
    return state == EClientGameState::Initial || state == EClientGameState::Disposed;
}

}  // namespace

Base::Task<> RoomReadyState::OnEnter()
{
    const auto* found =
        Utils::PlayRoomUtils::FindLastPlayerTable(clientGameRoom.PlayerId(), clientGameRoom.GetModel().tables);
    // The copy lets the coroutines below work on a table of their own, whatever happens to the
    // model's list while they wait.
    const std::optional<Table::TableModel> myTable = found ? std::optional(*found) : std::nullopt;
    if (clientGameRoom.PlayersTable())
        co_await ReturnToTable(myTable);
    else if (myTable)
        co_await ComeToTable(*myTable);
}

/// The server may count a player as absent whose game still runs here: then there is no record of his table.
Base::Task<> RoomReadyState::ReturnToTable(std::optional<Table::TableModel> myTable)
{
    const auto table = clientGameRoom.PlayersTable();
    // The update goes first, so that the checks below see the table's newest state.
    if (myTable)
        co_await table->OnTableUpdate(*myTable);
    if (HasNoGame(table->GameState())) {
        if (myTable)
            co_await OnGameIsMissing(*myTable);
    } else if (table->GameState() != EClientGameState::Ready) {
        // Not awaited: the entry ends without waiting for the reload.
        table->GameService()->ReloadGame().Forget();
    } else if (!table->IsInState(ETableState::Ended)) {
        co_await OnGameRuns();
    }
}

Base::Task<> RoomReadyState::ComeToTable(Table::TableModel myTable)
{
    co_await clientGameRoom.OpenTable(myTable);
    // A waiting table has no game to show yet: the update that makes it ready starts it.
    if (myTable.state == ETableState::Ready || myTable.state == ETableState::Gameplay)
        co_await StartGame();
    else if (myTable.state == ETableState::Ended && clientGameRoom.reconnecting)
        co_await clientGameRoom.GoToMatchSummary();
}

Base::Task<> RoomReadyState::OnGameRuns()
{
    // The exchange sets the flag and gives its old value: the first call reports ready, and a
    // second one finds true and does nothing.
    if (std::exchange(isStarting, true))
        return Base::CompletedTask();
    return ReportReady();
}

Base::Task<> RoomReadyState::OnGameIsMissing(Table::TableModel table)
{
    if (table.state != ETableState::Ended)
        co_await StartGame();
}

Base::Task<> RoomReadyState::StartGame()
{
    if (isStarting)
        co_return;
    // Set before the first wait, so that an update arriving while the game starts does not start
    // it again.
    isStarting = true;
    try {
        co_await StartAndReport();
    } catch (...) {
        // Cleared on failure, or else each later try would return at once.
        isStarting = false;
        throw;
    }
}

Base::Task<> RoomReadyState::StartAndReport()
{
    // The server hears that the player is ready only after the start has succeeded.
    co_await clientGameRoom.StartTableGame();
    co_await ReportReady();
}

Base::Task<> RoomReadyState::ReportReady() { return GoHomeOnTimeout(clientGameRoom.Sdk().Ready()); }

Base::Task<> RoomReadyState::HandleMyTableUpdate(Table::TableModel update)
{
    co_await FollowTable(update);
    // Fetched after FollowTable, which may have put another table in place.
    const auto table = clientGameRoom.PlayersTable();
    const bool isPlayed = table->IsInState(ETableState::Ready) || table->IsInState(ETableState::Gameplay);
    if (isPlayed && HasNoGame(table->GameState()))
        co_await OnGameIsMissing(table->GetModel());
}

Base::Task<> RoomReadyState::FollowTable(Table::TableModel update)
{
    // With table "t1" open and an update for "t2", "t1" is disposed, "t2" is opened and then gets
    // the update.
    if (clientGameRoom.PlayersTable() && clientGameRoom.PlayersTable()->GetModel().id != update.id) {
        clientGameRoom.DisposeTable();
        // The flag was about the old table's game. Left true, it would stop the new table's game
        // from starting.
        isStarting = false;
    }
    if (!clientGameRoom.PlayersTable())
        co_await clientGameRoom.OpenTable(update);
    const auto table = clientGameRoom.PlayersTable();
    co_await table->OnTableUpdate(update);
}

Base::Task<> RoomReadyState::Rematch(ActiveRoomProtocol::RematchArgs args, std::optional<int> timeout)
{
    return GoHomeOnTimeout(OpenRematchTable(args, timeout));
}

Base::Task<> RoomReadyState::OpenRematchTable(ActiveRoomProtocol::RematchArgs args, std::optional<int> timeout)
{
    if (const auto table = clientGameRoom.PlayersTable())
        table->Dispose();
    co_await clientGameRoom.Sdk().Rematch(args, timeout);
    // With no table in the model there is nothing to open, and rematchTable stays as it was.
    if (clientGameRoom.GetModel().tables.empty())
        co_return;
    const Table::TableModel next = clientGameRoom.GetModel().tables.back();
    co_await clientGameRoom.OpenTable(next);
    // The finalized state compares this table's id with the open table's to decide whether to
    // ignore a destroy message.
    clientGameRoom.rematchTable = clientGameRoom.PlayersTable();
}

Base::Task<> RoomReadyState::Leave(std::optional<int> timeout) { return LeaveRoom(timeout, std::nullopt); }

Base::Task<> RoomReadyState::LeaveGame(std::optional<int> timeout)
{
    return LeaveRoom(timeout, RoomDestroyReason::LeaveRoom);
}

}  // namespace Norvane::Domain::GameSetup::Room
