#pragma once

#include "base/json/OrderedMap.h"
#include "domain/config/PlayersConfig.h"

#include <QString>

namespace Norvane::Domain::Domino {

struct DominoTimers {
    int move = 0;      ///< milliseconds for one turn
    int endRound = 0;  ///< pause after a round
    int gameLoadTimeout = 0;
    int timeBank = 0;  ///< milliseconds
    NORVANE_RECORD(DominoTimers, move, endRound, gameLoadTimeout, timeBank)
};

/// How one match is played.
struct DominoInfo {
    QString name;
    Config::PlayersConfig players;
    DominoTimers timers;
    Base::OrderedMap<QString, double> xpTable;
    QString mode;         ///< "draw", "block" or "all_fives"
    int matchPoints = 0;  ///< games of the best-of match; 1 is a single game
    int gamePoints = 0;   ///< points that win a game
    int tilesToDeal = 0;
    QString moveDirection;  ///< "cw" or "ccw"
    QString firstTileRule;  ///< "any_double" or "any_tile"
    QString firstPlayerRule;
    QString botDifficulty;  ///< "normal" or "hard"
    NORVANE_RECORD(DominoInfo, name, players, timers, xpTable, mode, matchPoints, gamePoints, tilesToDeal,
                   moveDirection, firstTileRule, firstPlayerRule, botDifficulty)
};

}  // namespace Norvane::Domain::Domino
