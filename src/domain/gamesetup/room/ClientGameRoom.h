#pragma once

#include "domain/gamesetup/client/IClientGameService.h"
#include "domain/gamesetup/game/IGameSetupNavigator.h"
#include "domain/gamesetup/room/GameRoomSdk.h"
#include "domain/gamesetup/room/IClientGameRoom.h"
#include "domain/gamesetup/room/RoomBaseAsyncState.h"
#include "domain/gamesetup/statemachine/AsyncStateMachine.h"
#include "domain/gamesetup/table/ClientGameTable.h"
#include "domain/messages/MessageQueue.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Domain::GameSetup::Room {

/// What every room works with.
struct RoomServices {
    std::shared_ptr<Base::Clock> clock;
    std::shared_ptr<SocketService::ISocketService> socketService;
    std::shared_ptr<Client::IClientGameService> gameService;
    std::shared_ptr<Game::IGameSetupNavigator> navigator;
    std::shared_ptr<Services::NotificationService::INotificationService> notificationService;
    std::shared_ptr<Users::ICurrentUserDataRepository> userRepository;
};

/// An online room. The server's events are room messages: they run one at a time, each after the room has finished
/// changing its state. What a message or request does is up to the state; the room has an answer of its own for what
/// the state does not handle.
///
/// The states use the members from "For the states" on.
class ClientGameRoom final : public IClientGameRoom,
                             public Base::Owner,
                             public std::enable_shared_from_this<ClientGameRoom> {
public:
    using StateMachineType = StateMachine::AsyncStateMachine<RoomBaseAsyncState>;

    ClientGameRoom(QString playerId, ActionRoomModel roomModel, RoomServices services);
    void InitializeStateMachine(std::unique_ptr<StateMachineType> stateMachine);

    const QString& Id() const override { return roomModel_.id; }
    RoomType Type() const override { return type_; }
    const RoomModel& GetModel() const override { return roomModel_; }
    ERoomState CurrentState() const override;
    std::shared_ptr<Table::IClientGameTable> CurrentTable() const override { return currentTable_; }
    std::optional<ReservedSeatData> GetActiveTableReservedSeat() const override;

    Base::Task<> StartGame() override;
    Base::Task<RoomModel> Join(ActiveRoomProtocol::JoinRoomArgs args) override;
    Base::Task<> Rematch(ActiveRoomProtocol::RematchArgs args, std::optional<int> timeoutMs) override;
    Base::Task<> Leave(std::optional<int> timeoutMs) override;
    Base::Task<> LeaveGame(std::optional<int> timeoutMs) override;
    Base::Task<> Invite(ActiveRoomProtocol::InvitePlayerArgs args, std::optional<int> timeoutMs) override;
    Base::Task<> AcceptInvite(ActiveRoomProtocol::JoinRoomArgs args, std::optional<int> timeoutMs) override;
    Base::Task<> CancelInvite(ActiveRoomProtocol::InviteCancelArgs args, std::optional<int> timeoutMs) override;

    Base::Observable<Base::Pair<ERoomState>> OnTransition() const override { return onTransition_; }
    Base::Observable<ERoomState> OnEnter() const override { return onEnter_; }
    Base::Observable<RoomDestroyData> OnDispose() const override { return onDispose_; }
    Base::Observable<Generic::ForceDisconnect> OnForceDisconnect() const override { return onForceDisconnect_; }
    Base::Observable<RoomModel> OnRoomModelUpdate() const override { return onRoomModelUpdate_; }
    Base::Observable<Table::TableModel> OnCurrentTableUpdate() const override { return onCurrentTableUpdate_; }

    // ---- For the games-play client

    /// What takes the seat that is held for the player; fails when there is none.
    ActiveRoomProtocol::JoinRoomArgs JoinArgsOfReservedSeat() const;
    /// Connects the room and goes to the state that the server names.
    Base::Task<> StartStateMachine();
    /// The player was in this room before: its events are wanted from the start.
    void SetAsReconnecting() { reconnecting = true; }
    /// Ends the room, once, behind the running message. A further call has nothing to wait for.
    Base::Task<> Dispose(std::optional<RoomDestroyReason> reason = {});
    /// Whether the room is ending or has ended.
    bool IsDisposed() const { return disposal_.has_value(); }
    /// Ends when a disposal that has begun is through.
    Base::Task<> PendingDestroy() const;
    void OnConnectionLost();
    void OnConnectionRestored();
    Base::Task<> GoToHome() const;
    void ShowSomethingWentWrongToast() const;
    /// The match has gone on without him. He is told when others have played in his place, and not when it has come to
    /// its end for him.
    Base::Task<> TellWhetherSeatIsLost();

    // ---- For the states

    /// Ends the room at once: for callers that are themselves steps of a room message or of a change of state, which
    /// the other disposal would wait for.
    void DisposeInPlace(std::optional<RoomDestroyReason> reason = {});

    /// Fails with a RoomDestroyedException once the room has ended.
    GameRoomSdk& Sdk() const;
    const QString& PlayerId() const { return playerId_; }
    const std::shared_ptr<Table::ClientGameTable>& PlayersTable() const { return currentTable_; }

    /// Opens the room's namespace and takes over the room record that it answers with.
    Base::Task<> ConnectToServer();
    void SubscribeForProtocolMessages();
    void SubscribeForEvents();
    Base::Task<> To(ERoomState state);

    /// Makes the table of that record the player's current one.
    Base::Task<> OpenTable(Table::TableModel tableModel);
    void DisposeTable();
    /// Starts the current table's game, which opens the table screen.
    Base::Task<> StartTableGame();
    Base::Task<> SendLeaveMessage(std::optional<int> timeoutMs);
    Base::Task<> GoToDomino() const;
    Base::Task<> GoToMatchSummary() const;
    /// Whether the player looks at a table, or at the summary of a match.
    bool IsTableOrSummaryOpen() const;
    /// How often the connection has been lost so far.
    int ConnectionLosses() const { return connectionLosses_; }
    Base::Clock& Clock() const { return *services_.clock; }

    bool reconnecting = false;
    std::shared_ptr<Table::ClientGameTable> rematchTable;  ///< made by the last rematch

private:
    template <class Result, class... Parameters, class... Arguments>
    Base::Task<Result> Forward(Base::Task<Result> (RoomBaseAsyncState::*operation)(Parameters...),
                               Arguments... arguments);
    template <class... Parameters, class... Arguments>
    Base::Task<> ForwardOr(QString missing, Base::Task<> (RoomBaseAsyncState::*operation)(Parameters...),
                           Arguments... arguments);
    template <class... Parameters, class... Arguments>
    Base::Task<bool> Offer(Base::Task<> (RoomBaseAsyncState::*operation)(Parameters...), Arguments... arguments);

    void Enqueue(const QString& name, std::function<Base::Task<>()> work, bool survivesClear = false);
    Base::Task<> RunWhenIdle(std::function<Base::Task<>()> work);
    void UpdateModel(const Base::JsonValue& update);

    Base::Task<> HandleRoomUpdate(Base::JsonValue update);
    Base::Task<> HandleJoined(Base::JsonValue room);
    Base::Task<> HandleMyTableUpdate(Base::JsonValue update);
    Base::Task<> HandleRoomDestroy(std::optional<RoomDestroyReason> reason);
    Base::Task<> HandleServerDisconnect();
    Base::Task<> HandleConnectionLost();
    Base::Task<> HandleConnectionRestored();
    Base::Task<> HandleGameEnded(std::shared_ptr<Table::ClientGameTable> table);
    void HandleForceDisconnect(const Base::JsonValue& data);
    Base::Task<> TryTo(ERoomState state);
    Base::Task<> RunDisposal(std::optional<RoomDestroyReason> reason);
    void EndRoom(std::optional<RoomDestroyReason> reason);
    void SetCurrentTable(std::shared_ptr<Table::ClientGameTable> table);
    /// How many matches the player has left so far, as his data tell.
    int MatchesLeft() const;

    QString playerId_;
    RoomType type_;
    RoomServices services_;
    RoomModel roomModel_;
    std::shared_ptr<GameRoomSdk> sdk_;  ///< null once the room has ended
    std::unique_ptr<StateMachineType> state_;
    std::shared_ptr<Table::ClientGameTable> currentTable_;
    Base::CompositeDisposable tableSubscriptions_;
    Messages::MessageQueue messageQueue_;
    std::vector<SocketService::EventListener> protocolListeners_;
    std::vector<SocketService::EventListener> eventListeners_;
    std::optional<Base::TaskCompletionSource<>> disposal_;
    bool connectionLost_ = false;
    int connectionLosses_ = 0;
    int matchesLeftBefore_ = 0;

    Base::CompositeDisposable stateSubscriptions_;
    Base::Subject<Base::Pair<ERoomState>> onTransition_;
    Base::Subject<ERoomState> onEnter_;
    Base::Subject<RoomDestroyData> onDispose_;
    Base::Subject<Generic::ForceDisconnect> onForceDisconnect_;
    Base::Subject<RoomModel> onRoomModelUpdate_;
    Base::Subject<Table::TableModel> onCurrentTableUpdate_;
};

}  // namespace Norvane::Domain::GameSetup::Room
