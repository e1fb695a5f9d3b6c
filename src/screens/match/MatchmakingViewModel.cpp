/*
 * Searches for a match and reports its progress as animation states. FindRoom checks the pool,
 * waits until the client is in step with the server, subscribes to the transitions and only then
 * sends the request; from there the transitions, not the reply, move the state on. CancelSearch
 * and FindRoom share isAwaitingServer_, through which a wait is given up before any request was
 * sent. Once a room is ready the subscriptions are cleared, and the table's own screen goes on.
 */
#include "screens/match/MatchmakingViewModel.h"

#include "base/json/Serialization.h"
#include "base/log/Log.h"
#include "domain/analytics/IAnalyticsService.h"
#include "domain/config/IConfigRepository.h"
#include "domain/gamesettings/CurrentMatch.h"
#include "domain/gamesetup/statemachine/StateMachineExceptions.h"
#include "domain/matchmaking/CmdStatusExceptions.h"
#include "domain/services/notification/INotificationService.h"
#include "screens/match/MatchmakingNavigator.h"

#include <algorithm>

namespace Norvane::Games::Match {

using namespace Domain::Services::NotificationService;
using Domain::GameSetup::GamesPlayClient::EGameClientState;
using Domain::GameSetup::Room::ERoomState;

MatchmakingViewModel::MatchmakingViewModel(std::shared_ptr<MatchmakingNavigator> navigator,
                                           std::shared_ptr<GamesPlayClientService> gamesPlayClientService,
                                           std::shared_ptr<INotificationService> notifications,
                                           std::shared_ptr<Domain::Analytics::IAnalyticsService> analytics,
                                           std::shared_ptr<Domain::Config::IConfigRepository> configRepository,
                                           std::shared_ptr<Domain::GameSettings::CurrentMatch> match)
    : navigator_(std::move(navigator)),
      gamesPlayClientService_(std::move(gamesPlayClientService)),
      notifications_(std::move(notifications)),
      analytics_(std::move(analytics)),
      configRepository_(std::move(configRepository)),
      match_(std::move(match))
{
}

Base::Task<> MatchmakingViewModel::FindRoom(RoomSearchArgs args)
{
    // Kept for TryAgain, which sends the same search again.
    roomSearchArgs_ = args;
    // The connection and the server take their time; what is searched for and the way out stand there at once.
    Data.animState = MmAnimationState::RoomSearch;
    Data.cancelInteractable = true;
    const auto& pools = configRepository_->Content().matchmaking.pellworth.dynamicPools;
    // Pools come from the configuration held here, which may be older than what the server offers.
    const bool isKnown =
        std::any_of(pools.begin(), pools.end(), [&args](const auto& pool) { return pool.id == args.poolId; });
    // A tournament match is not checked against this list.
    if (!match_->IsTournament() && !isKnown) {
        // It shows its own toast and goes home, so this task ends normally and the caller does not
        // report a failure a second time.
        OnPoolNotFound().Forget();
        co_return;
    }
    const auto client = gamesPlayClientService_->CurrentPlayClient();
    if (client && client->CurrentState() == EGameClientState::Desync) {
        // After a sleep or a tunnel the server has yet to say where the player is.
        isAwaitingServer_ = true;
        const auto hasSaid = [](const auto& change) { return change.current != EGameClientState::Desync; };
        // Waits for the first transition out of Desync. Cancelling does not end this wait:
        // CancelSearch clears the flag and navigates, and when the transition comes at last the
        // flag is found false and no search is sent.
        co_await gamesPlayClientService_->OnClientTransition().Where(hasSaid).AsTask();
        if (!std::exchange(isAwaitingServer_, false))
            co_return;  // he has changed his mind
    }
    // Subscribed before the request is sent, so that no transition it causes is missed, and after
    // the wait, so that leaving Desync is not taken for a stage of the search.
    following_.Add(gamesPlayClientService_->OnClientTransition().SafeSubscribe(
        [this](const auto& change) { OnClientTransition(change.current); }));
    following_.Add(gamesPlayClientService_->OnClientTimeout().SafeSubscribe([this](EGameClientState state) {
        // Timeouts in other states do not concern the queue and are not reported.
        if (state == EGameClientState::Searching)
            SendMmDeltaEvent(QStringLiteral("timeout"));
    }));
    following_.Add(gamesPlayClientService_->OnRoomTransition().SafeSubscribe(
        [this](const auto& change) { OnRoomTransition(change.current); }));
    SendMmDeltaEvent(QStringLiteral("started"));
    try {
        co_await gamesPlayClientService_->FindRoom(args, {});
    } catch (const Domain::Matchmaking::CmdStatusNotFoundException&) {
        // The pool was in the local configuration, but the server does not have it; it is handled
        // like one unknown from the start.
        OnPoolNotFound().Forget();
        co_return;
    }
    const auto& search = gamesPlayClientService_->CurrentPlayClient()->GetActiveClientModel().roomSearchModel;
    // Without a search or statistics in the client's model, poolStats keeps its last value.
    if (search && search->poolStats)
        Data.poolStats = *search->poolStats;
}

/// The game on the server is another one than on the screen: the lobby shall show what there is now.
Base::Task<> MatchmakingViewModel::OnPoolNotFound()
{
    // A failed refresh is only logged, since the toast and the way home must follow in either
    // case.
    try {
        co_await configRepository_->GetConfig({});
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("the configuration stays as it was: ") + error.Message());
    }
    notifications_->ShowToast(ToastType::Error, ToastClass::Error);
    co_await GoToHome();
}

