/*
 * Builds a room together with its state machine. The room's type picks a function that creates
 * states by name, while the table of allowed transitions is the same for all types. The room has
 * to exist first, because every state is created with a reference to it, and it gets its machine
 * in a second step, before the caller sees it.
 */
#include "domain/gamesetup/room/RoomFactory.h"

#include "base/json/EnumUtils.h"
#include "domain/gamesetup/room/CustomRoomWaitingState.h"
#include "domain/gamesetup/room/MmReadyState.h"
#include "domain/gamesetup/room/RoomDesyncState.h"
#include "domain/gamesetup/room/RoomFinalizedState.h"
#include "domain/gamesetup/room/RoomInitState.h"
#include "domain/gamesetup/room/RoomRematchState.h"
#include "domain/gamesetup/statemachine/StateMachineExceptions.h"

namespace Norvane::Domain::GameSetup::Room {

using Base::EnumUtils::EnumToString;

namespace {

// The parameters are the two states that differ between room types; the other four are shared.
template <class Waiting, class Ready>
std::shared_ptr<RoomBaseAsyncState> CreateState(ClientGameRoom& room, const QString& name)
{
    // A name that is no ERoomState is treated as Any, for which no state exists, so both end in
    // the exception below. Without a default label, a compiler can warn when a new enum value has
    // no case.
    switch (Base::EnumUtils::TryStringToEnum<ERoomState>(name).value_or(ERoomState::Any)) {
    case ERoomState::Init: return std::make_shared<RoomInitState>(room);
    case ERoomState::Waiting: return std::make_shared<Waiting>(room);
    case ERoomState::Ready: return std::make_shared<Ready>(room);
    case ERoomState::Finalize: return std::make_shared<RoomFinalizedState>(room);
    case ERoomState::Desync: return std::make_shared<RoomDesyncState>(room);
    case ERoomState::Rematch: return std::make_shared<RoomRematchState>(room);
    case ERoomState::Any: break;
    }
    throw StateMachine::InvalidStateException(QStringLiteral("No state can be created for ") + name);
}

using CreateStateFunction = std::shared_ptr<RoomBaseAsyncState> (*)(ClientGameRoom&, const QString&);

// Promo tournaments play by the matchmaking states. A type without states of its own is refused
// here.
CreateStateFunction StatesOf(RoomType type)
{
    switch (type) {
    case RoomType::Matchmaking:
    case RoomType::PromoTournament: return &CreateState<RoomWaitingState, MmReadyState>;
    case RoomType::Custom: return &CreateState<CustomRoomWaitingState, RoomReadyState>;
    default: throw Base::Exception(QStringLiteral("Unknown room type: ") + EnumToString(type));
    }
}

}  // namespace

RoomFactory::RoomFactory(std::shared_ptr<Base::Clock> clock,
                         std::shared_ptr<SocketService::ISocketService> socketService,
                         std::shared_ptr<Client::IClientGameService> gameService,
                         std::shared_ptr<Game::IGameSetupNavigator> navigator,
                         std::shared_ptr<Services::NotificationService::INotificationService> notificationService,
                         std::shared_ptr<Users::ICurrentUserDataRepository> userRepository)
    : services_{std::move(clock),     std::move(socketService),       std::move(gameService),
                std::move(navigator), std::move(notificationService), std::move(userRepository)}
{
}

std::shared_ptr<ClientGameRoom> RoomFactory::CreateRoom(const QString& playerId, const ActionRoomModel& roomModel) const
{
    // This comes first, so that an unknown type throws before a room is made.
    const CreateStateFunction createState = StatesOf(roomModel.type);
    const auto room = std::make_shared<ClientGameRoom>(playerId, roomModel, services_);
    const QString init = EnumToString(ERoomState::Init);
    const QString waiting = EnumToString(ERoomState::Waiting);
    const QString ready = EnumToString(ERoomState::Ready);
    const QString finalize = EnumToString(ERoomState::Finalize);
    const QString desync = EnumToString(ERoomState::Desync);
    const QString rematch = EnumToString(ERoomState::Rematch);
    // The function holds a plain pointer because the room owns its state machine; a shared pointer
    // kept in there would let the room keep itself alive.
    StateMachine::Builder<RoomBaseAsyncState> builder(
        [room = room.get(), createState](const QString& name) { return createState(*room, name); });
    builder.SetOwner(room).SetInitialState(init);
    // Init may lead anywhere, since the server names the state to go to after connecting. A usual
    // path is Waiting, Ready, Rematch, Ready, Finalize; Waiting has no direct way to Finalize.
    builder.From(init).ToAny();
    builder.From(waiting).To({ready});
    builder.From(ready).To({finalize, rematch});
    builder.From(rematch).To({ready, finalize});
    // The connection can be lost in any state. The way back is open to any state as well, though
    // RoomDesyncState itself goes to Init.
    builder.FromAny().To({desync});
    builder.From(desync).ToAny();
    room->InitializeStateMachine(builder.Build(services_.clock));
    return room;
}

}  // namespace Norvane::Domain::GameSetup::Room
