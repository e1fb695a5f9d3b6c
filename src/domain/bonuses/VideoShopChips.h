#pragma once

#include "base/json/Record.h"

#include <QtGlobal>

namespace Norvane::Domain::Bonuses {

struct VideoShopChipsRequirements {
    int limit = 0;               ///< how often it can be had yet
    qint64 timeToNextBonus = 0;  ///< when there is more; Unix seconds
    NORVANE_RECORD(VideoShopChipsRequirements, limit, timeToNextBonus)
};

struct VideoShopChipsReward {
    int chips = 0;
    NORVANE_RECORD(VideoShopChipsReward, chips)
};

/// The store's free chips for a film.
struct VideoShopChips {
    bool isActive = false;
    int skippiesCost = 0;
    bool isReady = false;
    VideoShopChipsRequirements requirements;
    VideoShopChipsReward reward;
    NORVANE_RECORD(VideoShopChips, isActive, skippiesCost, isReady, requirements, reward)
};

}  // namespace Norvane::Domain::Bonuses
