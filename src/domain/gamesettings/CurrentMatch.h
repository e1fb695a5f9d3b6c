#pragma once

#include "domain/gamesetup/room/RoomSettings.h"

namespace Norvane::Domain::GameSettings {

/// The match that the player is about to play, plays or has played last, from "Play" to the last summary. Whoever
/// begins one writes the whole record.
struct CurrentMatch {
    GameSetup::Room::RoomSettings room;  ///< with what the player has chosen in it
    QString tournamentId;                ///< null for all other matches

    bool IsTournament() const { return !tournamentId.isEmpty(); }
    /// What the winner gets, in chips.
    int Reward() const { return room.transactions.placementRewards.Get(QStringLiteral("1")).amount; }
};

}  // namespace Norvane::Domain::GameSettings
