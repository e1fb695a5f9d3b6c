#pragma once

#include "base/json/OrderedMap.h"

#include <QString>

namespace Norvane::Games::Tessellar::Vantrel {

struct PlayerResult {
    QString playerId;
    bool isWinner = false;
    bool isActive = false;    ///< played to the end himself
    bool isRewarded = false;  ///< bots never are
    int place = 0;            ///< of his team, from 1
};

/// How a match ended.
struct GameResult {
    std::vector<PlayerResult> placements;
    Base::OrderedMap<QString, int> playerPoints;  ///< his team's points in the last game
};

}  // namespace Norvane::Games::Tessellar::Vantrel
