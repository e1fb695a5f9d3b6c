/*
 * Describes who sits, or may sit, at a table. A Seat holds up to two PlayerModels, one for the
 * reservation and one for the occupant, and each carries the profile and the settings of the pool
 * it came from.
 */
#pragma once

#include "domain/gamesetup/player/SimpleProfile.h"
#include "domain/gamesetup/room/RoomSettings.h"

namespace Norvane::Domain::GameSetup::Player {

enum class EPlayerState { Idle, Ready, Inactive, Afk, Waiting };
NORVANE_ENUM(EPlayerState, {EPlayerState::Idle, "Idle", "idle"}, {EPlayerState::Ready, "Ready", "rdy"},
             {EPlayerState::Inactive, "Inactive", "inactive"}, {EPlayerState::Afk, "Afk", "afk"},
             {EPlayerState::Waiting, "Waiting", "waiting"})

/// The settings of the pool that the player came from.
struct PlayerCustomSettings {
    QString poolId;
    QString presetId;
    QString trackingId;
    // If its placement rewards are not empty, the match summary shows them to this player instead
    // of the room's.
    Room::Transactions transactions;
    Room::Leaderboard leaderboard;
    double xpMultiplier = 0;
    NORVANE_RECORD(PlayerCustomSettings, poolId, presetId, trackingId, transactions, leaderboard, xpMultiplier)
};

struct PlayerModel {
    QString id;
    bool isBot = false;
    bool isSpectator = false;
    Profile profile;
    EPlayerState state = EPlayerState::Idle;
    PlayerCustomSettings customSettings;
    NORVANE_RECORD(PlayerModel, id, isBot, isSpectator, profile, state, customSettings)
};

struct Seat {
    int id = 0;
    QString teamId;
    // ClientGameRoom compares this player's id with its own to find the seat to join with.
    std::optional<PlayerModel> reserved;  ///< whom the seat is held for
    std::optional<PlayerModel> player;    ///< who sits there
    NORVANE_RECORD(Seat, id, teamId, reserved, player)
};

}  // namespace Norvane::Domain::GameSetup::Player
