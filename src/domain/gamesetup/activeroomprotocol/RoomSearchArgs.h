#pragma once

#include "domain/config/CustomSettings.h"

#include <QString>

#include <optional>

namespace Norvane::Domain::GameSetup::ActiveRoomProtocol {

/// What a screen asks a search or a duel with. It is not sent as it is.
struct RoomSearchArgs {
    QString poolId;
    QString presetId;
    std::optional<Config::CustomPool> customPool;
    NORVANE_RECORD(RoomSearchArgs, poolId, presetId, customPool)
};

}  // namespace Norvane::Domain::GameSetup::ActiveRoomProtocol
