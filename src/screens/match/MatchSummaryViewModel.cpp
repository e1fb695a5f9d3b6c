/*
 * Follows the room after a match has ended and turns its updates into the values of Data: whether
 * a rematch is offered, who joins, who leaves and how many seconds remain. The constructor copies
 * the room and the ended table; Init must follow, as it stores the payload, subscribes to the
 * updates and starts the countdown. Two ways lead out. Rematch sends the request, after which an
 * update or the end of an advertisement calls GoToRematch, and Continue leaves the room for the
 * home screen or the tournament summary.
 */
#include "screens/match/MatchSummaryViewModel.h"

#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "domain/ads/IAdsClient.h"
#include "domain/ads/IAdsRepository.h"
#include "domain/ads/IAdsService.h"
#include "domain/gamesettings/CurrentMatch.h"
#include "domain/gamesetup/room/PlayRoomUtils.h"
#include "domain/gamesetup/room/RoomExceptions.h"
#include "domain/gamesetup/statemachine/StateMachineExceptions.h"
#include "domain/services/IReachability.h"
#include "domain/socketservice/ISocketService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/utils/VipUtil.h"
#include "screens/match/DominoRepository.h"
#include "screens/match/MatchSummaryNavigator.h"

#include <algorithm>

namespace Norvane::Games::Match {

namespace PlayRoomUtils = Domain::GameSetup::Room::Utils::PlayRoomUtils;
using Domain::GameSetup::Player::EPlayerState;
using Domain::GameSetup::Player::Seat;
using Domain::GameSetup::Room::ERoomState;
using Domain::GameSetup::Table::ETableState;

namespace {

/// The player is gone a little before the server closes the room.
constexpr int autoLeaveTolerance = 5;

// Updates name the same players again and again; the search keeps each id single, so watchers hear
// of a player once.
void AddOnce(Base::ReactiveCollection<QString>& players, const QString& id)
{
    if (std::find(players.begin(), players.end(), id) == players.end())
        players.Add(id);
}

}  // namespace

MatchSummaryViewModel::MatchSummaryViewModel(Base::Scope& scope)
    : gamesPlayClientService_(scope.Resolve<GamesPlayClientService>()),
      navigator_(scope.Resolve<MatchSummaryNavigator>()),
      dominoRepository_(scope.Resolve<DominoRepository>()),
      match_(scope.Resolve<Domain::GameSettings::CurrentMatch>()),
      user_(scope.Resolve<Domain::Users::ICurrentUserDataRepository>()),
      socketService_(scope.Resolve<Domain::SocketService::ISocketService>()),
      clock_(scope.Resolve<Base::Clock>()),
      ads_{scope.Resolve<Domain::Ads::IAdsClient>(), scope.Resolve<Domain::Ads::IAdsService>(),
           scope.Resolve<Domain::Ads::IAdsRepository>(), scope.Resolve<Domain::Services::IReachability>(),
           scope.Resolve<Domain::Utils::VipUtil>()}
{
    // With no room there is nothing to sum up, so the construction itself fails and Init is not
    // reached.
    const auto room = CurrentRoom();
    if (!room)
        throw Domain::GameSetup::Room::RoomDestroyedException();
    // Kept as copies, which later updates do not touch. OnRoomUpdate relies on this when it
    // compares the id of an incoming room with the old one.
    room_ = room->GetModel();
    if (const auto table = room->CurrentTable())
        endedTable_ = table->GetModel();
    // The setting is in milliseconds: 30000 gives 30 - 5 = 25 seconds. The division is between
    // integers, so 30900 gives 25 as well.
    autoLeaveTimerInSec_ = room_.settings.timers.gameSummaryTimeout / 1000 - autoLeaveTolerance;
    Data.autoLeaveTimer = QString::number(autoLeaveTimerInSec_);
    Data.isTournament = match_->IsTournament();
    Data.bet = room_.settings.transactions.bet;
    // A bet of the player's own, if above zero, replaces the room's: with 100 for the room and 250
    // for him, Data.bet becomes 250.
    for (const TableModel& table : room_.tables) {
        for (const Seat& seat : table.seats) {
            if (seat.player && seat.player->id == user_->UserId() && seat.player->customSettings.transactions.bet > 0)
                Data.bet = seat.player->customSettings.transactions.bet;
        }
    }
}

// Called in the body, while the members still exist; the base's own destructor runs only after
// they are gone.
MatchSummaryViewModel::~MatchSummaryViewModel() { EndLife(); }

// Asked afresh at each use, since client and room can disappear while the summary is open. Null
// when either is missing, so callers check the result.
std::shared_ptr<Domain::GameSetup::Room::IClientGameRoom> MatchSummaryViewModel::CurrentRoom() const
{
    const auto client = gamesPlayClientService_->CurrentPlayClient();
    return client ? client->CurrentRoom() : nullptr;
}

void MatchSummaryViewModel::Init(MatchSummaryViewPayload payload)
{
    // Has to come first: IsRematchAvailable needs myId to leave the player himself out when it
    // looks for humans.
    payload_ = std::move(payload);
    const bool isAvailable = CurrentRoom() && room_.state == ERoomState::Rematch && IsRematchAvailable();
    // Forced, so that subscribers get the first answer even if it equals the value already held.
    Data.isRematchAvailable.SetValueAndForceNotify(isAvailable);
    // Bots count as joining from the start where the room allows it; other players are added when
    // an update names them.
    if (isAvailable && room_.settings.botsRematch) {
        for (const Seat& seat : endedTable_.seats) {
            if (seat.player && seat.player->isBot)
                AddOnce(Data.rematchingPlayers, seat.player->id);
        }
    }
    if (const auto client = gamesPlayClientService_->CurrentPlayClient()) {
        Own(client->OnRoomUpdate().SafeSubscribe([this](const RoomModel& room) { OnRoomUpdate(room); }));
        Own(client->OnCurrentTableUpdate().SafeSubscribe(
            [this](const TableModel& table) { OnCurrentTableUpdate(table); }));
    }
    dominoRepository_->isWinner = payload_.isWinner;
    timer_ = clock_->Every(std::chrono::seconds(1), [this] { CountDown(); });
    ads_.service->DestroyBanner();
}

// Runs once a second, so 25 is followed by 24, 23 and so on. At 0 the timer is disposed and the
// zero is still published; nothing here navigates, so acting on it is left to those who watch the
// value.
void MatchSummaryViewModel::CountDown()
{
    --autoLeaveTimerInSec_;
    if (autoLeaveTimerInSec_ < 1)
        timer_.Dispose();
    Data.autoLeaveTimer = QString::number(autoLeaveTimerInSec_);
}

void MatchSummaryViewModel::StopCountDown()
{
    // Disposed first, so that no later tick writes a number over the empty text.
    timer_.Dispose();
    Data.autoLeaveTimer = QStringLiteral("");
}

// Looks at the table as it was when the match ended, so an id that did not sit there gives false.
bool MatchSummaryViewModel::IsBot(const QString& playerId) const
{
    return std::any_of(endedTable_.seats.begin(), endedTable_.seats.end(), [&playerId](const Seat& seat) {
        return seat.player && seat.player->id == playerId && seat.player->isBot;
    });
}

bool MatchSummaryViewModel::AreAllPlayersBots() const
{
    // Empty seats and the player's own do not count against it: himself, a bot and an empty seat
    // give true, while one other human gives false.
    return std::all_of(endedTable_.seats.begin(), endedTable_.seats.end(), [this](const Seat& seat) {
        return !seat.player || seat.player->id == payload_.myId || seat.player->isBot;
    });
}

bool MatchSummaryViewModel::IsRematchAvailable() const
{
    // Two separate settings: one governs matches against bots alone, the other those with at least
    // one more human.
    return AreAllPlayersBots() ? room_.settings.botsRematch : room_.settings.rematch;
}

Base::Task<> MatchSummaryViewModel::Rematch()
{
    // Set before the first wait, because OnCurrentTableUpdate reads it and an update can arrive
    // while the request is still under way.
    isBotRematch_ = AreAllPlayersBots();
    co_await gamesPlayClientService_->CurrentPlayClient()->RematchRoom({}, {});
    // With other humans the match depends on them too, so the update handlers lead there when the
    // room is ready.
    if (!isBotRematch_)
        co_return;
    co_await ShowInterstitial();
    // The GoToRematch below also starts the game, so it comes only after this namespace has
    // reported itself initialised.
    const auto root = socketService_->CreateNamespace(QStringLiteral("/"), 30000, true);
    co_await root->Initialized();
    StopCountDown();
    // Without an advertisement the table's own update leads there.
    if (shouldShowInterstitial_)
        GoToRematch();
}

Base::Task<> MatchSummaryViewModel::ShowInterstitial()
{
    if (!ads_.reachability->IsReachable() || !ads_.client->IsInterstitialReady() ||
        !ads_.client->IsInterstitialEnabledFromConfig())
        co_return;
    // Stored before the advertisement begins, so that a table becoming ready meanwhile leaves the
    // way on to Rematch. It stays true when the showing fails, and Rematch then still goes on by
    // itself.
    shouldShowInterstitial_ = co_await CheckVipRequirement();
    if (!shouldShowInterstitial_)
        co_return;
    try {
        co_await ads_.service->ShowInterstitial(QStringLiteral("rematch"));
        // Reached only when the showing did not throw, so a failed attempt leaves the recorded
        // time alone.
        ads_.repository->SetInterstitialShownTime(clock_->Now());
    } catch (const Domain::Ads::InterstitialShowException& error) {
        Base::Log::Info(QStringLiteral("[MatchSummary-Rematch]: ShowInterstitial failed: ") + error.Message());
    }
}

/// VIP players see no advertisements.
Base::Task<bool> MatchSummaryViewModel::CheckVipRequirement()
{
    const auto profile = co_await user_->Profile().AsTask();
    co_return !ads_.vipUtil->IsVip(profile.vip);
}

void MatchSummaryViewModel::OnRoomUpdate(const RoomModel& roomModel)
{
    // A room that is closing takes the offer back, and its tables are no longer looked at.
    if (roomModel.state == ERoomState::Finalize) {
        Data.isRematchAvailable = false;
        return;
    }
    if (const TableModel* table = PlayRoomUtils::GetRematchTable(payload_.myId, roomModel.tables))
        HandleRematchTable(*table);
    // Another id than that of the copied room means that play goes on in a new room, whatever
    // state its table is in.
    if (room_.id != roomModel.id)
        GoToRematch();
}

void MatchSummaryViewModel::OnCurrentTableUpdate(const TableModel& table)
{
    const auto room = CurrentRoom();
    // Table and room must both be ready; a ready table in a room that is not yet ready falls
    // through to the code below.
    if (table.state == ETableState::Ready && room && room->CurrentState() == ERoomState::Ready) {
        // After an advertisement the rematch itself leads there.
        if (!isBotRematch_ || !shouldShowInterstitial_)
            GoToRematch();
        return;
    }
    // An ended table cannot be the rematch itself, so one is looked up in the copied room, which
    // may give null. A table in another state is taken as it is.
    const TableModel* rematch =
        table.state == ETableState::Ended ? PlayRoomUtils::GetRematchTable(payload_.myId, room_.tables) : &table;
    const auto& result = endedTable_.gameResult;
    // The ended table is skipped by its id, and a match without both winners and losers announces
    // nobody.
    if (rematch && rematch->id != endedTable_.id && result && !result->winners.empty() && !result->losers.empty())
        HandleRematchTable(*rematch);
}

void MatchSummaryViewModel::HandleRematchTable(const TableModel& table)
{
    for (const Seat& seat : table.seats) {
        if (seat.player)
            AddOnce(Data.rematchingPlayers, seat.player->id);
        // A reservation goes before the seated player when looking for who leaves, while joining
        // counts the seated one only. An inactive player on an unreserved seat therefore ends up
        // in both collections.
        const auto& occupant = seat.reserved ? seat.reserved : seat.player;
        if (occupant && occupant->state == EPlayerState::Inactive)
            AddOnce(Data.leavingPlayers, occupant->id);
    }
}

/// Once; then the summary goes, and the room's own game may begin.
void MatchSummaryViewModel::GoToRematch()
{
    // Several updates and Rematch itself can get here; the exchange lets the first through and
    // turns the others back.
    if (std::exchange(isLeavingForRematch_, true))
        return;
    // Room and flag are taken before navigating, so that the lines after it use no member of this
    // object.
    const auto room = CurrentRoom();
    const bool startsGame = isBotRematch_;
    navigator_->GoToRematch().Forget();
    if (startsGame && room)
        room->StartGame().Forget();
}

Base::Task<> MatchSummaryViewModel::Continue()
{
    // Both exceptions mean that the room is already behind the player, so he is led on as after a
    // normal leave. Others pass to the caller, and no navigation follows.
    try {
        co_await gamesPlayClientService_->LeaveRoom({});
    } catch (const Domain::GameSetup::StateMachine::NotImplementedInStateException&) {
        // There is no room to leave any more.
    } catch (const Domain::GameSetup::Room::RoomDestroyedException&) {
        // Nor here.
    }
    if (Data.isTournament) {
        co_await navigator_->GoToTournamentSummary();
        co_return;
    }
    Domain::Main::HomeViewPayload payload{.previousNavigation = Domain::Main::PreviousNavigation::GAME_FINISHED,
                                          .isWinner = payload_.isWinner,
                                          .matchName = match_->room.trackingId};
    co_await navigator_->GoToHome(payload);
}

}  // namespace Norvane::Games::Match
