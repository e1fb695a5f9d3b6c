/*
 * Opens the socket namespace of one room and sends the player's commands through it. Connect drops
 * an earlier namespace, puts the new one to use, and then waits twice: for the namespace to open
 * and for the room to let the player in. The commands turn their arguments into JSON and go out
 * through RequestWithCmdAck.
 */
#include "domain/gamesetup/room/GameRoomSdk.h"

#include "domain/gamesetup/activeroomprotocol/Messages.h"
#include "domain/gamesetup/room/RoomExceptions.h"
#include "domain/socketservice/SocketExceptions.h"
#include "domain/socketservice/SocketRecords.h"

namespace Norvane::Domain::GameSetup::Room {

namespace Messages = ActiveRoomProtocol::Messages;
using Arguments = SocketService::ISocketNamespace::Arguments;

namespace {

constexpr int connectTimeoutMs = 30000;
constexpr Base::Milliseconds roomTimeout{130000};

}  // namespace

GameRoomSdk::GameRoomSdk(std::shared_ptr<SocketService::ISocketService> socketService,
                         std::shared_ptr<Base::Clock> clock, QString roomId)
    : socketService_(std::move(socketService)), clock_(std::move(clock)), roomId_(std::move(roomId))
{
}

Base::Task<RoomModel> GameRoomSdk::ConnectToGameRoom()
{
    const Base::JsonValue room = co_await Connect();
    co_return Base::FromJson<RoomModel>(room);
}

Base::Task<Base::JsonValue> GameRoomSdk::Connect()
{
    if (GetNamespace())
        GetNamespace()->Disconnect();
    const auto nsp = socketService_->CreateNamespace(roomId_, connectTimeoutMs, false);
    UseNamespace(nsp);

    // The room may answer in one burst with the namespace, so its answer is listened for from the start.
    const Base::TaskCompletionSource<Base::JsonValue> room;
    // Rejection, disconnect and destruction all end the wait with the same exception. The first
    // outcome stands: when ConnectOk has come and the namespace drops afterwards, TrySetException
    // changes nothing.
    const auto refuse = [room](const auto&...) { room.TrySetException(RoomConnectionRejectedException()); };
    const auto accepted = nsp->Once(Messages::ConnectOk, [room](const Arguments& arguments) {
        room.TrySetResult(arguments.empty() ? Base::JsonValue() : arguments.front());
    });
    const auto rejected = nsp->Once(Messages::ConnectRejected, refuse);
    const auto dropped = nsp->Once(Messages::Disconnect, refuse);
    const auto destroyed = nsp->OnDestroyed().SafeSubscribe(refuse);

    // A time-out keeps its type, so callers can tell it from a refusal; a disconnect or another
    // socket failure becomes a RoomConnectionRejectedException.
    try {
        co_await nsp->Initialized();
    } catch (const Base::TimeoutException& error) {
        Base::Log::Warning(QStringLiteral("ConnectToGameRoom Failed: ") + error.Message());
        throw;
    } catch (const SocketService::DisconnectException& error) {
        throw RoomConnectionRejectedException(
            QString(), QStringLiteral("%1 got disconnected. Message: %2").arg(roomId_, error.Message()));
    } catch (const SocketService::SocketServiceException& error) {
        throw RoomConnectionRejectedException(QString(), error.Message());
    }
    // This limit starts once the namespace is open, so it adds to the 30000 ms given for that: at
    // worst about 160 seconds in all. The callback holds its own copies of the outcome and the id
    // and does not touch this object.
    const auto guard = clock_->After(roomTimeout, [room, id = roomId_] {
        Base::Log::Warning(QStringLiteral("ConnectToGameRoom timed out.."));
        room.TrySetException(Base::TimeoutException(QStringLiteral("CreateNamespace %1 timed out!").arg(id)));
    });
    co_return co_await room.GetTask();
}

Base::Task<Base::JsonValue> GameRoomSdk::Join(ActiveRoomProtocol::JoinRoomArgs args)
{
    // The room record is handed on as raw JSON, because a partial one turned into a RoomModel
    // would no longer show which fields the server sent.
    return RequestWithCmdAck(Messages::JoinRoom, Base::ToJson(args), {});
}

Base::Task<> GameRoomSdk::Ready()
{
    co_await RequestWithCmdAck(Messages::PlayerReady, Base::ToJson(ActiveRoomProtocol::PlayerReadyArgs()), {});
}

Base::Task<> GameRoomSdk::Rematch(ActiveRoomProtocol::RematchArgs args, std::optional<int> timeoutMs)
{
    co_await RequestWithCmdAck(Messages::Rematch, Base::ToJson(args), timeoutMs);
}

Base::Task<> GameRoomSdk::Leave(ActiveRoomProtocol::LeaveRoomArgs args, std::optional<int> timeoutMs)
{
    co_await RequestWithCmdAck(Messages::LeaveRoom, Base::ToJson(args), timeoutMs);
}

Base::Task<> GameRoomSdk::Invite(ActiveRoomProtocol::InvitePlayerArgs args, std::optional<int> timeoutMs)
{
    co_await RequestWithCmdAck(Messages::InvitePlayer, Base::ToJson(args), timeoutMs);
}

Base::Task<> GameRoomSdk::CancelInvite(ActiveRoomProtocol::InviteCancelArgs args)
{
    co_await RequestWithCmdAck(Messages::InviteCancel, Base::ToJson(args), {});
}

}  // namespace Norvane::Domain::GameSetup::Room
