/*
 * Connects the room on entry, subscribes it to messages and asks for the state that its model
 * names. If the entry fails, the error handler either disposes the room and goes home or leaves it
 * for a later connection. Both share a count of connection losses, taken before connecting.
 */
#include "domain/gamesetup/room/RoomInitState.h"

#include "base/exceptions/ConnectionExceptions.h"
#include "domain/gamesetup/room/ClientGameRoom.h"

namespace Norvane::Domain::GameSetup::Room {

namespace {

/// How long the news that the whole connection is lost may come after the room's own.
constexpr Base::Milliseconds connectionLostDelay{1000};

bool IsTimeout(const std::exception_ptr& error)
{
    try {
        std::rethrow_exception(error);
    } catch (const Base::TimeoutException&) {
        return true;
    } catch (...) {
        return false;
    }
}

}  // namespace

Base::Task<> RoomInitState::OnEnter()
{
    lossesBefore_ = clientGameRoom.ConnectionLosses();
    co_await clientGameRoom.ConnectToServer();
    clientGameRoom.SubscribeForProtocolMessages();
    // Without a reconnection, the waiting state's Join makes this subscription.
    if (clientGameRoom.reconnecting)
        clientGameRoom.SubscribeForEvents();
    const auto state = clientGameRoom.GetModel().state;
    try {
        if (state)
            co_await clientGameRoom.To(*state);
    } catch (const std::exception& error) {
        Base::Log::Warning(QStringLiteral("The room stays in its first state: ") + Base::Describe(error));
    }
    clientGameRoom.reconnecting = false;
}

Base::Task<> RoomInitState::OnError(std::exception_ptr error)
{
    if (IsTimeout(error)) {
        clientGameRoom.DisposeInPlace(RoomDestroyReason::ActionTimeout);
    } else {
        // The count may rise only after the failure is seen. With 2 losses at entry, 3 after this
        // delay keeps the room, and 2 disposes it.
        co_await clientGameRoom.Clock().Delay(connectionLostDelay);
        if (clientGameRoom.ConnectionLosses() != lossesBefore_)
            co_return;  // the room connects anew when the connection is restored
        clientGameRoom.DisposeInPlace();
    }
    co_await clientGameRoom.GoToHome();
}

}  // namespace Norvane::Domain::GameSetup::Room
