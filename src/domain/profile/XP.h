#pragma once

#include "base/json/Record.h"

#include <QtGlobal>

namespace Norvane::Domain::Profile {

struct XpBooster {
    qint64 expiresAt = 0;  ///< Unix seconds
    double multiplier = 0;
    NORVANE_RECORD(XpBooster, expiresAt, multiplier)
};

struct XP {
    XpBooster xpBooster;
    int currentXp = 0;
    int previousLevelAt = 0;  ///< the experience at which the current level began
    int nextLevelAt = 0;      ///< the experience that reaches the next one
    int level = 0;
    NORVANE_RECORD(XP, xpBooster, currentXp, previousLevelAt, nextLevelAt, level)
};

}  // namespace Norvane::Domain::Profile
