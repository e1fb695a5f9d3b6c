/*
 * Holds the default answers of the room states and two shared ways to end a room. A request or
 * event that a state does not override throws NotImplementedInStateException. These defaults are
 * not coroutines, so the exception leaves the call itself and not the awaited task; a caller that
 * wants to catch it must have the call inside its try block too.
 */
#include "domain/gamesetup/room/RoomBaseAsyncState.h"

#include "base/exceptions/ConnectionExceptions.h"
#include "base/json/EnumUtils.h"
#include "domain/gamesetup/room/ClientGameRoom.h"
#include "domain/gamesetup/statemachine/StateMachineExceptions.h"
#include "domain/socketservice/SocketExceptions.h"

namespace Norvane::Domain::GameSetup::Room {

using StateMachine::NotImplementedInStateException;

RoomBaseAsyncState::RoomBaseAsyncState(ClientGameRoom& room, ERoomState state)
    : AsyncState(Base::EnumUtils::EnumToString(state), 0), clientGameRoom(room)
{
}

Base::Task<Base::JsonValue> RoomBaseAsyncState::Join(ActiveRoomProtocol::JoinRoomArgs)
{
    throw NotImplementedInStateException();
}
Base::Task<> RoomBaseAsyncState::Rematch(ActiveRoomProtocol::RematchArgs, std::optional<int>)
{
    throw NotImplementedInStateException();
}
Base::Task<> RoomBaseAsyncState::Leave(std::optional<int>) { throw NotImplementedInStateException(); }
Base::Task<> RoomBaseAsyncState::LeaveGame(std::optional<int>) { throw NotImplementedInStateException(); }
Base::Task<> RoomBaseAsyncState::StartGame()
{
    throw NotImplementedInStateException(QStringLiteral("Not implemented in ") + stateName);
}
Base::Task<> RoomBaseAsyncState::Invite(ActiveRoomProtocol::InvitePlayerArgs, std::optional<int>)
{
    throw NotImplementedInStateException();
}
Base::Task<> RoomBaseAsyncState::AcceptInvite(ActiveRoomProtocol::JoinRoomArgs, std::optional<int>)
{
    throw NotImplementedInStateException();
}
Base::Task<> RoomBaseAsyncState::CancelInvite(ActiveRoomProtocol::InviteCancelArgs, std::optional<int>)
{
    throw NotImplementedInStateException();
}
Base::Task<> RoomBaseAsyncState::HandleMyTableUpdate(Table::TableModel) { throw NotImplementedInStateException(); }
Base::Task<> RoomBaseAsyncState::OnRoomDestroy(std::optional<RoomDestroyReason>)
{
    throw NotImplementedInStateException();
}
Base::Task<> RoomBaseAsyncState::OnConnectionRestored() { throw NotImplementedInStateException(); }

Base::Task<> RoomBaseAsyncState::GoHomeOnTimeout(Base::Task<> step)
{
    // Other exceptions pass through to the caller and leave the room as it is. The clean-up stands
    // behind the try block because C++ allows no co_await inside a catch handler.
    try {
        co_await step;
        co_return;
    } catch (const Base::TimeoutException&) {
    }
    // The step may itself be part of a room message, and Dispose would then wait for the very
    // message that waits for it.
    clientGameRoom.DisposeInPlace(RoomDestroyReason::ActionTimeout);
    co_await clientGameRoom.GoToHome();
}

Base::Task<> RoomBaseAsyncState::LeaveRoom(std::optional<int> timeout,
                                           std::optional<RoomDestroyReason> reasonWhenAnswered)
{
    // An answer ends the room with the given reason; an ApplicationException is logged and ends it
    // without one. Other failures are kept in refusal and thrown again after the disposal. A
    // duplicated request goes straight back to the caller and skips the disposal.
    std::optional<RoomDestroyReason> reason;
    std::exception_ptr refusal;
    try {
        co_await clientGameRoom.SendLeaveMessage(timeout);
        reason = reasonWhenAnswered;
    } catch (const SocketService::DuplicatedRpcSocketServiceException&) {
        throw;  // the player is leaving already
    } catch (const Base::ApplicationException& error) {
        Base::Log::Warning(QStringLiteral("Leaving in state %1 got no answer: %2").arg(stateName, error.Message()));
    } catch (...) {
        if (!clientGameRoom.IsDisposed())  // else the server was quicker to end it
            refusal = std::current_exception();
    }
    // This comes before the rethrow, so that the room ends even when the caller gets an exception.
    co_await clientGameRoom.Dispose(reason);
    if (refusal)
        std::rethrow_exception(refusal);
}

}  // namespace Norvane::Domain::GameSetup::Room
