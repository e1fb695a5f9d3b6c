/*
 * Serves a player who is in a room by handing his requests to the client's current room; if there
 * is none, they fail with RoomDestroyedException. Leaving also disposes of the client afterwards,
 * unless the player has gone on to something else meanwhile.
 */
#include "domain/gamesetup/gamesplayclient/GamesPlayActiveState.h"

#include "domain/gamesetup/gamesplayclient/GamesPlayClient.h"
#include "domain/gamesetup/room/RoomExceptions.h"

namespace Norvane::Domain::GameSetup::GamesPlayClient {

std::shared_ptr<Room::ClientGameRoom> GamesPlayActiveState::CurrentRoom() const
{
    const auto room = gamesPlayClient.Model().currentRoom;
    if (!room)
        throw Room::RoomDestroyedException(QString(), QStringLiteral("gamesPlayClient.currentRoom not found!"));
    return room;
}

/// A room that has ended never answers a player who leaves. Before the wait for it is over he may be in the next match.
bool GamesPlayActiveState::HasGoneOnFrom(const std::shared_ptr<Room::ClientGameRoom>& left) const
{
    const ActiveClientModel& model = gamesPlayClient.Model();
    if (model.currentRoom)
        return model.currentRoom != left;
    // With no room left, a search counts as going on only outside Active: the search that led into
    // the left room may still be in the model.
    return model.roomSearchModel && gamesPlayClient.CurrentState() != EGameClientState::Active;
}

Base::Task<> GamesPlayActiveState::LeaveCurrentRoom(std::optional<int> timeout)
{
    // Set up before CurrentRoom(), whose exception must also lead to the teardown. The room is
    // captured now because the model may hold another one later.
    const Base::Finally tearDown(*this, [this, left = gamesPlayClient.Model().currentRoom] {
        if (!HasGoneOnFrom(left))
            gamesPlayClient.Dispose().Forget();
    });
    const auto room = CurrentRoom();
    co_await room->Leave(timeout);
}

Base::Task<> GamesPlayActiveState::Invite(ActiveRoomProtocol::InvitePlayerArgs args, std::optional<int> timeout)
{
    const auto room = CurrentRoom();
    co_await room->Invite(args, timeout);
}

Base::Task<> GamesPlayActiveState::RematchRoom(ActiveRoomProtocol::RematchArgs args, std::optional<int> timeout)
{
    const auto room = CurrentRoom();
    co_await room->Rematch(args, timeout);
}

}  // namespace Norvane::Domain::GameSetup::GamesPlayClient
