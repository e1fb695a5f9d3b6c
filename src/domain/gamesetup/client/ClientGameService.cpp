/*
 * Holds the room, the table, the profiles and the namespace of the running game, and builds the
 * GameClient through which the table's screen talks. UseNamespace has to come before StartGame and
 * Subscribe, which use namespace_ unchecked. StartGame stores both models, and ReloadGame feeds
 * them back in for a fresh client. OnTableUpdate may come in between, so a reload starts from the
 * latest table.
 */
#include "domain/gamesetup/client/ClientGameService.h"

#include "domain/gamesetup/activeroomprotocol/Messages.h"
#include "domain/socketservice/SocketRecords.h"

namespace Norvane::Domain::GameSetup::Client {

namespace Events = ActiveRoomProtocol::Messages;

ClientGameService::ClientGameService(std::shared_ptr<Users::ICurrentUserDataRepository> userRepository,
                                     std::shared_ptr<Game::IGameSetupNavigator> navigator)
    : userRepository_(std::move(userRepository)), navigator_(std::move(navigator))
{
}

void ClientGameService::OnTableUpdate(const Table::TableModel& tableModel)
{
    tableModel_ = tableModel;
    // Built anew each time, so that players who have left the table drop out.
    profiles_.clear();
    for (const Player::Seat& seat : tableModel.seats) {
        if (seat.player)
            profiles_.emplace(seat.player->profile.id, seat.player->profile);
    }
    const auto myProfile = userRepository_->Profile().SafeSubscribe([this](const Domain::Profile::ProfileModel& me) {
        // emplace leaves an id that is already there alone: when the signed-in player has a seat,
        // the seat's profile stays.
        profiles_.emplace(me.id, Player::Profile{me.id, me.username.currentUsername, me.level, me.avatar, false});
    });
}

// The models are values, since ReloadGame passes in the very members that are assigned here.
Base::Task<> ClientGameService::StartGame(Room::RoomModel roomModel, Table::TableModel tableModel)
{
    gameState_ = EClientGameState::LoadingResources;
    roomModel_ = roomModel;
    OnTableUpdate(tableModel);
    gameState_ = EClientGameState::GameLoading;
    // The old client goes first; otherwise two would listen on one namespace.
    RemoveGameClient();
    // The client gets only a weak pointer back, as two shared ones would keep each other alive.
    gameClient_ = std::make_shared<Client::GameClient>(tableModel.gameInfo, namespace_, weak_from_this());
    // Set before the navigation, so that the screen finds the client ready when it opens.
    gameState_ = EClientGameState::Ready;
    co_await navigator_->GoToDomino(gameClient_);
}

Base::Task<> ClientGameService::ReloadGame()
{
    RemoveGameClient();
    return StartGame(roomModel_, tableModel_);
}

void ClientGameService::SendInGameMessage(Messages::InGameMessage message)
{
    if (!namespace_)
        return;
    if (message.userId.isEmpty())
        message.userId = GetMyPlayerId();
    // The first argument names the event "clmsg.out", the one on which GameClient listens for such
    // messages; the message itself comes second.
    namespace_->Emit(Events::ClientMessageIn, {Base::ToJson(QString(Events::ClientMessageOut)), Base::ToJson(message)});
}

void ClientGameService::OnConnectionLost() { Base::Log::Warning(QStringLiteral("Lost connection in game!")); }

void ClientGameService::Subscribe(EGameServiceEvent event, std::function<void()> callback)
{
    // The first callback for an event stays; a later one is ignored until Unsubscribe has removed
    // it.
    if (listeners_.contains(event))
        return;
    listeners_.emplace(event, namespace_->On(Base::EnumUtils::EnumToString(event),
                                             [callback = std::move(callback)](const auto&) { callback(); }));
}

void ClientGameService::RemoveGameClient()
{
    // The member is emptied before Destroy runs, so a second call finds nothing to do.
    if (const auto client = std::exchange(gameClient_, nullptr))
        client->Destroy();
}

void ClientGameService::Dispose()
{
    RemoveGameClient();
    gameState_ = EClientGameState::Disposed;
}

Player::Profile ClientGameService::GetUserProfile(const QString& userId) const
{
    const auto profile = profiles_.find(userId);
    // Known are those seated at the last table update and the signed-in player; for others it
    // throws rather than give an empty profile.
    if (profile == profiles_.end())
        throw Base::OutOfRangeException(QStringLiteral("Nobody at the table is ") + userId);
    return profile->second;
}

}  // namespace Norvane::Domain::GameSetup::Client
