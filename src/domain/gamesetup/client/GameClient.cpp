/*
 * Carries game messages and in-game messages between a namespace and two subjects. What can't be
 * read in Receive is not passed on; it leads to AskForState, which goes through the service.
 * Sending needs a namespace, which the second constructor never sets and Destroy takes away. The
 * service is held weakly and has to be locked for each use.
 */
#include "domain/gamesetup/client/GameClient.h"

#include "domain/gamesetup/activeroomprotocol/Messages.h"
#include "domain/socketservice/SocketRecords.h"

namespace Norvane::Domain::GameSetup::Client {

namespace Events = ActiveRoomProtocol::Messages;

GameClient::GameClient(Table::GameInfo gameInfo, SocketService::SocketNamespacePtr nsp,
                       std::weak_ptr<IClientGameService> gameService)
    : gameInfo_(std::move(gameInfo)), namespace_(std::move(nsp)), gameService_(std::move(gameService))
{
    if (const auto service = gameService_.lock())
        myPlayerId_ = service->GetMyPlayerId();
    // Taken as raw JSON, so that the reading, and its failure, happen in Receive.
    gameMessages_ = SocketService::On<Base::JsonValue>(*namespace_, Events::GameMessageOut,
                                                       [this](const Base::JsonValue& message) { Receive(message); });
    inGameMessages_ = SocketService::On<Messages::InGameMessage>(
        *namespace_, Events::ClientMessageOut,
        [this](const Messages::InGameMessage& message) { onInGameMessage_.OnNext(message); });
}

// Leaves namespace_ and gameService_ empty; the checks in the senders then make them do nothing.
GameClient::GameClient(Table::GameInfo gameInfo) : gameInfo_(std::move(gameInfo)) {}

void GameClient::Receive(const Base::JsonValue& message)
{
    Domino::ServerMessage read;
    try {
        read = Base::FromJson<Domino::ServerMessage>(message);
    } catch (const Base::JsonException& error) {
        Base::Log::Exception(error);
        AskForState();
        return;
    }
    // Cleared before the message is passed on: a listener that asks for the state during OnNext
    // would otherwise have its mark wiped out.
    isStateAskedFor_ = false;
    onGameMessage_.OnNext(read);
}

void GameClient::AskForState()
{
    const auto service = gameService_.lock();
    // The exchange comes last, so the mark is set only when the request really goes out. Three
    // unreadable messages in a row ask once.
    if (service && namespace_ && !std::exchange(isStateAskedFor_, true))
        service->AskForState();
}

void GameClient::SendMessage(const Domino::ClientMessage& message)
{
    if (gameInfo_.gameId.isEmpty())
        Base::Log::Warning(QStringLiteral("Trying to send game message, but no gameId is defined!"));
    else if (namespace_)
        SocketService::Emit(*namespace_, Events::GameMessageIn, message);
}

void GameClient::SendInGameMessage(const Messages::InGameMessage& message)
{
    // Goes by way of the service, which fills in a missing userId. The namespace is tested here
    // because the service may still be on the line after Destroy.
    if (const auto service = gameService_.lock(); service && namespace_)
        service->SendInGameMessage(message);
}

Player::Profile GameClient::GetUserProfile(const QString& userId) const
{
    const auto service = gameService_.lock();
    // Throws the same type as the service does for an unknown player, so callers need only one
    // handler.
    if (!service)
        throw Base::OutOfRangeException(QStringLiteral("Nobody knows the player ") + userId);
    return service->GetUserProfile(userId);
}

void GameClient::Destroy()
{
    Base::Log::Info(QStringLiteral("Game Client Destroy"));
    gameMessages_.Dispose();
    inGameMessages_.Dispose();
    // Only lets go of this client's share; the namespace isn't destroyed, as the service holds it
    // too.
    namespace_.reset();
}

}  // namespace Norvane::Domain::GameSetup::Client
