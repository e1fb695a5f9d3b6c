/*
 * Takes the player into the room that the search has found, and gives the room up if that fails.
 * Entering the state creates the room from the found model, starts its state machine and joins
 * with the reserved seat; when the room enters Ready, the client moves on to Active. A disposed
 * room sends the client back to Searching or to Idle, depending on the reason.
 */
#include "domain/gamesetup/gamesplayclient/GamesPlayRoomFoundState.h"

#include "domain/gamesetup/gamesplayclient/GamesPlayClient.h"
#include "domain/gamesetup/room/RoomExceptions.h"

namespace Norvane::Domain::GameSetup::GamesPlayClient {

Base::Task<> GamesPlayRoomFoundState::OnEnter()
{
    // The exception is carried out of the handler because C++ allows no co_await inside a catch
    // block.
    std::exception_ptr failure;
    try {
        co_await JoinFoundRoom();
        co_return;
    } catch (...) {
        failure = std::current_exception();
    }
    Base::Log::Warning(stateName + QStringLiteral(" onRoomFound error: ") + Base::Describe(failure));
    // Read before GiveUpRoom, so that the toast and the way home do not depend on what the model
    // holds afterwards.
    const auto room = gamesPlayClient.Model().currentRoom;
    co_await gamesPlayClient.GiveUpRoom();
    if (room) {
        room->ShowSomethingWentWrongToast();
        co_await room->GoToHome();
    }
}

Base::Task<> GamesPlayRoomFoundState::JoinFoundRoom()
{
    const Room::RoomModel found = *gamesPlayClient.Model().foundRoomModel;
    const auto room = gamesPlayClient.CreateGameRoom({found.id, found.settings.type});
    co_await room->StartStateMachine();
    // Subscribed ahead of Join, so that a Ready entered while the join is still running is not
    // missed.
    roomEntries_ = room->OnEnter().SafeSubscribe([&client = gamesPlayClient](Room::ERoomState state) {
        if (state == Room::ERoomState::Ready)
            client.To(EGameClientState::Active).Forget();
    });
    const ActiveRoomProtocol::JoinRoomArgs join = room->JoinArgsOfReservedSeat();
    co_await room->Join(join);
}

Base::Task<> GamesPlayRoomFoundState::OnExit()
{
    roomEntries_.Dispose();
    return Base::CompletedTask();
}

Base::Task<> GamesPlayRoomFoundState::LeaveCurrentRoom(std::optional<int> timeout)
{
    const auto room = gamesPlayClient.Model().currentRoom;
    if (!room)
        throw Room::RoomDestroyedException(QString(), QStringLiteral("gamesPlayClient.currentRoom not found!"));
    co_await room->Leave(timeout);
}

Base::Task<> GamesPlayRoomFoundState::OnRoomDisposed(Room::RoomDestroyData data)
{
    // Nobody came: the server searches on by itself.
    const bool searchGoesOn = data.reason == Room::RoomDestroyReason::WaitingTimeout;
    return gamesPlayClient.To(searchGoesOn ? EGameClientState::Searching : EGameClientState::Idle);
}

}  // namespace Norvane::Domain::GameSetup::GamesPlayClient
