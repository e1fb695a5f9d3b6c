#pragma once

#include "base/reactive/Subject.h"
#include "domain/domino/GameMessages.h"
#include "domain/gamesetup/table/TableModel.h"
#include "domain/messages/InGameMessage.h"

namespace Norvane::Domain::GameSetup::Game {

/// Where a table gets its game from: an online room, the local match server, or a tutorial's script.
class IGameClient {
public:
    virtual ~IGameClient() = default;

    virtual const Table::GameInfo& GameInfo() const = 0;
    /// Every server message for the player, as it comes. What nobody listens to is lost.
    virtual Base::Observable<Domino::ServerMessage> OnGameMessage() const = 0;
    virtual Base::Observable<Messages::InGameMessage> OnInGameMessage() const = 0;
    virtual QString MyPlayerId() const = 0;
    virtual void SendMessage(const Domino::ClientMessage& message) = 0;
    virtual void SendInGameMessage(const Messages::InGameMessage& message) = 0;
    /// Asks for the whole table, since a message could not be read. A match on this device sends none of those.
    virtual void AskForState() {}
    virtual Player::Profile GetUserProfile(const QString& userId) const = 0;
};

}  // namespace Norvane::Domain::GameSetup::Game
