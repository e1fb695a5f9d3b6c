#pragma once

#include "base/time/ManualClock.h"
#include "domain/gamesetup/client/ClientGameService.h"
#include "domain/gamesetup/gamesplayclient/GamesPlayClientService.h"
#include "rooms/FakeGameServer.h"

namespace Norvane::Tests {

/// Remembers where the player has been taken.
class FakeNavigator final : public Domain::GameSetup::Game::IGameSetupNavigator {
public:
    Base::Task<> GoToHome() override;
    Base::Task<> GoToDomino(std::shared_ptr<Domain::GameSetup::Game::IGameClient> gameClient) override;
    Base::Task<> GoToMatchSummary(Domain::GameSetup::Room::RoomType roomType,
                                  Domain::GameSetup::Game::MatchSummaryViewPayload payload) override;
    QString CurrentScreen() const override { return screen; }

    QString screen = QStringLiteral("Home");
    std::vector<QString> visits;
    Domain::GameSetup::Game::MatchSummaryViewPayload summary;          ///< the last one that was shown
    std::shared_ptr<Domain::GameSetup::Game::IGameClient> gameClient;  ///< of the table that is open
    std::function<void()> onTableOpened;
};

class FakeNotifications;

/// One player with the whole client of online play, on a fake connection or another line. At the table he plays the
/// first tile that he may.
class Player {
public:
    Player(std::shared_ptr<Base::Clock> clock, FakeGameServer& server, const QString& id);
    Player(std::shared_ptr<Base::Clock> clock, std::shared_ptr<FakeConnection> connection,
           const Domain::Config::Content& content);
    Player(std::shared_ptr<Base::Clock> clock, std::shared_ptr<Domain::SocketService::ISocketService> line,
           const QString& id, const Domain::Config::Content& content);

    Domain::GameSetup::GamesPlayClient::EGameClientState State() const
    {
        return service->CurrentPlayClient()->CurrentState();
    }
    std::shared_ptr<Domain::GameSetup::Room::IClientGameRoom> Room() const
    {
        return service->CurrentPlayClient()->CurrentRoom();
    }
    Base::Task<> Search(int customSetting = 0) const;
    static Domain::GameSetup::ActiveRoomProtocol::RoomSearchArgs DuelArgs();

    std::shared_ptr<FakeConnection> connection;  ///< null on another line
    std::shared_ptr<FakeNavigator> navigator = std::make_shared<FakeNavigator>();
    std::shared_ptr<FakeNotifications> notifications;
    std::shared_ptr<Domain::GameSetup::Client::ClientGameService> gameService;
    std::shared_ptr<Domain::GameSetup::Room::RoomFactory> roomFactory;
    std::shared_ptr<Domain::GameSetup::GamesPlayClient::GamesPlayClientService> service;
    int heard = 0;  ///< messages of the game
    int Toasts() const;
    int InactivityPopups() const;

private:
    void SitDown();
    void Hear(const Domain::Domino::ServerMessage& message);
    void Move(const std::vector<Domain::Domino::PlayableTile>& playableTiles) const;

    QString id_;
    Base::Disposable listening_;
    std::size_t tilesToDraw_ = 0;
};

}  // namespace Norvane::Tests
