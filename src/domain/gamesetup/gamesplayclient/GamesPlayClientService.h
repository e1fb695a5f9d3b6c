/*
 * Offers the rest of the program one lasting access to online play, while the client behind it
 * comes and goes. Subscribers attach to the service's subjects and so keep their subscriptions
 * when Initialize swaps the client. Initialize should come before the requests, as it supplies the
 * player's id that each connection uses.
 */
#pragma once

#include "base/injection/Scope.h"
#include "domain/gamesetup/duel/DuelService.h"
#include "domain/gamesetup/gamesplayclient/IGamesPlayClientService.h"

namespace Norvane::Domain::GameSetup::GamesPlayClient {

class GamesPlayClientService : public IGamesPlayClientService, public Base::IDisposable, public Base::Owner {
public:
    GamesPlayClientService(std::shared_ptr<Base::Clock> clock,
                           std::shared_ptr<SocketService::ISocketService> socketService,
                           std::shared_ptr<Room::RoomFactory> roomFactory,
                           std::shared_ptr<Config::IConfigRepository> configRepository);
    ~GamesPlayClientService() override;

    void Initialize(const QString& playerId, const QString& gameName) override;
    void Dispose() override;
    // Null before Initialize and after Dispose, until a request creates a client.
    std::shared_ptr<IGamesPlayClient> CurrentPlayClient() const override { return playClient_; }
    Base::Task<Game::CurrentPlayState> ConnectAndHandlePlayerState(QString gameName) override;
    Base::Task<> FindRoom(ActiveRoomProtocol::RoomSearchArgs args, std::optional<int> timeoutMs) override;
    Base::Task<> CancelSearch(std::optional<int> timeoutMs) override;
    Base::Task<> LeaveRoom(std::optional<int> timeoutMs) override;
    Base::Task<> CreateDuelRoom(ActiveRoomProtocol::RoomSearchArgs args) override;
    Base::Task<> AcceptInvite(PlayClientActionRoomModel model, ActiveRoomProtocol::JoinRoomArgs args,
                              std::optional<int> timeoutMs) override;
    Base::Task<> DeclineInvite(QString roomId) override;

    Base::Observable<Base::Pair<EGameClientState>> OnClientTransition() const override { return onClientTransition_; }
    Base::Observable<EGameClientState> OnClientTimeout() const override { return onClientTimeout_; }
    Base::Observable<Base::Pair<Room::ERoomState>> OnRoomTransition() const override { return onRoomTransition_; }

private:
    using PlayClientPtr = std::shared_ptr<GamesPlayClient>;

    // Also wires the new client's events to the subjects below; the caller stores the result in
    // playClient_.
    PlayClientPtr CreateNewPlayClient(const QString& gameName);
    Base::Task<PlayClientPtr> Connect(QString gameName);
    // Throws when the configuration lists no game.
    QString FirstGame() const;

    PlayClientServices services_;
    QString playerId_;
    PlayClientPtr playClient_;
    // Starts out completed, so that the first Connect has nothing to wait for.
    Base::Task<> formerClientsEnd_ = Base::CompletedTask();
    // The subscriptions to the present client. They capture this service and are cleared before
    // the client is torn down.
    Base::CompositeDisposable relays_;
    int cancellations_ = 0;  ///< of searches, also of those that still wait for the connection
    // Its ActionInProgress keeps a second CreateDuelRoom from starting while the first is under
    // way.
    Duel::DuelService duelService_;
    Base::Subject<Base::Pair<EGameClientState>> onClientTransition_;
    Base::Subject<EGameClientState> onClientTimeout_;
    Base::Subject<Base::Pair<Room::ERoomState>> onRoomTransition_;
};

}  // namespace Norvane::Domain::GameSetup::GamesPlayClient
