#pragma once

#include "domain/config/IConfigRepository.h"
#include "domain/gamesetup/gamesplayclient/GamesPlayClientAsyncState.h"
#include "domain/gamesetup/room/RoomFactory.h"
#include "domain/matchmaking/MatchmakingSdk.h"

namespace Norvane::Domain::GameSetup::GamesPlayClient {

/// What the client works with.
struct PlayClientServices {
    std::shared_ptr<Base::Clock> clock;
    std::shared_ptr<SocketService::ISocketService> socketService;
    std::shared_ptr<Room::RoomFactory> roomFactory;
    std::shared_ptr<Config::IConfigRepository> configRepository;
};

/// The client of one game's namespace. Requests go to the current state once the last change of state is through;
/// events of the server and of the room run one at a time in their order.
///
/// The states use the members from "For the states" on.
class GamesPlayClient final : public IGamesPlayClient,
                              public Base::Owner,
                              public std::enable_shared_from_this<GamesPlayClient> {
public:
    GamesPlayClient(QString gameName, PlayClientServices services);

    /// The game's id, which is also the name of its namespace.
    const QString& GameNameChannel() const { return gameName_; }

    /// Connects to the game's namespace, unless that is done. A teardown that is on its way comes first, and calls that
    /// overlap share one attempt.
    Base::Task<> Initialize(QString playerId);
    /// Tears everything down, behind the running event. The client can be initialised again.
    Base::Task<> Dispose();

    EGameClientState CurrentState() const override;
    std::shared_ptr<Room::IClientGameRoom> CurrentRoom() const override { return model_.currentRoom; }
    const ActiveClientModel& GetActiveClientModel() const override { return model_; }

    Base::Task<> FindRoom(ActiveRoomProtocol::RoomSearchArgs args, std::optional<int> timeoutMs);
    Base::Task<> CancelSearch();
    Base::Task<> LeaveCurrentRoom(std::optional<int> timeoutMs);
    Base::Task<Room::RoomModel> CreateRoom(ActiveRoomProtocol::CreateRoomArgs args, std::optional<int> timeoutMs);
    Base::Task<> RematchRoom(ActiveRoomProtocol::RematchArgs args, std::optional<int> timeoutMs) override;
    Base::Task<> Invite(ActiveRoomProtocol::InvitePlayerArgs args, std::optional<int> timeoutMs) override;
    Base::Task<> AcceptInvite(Room::ActionRoomModel roomModel, ActiveRoomProtocol::JoinRoomArgs args,
                              std::optional<int> timeoutMs);
    Base::Task<> CancelInvite(Room::ActionRoomModel roomModel, ActiveRoomProtocol::InviteCancelArgs args,
                              std::optional<int> timeoutMs) override;
    Base::Task<> ReconnectToRoom(Game::CurrentPlayState playState);
    Base::Task<Game::CurrentPlayState> GetPlayerState();

    Base::Observable<Base::Pair<EGameClientState>> OnTransition() const { return onTransition_; }
    Base::Observable<EGameClientState> OnStateTimeout() const { return onStateTimeout_; }
    Base::Observable<Base::Pair<Room::ERoomState>> OnRoomTransition() const { return onRoomTransition_; }
    Base::Observable<Room::RoomModel> OnRoomUpdate() const override { return onRoomUpdate_; }
    Base::Observable<Table::TableModel> OnCurrentTableUpdate() const override { return onCurrentTableUpdate_; }

    // ---- For the states

    Base::Task<> To(EGameClientState state);
    void ClearCurrentStateTimeout() { stateMachine_->ClearCurrentStateTimeout(); }
    /// How long a search in that pool may take, in milliseconds; 0 for a pool that is not known.
    int GetSessionTimeoutTimeMs(const QString& poolId) const;
    /// Fails when the client has been torn down.
    const Matchmaking::MatchmakingSdk& Sdk() const;
    Base::Clock& Clock() const { return *services_.clock; }
    ActiveClientModel& Model() { return model_; }

    /// Forgets the search and the room; a room that has not ended yet ends now.
    void ResetActiveClientModel();
    /// The new room becomes the current one. It is not connected yet.
    std::shared_ptr<Room::ClientGameRoom> CreateGameRoom(Room::ActionRoomModel roomModel);
    Base::Task<> JoinInvitedRoom(Room::ActionRoomModel roomModel, ActiveRoomProtocol::JoinRoomArgs args,
                                 std::optional<int> timeoutMs);
    /// Takes the player back to the room that the server knows him in.
    Base::Task<> ReturnToRoom(Game::CurrentPlayState playState);
    /// For a room that the player has left while the connection was lost.
    Base::Task<> TellRoomThatPlayerLeft(QString roomId);
    /// Ends the current room, if there is one, and goes idle, unless the connection is lost.
    Base::Task<> GiveUpRoom();

private:
    using StateMachineType = StateMachine::AsyncStateMachine<GamesPlayClientAsyncState>;

    template <class Result, class... Parameters, class... Arguments>
    Base::Task<Result> Forward(Base::Task<Result> (GamesPlayClientAsyncState::*operation)(Parameters...),
                               Arguments... arguments);
    template <class... Parameters, class... Arguments>
    Base::Task<bool> Offer(Base::Task<> (GamesPlayClientAsyncState::*operation)(Parameters...), Arguments... arguments);

    Base::Task<> Connect();
    Base::Task<> TearDown();
    void SetupStateMachine();
    void SubscribeEvents();
    void SubscribeRoomEvents(const std::shared_ptr<Room::ClientGameRoom>& room);
    Base::Task<> EnterInvitedRoom(Room::ActionRoomModel roomModel, ActiveRoomProtocol::JoinRoomArgs args,
                                  std::optional<int> timeoutMs);
    Base::Task<> EnterFormerRoom(Game::CurrentPlayState playState);

    void Enqueue(const QString& name, std::function<Base::Task<>()> work);
    Base::Task<> RunWhenIdle(std::function<Base::Task<>()> work);
    Base::Task<> HandleConnectionLost();
    Base::Task<> HandleConnectionRestored();
    Base::Task<> HandleRoomFound(Room::RoomModel roomModel);
    Base::Task<> HandleSessionTimeout();
    Base::Task<> HandleRoomDisposed(std::weak_ptr<Room::ClientGameRoom> room, Room::RoomDestroyData data);

    QString gameName_;
    PlayClientServices services_;
    QString playerId_;
    bool initialized_ = false;
    std::optional<Base::Task<>> initialization_;  ///< the running one
    std::optional<Base::TaskCompletionSource<>> teardown_;
    ActiveClientModel model_;
    std::shared_ptr<Matchmaking::MatchmakingSdk> sdk_;
    std::unique_ptr<StateMachineType> stateMachine_;
    Messages::MessageQueue messageQueue_;
    Base::CompositeDisposable subscriptions_;
    Base::CompositeDisposable roomSubscriptions_;

    Base::Subject<Base::Pair<EGameClientState>> onTransition_;
    Base::Subject<EGameClientState> onStateTimeout_;
    Base::Subject<Base::Pair<Room::ERoomState>> onRoomTransition_;
    Base::Subject<Room::RoomModel> onRoomUpdate_;
    Base::Subject<Table::TableModel> onCurrentTableUpdate_;
};

}  // namespace Norvane::Domain::GameSetup::GamesPlayClient
