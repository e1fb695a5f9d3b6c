/*
 * Sends room searches, room creation and player-state queries as named socket events and turns the
 * JSON replies into typed records. A call that expects an answer builds its argument list, awaits
 * Request with the caller's timeout and parses the result, while cancelling only emits. Nothing
 * about a running search is kept here, so the caller must hold on to the pool id to cancel it.
 */
#include "domain/matchmaking/MatchmakingSdk.h"

#include "domain/socketservice/SocketRecords.h"

namespace Norvane::Domain::Matchmaking {

namespace {

struct FindRoomArgs {
    QString presetId;
    std::optional<Config::CustomPool> customPool;
    NORVANE_RECORD(FindRoomArgs, presetId, customPool)
};

struct PresetId {
    QString presetId;
    NORVANE_RECORD(PresetId, presetId)
};

}  // namespace

// The reply describes the pool, not a room. args is taken by value because the coroutine may still
// run after the caller's own object is gone.
Base::Task<FindDynamicPoolRoomResult> MatchmakingSdk::FindRoom(GameSetup::ActiveRoomProtocol::RoomSearchArgs args,
                                                               std::optional<int> timeoutMs) const
{
    const FindRoomArgs search{args.poolId, args.customPool};
    const SocketService::ISocketNamespace::Arguments sent{Base::ToJson(search)};
    const Base::JsonValue result = co_await Request(QStringLiteral("rsrch"), sent, timeoutMs);
    co_return Base::FromJson<FindDynamicPoolRoomResult>(result);
}

void MatchmakingSdk::CancelSearch(const QString& poolId) const
{
    // No reply is awaited, so a return from here does not show that the server has dropped the
    // search.
    SocketService::Emit(*GetNamespace(), QStringLiteral("rcancel"), PresetId{poolId});
}

Base::Task<GameSetup::Room::RoomModel> MatchmakingSdk::CreateRoom(GameSetup::ActiveRoomProtocol::CreateRoomArgs args,
                                                                  std::optional<int> timeoutMs) const
{
    const SocketService::ISocketNamespace::Arguments sent{Base::ToJson(args)};
    const Base::JsonValue room = co_await Request(QStringLiteral("rcrt.cus"), sent, timeoutMs);
    co_return Base::FromJson<GameSetup::Room::RoomModel>(room);
}

Base::Task<GameSetup::Game::CurrentPlayState> MatchmakingSdk::GetPlayerState(std::optional<int> timeoutMs) const
{
    const SocketService::ISocketNamespace::Arguments sent;
    const Base::JsonValue state = co_await Request(QStringLiteral("getst"), sent, timeoutMs);
    co_return Base::FromJson<GameSetup::Game::CurrentPlayState>(state);
}

}  // namespace Norvane::Domain::Matchmaking
