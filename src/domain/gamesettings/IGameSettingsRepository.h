#pragma once

#include "domain/gamesettings/GameModeEnum.h"
#include "domain/gamesetup/activeroomprotocol/RoomSearchArgs.h"

namespace Norvane::Domain::GameSettings {

/// Turns what the player has chosen on the home screen into the arguments of a search, and leaves the numbers of the
/// coming match in the home store for the screens that follow.
class IGameSettingsRepository {
public:
    using RoomSearchArgs = GameSetup::ActiveRoomProtocol::RoomSearchArgs;

    struct GenerateRoomSearchArgsRequest {
        QString gameMode;  ///< in place of the chosen one, unless null
    };

    virtual ~IGameSettingsRepository() = default;

    /// Nothing when no tile of the pool's board is chosen, or when the server's configuration lacks the pool or its
    /// numbers.
    virtual std::optional<RoomSearchArgs> GenerateRoomSearchArgs(const GenerateRoomSearchArgsRequest& request) = 0;
    /// A bet of 0 takes the bet of the pool chosen last. Fails when the configuration offers no such duel.
    virtual RoomSearchArgs GenerateDuelSearchArgs(GameModeEnum gameMode, int betAmount) = 0;
    /// 0 when there is no such pool.
    virtual int GetEntranceFee(const QString& poolId) const = 0;
};

}  // namespace Norvane::Domain::GameSettings
