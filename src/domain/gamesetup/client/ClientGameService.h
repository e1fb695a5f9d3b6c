/*
 * Declares the service between a room's namespace and the game on the screen, with the state that
 * both ask for. A wish for fresh state leaves through a subject: AskForState only announces it,
 * and a subscriber of OnStateAskedFor has to act on it. Game events are kept apart from that, in a
 * map with one listener for each event.
 */
#pragma once

#include "domain/gamesetup/client/GameClient.h"
#include "domain/gamesetup/game/IGameSetupNavigator.h"
#include "domain/users/ICurrentUserDataRepository.h"

#include <map>

namespace Norvane::Domain::GameSetup::Client {

// Has to be owned by a shared_ptr: StartGame passes weak_from_this() to the client, which would
// otherwise be empty.
class ClientGameService : public IClientGameService,
                          public Base::Owner,
                          public std::enable_shared_from_this<ClientGameService> {
public:
    ClientGameService(std::shared_ptr<Users::ICurrentUserDataRepository> userRepository,
                      std::shared_ptr<Game::IGameSetupNavigator> navigator);

    // Replaces the table and the profiles, but leaves a running client with the GameInfo it was
    // built with.
    void OnTableUpdate(const Table::TableModel& tableModel) override;
    Base::Task<> StartGame(Room::RoomModel roomModel, Table::TableModel tableModel) override;
    Base::Task<> ReloadGame() override;
    void SendInGameMessage(Messages::InGameMessage message) override;
    void AskForState() override { onStateAskedFor_.OnNext(); }
    Base::Observable<Base::Unit> OnStateAskedFor() const override { return onStateAskedFor_; }
    void OnConnectionLost() override;
    // A client that exists keeps its old namespace; the new one reaches it only through the next
    // StartGame or ReloadGame.
    void UseNamespace(SocketService::SocketNamespacePtr nsp) override { namespace_ = std::move(nsp); }
    void Subscribe(EGameServiceEvent event, std::function<void()> callback) override;
    void Unsubscribe(EGameServiceEvent event) override { listeners_.erase(event); }
    EClientGameState GameState() const override { return gameState_; }
    // Null before the first StartGame and after Dispose.
    std::shared_ptr<Game::IGameClient> GameClient() const override { return gameClient_; }
    void Dispose() override;
    Player::Profile GetUserProfile(const QString& userId) const override;
    QString GetMyPlayerId() const override { return userRepository_->UserId(); }
    QString GetRoomId() const override { return roomModel_.id; }

private:
    void RemoveGameClient();

    std::shared_ptr<Users::ICurrentUserDataRepository> userRepository_;
    std::shared_ptr<Game::IGameSetupNavigator> navigator_;
    // StartGame moves it through LoadingResources and GameLoading to Ready, and Dispose sets
    // Disposed.
    EClientGameState gameState_ = EClientGameState::Initial;
    std::shared_ptr<Client::GameClient> gameClient_;
    Room::RoomModel roomModel_;
    Table::TableModel tableModel_;
    std::map<QString, Player::Profile> profiles_;  ///< of the players at the table, and of the signed-in one
    SocketService::SocketNamespacePtr namespace_;
    std::map<EGameServiceEvent, SocketService::EventListener> listeners_;
    Base::Subject<> onStateAskedFor_;
};

}  // namespace Norvane::Domain::GameSetup::Client
