#pragma once

#include "domain/gamesetup/GamesPlayNamespaceClient.h"
#include "domain/gamesetup/activeroomprotocol/RoomSearchArgs.h"
#include "domain/gamesetup/createroomprotocol/CreateRoomArgs.h"
#include "domain/gamesetup/game/CurrentPlayState.h"
#include "domain/gamesetup/room/RoomModel.h"
#include "domain/matchmaking/PoolStatistics.h"

namespace Norvane::Domain::Matchmaking {

/// The events that the games-play namespace sends by itself.
namespace MatchmakingMessages {
inline constexpr QLatin1StringView RoomFound("rfound");
inline constexpr QLatin1StringView SessionTimeout("stimeout");
}  // namespace MatchmakingMessages

/// Searches for rooms and makes them, on the games-play namespace.
class MatchmakingSdk : public GameSetup::GamesPlayNamespaceClient {
public:
    /// Ends when the search is accepted. The pool's id is what is sent for its preset.
    Base::Task<FindDynamicPoolRoomResult> FindRoom(GameSetup::ActiveRoomProtocol::RoomSearchArgs args,
                                                   std::optional<int> timeoutMs) const;
    void CancelSearch(const QString& poolId) const;
    Base::Task<GameSetup::Room::RoomModel> CreateRoom(GameSetup::ActiveRoomProtocol::CreateRoomArgs args,
                                                      std::optional<int> timeoutMs) const;
    /// Where the player is playing.
    Base::Task<GameSetup::Game::CurrentPlayState> GetPlayerState(std::optional<int> timeoutMs) const;
};

}  // namespace Norvane::Domain::Matchmaking
