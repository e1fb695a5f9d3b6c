/*
 * Handles joining, leaving and the end of a room before its game. Join lets the server's answer
 * race against a table update, and whichever comes first completes one shared task. After that it
 * makes sure that the player's table is open.
 */
#include "domain/gamesetup/room/RoomWaitingState.h"

#include "base/json/Serialization.h"
#include "domain/gamesetup/room/ClientGameRoom.h"
#include "domain/gamesetup/room/RoomExceptions.h"

#include <algorithm>

namespace Norvane::Domain::GameSetup::Room {

namespace {

std::optional<Table::TableModel> FindTable(const RoomModel& room, const QString& id)
{
    const auto table = std::find_if(room.tables.begin(), room.tables.end(),
                                    [&id](const auto& candidate) { return candidate.id == id; });
    if (table == room.tables.end())
        return std::nullopt;
    return *table;
}

}  // namespace

/// The room may begin before its answer comes, and open the player's table: then he has joined.
Base::Task<Base::JsonValue> RoomWaitingState::Join(ActiveRoomProtocol::JoinRoomArgs args)
{
    // Comes before the request, so that events sent ahead of the answer are not missed.
    clientGameRoom.SubscribeForEvents();
    const Base::TaskCompletionSource<Base::JsonValue> joined;
    const auto tables = clientGameRoom.OnCurrentTableUpdate().SafeSubscribe(
        [joined, id = args.tableId](const Table::TableModel& table) {
            // Updates of other tables do not count. The wanted one completes the join with an
            // empty value.
            if (table.id == id)
                joined.TrySetResult(Base::JsonValue());
        });
    // Not awaited, since the table update may win. The Try calls let the later of the two pass
    // without effect.
    Ask(args, joined).Forget();
    const Base::JsonValue answer = co_await joined.GetTask();
    // The room has opened the table by itself, so it must not be opened a second time.
    if (const auto table = clientGameRoom.PlayersTable(); table && table->Id() == args.tableId)
        co_return answer;
    // The room's own model is asked first, and the answer is read as a room only if the table is
    // not there.
    auto table = FindTable(clientGameRoom.GetModel(), args.tableId);
    if (!table)
        table = FindTable(Base::FromJson<RoomModel>(answer), args.tableId);
    if (!table)
        throw TableNotFoundException(QString(), QStringLiteral("The room has no table ") + args.tableId);
    co_await clientGameRoom.OpenTable(*table);
    co_return answer;
}

Base::Task<> RoomWaitingState::Ask(ActiveRoomProtocol::JoinRoomArgs args,
                                   Base::TaskCompletionSource<Base::JsonValue> joined)
{
    try {
        const Base::JsonValue answer = co_await clientGameRoom.Sdk().Join(args);
        joined.TrySetResult(answer);
    } catch (...) {
        // Nobody awaits Ask, so the error reaches Join through the shared task.
        joined.TrySetException(std::current_exception());
    }
}

Base::Task<> RoomWaitingState::Leave(std::optional<int> timeout)
{
    return LeaveRoom(timeout, RoomDestroyReason::LeaveRoom);
}

Base::Task<> RoomWaitingState::LeaveGame(std::optional<int> timeout)
{
    // If leaving throws, the error goes to the caller and the way home is not taken.
    co_await Leave(timeout);
    co_await clientGameRoom.GoToHome();
}

Base::Task<> RoomWaitingState::OnRoomDestroy(std::optional<RoomDestroyReason> reason)
{
    // A missing reason compares as false and so becomes Error.
    const bool waitedTooLong = reason == RoomDestroyReason::WaitingTimeout;
    clientGameRoom.DisposeInPlace(waitedTooLong ? RoomDestroyReason::WaitingTimeout : RoomDestroyReason::Error);
    return Base::CompletedTask();
}

}  // namespace Norvane::Domain::GameSetup::Room
