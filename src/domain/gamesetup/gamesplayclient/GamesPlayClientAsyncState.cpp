/*
 * Supplies the fallback behaviour of a client state: each operation and event here throws a
 * NotImplementedInStateException unless a concrete state overrides it. None of these defaults is a
 * coroutine, so the exception leaves the call itself and no task comes back; a caller has to guard
 * the call as well as the await. A state thus takes part only in what it overrides.
 */
#include "domain/gamesetup/gamesplayclient/GamesPlayClientAsyncState.h"

#include "base/json/EnumUtils.h"
#include "domain/gamesetup/statemachine/StateMachineExceptions.h"

namespace Norvane::Domain::GameSetup::GamesPlayClient {

// The name of the enum value becomes stateName, which the exception's text and the log lines of
// states quote. The client is held by reference, so it must outlive its states.
GamesPlayClientAsyncState::GamesPlayClientAsyncState(GamesPlayClient& client, EGameClientState state)
    : AsyncState(Base::EnumUtils::EnumToString(state), 0), gamesPlayClient(client)
{
}

// Does not return, which is why the defaults below need no return statement, even the one with a
// RoomModel as its result.
void GamesPlayClientAsyncState::ThrowNotImplemented() const
{
    throw StateMachine::NotImplementedInStateException(QStringLiteral("Not implemented in ") + stateName);
}

Base::Task<> GamesPlayClientAsyncState::FindRoom(ActiveRoomProtocol::RoomSearchArgs, std::optional<int>)
{
    ThrowNotImplemented();
}
Base::Task<> GamesPlayClientAsyncState::CancelSearch(QString) { ThrowNotImplemented(); }
Base::Task<> GamesPlayClientAsyncState::LeaveCurrentRoom(std::optional<int>) { ThrowNotImplemented(); }
Base::Task<Room::RoomModel> GamesPlayClientAsyncState::CreateRoom(ActiveRoomProtocol::CreateRoomArgs,
                                                                  std::optional<int>)
{
    ThrowNotImplemented();
}
Base::Task<> GamesPlayClientAsyncState::Invite(ActiveRoomProtocol::InvitePlayerArgs, std::optional<int>)
{
    ThrowNotImplemented();
}
Base::Task<> GamesPlayClientAsyncState::RematchRoom(ActiveRoomProtocol::RematchArgs, std::optional<int>)
{
    ThrowNotImplemented();
}
Base::Task<> GamesPlayClientAsyncState::AcceptInvite(Room::ActionRoomModel, ActiveRoomProtocol::JoinRoomArgs,
                                                     std::optional<int>)
{
    ThrowNotImplemented();
}
Base::Task<> GamesPlayClientAsyncState::ReconnectToRoom(Game::CurrentPlayState) { ThrowNotImplemented(); }
Base::Task<> GamesPlayClientAsyncState::OnConnectionLost() { ThrowNotImplemented(); }
Base::Task<> GamesPlayClientAsyncState::OnConnectionRestored() { ThrowNotImplemented(); }
Base::Task<> GamesPlayClientAsyncState::OnRoomFound(Room::RoomModel) { ThrowNotImplemented(); }
Base::Task<> GamesPlayClientAsyncState::OnRoomDisposed(Room::RoomDestroyData) { ThrowNotImplemented(); }

}  // namespace Norvane::Domain::GameSetup::GamesPlayClient
