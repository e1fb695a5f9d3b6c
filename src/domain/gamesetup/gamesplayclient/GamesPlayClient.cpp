/*
 * Keeps a player's connection to one game's namespace, along with the model of his search and his
 * current room. Requests wait for a running transition and then go to the current state object,
 * which may refuse them with NotImplementedInStateException. Events from the socket and the
 * disposal of a room pass through the message queue and are offered to the state in the same way,
 * with a fallback here if it declines. Most requests need a finished Initialize; after Dispose,
 * Initialize connects anew. The methods at the end are the tools with which states enter, replace
 * and give up rooms.
 */
#include "domain/gamesetup/gamesplayclient/GamesPlayClient.h"

#include "base/json/Serialization.h"
#include "domain/gamesetup/gamesplayclient/GamesPlayActiveState.h"
#include "domain/gamesetup/gamesplayclient/GamesPlayDesyncState.h"
#include "domain/gamesetup/gamesplayclient/GamesPlayIdleState.h"
#include "domain/gamesetup/gamesplayclient/GamesPlayRoomFoundState.h"
#include "domain/gamesetup/gamesplayclient/GamesPlaySearchingState.h"
#include "domain/gamesetup/room/RoomExceptions.h"
#include "domain/gamesetup/statemachine/StateMachineExceptions.h"

#include <algorithm>

