#pragma once

#include "base/task/Task.h"
#include "domain/gamesetup/game/IGameClient.h"
#include "domain/gamesetup/room/RoomModel.h"
#include "domain/socketservice/ISocketNamespace.h"

namespace Norvane::Domain::GameSetup::Client {

enum class EClientGameState { Initial, LoadingResources, GameLoading, Ready, Disposed };

/// What a room's namespace tells about its game besides the game's own messages.
enum class EGameServiceEvent {
    GameStartInit,
    NavigatedToGame,
    GameLoadTimeout,
    GameEnded,
    GameLoadingStarted,
    GameViewLeft,
    GameException,
    ClientGameStateChange,
    DrawerTabOpened,
    GameInvitePopupOpened
};
NORVANE_ENUM(EGameServiceEvent, {EGameServiceEvent::GameStartInit, "GameStartInit", "gameStartInit"},
             {EGameServiceEvent::NavigatedToGame, "NavigatedToGame", "navigatedToGame"},
             {EGameServiceEvent::GameLoadTimeout, "GameLoadTimeout", "gameLoadTimeout"},
             {EGameServiceEvent::GameEnded, "GameEnded", "gameEnded"},
             {EGameServiceEvent::GameLoadingStarted, "GameLoadingStarted", "gameLoadingStarted"},
             {EGameServiceEvent::GameViewLeft, "GameViewLeft", "gameViewLeft"},
             {EGameServiceEvent::GameException, "GameException", "gameException"},
             {EGameServiceEvent::ClientGameStateChange, "ClientGameStateChange", "clientGameStateChange"},
             {EGameServiceEvent::DrawerTabOpened, "DrawerTabOpened", "drawerTabOpened"},
             {EGameServiceEvent::GameInvitePopupOpened, "GameInvitePopupOpened", "gameInvitePopupOpened"})

/// Runs the game of the player's online table; all tables of all rooms share it.
class IClientGameService {
public:
    virtual ~IClientGameService() = default;

    virtual void OnTableUpdate(const Table::TableModel& tableModel) = 0;
    /// Makes the table's game client and opens the table screen with it.
    virtual Base::Task<> StartGame(Room::RoomModel roomModel, Table::TableModel tableModel) = 0;
    /// Starts the running game anew, with the records that the service holds.
    virtual Base::Task<> ReloadGame() = 0;
    /// To every player of the room, the sender included. Without a room nothing is sent.
    virtual void SendInGameMessage(Messages::InGameMessage message) = 0;
    /// Has the room ask the server for the whole table.
    virtual void AskForState() = 0;
    virtual Base::Observable<Base::Unit> OnStateAskedFor() const = 0;
    virtual void OnConnectionLost() = 0;
    virtual void UseNamespace(SocketService::SocketNamespacePtr nsp) = 0;
    /// One listener for each event: further ones are ignored until it is taken away.
    virtual void Subscribe(EGameServiceEvent event, std::function<void()> callback) = 0;
    virtual void Unsubscribe(EGameServiceEvent event) = 0;
    virtual EClientGameState GameState() const = 0;
    /// Null while no game runs.
    virtual std::shared_ptr<Game::IGameClient> GameClient() const = 0;
    /// Ends the running game. The service can start the next one.
    virtual void Dispose() = 0;
    /// Fails for a player who is not at the table.
    virtual Player::Profile GetUserProfile(const QString& userId) const = 0;
    virtual QString GetMyPlayerId() const = 0;
    /// The room of the running game.
    virtual QString GetRoomId() const = 0;
};

}  // namespace Norvane::Domain::GameSetup::Client
