#pragma once

#include "domain/gamesettings/GameModeEnum.h"
#include "domain/gamesetup/activeroomprotocol/RoomSearchArgs.h"

namespace Norvane::Domain::GameSettings {

/// Turns what the player has chosen into the arguments of a search.
class IGameSettingsRepository {
public:
    using RoomSearchArgs = GameSetup::ActiveRoomProtocol::RoomSearchArgs;

    struct GenerateRoomSearchArgsRequest {
        QString gameMode;  ///< in place of the chosen one, unless null
    };

    virtual ~IGameSettingsRepository() = default;

    /// Begins the match that is chosen on the home screen: it is the CurrentMatch from now on. Nothing when no tile of
    /// the pool's board is chosen, or when the server's configuration lacks the pool or its numbers.
    virtual std::optional<RoomSearchArgs> GenerateRoomSearchArgs(const GenerateRoomSearchArgsRequest& request) = 0;
    /// Begins a duel in the same way. A bet of 0 takes the bet of the pool chosen last. Fails when the configuration
    /// offers no such duel.
    virtual RoomSearchArgs GenerateDuelSearchArgs(GameModeEnum gameMode, int betAmount) = 0;
    /// 0 when there is no such pool.
    virtual int GetEntranceFee(const QString& poolId) const = 0;
};

}  // namespace Norvane::Domain::GameSettings
