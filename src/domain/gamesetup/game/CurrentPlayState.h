#pragma once

#include "domain/gamesetup/room/RoomType.h"

#include <QString>

#include <optional>

namespace Norvane::Domain::GameSetup::Game {

/// Where a player is playing, as the server knows it. Without a room id he is in none.
struct CurrentPlayState {
    QString currentRoomId;
    std::optional<Room::RoomType> currentRoomType;
    QString gameName;  ///< the game, and the games-play namespace, of that room
    std::optional<int> lastGameStartedAt;
    QString hostId;
    QString spectateGameId;
    NORVANE_RECORD(CurrentPlayState, currentRoomId, currentRoomType, gameName, lastGameStartedAt, hostId,
                   spectateGameId)
};

}  // namespace Norvane::Domain::GameSetup::Game
