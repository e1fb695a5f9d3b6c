#pragma once

#include "domain/gamesetup/game/CurrentPlayState.h"
#include "domain/gamesetup/gamesplayclient/IGamesPlayClient.h"

namespace Norvane::Domain::GameSetup::GamesPlayClient {

/// The room of a duel invitation.
struct PlayClientActionRoomModel : Room::ActionRoomModel {
    QString game;  ///< the game's id
};

/// Online play, as screens and use cases ask for it. Whatever needs the connection makes it first.
///
/// A time-out is in milliseconds; without one it is 30000.
class IGamesPlayClientService {
public:
    virtual ~IGamesPlayClientService() = default;

    /// Puts a new client in place for the signed-in player. Connects nothing yet.
    virtual void Initialize(const QString& playerId, const QString& gameName) = 0;
    /// Ends the client and whatever it is doing.
    virtual void Dispose() = 0;
    /// Null before Initialize and after Dispose.
    virtual std::shared_ptr<IGamesPlayClient> CurrentPlayClient() const = 0;

    /// Connects, and takes the player back to the room of that game that he is still in.
    virtual Base::Task<Game::CurrentPlayState> ConnectAndHandlePlayerState(QString gameName) = 0;

    /// Ends when the server has accepted the search; the room comes later, by itself. A search that is cancelled before
    /// that ends, too.
    virtual Base::Task<> FindRoom(ActiveRoomProtocol::RoomSearchArgs args, std::optional<int> timeoutMs) = 0;
    virtual Base::Task<> CancelSearch(std::optional<int> timeoutMs) = 0;
    virtual Base::Task<> LeaveRoom(std::optional<int> timeoutMs) = 0;

    virtual Base::Task<> CreateDuelRoom(ActiveRoomProtocol::RoomSearchArgs args) = 0;
    virtual Base::Task<> AcceptInvite(PlayClientActionRoomModel model, ActiveRoomProtocol::JoinRoomArgs args,
                                      std::optional<int> timeoutMs) = 0;
    virtual Base::Task<> DeclineInvite(QString roomId) = 0;

    virtual Base::Observable<Base::Pair<EGameClientState>> OnClientTransition() const = 0;
    /// The state that took too long: a search, mostly.
    virtual Base::Observable<EGameClientState> OnClientTimeout() const = 0;
    virtual Base::Observable<Base::Pair<Room::ERoomState>> OnRoomTransition() const = 0;
};

}  // namespace Norvane::Domain::GameSetup::GamesPlayClient
