/*
 * Ends a room whose match is over. Both ways of leaving just dispose the room, while a destroy
 * message is ignored as long as the player still has the result or his rematch table open.
 */
#include "domain/gamesetup/room/RoomFinalizedState.h"

#include "domain/gamesetup/room/ClientGameRoom.h"

namespace Norvane::Domain::GameSetup::Room {

Base::Task<> RoomFinalizedState::Leave(std::optional<int>) { return clientGameRoom.Dispose(); }

Base::Task<> RoomFinalizedState::LeaveGame(std::optional<int>) { return clientGameRoom.Dispose(); }

Base::Task<> RoomFinalizedState::OnRoomDestroy(std::optional<RoomDestroyReason>)
{
    if (const auto table = clientGameRoom.PlayersTable()) {
        const auto& rematchTable = clientGameRoom.rematchTable;
        const bool isOfRematch = rematchTable && rematchTable->Id() == table->Id();
        // With no rematch table, or with one of the same id, an ended table counts as a result on
        // view. If the rematch table has another id, both flags are false and the room goes.
        const bool looksAtResult = (!rematchTable || isOfRematch) && table->IsInState(Table::ETableState::Ended);
        const bool awaitsRematch = isOfRematch && table->IsInState(Table::ETableState::Waiting);
        if ((looksAtResult || awaitsRematch) && clientGameRoom.IsTableOrSummaryOpen()) {
            Base::Log::Warning(QStringLiteral("Ignore room destroy"));
            co_return;
        }
    }
    clientGameRoom.DisposeInPlace();
    co_await clientGameRoom.GoToHome();
}

}  // namespace Norvane::Domain::GameSetup::Room
