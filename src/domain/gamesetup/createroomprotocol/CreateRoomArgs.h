#pragma once

#include "domain/config/CustomSettings.h"
#include "domain/gamesetup/room/RoomType.h"

#include <QString>

namespace Norvane::Domain::GameSetup::CreateRoomProtocol {

/// One seat of a team in a room that is made to order.
struct PlayerSettings {
    QString playerId;
    bool isBot = false;
    QString teamId;
    NORVANE_RECORD(PlayerSettings, playerId, isBot, teamId)
};

struct CreateRoomArgs {
    std::vector<Config::SelectedOption> overrideSettings;
    QString matchId;
    QString poolId;
    /// The server seats only these; without them, whoever comes.
    std::optional<std::vector<std::vector<PlayerSettings>>> teamSettings;
    int buyInAmount = 0;
    bool isAutoTopUpEnabled = false;
    QString presetId;
    NORVANE_RECORD(CreateRoomArgs, overrideSettings, matchId, poolId, teamSettings, buyInAmount, isAutoTopUpEnabled,
                   presetId)
};

}  // namespace Norvane::Domain::GameSetup::CreateRoomProtocol

namespace Norvane::Domain::GameSetup::ActiveRoomProtocol {

struct CreateRoomArgs : CreateRoomProtocol::CreateRoomArgs {
    Room::RoomType roomType = Room::RoomType::SinglePlayer;
    NORVANE_RECORD_OF(CreateRoomProtocol::CreateRoomArgs, CreateRoomArgs, roomType)
};

}  // namespace Norvane::Domain::GameSetup::ActiveRoomProtocol
