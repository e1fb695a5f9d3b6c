/*
 * Brings a matchmaking player to the domino screen when his game runs and he looks elsewhere, and
 * leaves a missing game alone during a bots-only rematch whose table or summary is open.
 */
#include "domain/gamesetup/room/MmReadyState.h"

#include "domain/gamesetup/room/ClientGameRoom.h"

#include <algorithm>

namespace Norvane::Domain::GameSetup::Room {

Base::Task<> MmReadyState::OnGameRuns()
{
    co_await RoomReadyState::OnGameRuns();
    // The room may have ended while the base step was awaited, so this is asked afterwards.
    if (!clientGameRoom.IsDisposed() && !clientGameRoom.IsTableOrSummaryOpen())
        co_await clientGameRoom.GoToDomino();
}

/// Against bots the match summary starts the next game itself.
Base::Task<> MmReadyState::OnGameIsMissing(Table::TableModel table)
{
    if (!IsRematchAgainstBots() || !clientGameRoom.IsTableOrSummaryOpen())
        co_await RoomReadyState::OnGameIsMissing(table);
}

// One empty seat, or another human in a seat, makes this false.
bool MmReadyState::IsRematchAgainstBots() const
{
    const auto& rematchTable = clientGameRoom.rematchTable;
    if (!rematchTable)
        return false;
    const auto& seats = rematchTable->GetModel().seats;
    return std::all_of(seats.begin(), seats.end(), [this](const Player::Seat& seat) {
        return seat.player && (seat.player->isBot || seat.player->id == clientGameRoom.PlayerId());
    });
}

}  // namespace Norvane::Domain::GameSetup::Room