Base::Task<> MatchmakingViewModel::CancelSearch()
{
    // No request has gone out yet, so there is nothing to cancel on the server and no event to
    // send. Clearing the flag also stops the waiting FindRoom.
    if (std::exchange(isAwaitingServer_, false)) {
        co_await NavigateOnCancel();
        co_return;
    }
    try {
        co_await gamesPlayClientService_->CancelSearch({});
    } catch (const Domain::GameSetup::StateMachine::NotImplementedInStateException&) {
        // The match has been found in the meantime.
        co_return;
    }
    // Sent only after the cancellation went through; a match found in the meantime is not counted
    // as cancelled.
    SendMmDeltaEvent(QStringLiteral("cancel"));
    co_await NavigateOnCancel();
}

Base::Task<> MatchmakingViewModel::TryAgain()
{
    // Set before the request, because the Searching transition that follows looks for it. The
    // subscriptions made by FindRoom are still in place and serve this search too.
    Data.animState = MmAnimationState::TryAgain;
    Data.cancelInteractable = true;
    SendMmDeltaEvent(QStringLiteral("started"));
    return gamesPlayClientService_->FindRoom(roomSearchArgs_, {});
}

Base::Task<> MatchmakingViewModel::NavigateOnCancel()
{
    if (!match_->IsTournament())
        return GoToHome();
    // The id lets the tournament's own screen open again.
    return navigator_->GoToTournament({match_->tournamentId});
}

Base::Task<> MatchmakingViewModel::GoToHome() { return navigator_->GoToHome(); }

void MatchmakingViewModel::OnClientTransition(EGameClientState state)
{
    switch (state) {
    // Idle while a search is followed is taken as one that ended without a match.
    case EGameClientState::Idle: Data.animState = MmAnimationState::Timeout; break;
    case EGameClientState::Searching:
        // A repeated search keeps its state; RoomSearch would make the view fill in everything and
        // play the opening sound again.
        if (Data.animState.Value() == MmAnimationState::TryAgain)
            break;
        Data.animState = MmAnimationState::RoomSearch;
        Data.cancelInteractable = true;
        break;
    case EGameClientState::RoomFound: Data.cancelInteractable = false; break;
    case EGameClientState::Active:
        // A search in the model means that the match was just found. Without one the client is
        // active for another reason, and the search is hidden at once.
        if (gamesPlayClientService_->CurrentPlayClient()->GetActiveClientModel().roomSearchModel) {
            // Only passed through; RoomFound is the state that stays.
            Data.animState = MmAnimationState::CoinsCollect;
            Data.animState = MmAnimationState::RoomFound;
        } else {
            Data.animState = MmAnimationState::Done;
        }
        break;
    case EGameClientState::Desync: break;
    }
}

void MatchmakingViewModel::OnRoomTransition(ERoomState state)
{
    // Other room states come before or after the handover and change nothing here.
    if (state != ERoomState::Ready && state != ERoomState::Rematch)
        return;
    Data.cancelInteractable = false;
    // Goes out once for a search, because the subscriptions that lead here are cleared right after
    // it.
    SendMmDeltaEvent(QStringLiteral("matched"));
    // The table takes over.
    following_.Clear();
}

void MatchmakingViewModel::SendMmDeltaEvent(const QString& state)
{
    const auto& room = match_->room;
    // Also gives the size of a team: 2 players make teams of 1, and 4 make teams of 2.
    const int players = room.game.players.count;
    analytics_
        ->SendEvent(QStringLiteral("matchmakingQueue"),
                    {{QStringLiteral("matchmakingState"), state},
                     {QStringLiteral("matchMode"), room.game.mode},
                     {QStringLiteral("matchName"), room.trackingId},
                     {QStringLiteral("matchType"), Base::EnumUtils::EnumToString(room.type)},
                     {QStringLiteral("gameName"), room.game.name},
                     {QStringLiteral("playerCount"), players},
                     {QStringLiteral("playersPerTeam"), players == 2 ? 1 : 2}})
        .Forget();
}

}  // namespace Norvane::Games::Match
