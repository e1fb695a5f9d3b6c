#pragma once

#include "domain/gamesetup/game/IGameClient.h"

namespace Norvane::UI::Tutorial {

/// What a table takes for its match server while a script is played: it numbers the messages, knows the bots, and
/// agrees to whatever the player plays.
class TutorialServer : public Domain::GameSetup::Game::IGameClient {
public:
    using Profile = Domain::GameSetup::Player::Profile;

    TutorialServer(const Domain::Domino::DominoInfo& configuration, Profile me);

    void Send(Domain::Domino::ServerMessageType type, const Base::JsonValue& data);
    /// What the player does.
    Base::Observable<Domain::Domino::ClientMessage> OnPlayed() const { return onPlayed_; }

    const Domain::GameSetup::Table::GameInfo& GameInfo() const override { return gameInfo_; }
    Base::Observable<Domain::Domino::ServerMessage> OnGameMessage() const override { return onGameMessage_; }
    Base::Observable<Domain::Messages::InGameMessage> OnInGameMessage() const override { return onInGameMessage_; }
    QString MyPlayerId() const override { return me_.id; }
    void SendMessage(const Domain::Domino::ClientMessage& message) override;
    void SendInGameMessage(const Domain::Messages::InGameMessage& message) override;
    Profile GetUserProfile(const QString& userId) const override;

private:
    Domain::GameSetup::Table::GameInfo gameInfo_;
    Profile me_;
    int lastMsgId_ = 0;
    Base::Subject<Domain::Domino::ServerMessage> onGameMessage_;
    Base::Subject<Domain::Messages::InGameMessage> onInGameMessage_;
    Base::Subject<Domain::Domino::ClientMessage> onPlayed_;
};

}  // namespace Norvane::UI::Tutorial
