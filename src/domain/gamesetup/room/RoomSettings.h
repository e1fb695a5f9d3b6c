#pragma once

#include "domain/gamesetup/game/GameSettings.h"
#include "domain/gamesetup/room/RoomType.h"

namespace Norvane::Domain::GameSetup::Room {

struct PlacementReward {
    int place = 0;
    int amount = 0;  ///< chips
    NORVANE_RECORD(PlacementReward, place, amount)
};

struct Transactions {
    int bet = 0;  ///< entry fee in chips
    /// By finishing place as a decimal text: "1" for the winner.
    Base::OrderedMap<QString, PlacementReward> placementRewards;
    NORVANE_RECORD(Transactions, bet, placementRewards)
};

struct PlayersConfig {
    int count = 0;
    NORVANE_RECORD(PlayersConfig, count)
};

struct Requirements {
    int minLevel = 0;
    NORVANE_RECORD(Requirements, minLevel)
};

/// Milliseconds.
struct TimersConfig {
    int waitingTimeout = 0;
    int waitingStateEndTimer = 0;
    int readyStateStartTimer = 0;
    int nextTableWaitingTimeout = 0;
    int gameSummaryTimeout = 0;
    std::optional<int> move;
    NORVANE_RECORD(TimersConfig, waitingTimeout, waitingStateEndTimer, readyStateStartTimer, nextTableWaitingTimeout,
                   gameSummaryTimeout, move)
};

struct Leaderboard {
    bool enabled = false;
    QString id;
    QString secondaryId;
    int pointsPerWin = 0;
    int pointsPerLoss = 0;
    NORVANE_RECORD(Leaderboard, enabled, id, secondaryId, pointsPerWin, pointsPerLoss)
};

/// What a room costs and pays, who may enter, how long its phases last and which game is played in it.
struct RoomSettings {
    QString presetId;
    QString trackingId;  ///< the "matchName" of popups and events
    RoomType type = RoomType::SinglePlayer;
    bool rematch = false;
    Transactions transactions;
    Leaderboard leaderboard;
    PlayersConfig players;
    Requirements requirements;
    TimersConfig timers;
    QString extends;
    bool botsRematch = false;  ///< a rematch is offered also when all others were bots
    Game::GameSettings game;
    NORVANE_RECORD(RoomSettings, presetId, trackingId, type, rematch, transactions, leaderboard, players, requirements,
                   timers, extends, botsRematch, game)
};

}  // namespace Norvane::Domain::GameSetup::Room
