/*
 * Bridges a lost connection and decides afterwards where the player belongs. While it lasts,
 * leaving a room is only noted locally. Once the connection is back, Resynchronise compares the
 * server's player state with the room in the model and resumes, replaces or ends that room.
 * Timeouts may be tried again, another disconnection leaves the state waiting, and other failures
 * end the room and lead to Idle.
 */
#include "domain/gamesetup/gamesplayclient/GamesPlayDesyncState.h"

#include "domain/gamesetup/gamesplayclient/GamesPlayClient.h"
#include "domain/socketservice/SocketExceptions.h"

namespace Norvane::Domain::GameSetup::GamesPlayClient {

namespace {

constexpr int mostTries = 3;

}  // namespace

Base::Task<> GamesPlayDesyncState::CancelSearch(QString poolId)
{
    gamesPlayClient.Sdk().CancelSearch(poolId);
    return Base::CompletedTask();
}

/// The room hears of it when the connection is back.
Base::Task<> GamesPlayDesyncState::LeaveCurrentRoom(std::optional<int>)
{
    const auto room = gamesPlayClient.Model().currentRoom;
    if (!room)
        co_return;
    // Noted before the wait for Dispose, so that a connection restored meanwhile already finds the
    // id and Resynchronise can tell the server.
    gamesPlayClient.Model().leftRoomId = room->Id();
    co_await room->Dispose();
}

Base::Task<> GamesPlayDesyncState::ReconnectToRoom(Game::CurrentPlayState playState)
{
    return gamesPlayClient.ReturnToRoom(playState);
}

// Losing the connection once more changes nothing; without this override the base would throw.
Base::Task<> GamesPlayDesyncState::OnConnectionLost() { return Base::CompletedTask(); }

Base::Task<> GamesPlayDesyncState::OnConnectionRestored()
{
    // Held here for all tries, because the model may have let go of the room by the time the code
    // after the loop needs it.
    const auto room = gamesPlayClient.Model().currentRoom;
    // With a live room, timeouts of tries 1 and 2 lead to another try and the third gives up.
    // Without a room the first timeout is enough.
    for (int tries = 1;; ++tries) {
        try {
            co_await Resynchronise();
            co_return;
        } catch (const SocketService::DisconnectException& error) {
            Base::Log::Warning(QStringLiteral("The connection was lost again: ") + error.Message());
            co_return;  // it will be restored again
        } catch (const Base::TimeoutException& error) {
            Base::Log::Warning(stateName + QStringLiteral(" waits for the server: ") + error.Message());
            // After a breakdown everybody asks at once. A match is worth asking again, unless he has left it meanwhile.
            if (!room || room->IsDisposed() || tries == mostTries)
                break;
        } catch (const std::exception& error) {
            Base::Log::Warning(stateName + QStringLiteral(" OnConnectionRestored handler error: ") +
                               Base::Describe(error));
            break;
        }
    }
    // Stands behind the loop because co_await is not allowed inside a catch block.
    co_await LeaveForHome(room, std::nullopt);
}

Base::Task<> GamesPlayDesyncState::Resynchronise()
{
    const auto room = gamesPlayClient.Model().currentRoom;
    const Game::CurrentPlayState playState = co_await gamesPlayClient.GetPlayerState();
    const bool isInRoom = !playState.currentRoomId.isEmpty() && playState.gameName == gamesPlayClient.GameNameChannel();
    if (isInRoom && playState.currentRoomId == gamesPlayClient.Model().leftRoomId) {
        co_await gamesPlayClient.TellRoomThatPlayerLeft(playState.currentRoomId);
        co_await gamesPlayClient.To(EGameClientState::Idle);
    } else if (!isInRoom) {
        // Must be read before LeaveForHome, which disposes the room. Only a match that was Ready
        // and still alive counts as lost.
        const bool hasLostMatch = room && !room->IsDisposed() && room->GetModel().state == Room::ERoomState::Ready;
        co_await LeaveForHome(room, Room::RoomDestroyReason::NoLongerInRoom);
        if (hasLostMatch)
            room->TellWhetherSeatIsLost().Forget();
    } else if (!room || room->Id() != playState.currentRoomId) {
        // The server names another room than the one held here, so the old one ends before the
        // player is taken to the new one.
        if (room)
            co_await room->Dispose();
        co_await gamesPlayClient.ReturnToRoom(playState);
    } else if (room->IsDisposed()) {
        // The room is the right one but already ending here, so its end is awaited instead of
        // reviving it.
        co_await room->PendingDestroy();
        co_await LeaveForHome(room, std::nullopt);
    } else {
        room->OnConnectionRestored();
        co_await gamesPlayClient.To(EGameClientState::Active);
    }
}

// The room may be null, which leaves only the change to Idle. The shared pointer keeps it alive
// when Idle resets the model.
Base::Task<> GamesPlayDesyncState::LeaveForHome(std::shared_ptr<Room::ClientGameRoom> room,
                                                std::optional<Room::RoomDestroyReason> reason)
{
    if (room) {
        co_await room->Dispose(reason);
        co_await room->GoToHome();
    }
    co_await gamesPlayClient.To(EGameClientState::Idle);
}

}  // namespace Norvane::Domain::GameSetup::GamesPlayClient
