/*
 * Starts online play from rest: a search, a room of one's own, an invitation or a return to a
 * former room. A search leads to Searching once the server has answered, while creating a room
 * moves to Active before the server is asked. Other calls can run during these waits, so the
 * search compares a cancellation counter and the client's state again after each answer. Failures
 * are cleaned up first and then passed on to the caller.
 */
#include "domain/gamesetup/gamesplayclient/GamesPlayIdleState.h"

#include "base/json/JsonException.h"
#include "domain/gamesetup/gamesplayclient/GamesPlayClient.h"
#include "domain/matchmaking/CmdStatusExceptions.h"

namespace Norvane::Domain::GameSetup::GamesPlayClient {

namespace {

/// The server may not have finished the player's last search.
constexpr int searchAttempts = 3;
// Three attempts have two pauses between them, so at most 2000 ms are spent pausing.
constexpr Base::Milliseconds pauseBetweenSearches{1000};

// Rethrows the stored exception to learn its type. This lets FindRoom check it outside its catch
// block, where it may also await the pause.
bool IsDuplicated(const std::exception_ptr& error)
{
    try {
        std::rethrow_exception(error);
    } catch (const Matchmaking::CmdStatusDuplicatedException&) {
        return true;
    } catch (...) {
        return false;
    }
}

}  // namespace

Base::Task<> GamesPlayIdleState::OnEnter()
{
    gamesPlayClient.ResetActiveClientModel();
    return Base::CompletedTask();
}

Base::Task<> GamesPlayIdleState::FindRoom(ActiveRoomProtocol::RoomSearchArgs args, std::optional<int> timeout)
{
    std::exception_ptr failure;
    // Compared by the loop and by Search, so a cancellation counts during a request as well as
    // during a pause.
    const int cancellations = cancellations_;
    for (int attempt = 1; attempt <= searchAttempts && cancellations == cancellations_; ++attempt) {
        try {
            co_await Search(args, timeout, cancellations);
            co_return;
        } catch (...) {
            failure = std::current_exception();
        }
        if (!IsDuplicated(failure))
            break;
        if (attempt < searchAttempts)
            co_await gamesPlayClient.Clock().Delay(pauseBetweenSearches);
    }
    if (cancellations != cancellations_)
        co_return;
    // If the client has moved on meanwhile, its new state is left alone.
    if (gamesPlayClient.CurrentState() == EGameClientState::Idle)
        co_await gamesPlayClient.To(EGameClientState::Idle);
    // Set whenever this line is reached: the loop runs at least once, and a search that succeeds
    // returns from inside it.
    std::rethrow_exception(failure);
}

Base::Task<> GamesPlayIdleState::CancelSearch(QString)
{
    // Nothing is sent to the server here. The running Search sees the changed counter when its
    // answer arrives and cancels then, when the id of a custom pool is known too.
    ++cancellations_;
    gamesPlayClient.Model().roomSearchModel.reset();
    return Base::CompletedTask();
}

Base::Task<> GamesPlayIdleState::Search(ActiveRoomProtocol::RoomSearchArgs args, std::optional<int> timeout,
                                        int cancellations)
{
    RoomSearchModel search;
    search.poolId = args.poolId;
    search.presetId = args.poolId;
    search.customPool = args.customPool;
    // Set before the request, so the model shows the search while the answer is pending.
    gamesPlayClient.Model().roomSearchModel = search;
    Matchmaking::FindDynamicPoolRoomResult result;
    try {
        result = co_await gamesPlayClient.Sdk().FindRoom(args, timeout);
    } catch (const Base::JsonException&) {
        gamesPlayClient.Sdk().CancelSearch(search.poolId);  // the server searches all the same
        throw;
    }
    // A custom pool gets its id from the server's answer, so the cancellations below must use the
    // updated poolId.
    if (args.customPool) {
        search.poolId = result.poolId;
        search.poolStats = result.poolStats;
    }
    // The server has taken up the search although the player cancelled it meanwhile, so it is
    // withdrawn and the call ends without an error.
    if (cancellations != cancellations_) {
        gamesPlayClient.Sdk().CancelSearch(search.poolId);
        co_return;
    }
    if (gamesPlayClient.CurrentState() == EGameClientState::Searching)
        co_return;  // one of two searches that overlapped
    // For example, CreateRoom has made the client Active while the search was pending. The search
    // must not pull it out of there.
    if (gamesPlayClient.CurrentState() != EGameClientState::Idle) {
        gamesPlayClient.Sdk().CancelSearch(search.poolId);
        throw Base::Exception(QStringLiteral("The player has turned to something else"));
    }
    // Stored again because the pool's id and stats may have changed, and before To, so that the
    // transition already finds them.
    gamesPlayClient.Model().roomSearchModel = search;
    co_await gamesPlayClient.To(EGameClientState::Searching);
}

Base::Task<Room::RoomModel> GamesPlayIdleState::CreateRoom(ActiveRoomProtocol::CreateRoomArgs args,
                                                           std::optional<int> timeout)
{
    std::exception_ptr failure;
    try {
        co_return co_await CreateAndJoin(args, timeout);
    } catch (...) {
        // Kept for later, since GiveUpRoom has to be awaited and a catch block does not allow
        // that.
        failure = std::current_exception();
    }
    co_await gamesPlayClient.GiveUpRoom();
    std::rethrow_exception(failure);
}

Base::Task<Room::RoomModel> GamesPlayIdleState::CreateAndJoin(ActiveRoomProtocol::CreateRoomArgs args,
                                                              std::optional<int> timeout)
{
    // Leaving Idle first means that the answer to a search still pending is turned away in Search.
    co_await gamesPlayClient.To(EGameClientState::Active);
    const Room::RoomModel roomModel = co_await gamesPlayClient.Sdk().CreateRoom(args, timeout);
    const auto room = gamesPlayClient.CreateGameRoom({roomModel.id, roomModel.settings.type});
    // CreateGameRoom only makes the room the current one; its state machine has to run before
    // Join.
    co_await room->StartStateMachine();
    ActiveRoomProtocol::JoinRoomArgs join = room->JoinArgsOfReservedSeat();
    // The reserved seat supplies the other join arguments; the buy-in and the automatic top-up
    // come from the player's request.
    join.buyInAmount = args.buyInAmount;
    join.isAutoTopUpEnabled = args.isAutoTopUpEnabled;
    co_await room->Join(join);
    // This is the server's answer from the creation, so it does not reflect the join.
    co_return roomModel;
}

Base::Task<> GamesPlayIdleState::AcceptInvite(Room::ActionRoomModel roomModel, ActiveRoomProtocol::JoinRoomArgs args,
                                              std::optional<int> timeout)
{
    return gamesPlayClient.JoinInvitedRoom(roomModel, args, timeout);
}

Base::Task<> GamesPlayIdleState::ReconnectToRoom(Game::CurrentPlayState playState)
{
    return gamesPlayClient.ReturnToRoom(playState);
}

}  // namespace Norvane::Domain::GameSetup::GamesPlayClient
