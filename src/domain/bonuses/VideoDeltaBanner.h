#pragma once

#include <QtGlobal>

namespace Norvane::Domain::Bonuses {

/// Chips for a film, as some banners offer them.
struct VideoDeltaBanner {
    bool isActive = false;
    int skippiesCost = 0;
    bool isReady = false;
    int rewardAmount = 0;
    int limit = 0;  ///< how often it can be had yet
    qint64 timeToNextBonus = 0;

    bool CanBeClaimed() const { return isActive && isReady && limit > 0; }
};

}  // namespace Norvane::Domain::Bonuses