namespace Norvane::Domain::GameSetup::GamesPlayClient {

using Base::EnumUtils::EnumToString;
using Base::EnumUtils::StringToEnum;
using StateMachine::NotImplementedInStateException;

namespace {

constexpr int connectTimeoutMs = 30000;

}  // namespace

GamesPlayClient::GamesPlayClient(QString gameName, PlayClientServices services)
    : gameName_(std::move(gameName)), services_(std::move(services))
{
}

EGameClientState GamesPlayClient::CurrentState() const
{
    // The machine is consulted only while connected: before that it may not exist, and after a
    // teardown it is destroyed. Idle then stands for "not connected" as well.
    return initialized_ ? StringToEnum<EGameClientState>(stateMachine_->CurrentState()->stateName)
                        : EGameClientState::Idle;
}

// ---- connection

Base::Task<> GamesPlayClient::Initialize(QString playerId)
{
    // Keeps the client alive over the waits below, since a coroutine of a member function holds
    // only a plain this pointer.
    const auto self = shared_from_this();
    // A loop, not a single check: by the time this call resumes, somebody else may have begun
    // another teardown.
    while (teardown_)
        co_await teardown_->GetTask();
    if (initialized_ && CurrentState() == EGameClientState::Idle && !sdk_->GetNamespace()->IsConnected())
        co_await Dispose();  // the server has closed the namespace alone, which comes back by itself never
    if (initialized_)
        co_return;
    // Callers that come while a connection is being made share that attempt, and the player id of
    // the first one counts. A completed attempt, failed or since torn down, is replaced by a new
    // one.
    if (!initialization_ || initialization_->IsCompleted()) {
        playerId_ = playerId;
        initialization_ = Connect();
    }
    // A copy of the task, because a later call may overwrite initialization_ while this one is
    // still waiting.
    const Base::Task<> running = *initialization_;
    co_await running;
}

Base::Task<> GamesPlayClient::Connect()
{
    Base::Log::Info(QStringLiteral("GamesPlayClient Initialize: ") + gameName_);
    // Built before the connection, as SubscribeEvents needs it. If the connection fails,
    // initialized_ stays false and the next attempt builds another machine.
    SetupStateMachine();
    const auto nsp = services_.socketService->CreateNamespace(gameName_, connectTimeoutMs, true);
    std::exception_ptr failure;
    try {
        co_await nsp->Initialized();
    } catch (...) {
        failure = std::current_exception();
    }
    if (failure) {
        nsp->Destroy();  // the next attempt begins anew
        std::rethrow_exception(failure);
    }
    sdk_ = std::make_shared<Matchmaking::MatchmakingSdk>();
    sdk_->UseNamespace(nsp);
    // Needs both the state machine and sdk_. It comes before Start so that whatever the start
    // raises is heard.
    SubscribeEvents();
    co_await stateMachine_->Start();
    // Set last: Forward refuses requests until the namespace, the subscriptions and the first
    // state are all in place.
    initialized_ = true;
}

void GamesPlayClient::SetupStateMachine()
{
    const QString idle = EnumToString(EGameClientState::Idle);
    const QString searching = EnumToString(EGameClientState::Searching);
    const QString roomFound = EnumToString(EGameClientState::RoomFound);
    const QString active = EnumToString(EGameClientState::Active);
    const QString desync = EnumToString(EGameClientState::Desync);
    // Makes the state objects by name. Each gets a reference to this client, so none may be used
    // after the client is gone.
    StateMachine::Builder<GamesPlayClientAsyncState> builder(
        [this](const QString& name) -> std::shared_ptr<GamesPlayClientAsyncState> {
            switch (StringToEnum<EGameClientState>(name)) {
            case EGameClientState::Idle: return std::make_shared<GamesPlayIdleState>(*this);
            case EGameClientState::Searching: return std::make_shared<GamesPlaySearchingState>(*this);
            case EGameClientState::RoomFound: return std::make_shared<GamesPlayRoomFoundState>(*this);
            case EGameClientState::Active: return std::make_shared<GamesPlayActiveState>(*this);
            case EGameClientState::Desync: return std::make_shared<GamesPlayDesyncState>(*this);
            }
            throw StateMachine::InvalidStateException(QStringLiteral("No state can be created for ") + name);
        });
    // The owner is passed as a weak pointer because the client holds the machine; a strong one
    // would keep both alive for good. It also means that the client must itself be held by a
    // shared_ptr.
    builder.SetOwner(weak_from_this()).SetInitialState(idle);
    // Active has no rule of its own, so it leads only to Idle and Desync. A player in a room
    // therefore gets to Searching by way of one of these two, not directly.
    builder.From(searching).To({roomFound, active});
    builder.From(roomFound).To({searching, active});
    builder.FromAny().To({idle, desync});
    builder.From(idle).ToAny();
    builder.From(desync).ToAny();
    stateMachine_ = builder.Build(services_.clock);
}

void GamesPlayClient::SubscribeEvents()
{
    using namespace Matchmaking::MatchmakingMessages;
    // Connect runs again after a teardown or a failure; old subscriptions left here would report
    // events twice.
    subscriptions_.Clear();
    // Transitions and timeouts are passed on at once. The socket events below are queued instead,
    // since handling them takes waits and may change the state.
    subscriptions_.Add(stateMachine_->OnTransition().SafeSubscribe([this](const Base::Pair<QString>& names) {
        onTransition_.OnNext(
            {StringToEnum<EGameClientState>(names.previous), StringToEnum<EGameClientState>(names.current)});
    }));
    subscriptions_.Add(stateMachine_->OnTimeout().SafeSubscribe(
        [this](const QString& name) { onStateTimeout_.OnNext(StringToEnum<EGameClientState>(name)); }));
    subscriptions_.Add(sdk_->OnConnectionLost().SafeSubscribe(
        [this] { Enqueue(QStringLiteral("OnConnectionLost"), [this] { return HandleConnectionLost(); }); }));
    subscriptions_.Add(sdk_->OnReconnect().SafeSubscribe(
        [this] { Enqueue(QStringLiteral("OnConnectionRestored"), [this] { return HandleConnectionRestored(); }); }));
    subscriptions_.Add(sdk_->Subscribe(RoomFound, [this](const Base::JsonValue& data) {
        // Read here and captured by value, so that the queued work does not depend on the message
        // data still being there.
        const auto room = Base::FromJson<Room::RoomModel>(data);
        Enqueue(QStringLiteral("OnRoomFound"), [this, room] { return HandleRoomFound(room); });
    }));
    subscriptions_.Add(sdk_->Subscribe(SessionTimeout, [this](const Base::JsonValue&) {
        Enqueue(QStringLiteral("OnSessionTimeout"), [this] { return HandleSessionTimeout(); });
    }));
}

Base::Task<> GamesPlayClient::Dispose()
{
    // Further calls during a teardown get the task of the one under way. Once teardown_ is set,
    // Enqueue takes no more events, and those still waiting are dropped.
    if (!teardown_) {
        Base::Log::Info(gameName_ + QStringLiteral(": play client dispose"));
        teardown_.emplace();
        messageQueue_.Clear();
        // Fetched before the work is queued: TearDown empties teardown_ when it ends, so the
        // member must not be read after that point.
        const auto done = teardown_->GetTask();
        messageQueue_.Add({QStringLiteral("Dispose GamesPlayClient"),
                           [self = shared_from_this()] { return self->TearDown(); }, true});
        return done;
    }
    return teardown_->GetTask();
}

Base::Task<> GamesPlayClient::TearDown()
{
    const auto self = shared_from_this();
    // Runs on failure too, so nobody waits for ever. The member is emptied before the task
    // completes; otherwise a waiter resumed at once, such as the loop in Initialize, would still
    // see a teardown.
    const Base::Finally finish(*this, [this] {
        const auto done = std::exchange(teardown_, std::nullopt);
        done->TrySetResult();
    });
    // Lets a connection attempt come to its end first. Otherwise Connect could go on after the
    // cleanup and set initialized_ on a client that has been taken down.
    if (initialization_) {
        const Base::Task<> running = *initialization_;
        try {
            co_await running;
        } catch (const std::exception&) {
            // whoever asked for the connection knows
        }
    }
    if (stateMachine_) {
        co_await stateMachine_->PendingTransition();
        stateMachine_->Destroy();
    }
    subscriptions_.Clear();
    messageQueue_.Clear();
    if (sdk_)
        sdk_->UnsubscribeAll();
    sdk_.reset();
    // Cleared before the room is disposed of, so that its own disposal is not reported back to
    // this client as an event.
    roomSubscriptions_.Clear();
    if (const auto room = model_.currentRoom)
        co_await room->Dispose();
    ResetActiveClientModel();
    initialized_ = false;
}

// ---- requests

/// Asks the state that the client is in once it has finished changing it.
template <class Result, class... Parameters, class... Arguments>
Base::Task<Result> GamesPlayClient::Forward(Base::Task<Result> (GamesPlayClientAsyncState::*operation)(Parameters...),
                                            Arguments... arguments)
{
    const auto self = shared_from_this();
    if (!initialized_)
        throw NotImplementedInStateException(QStringLiteral("The games-play client is not connected"));
    // The state is fetched only after this wait. A request made while Searching turns into Active
    // is thus answered by the Active state, not by the one being left. The arguments are held by
    // value and outlast the wait.
    co_await stateMachine_->PendingTransition();
    const auto state = stateMachine_->CurrentState();
    co_return co_await ((*state).*operation)(std::move(arguments)...);
}

/// Whether the current state has handled the event.
template <class... Parameters, class... Arguments>
Base::Task<bool> GamesPlayClient::Offer(Base::Task<> (GamesPlayClientAsyncState::*operation)(Parameters...),
                                        Arguments... arguments)
{
    // No wait for transitions here: the event handlers that call this come through RunWhenIdle,
    // which has done it. Only the "not implemented" exception means unhandled; any other failure
    // goes on to the caller.
    const auto state = stateMachine_->CurrentState();
    try {
        co_await ((*state).*operation)(std::move(arguments)...);
    } catch (const NotImplementedInStateException&) {
        co_return false;
    }
    co_return true;
}

Base::Task<> GamesPlayClient::FindRoom(ActiveRoomProtocol::RoomSearchArgs args, std::optional<int> timeoutMs)
{
    return Forward(&GamesPlayClientAsyncState::FindRoom, args, timeoutMs);
}

Base::Task<> GamesPlayClient::CancelSearch()
{
    const auto self = shared_from_this();
    // A transition under way may still set or clear the search, so the model is looked at
    // afterwards. Without a search the call succeeds and does nothing, even on a client that was
    // never connected.
    if (stateMachine_)
        co_await stateMachine_->PendingTransition();
    if (!model_.roomSearchModel)
        co_return;
    const QString poolId = model_.roomSearchModel->poolId;
    co_await Forward(&GamesPlayClientAsyncState::CancelSearch, poolId);
}

Base::Task<> GamesPlayClient::LeaveCurrentRoom(std::optional<int> timeoutMs)
{
    return Forward(&GamesPlayClientAsyncState::LeaveCurrentRoom, timeoutMs);
}

Base::Task<Room::RoomModel> GamesPlayClient::CreateRoom(ActiveRoomProtocol::CreateRoomArgs args,
                                                        std::optional<int> timeoutMs)
{
    // Thrown again with the name of the state. A client that is not connected ends up here as well
    // and is reported as Idle.
    try {
        co_return co_await Forward(&GamesPlayClientAsyncState::CreateRoom, args, timeoutMs);
    } catch (const NotImplementedInStateException&) {
        throw NotImplementedInStateException(QStringLiteral("Missing CreateRoom handler in current state: ") +
                                             EnumToString(CurrentState()));
    }
}

Base::Task<> GamesPlayClient::RematchRoom(ActiveRoomProtocol::RematchArgs args, std::optional<int> timeoutMs)
{
    try {
        co_await Forward(&GamesPlayClientAsyncState::RematchRoom, args, timeoutMs);
    } catch (const NotImplementedInStateException&) {
        throw NotImplementedInStateException(QStringLiteral("Missing RematchRoom handler in current state: ") +
                                             EnumToString(CurrentState()));
    }
}

Base::Task<> GamesPlayClient::Invite(ActiveRoomProtocol::InvitePlayerArgs args, std::optional<int> timeoutMs)
{
    // Unlike CreateRoom and RematchRoom, a refusal by the state is only logged: the caller's task
    // completes normally although no invitation went out.
    try {
        co_await Forward(&GamesPlayClientAsyncState::Invite, args, timeoutMs);
    } catch (const NotImplementedInStateException&) {
        Base::Log::Warning(QStringLiteral("Missing Invite handler in current state: ") + EnumToString(CurrentState()));
    }
}

Base::Task<> GamesPlayClient::AcceptInvite(Room::ActionRoomModel roomModel, ActiveRoomProtocol::JoinRoomArgs args,
                                           std::optional<int> timeoutMs)
{
    return Forward(&GamesPlayClientAsyncState::AcceptInvite, roomModel, args, timeoutMs);
}

Base::Task<> GamesPlayClient::CancelInvite(Room::ActionRoomModel, ActiveRoomProtocol::InviteCancelArgs args,
                                           std::optional<int> timeoutMs)
{
    // Bypasses the state objects and asks the current room directly, whichever state the client is
    // in. Without a room there is nothing to cancel.
    const auto self = shared_from_this();
    if (stateMachine_)
        co_await stateMachine_->PendingTransition();
    if (const auto room = model_.currentRoom)
        co_await room->CancelInvite(args, timeoutMs);
}

Base::Task<> GamesPlayClient::ReconnectToRoom(Game::CurrentPlayState playState)
{
    try {
        co_await Forward(&GamesPlayClientAsyncState::ReconnectToRoom, playState);
    } catch (const NotImplementedInStateException&) {
        Base::Log::Warning(QStringLiteral("Missing ReconnectToRoom handler in current state: ") +
                           EnumToString(CurrentState()));
    }
}

// Neither waits for a transition nor asks the state. Without a connection Sdk() throws from the
// call itself, before there is a task to await.
Base::Task<Game::CurrentPlayState> GamesPlayClient::GetPlayerState() { return Sdk().GetPlayerState({}); }

// ---- events

void GamesPlayClient::Enqueue(const QString& name, std::function<Base::Task<>()> work)
{
    if (teardown_)
        return;
    messageQueue_.Add({QStringLiteral("GamesPlayClient ") + name,
                       [self = shared_from_this(), work = std::move(work)] { return self->RunWhenIdle(work); }});
}

// "Idle" means here that no transition is running, not the state of that name. Events are handled
// in whatever state the client has then settled.
Base::Task<> GamesPlayClient::RunWhenIdle(std::function<Base::Task<>()> work)
{
    co_await stateMachine_->PendingTransition();
    co_await work();
}

Base::Task<> GamesPlayClient::HandleConnectionLost()
{
    const bool handled = co_await Offer(&GamesPlayClientAsyncState::OnConnectionLost);
    if (handled)
        co_return;
    // Reached only if the state has no handling of its own. The room hears of the loss before the
    // client moves to Desync.
    if (model_.currentRoom)
        model_.currentRoom->OnConnectionLost();
    co_await To(EGameClientState::Desync);
}

Base::Task<> GamesPlayClient::HandleConnectionRestored()
{
    const bool handled = co_await Offer(&GamesPlayClientAsyncState::OnConnectionRestored);
    if (!handled)
        Base::Log::Warning(QStringLiteral("Missing connection restored handler in current state: ") +
                           EnumToString(CurrentState()));
}

Base::Task<> GamesPlayClient::HandleRoomFound(Room::RoomModel roomModel)
{
    const bool handled = co_await Offer(&GamesPlayClientAsyncState::OnRoomFound, roomModel);
    if (!handled)
        Base::Log::Warning(QStringLiteral("Missing room found handler in current state: ") +
                           EnumToString(CurrentState()));
}

Base::Task<> GamesPlayClient::HandleSessionTimeout()
{
    if (model_.currentRoom)
        co_return;  // the search had its success
    // Announced before the transition, so that listeners get the state that ran out, such as
    // Searching, and not Idle.
    onStateTimeout_.OnNext(CurrentState());
    co_await To(EGameClientState::Idle);
}

Base::Task<> GamesPlayClient::HandleRoomDisposed(std::weak_ptr<Room::ClientGameRoom> room, Room::RoomDestroyData data)
{
    // The event may come late. If room A reports its disposal after CreateGameRoom has put B in
    // its place, A is not the current room and B must stay untouched.
    if (!model_.currentRoom || model_.currentRoom != room.lock())
        co_return;  // the player is in another room by now, or in none
    model_.currentRoom = nullptr;
    // The room is already out of the model when the state hears of this. If the state declines,
    // the client falls back to Idle, except in Desync, which it leaves only by other ways.
    const bool handled = co_await Offer(&GamesPlayClientAsyncState::OnRoomDisposed, data);
    if (!handled && CurrentState() != EGameClientState::Desync)
        co_await To(EGameClientState::Idle);
}

// ---- for the states

Base::Task<> GamesPlayClient::To(EGameClientState state) { return stateMachine_->To(EnumToString(state)); }

const Matchmaking::MatchmakingSdk& GamesPlayClient::Sdk() const
{
    if (!sdk_)
        throw NotImplementedInStateException(QStringLiteral("The games-play client is not connected"));
    return *sdk_;
}

int GamesPlayClient::GetSessionTimeoutTimeMs(const QString& poolId) const
{
    // An unknown pool is no error: it is logged and gives 0, which callers must be ready for.
    const auto& pools = services_.configRepository->Content().matchmaking.pellworth.dynamicPools;
    const auto pool =
        std::find_if(pools.begin(), pools.end(), [&poolId](const auto& candidate) { return candidate.id == poolId; });
    if (pool != pools.end())
        return pool->sessionTimeout;
    Base::Log::Info(QStringLiteral("GetSessionTimeout, pool with id %1 not found").arg(poolId));
    return 0;
}

void GamesPlayClient::ResetActiveClientModel()
{
    model_.roomSearchModel.reset();
    model_.foundRoomModel.reset();
    // The field is emptied before Dispose is called, so a disposal event from this room finds no
    // current room and is ignored. The disposal is not waited for. acceptInviteModel and
    // leftRoomId keep their values.
    if (const auto room = std::exchange(model_.currentRoom, nullptr))
        room->Dispose().Forget();
}

Base::Task<> GamesPlayClient::TellRoomThatPlayerLeft(QString roomId)
{
    // Opens a connection to the room for this one message, apart from any ClientGameRoom. It is a
    // best effort: a failure ends as a warning and does not reach the caller.
    const auto sdk = std::make_shared<Room::GameRoomSdk>(services_.socketService, services_.clock, roomId);
    std::exception_ptr failure;
    try {
        const Base::JsonValue room = co_await sdk->Connect();
        ActiveRoomProtocol::LeaveRoomArgs args;
        args.currentClientRoomStateName = EnumToString(Room::ERoomState::Desync);
        co_await sdk->Leave(args, {});
    } catch (...) {
        failure = std::current_exception();
    }
    // The namespace may be missing if Connect failed early.
    if (sdk->GetNamespace())
        sdk->UnsubscribeAll();
    if (failure)
        Base::Log::Warning(QStringLiteral("The room may wait for a player who has left: ") + Base::Describe(failure));
}

std::shared_ptr<Room::ClientGameRoom> GamesPlayClient::CreateGameRoom(Room::ActionRoomModel roomModel)
{
    // Entering a room makes the note about one left without a connection obsolete.
    model_.leftRoomId.clear();
    const auto room = services_.roomFactory->CreateRoom(playerId_, roomModel);
    // The new room is in the model and has the subscriptions before the former one is disposed of.
    // In the reverse order, the end of the former room could be taken for the end of the current
    // one.
    const auto former = std::exchange(model_.currentRoom, room);
    SubscribeRoomEvents(room);
    if (former)
        former->Dispose().Forget();
    return room;
}

void GamesPlayClient::SubscribeRoomEvents(const std::shared_ptr<Room::ClientGameRoom>& room)
{
    roomSubscriptions_.Clear();
    roomSubscriptions_.Add(room->OnTransition().SafeSubscribe(
        [this](const Base::Pair<Room::ERoomState>& states) { onRoomTransition_.OnNext(states); }));
    // The source is held weakly: a strong pointer inside a subscription to the room's own event
    // would keep the room alive through itself.
    roomSubscriptions_.Add(room->OnDispose().SafeSubscribe([this, source = std::weak_ptr(room)](
                                                               const Room::RoomDestroyData& data) {
        Enqueue(QStringLiteral("OnRoomDisposed"), [this, source, data] { return HandleRoomDisposed(source, data); });
    }));
    // Treated like the player's own wish to leave, so in Active it also takes the whole client
    // down.
    roomSubscriptions_.Add(room->OnForceDisconnect().SafeSubscribe([this] { LeaveCurrentRoom({}).Forget(); }));
    roomSubscriptions_.Add(
        room->OnRoomModelUpdate().SafeSubscribe([this](const Room::RoomModel& model) { onRoomUpdate_.OnNext(model); }));
    roomSubscriptions_.Add(room->OnCurrentTableUpdate().SafeSubscribe(
        [this](const Table::TableModel& model) { onCurrentTableUpdate_.OnNext(model); }));
}

Base::Task<> GamesPlayClient::JoinInvitedRoom(Room::ActionRoomModel roomModel, ActiveRoomProtocol::JoinRoomArgs args,
                                              std::optional<int> timeoutMs)
{
    // Stored before the state changes, so that the invitation is already in the model when the
    // transition to Active runs.
    model_.acceptInviteModel = AcceptInviteModel{roomModel, args};
    std::exception_ptr failure;
    try {
        co_await EnterInvitedRoom(roomModel, args, timeoutMs);
    } catch (...) {
        failure = std::current_exception();
    }
    // The exception is carried out of the handler because C++ allows no co_await inside a catch
    // block. The room is given up first, then the caller gets the original failure. ReturnToRoom
    // works the same way.
    if (failure) {
        co_await GiveUpRoom();
        std::rethrow_exception(failure);
    }
}

Base::Task<> GamesPlayClient::EnterInvitedRoom(Room::ActionRoomModel roomModel, ActiveRoomProtocol::JoinRoomArgs args,
                                               std::optional<int> timeoutMs)
{
    co_await To(EGameClientState::Active);
    auto room = model_.currentRoom;
    // A room with the invitation's id is used again: if the player is in "A" and accepts an
    // invitation to "A", no second room is made and the running state machine is not started anew.
    if (!room || room->Id() != roomModel.id) {
        room = CreateGameRoom(roomModel);
        co_await room->StartStateMachine();
    }
    co_await room->AcceptInvite(args, timeoutMs);
    // Accepting can end without an exception and still leave the player without a table. Throwing
    // here makes JoinInvitedRoom give the room up.
    if (!room->CurrentTable())
        throw Room::RoomDestroyedException(QString(), QStringLiteral("The room takes no players any more"));
}

Base::Task<> GamesPlayClient::ReturnToRoom(Game::CurrentPlayState playState)
{
    std::exception_ptr failure;
    try {
        co_await EnterFormerRoom(playState);
    } catch (...) {
        failure = std::current_exception();
    }
    if (failure) {
        co_await GiveUpRoom();
        std::rethrow_exception(failure);
    }
}

Base::Task<> GamesPlayClient::EnterFormerRoom(Game::CurrentPlayState playState)
{
    // Checked first because the type is dereferenced below, which is undefined for an empty
    // optional.
    if (!playState.currentRoomType)
        throw Base::ArgumentException(QStringLiteral("The player's room has no type"));
    co_await To(EGameClientState::Active);
    const Room::ActionRoomModel roomModel{playState.currentRoomId, *playState.currentRoomType};
    const auto room = CreateGameRoom(roomModel);
    // Has to come before the room's state machine starts, so that its first state already knows
    // that this is a return and not a first entry.
    room->SetAsReconnecting();
    co_await room->StartStateMachine();
}

Base::Task<> GamesPlayClient::GiveUpRoom()
{
    // The field is not emptied here; HandleRoomDisposed does that when the room reports its end.
    if (const auto room = model_.currentRoom)
        co_await room->Dispose();
    // Without a connection the player may still be in the room: the server will say.
    if (CurrentState() != EGameClientState::Idle && CurrentState() != EGameClientState::Desync)
        co_await To(EGameClientState::Idle);
}

}  // namespace Norvane::Domain::GameSetup::GamesPlayClient
