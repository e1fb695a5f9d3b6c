#pragma once

#include "base/json/OrderedMap.h"
#include "base/json/Record.h"

#include <QString>

#include <optional>

namespace Norvane::Domain::GameSetup::Game {

struct PlayersGameConfig {
    int count = 0;  ///< players at the table
    int perTeam = 0;
    std::optional<int> minPlayersAllowed;
    NORVANE_RECORD(PlayersGameConfig, count, perTeam, minPlayersAllowed)
};

/// The game configuration of a room or a table.
struct GameSettings {
    QString name;
    QString mode;  ///< "draw", "block" or "all_fives"
    PlayersGameConfig players;
    Base::OrderedMap<QString, int> timers;
    Base::OrderedMap<QString, double> xpTable;
    int matchPoints = 0;  ///< length of the match; 1 is a single game
    int gamePoints = 0;   ///< points a game is played to
    int tilesToDeal = 0;
    QString moveDirection;
    QString firstTileRule;
    QString firstPlayerRule;
    NORVANE_RECORD(GameSettings, name, mode, players, timers, xpTable, matchPoints, gamePoints, tilesToDeal,
                   moveDirection, firstTileRule, firstPlayerRule)
};

}  // namespace Norvane::Domain::GameSetup::Game
