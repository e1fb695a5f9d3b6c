/*
 * Runs the client's side of one game room. Requests go to the current state of the room's state
 * machine, while most socket events are put in a message queue and handled once no transition is
 * pending. The handlers merge updates into the room model, tell the observers, and offer the event
 * to the current state before falling back on a default. InitializeStateMachine has to come before
 * anything that touches the state. Once EndRoom has run, the connection is gone and Sdk() throws.
 */
#include "domain/gamesetup/room/ClientGameRoom.h"

#include "base/json/Serialization.h"
#include "domain/gamesetup/activeroomprotocol/Messages.h"
#include "domain/gamesetup/room/RoomExceptions.h"
#include "domain/gamesetup/statemachine/StateMachineExceptions.h"

#include <algorithm>

namespace Norvane::Domain::GameSetup::Room {

namespace Events = ActiveRoomProtocol::Messages;
using Base::EnumUtils::EnumToString;
using Base::EnumUtils::StringToEnum;
using StateMachine::NotImplementedInStateException;

namespace {

/// Why a player is cut off from a room.
enum class EPlayerDisconnectReason { HostBan, MTTournamentEnd, Inactivity, ReoomDestroy };
// StringToEnum throws for a text outside this list, and HandleForceDisconnect then logs the reason
// as unsupported. A listed reason other than Inactivity passes there without a warning.
NORVANE_ENUM(EPlayerDisconnectReason, {EPlayerDisconnectReason::HostBan, "HostBan", "hban"},
             {EPlayerDisconnectReason::MTTournamentEnd, "MTTournamentEnd", "mtt.end"},
             {EPlayerDisconnectReason::Inactivity, "Inactivity", "inactivity"},
             {EPlayerDisconnectReason::ReoomDestroy, "ReoomDestroy", "rdestroy"})

struct RoomDestroyArgs {
    QString reason;
    NORVANE_RECORD(RoomDestroyArgs, reason)
};

}  // namespace

// Members are initialised in the order of their declaration, so services_ must be declared before
// sdk_ and matchesLeftBefore_, which both read it here. The count of left matches is taken now as
// the baseline for TellWhetherSeatIsLost.
ClientGameRoom::ClientGameRoom(QString playerId, ActionRoomModel roomModel, RoomServices services)
    : playerId_(std::move(playerId)),
      type_(roomModel.type),
      services_(std::move(services)),
      sdk_(std::make_shared<GameRoomSdk>(services_.socketService, services_.clock, roomModel.id)),
      matchesLeftBefore_(MatchesLeft())
{
    roomModel_.id = roomModel.id;
    roomModel_.settings.type = roomModel.type;
}

void ClientGameRoom::InitializeStateMachine(std::unique_ptr<StateMachineType> stateMachine)
{
    // The machine knows its states by name; the two subscriptions translate the names, so that
    // observers of the room see ERoomState values.
    state_ = std::move(stateMachine);
    stateSubscriptions_.Add(state_->OnEnter().SafeSubscribe(
        [this](const QString& name) { onEnter_.OnNext(StringToEnum<ERoomState>(name)); }));
    stateSubscriptions_.Add(state_->OnTransition().SafeSubscribe([this](const Base::Pair<QString>& names) {
        onTransition_.OnNext({StringToEnum<ERoomState>(names.previous), StringToEnum<ERoomState>(names.current)});
    }));
}

ERoomState ClientGameRoom::CurrentState() const { return StringToEnum<ERoomState>(state_->CurrentState()->stateName); }

// Gives the first reserved seat of the player at a table that has not ended. With an ended table A
// and a running table B that both hold a seat for him, the result is B's seat; without a match it
// is empty.
std::optional<ReservedSeatData> ClientGameRoom::GetActiveTableReservedSeat() const
{
    for (const Table::TableModel& table : roomModel_.tables) {
        if (table.state == Table::ETableState::Ended)
            continue;
        for (const Player::Seat& seat : table.seats) {
            if (seat.reserved && seat.reserved->id == playerId_)
                return ReservedSeatData{table, seat};
        }
    }
    return std::nullopt;
}

ActiveRoomProtocol::JoinRoomArgs ClientGameRoom::JoinArgsOfReservedSeat() const
{
    const auto reserved = GetActiveTableReservedSeat();
    // A join needs both a table and a seat, so a missing reservation is an error here and not an
    // empty request.
    if (!reserved)
        throw RoomConnectionRejectedException(QString(), QStringLiteral("The room holds no seat for the player"));
    ActiveRoomProtocol::JoinRoomArgs args;
    args.tableId = reserved->table.id;
    args.seatId = reserved->seat.id;
    return args;
}

// ---- requests

/// Asks the state that the room is in once it has finished changing it.
template <class Result, class... Parameters, class... Arguments>
Base::Task<Result> ClientGameRoom::Forward(Base::Task<Result> (RoomBaseAsyncState::*operation)(Parameters...),
                                           Arguments... arguments)
{
    // Keeps the room alive while the coroutine is suspended, even if the caller lets go of it
    // meanwhile.
    const auto self = shared_from_this();
    co_await state_->PendingTransition();
    const auto state = state_->CurrentState();
    co_return co_await ((*state).*operation)(std::move(arguments)...);
}

/// The same; a state that does not provide the operation is only logged.
template <class... Parameters, class... Arguments>
Base::Task<> ClientGameRoom::ForwardOr(QString missing, Base::Task<> (RoomBaseAsyncState::*operation)(Parameters...),
                                       Arguments... arguments)
{
    try {
        co_await Forward(operation, std::move(arguments)...);
    } catch (const NotImplementedInStateException&) {
        Base::Log::Warning(missing + state_->CurrentState()->stateName);
    }
}

/// Whether the current state has handled the event.
template <class... Parameters, class... Arguments>
Base::Task<bool> ClientGameRoom::Offer(Base::Task<> (RoomBaseAsyncState::*operation)(Parameters...),
                                       Arguments... arguments)
{
    // There is no wait for a transition here: the callers are queued messages, and RunWhenIdle has
    // waited before starting them.
    const auto state = state_->CurrentState();
    try {
        co_await ((*state).*operation)(std::move(arguments)...);
    } catch (const NotImplementedInStateException&) {
        // The same exception thrown from deeper inside the operation also counts as not handled,
        // so the caller's fallback runs then too.
        co_return false;
    }
    co_return true;
}

Base::Task<> ClientGameRoom::StartGame()
{
    const auto self = shared_from_this();
    // Unlike Forward, this asks the state at once, without waiting for a pending transition.
    const auto state = state_->CurrentState();
    co_await state->StartGame();
}

Base::Task<RoomModel> ClientGameRoom::Join(ActiveRoomProtocol::JoinRoomArgs args)
{
    const auto self = shared_from_this();
    Base::JsonValue joined;
    try {
        joined = co_await Forward(&RoomBaseAsyncState::Join, args);
    } catch (const NotImplementedInStateException&) {
        Base::Log::Warning(QStringLiteral("Missing join handler in ") + state_->CurrentState()->stateName);
        // A join that no state takes is an error for the caller, whereas Leave or Invite in the
        // wrong state leaves just a warning in the log.
        throw Base::Exception(QStringLiteral("EStateException"));
    }
    // The answer is queued like a server update, so it keeps its place among the other messages.
    // The model returned below may therefore not contain it yet. A null answer changes nothing.
    if (!joined.IsNull())
        Enqueue(QStringLiteral("OnJoined"), [this, joined] { return HandleJoined(joined); });
    co_return roomModel_;
}

Base::Task<> ClientGameRoom::Rematch(ActiveRoomProtocol::RematchArgs args, std::optional<int> timeoutMs)
{
    const auto self = shared_from_this();
    try {
        co_await Forward(&RoomBaseAsyncState::Rematch, args, timeoutMs);
    } catch (const NotImplementedInStateException&) {
        throw Base::Exception(QStringLiteral("EStateException: Missing Rematch handler in ") +
                              state_->CurrentState()->stateName);
    }
}

Base::Task<> ClientGameRoom::Leave(std::optional<int> timeoutMs)
{
    return ForwardOr(QStringLiteral("Missing leave handler in "), &RoomBaseAsyncState::Leave, timeoutMs);
}

Base::Task<> ClientGameRoom::LeaveGame(std::optional<int> timeoutMs)
{
    return ForwardOr(QStringLiteral("Missing leaveGame handler in "), &RoomBaseAsyncState::LeaveGame, timeoutMs);
}

Base::Task<> ClientGameRoom::Invite(ActiveRoomProtocol::InvitePlayerArgs args, std::optional<int> timeoutMs)
{
    return ForwardOr(QStringLiteral("Missing Invite handler in "), &RoomBaseAsyncState::Invite, args, timeoutMs);
}

Base::Task<> ClientGameRoom::AcceptInvite(ActiveRoomProtocol::JoinRoomArgs args, std::optional<int> timeoutMs)
{
    // Set here, so that callers need not mark the arguments themselves.
    args.inviteAccepted = true;
    return ForwardOr(QStringLiteral("Missing AcceptInvite handler in "), &RoomBaseAsyncState::AcceptInvite, args,
                     timeoutMs);
}

Base::Task<> ClientGameRoom::CancelInvite(ActiveRoomProtocol::InviteCancelArgs args, std::optional<int> timeoutMs)
{
    return ForwardOr(QStringLiteral("Missing CancelInvite handler in "), &RoomBaseAsyncState::CancelInvite, args,
                     timeoutMs);
}

// ---- connection

Base::Task<> ClientGameRoom::StartStateMachine()
{
    const auto self = shared_from_this();
    co_await state_->Start();
}

Base::Task<> ClientGameRoom::ConnectToServer()
{
    // A copy, because the room may end during the wait and EndRoom resets sdk_; the connecting
    // object has to outlive its own call.
    const auto sdk = sdk_;
    const Base::JsonValue room = co_await Sdk().Connect();
    // A table that is already open means a reconnection: the game service has to follow to the
    // namespace before observers hear of the new model.
    if (currentTable_)
        services_.gameService->UseNamespace(sdk->GetNamespace());
    UpdateModel(room);
}

// Throws once EndRoom has dropped the connection. A bare call with the result unused serves as a
// check that the room still exists.
GameRoomSdk& ClientGameRoom::Sdk() const
{
    if (!sdk_)
        throw RoomDestroyedException(QString(), QStringLiteral("The room has ended: ") + roomModel_.id);
    return *sdk_;
}

void ClientGameRoom::SubscribeForProtocolMessages()
{
    // Dropping the old listeners first lets this run again after a reconnection without handling
    // each event twice.
    protocolListeners_.clear();
    protocolListeners_.push_back(Sdk().Subscribe(Events::RoomDestroyed, [this](const Base::JsonValue& data) {
        const auto args = data.IsNull() ? RoomDestroyArgs() : Base::FromJson<RoomDestroyArgs>(data);
        // A text that names no known reason becomes an empty optional, and the room is still
        // destroyed.
        const auto reason = Base::EnumUtils::TryStringToEnum<RoomDestroyReason>(args.reason);
        Enqueue(QStringLiteral("OnRoomDestroy"), [this, reason] { return HandleRoomDestroy(reason); });
    }));
    protocolListeners_.push_back(Sdk().Subscribe(Events::Disconnect, [this](const Base::JsonValue& reason) {
        // Other causes of a disconnect do not end the room here; a lost connection comes in
        // through OnConnectionLost.
        if (reason == Base::ToJson(QString(Events::ServerDisconnect)))
            Enqueue(QStringLiteral("OnNamespaceDisconnect"), [this] { return HandleServerDisconnect(); });
    }));
    protocolListeners_.push_back(
        Sdk().Subscribe(Events::ForceDisconnect, [this](const Base::JsonValue& data) { HandleForceDisconnect(data); }));
}

void ClientGameRoom::SubscribeForEvents()
{
    eventListeners_.clear();
    eventListeners_.push_back(Sdk().Subscribe(Events::RoomUpdate, [this](const Base::JsonValue& update) {
        Enqueue(QStringLiteral("OnRoomUpdate"), [this, update] { return HandleRoomUpdate(update); });
    }));
    eventListeners_.push_back(Sdk().Subscribe(Events::MyGameUpdate, [this](const Base::JsonValue& update) {
        Enqueue(QStringLiteral("HandleMyTableUpdate"), [this, update] { return HandleMyTableUpdate(update); });
    }));
}

void ClientGameRoom::OnConnectionLost()
{
    // Set at once and not in the queued message, so that a restoration still waiting in the queue
    // can see a newer loss.
    connectionLost_ = true;
    ++connectionLosses_;
    Enqueue(
        QStringLiteral("OnConnectionLost"), [this] { return HandleConnectionLost(); }, true);
}

void ClientGameRoom::OnConnectionRestored()
{
    connectionLost_ = false;
    // Marked to survive a clear, because HandleConnectionLost empties the queue when it finishes
    // and would otherwise throw away the restoration queued behind it.
    Enqueue(
        QStringLiteral("OnConnectionRestored"), [this] { return HandleConnectionRestored(); }, true);
}

// ---- room messages

void ClientGameRoom::Enqueue(const QString& name, std::function<Base::Task<>()> work, bool survivesClear)
{
    if (IsDisposed())
        return;
    // The queue entry owns the room until the work is done; the handlers capture a plain this and
    // rely on it.
    messageQueue_.Add(
        {name, [self = shared_from_this(), work = std::move(work)] { return self->RunWhenIdle(work); }, survivesClear});
}

Base::Task<> ClientGameRoom::RunWhenIdle(std::function<Base::Task<>()> work)
{
    co_await state_->PendingTransition();
    co_await work();
}

void ClientGameRoom::UpdateModel(const Base::JsonValue& update)
{
    roomModel_ = Base::UpdateModel(roomModel_, update);
    onRoomModelUpdate_.OnNext(roomModel_);
}

Base::Task<> ClientGameRoom::HandleRoomUpdate(Base::JsonValue update)
{
    UpdateModel(update);
    // The state is read from the update and not from the merged model, so an update without a
    // state causes no transition.
    const auto state = Base::FromJson<RoomModel>(update).state;
    if (state)
        co_await TryTo(*state);
}

/// An answer that comes late tells of a room that has changed since.
Base::Task<> ClientGameRoom::HandleJoined(Base::JsonValue room)
{
    if (CurrentState() == ERoomState::Waiting)
        co_await HandleRoomUpdate(room);
}

Base::Task<> ClientGameRoom::HandleMyTableUpdate(Base::JsonValue update)
{
    const QString id = Base::FromJson<Table::TableModel>(update).id;
    auto& tables = roomModel_.tables;
    auto table =
        std::find_if(tables.begin(), tables.end(), [&id](const auto& candidate) { return candidate.id == id; });
    // A table not seen before starts as an empty model at the end of the list. With tables A and
    // B, an update for C adds a third entry and merges into it; an update for B changes the second
    // in place.
    if (table == tables.end())
        table = tables.insert(table, Table::TableModel());
    *table = Base::UpdateModel(*table, update);
    // Copied because the list may change during the waits below, which would leave the iterator
    // dangling.
    const Table::TableModel merged = *table;
    onRoomModelUpdate_.OnNext(roomModel_);

    const bool handled = co_await Offer(&RoomBaseAsyncState::HandleMyTableUpdate, merged);
    // The open table gets the update just when the state has not handled it; the local pointer
    // keeps that table alive if the room closes it meanwhile.
    if (const auto openTable = currentTable_; openTable && !handled)
        co_await openTable->OnTableUpdate(merged);
}

Base::Task<> ClientGameRoom::HandleRoomDestroy(std::optional<RoomDestroyReason> reason)
{
    const bool handled = co_await Offer(&RoomBaseAsyncState::OnRoomDestroy, reason);
    if (handled)
        co_return;
    Base::Log::Info(QStringLiteral("OnRoomDestroy handler is missing for state: ") + state_->CurrentState()->stateName);
    // Ends the room directly, since this already runs as a queued message. Dispose would put the
    // work behind it in the queue.
    DisposeInPlace(reason);
    co_await GoToHome();
}

Base::Task<> ClientGameRoom::HandleServerDisconnect()
{
    DisposeInPlace();
    co_await GoToHome();
}

Base::Task<> ClientGameRoom::HandleConnectionLost()
{
    // Listeners go first, so that no further room event is queued while the room moves to Desync.
    protocolListeners_.clear();
    eventListeners_.clear();
    if (currentTable_)
        services_.gameService->OnConnectionLost();
    co_await TryTo(ERoomState::Desync);
    // Messages from before the loss are out of date by now; those marked to survive stay.
    messageQueue_.Clear();
}

Base::Task<> ClientGameRoom::HandleConnectionRestored()
{
    // Example: lost, restored, lost again before the queue gets here. The flag is true once more,
    // so this restoration is skipped and a later one does the work.
    if (connectionLost_)
        co_return;  // lost again while this message waited
    const bool handled = co_await Offer(&RoomBaseAsyncState::OnConnectionRestored);
    if (!handled)
        Base::Log::Warning(QStringLiteral("Missing OnConnectionRestored handler in ") +
                           state_->CurrentState()->stateName);
}

Base::Task<> ClientGameRoom::HandleGameEnded(std::shared_ptr<Table::ClientGameTable> table)
{
    if (table == currentTable_)  // the game service is shared: by now it may play the next table's game
        services_.gameService->Dispose();
    return Base::CompletedTask();
}

/// Not a message: it must reach the owner while one is running.
void ClientGameRoom::HandleForceDisconnect(const Base::JsonValue& data)
{
    // A subscriber told below may let go of the room.
    const auto self = shared_from_this();
    const auto disconnect = Base::FromJson<Generic::ForceDisconnect>(data);
    onForceDisconnect_.OnNext(disconnect);
    try {
        if (StringToEnum<EPlayerDisconnectReason>(disconnect.reason) == EPlayerDisconnectReason::Inactivity) {
            services_.notificationService->ShowInactivityPopup();
            services_.userRepository->FetchAllUserData().Forget();  // a match more that he has left
        }
    } catch (const Base::OutOfRangeException& error) {
        Base::Log::Warning(
            QStringLiteral("Unsupported reason: %1. Exception msg: %2").arg(disconnect.reason, error.Message()));
    }
}

// ---- state

Base::Task<> ClientGameRoom::To(ERoomState state) { return state_->To(EnumToString(state)); }

/// Goes there unless the room is there already or may not go.
Base::Task<> ClientGameRoom::TryTo(ERoomState state)
{
    if (state == CurrentState())
        co_return;
    // A transition that the state machine refuses is logged and dropped; other exceptions still
    // reach the caller.
    try {
        co_await To(state);
    } catch (const StateMachine::AsyncStateMachineException& error) {
        Base::Log::Warning(error.Message());
    }
}

// ---- table

Base::Task<> ClientGameRoom::OpenTable(Table::TableModel tableModel)
{
    // Asked for first, so that a room that has ended throws before a table is created.
    const auto nsp = Sdk().GetNamespace();
    const auto table =
        std::make_shared<Table::ClientGameTable>(tableModel, tableModel.state, services_.gameService, services_.clock);
    co_await table->StartStateMachine();
    services_.gameService->UseNamespace(nsp);
    SetCurrentTable(table);
}

void ClientGameRoom::SetCurrentTable(std::shared_ptr<Table::ClientGameTable> table)
{
    // Assigned before subscribing, because the Ended handler captures currentTable_ to remember
    // which table the event belongs to. Clearing the subscriptions cuts off the previous table.
    currentTable_ = table;
    tableSubscriptions_.Clear();
    tableSubscriptions_.Add(table->OnStateEnter().SafeSubscribe([this](Table::ETableState state) {
        if (state == Table::ETableState::Ended)
            Enqueue(QStringLiteral("OnGameEnded"), [this, ended = currentTable_] { return HandleGameEnded(ended); });
    }));
    tableSubscriptions_.Add(table->OnTableModelUpdate().SafeSubscribe(
        [this](const Table::TableModel& model) { onCurrentTableUpdate_.OnNext(model); }));
    // Whoever says that he is ready is told where the game stands.
    tableSubscriptions_.Add(services_.gameService->OnStateAskedFor().SafeSubscribe([this] { Sdk().Ready().Forget(); }));
    // Feeds the table its own model once the subscriptions stand, so that whatever this sets off
    // reaches the room.
    table->OnTableUpdate(table->GetModel()).Forget();
}

void ClientGameRoom::DisposeTable()
{
    tableSubscriptions_.Clear();
    // Emptied before the table is disposed of, so that code running meanwhile finds no current
    // table. The caller must make sure that there is one.
    const auto table = std::exchange(currentTable_, nullptr);
    table->Dispose();
}

Base::Task<> ClientGameRoom::StartTableGame()
{
    Sdk();  // a room that has ended starts no game
    Base::Log::Info(QStringLiteral("<color=red>StartGame</color>"));
    co_await services_.gameService->StartGame(roomModel_, currentTable_->GetModel());
}

// ---- leaving and ending

Base::Task<> ClientGameRoom::SendLeaveMessage(std::optional<int> timeoutMs)
{
    ActiveRoomProtocol::LeaveRoomArgs args;
    args.currentClientRoomStateName = state_->CurrentState()->stateName;
    if (currentTable_)
        args.currentClientTableStateName = currentTable_->CurrentStateName();
    args.onlyLeaveTable = false;
    // Noted before the wait, because leaving may change the state.
    const bool isPlaying = CurrentState() == ERoomState::Ready;
    co_await Sdk().Leave(args, timeoutMs);
    if (isPlaying)
        services_.userRepository->FetchAllUserData().Forget();  // a match more that he has left
}

int ClientGameRoom::MatchesLeft() const
{
    const auto stats = services_.userRepository->Stats().Latest();
    // Without statistics the count is zero.
    return stats ? stats->games.pellworth.gamesLeft : 0;
}

Base::Task<> ClientGameRoom::TellWhetherSeatIsLost()
{
    const auto self = shared_from_this();  // the client has done with it
    co_await services_.userRepository->FetchAllUserData();
    // The count has to have grown since the room was created: from 2 to 3 shows the popup, 3 and 3
    // does not.
    if (MatchesLeft() > matchesLeftBefore_)
        services_.notificationService->ShowInactivityPopup();
}

Base::Task<> ClientGameRoom::Dispose(std::optional<RoomDestroyReason> reason)
{
    // A repeated call returns at once, without waiting for the end; PendingDestroy gives the task
    // to wait for.
    if (IsDisposed())
        return Base::CompletedTask();
    disposal_.emplace();
    messageQueue_.Clear();
    const auto ended = disposal_->GetTask();
    // Added to the queue directly, since Enqueue turns work away from a disposed room. The mark
    // lets it survive the clear in EndRoom and in HandleConnectionLost.
    messageQueue_.Add({QStringLiteral("DisposeClientRoom"),
                       [self = shared_from_this(), reason] { return self->RunDisposal(reason); }, true});
    return ended;
}

Base::Task<> ClientGameRoom::PendingDestroy() const { return disposal_ ? disposal_->GetTask() : Base::CompletedTask(); }

Base::Task<> ClientGameRoom::RunDisposal(std::optional<RoomDestroyReason> reason)
{
    co_await state_->PendingTransition();
    EndRoom(reason);
}

void ClientGameRoom::DisposeInPlace(std::optional<RoomDestroyReason> reason)
{
    if (IsDisposed())
        return;
    disposal_.emplace();
    EndRoom(reason);
}

void ClientGameRoom::EndRoom(std::optional<RoomDestroyReason> reason)
{
    // Observers of onDispose_ may release the room while it is still being taken down.
    const auto self = shared_from_this();
    protocolListeners_.clear();
    eventListeners_.clear();
    if (sdk_->GetNamespace())
        sdk_->UnsubscribeAll();
    sdk_.reset();
    messageQueue_.Clear();
    if (currentTable_)
        DisposeTable();
    onDispose_.OnNext({roomModel_.id, reason});
    reconnecting = false;
    // Cut before the machine is destroyed, so that nothing it may still emit is passed on to the
    // room's observers.
    stateSubscriptions_.Dispose();
    state_->Destroy();
    // Comes last: whoever waits for the disposal goes on once everything above is done.
    disposal_->TrySetResult();
}

// ---- screens

Base::Task<> ClientGameRoom::GoToHome() const { return services_.navigator->GoToHome(); }

Base::Task<> ClientGameRoom::GoToDomino() const
{
    Sdk();
    return services_.navigator->GoToDomino(services_.gameService->GameClient());
}

Base::Task<> ClientGameRoom::GoToMatchSummary() const
{
    Sdk();
    Game::MatchSummaryViewPayload payload;
    payload.myId = playerId_;
    const auto xp = services_.userRepository->Xp().SafeSubscribe(
        [&payload](const Domain::Profile::XP& current) { payload.xp = current; });
    payload.gameResult = currentTable_->GetModel().gameResult;
    // Without a game result, the player is not looked up among the winners.
    if (payload.gameResult) {
        const auto& winners = payload.gameResult->winners;
        payload.isWinner = std::find(winners.begin(), winners.end(), playerId_) != winners.end();
    }
    payload.rewards = roomModel_.settings.transactions.placementRewards;
    // Players of different stakes may meet in one room.
    for (const Player::Seat& seat : currentTable_->GetModel().seats) {
        if (!seat.player || seat.player->id != playerId_)
            continue;
        // The player's own pool decides his rewards: if his seat lists some, they replace the
        // room's; an empty list leaves the room's in place.
        const auto& own = seat.player->customSettings.transactions.placementRewards;
        if (!own.empty())
            payload.rewards = own;
    }
    return services_.navigator->GoToMatchSummary(type_, payload);
}

bool ClientGameRoom::IsTableOrSummaryOpen() const
{
    // Screens are told apart by name, so these texts must match the names that the navigator
    // reports.
    const QString screen = services_.navigator->CurrentScreen();
    return screen == QLatin1StringView("Domino") || screen == QLatin1StringView("TournamentDomino") ||
           screen == QLatin1StringView("MatchSummary");
}

void ClientGameRoom::ShowSomethingWentWrongToast() const
{
    using namespace Services::NotificationService;
    services_.notificationService->ShowToast(ToastType::Error, ToastClass::Error);
}

}  // namespace Norvane::Domain::GameSetup::Room
