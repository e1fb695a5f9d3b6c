#pragma once

#include "domain/gamesetup/client/IClientGameService.h"

namespace Norvane::Domain::GameSetup::Client {

/// The pipe between a table's screen and the room's namespace. Messages pass as they come; what nobody listens to is
/// lost.
class GameClient final : public Game::IGameClient {
public:
    GameClient(Table::GameInfo gameInfo, SocketService::SocketNamespacePtr nsp,
               std::weak_ptr<IClientGameService> gameService);
    /// Carries the table's description and is on no line: for scripted games.
    explicit GameClient(Table::GameInfo gameInfo);

    const Table::GameInfo& GameInfo() const override { return gameInfo_; }
    Base::Observable<Domino::ServerMessage> OnGameMessage() const override { return onGameMessage_; }
    Base::Observable<Messages::InGameMessage> OnInGameMessage() const override { return onInGameMessage_; }
    QString MyPlayerId() const override { return myPlayerId_; }
    void SendMessage(const Domino::ClientMessage& message) override;
    void SendInGameMessage(const Messages::InGameMessage& message) override;
    /// Does nothing until an answer has been read: one that never can be is not asked for again and again.
    void AskForState() override;
    Player::Profile GetUserProfile(const QString& userId) const override;

    /// From now on it sends and receives nothing.
    void Destroy();

private:
    void Receive(const Base::JsonValue& message);

    Table::GameInfo gameInfo_;
    SocketService::SocketNamespacePtr namespace_;
    std::weak_ptr<IClientGameService> gameService_;
    QString myPlayerId_;
    bool isStateAskedFor_ = false;
    SocketService::EventListener gameMessages_;
    SocketService::EventListener inGameMessages_;
    Base::Subject<Domino::ServerMessage> onGameMessage_;
    Base::Subject<Messages::InGameMessage> onInGameMessage_;
};

}  // namespace Norvane::Domain::GameSetup::Client
