#pragma once

#include "domain/gamesetup/game/CurrentPlayState.h"
#include "domain/gamesetup/room/RoomSettings.h"
#include "domain/membership/Membership.h"
#include "domain/profile/Username.h"

#include <limits>

namespace Norvane::Domain::GameSetup::Player {

/// The short player card that tables, chats and social screens share. Built here, never sent.
struct SimpleProfile {
    QString id;
    Domain::Profile::Username username;
    Membership::Membership vip;
    int level = 0;
    QString avatar;
    bool online = false;
    std::optional<Game::CurrentPlayState> playState;
};

/// Display data of a player at a table.
struct Profile {
    QString id;
    QString username;
    int level = 0;
    QString avatar;
    bool isVip = false;
    NORVANE_RECORD(Profile, id, username, level, avatar, isVip)

    Membership::Membership Vip() const { return {id, isVip ? std::numeric_limits<int>::max() : 0}; }
    SimpleProfile ToSimpleProfile() const { return {id, {username, {}}, Vip(), level, avatar, false, {}}; }
};

enum class EPlayerState { Idle, Ready, Inactive, Afk, Waiting };
NORVANE_ENUM(EPlayerState, {EPlayerState::Idle, "Idle", "idle"}, {EPlayerState::Ready, "Ready", "rdy"},
             {EPlayerState::Inactive, "Inactive", "inactive"}, {EPlayerState::Afk, "Afk", "afk"},
             {EPlayerState::Waiting, "Waiting", "waiting"})

/// The settings of the pool that the player came from.
struct PlayerCustomSettings {
    QString poolId;
    QString presetId;
    QString trackingId;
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
    std::optional<PlayerModel> reserved;  ///< whom the seat is held for
    std::optional<PlayerModel> player;    ///< who sits there
    NORVANE_RECORD(Seat, id, teamId, reserved, player)
};

}  // namespace Norvane::Domain::GameSetup::Player
