/*
 * A record of player numbers in which an absent minimum stays distinct from a minimum of 0.
 */
#pragma once

#include "base/json/Record.h"

#include <optional>

namespace Norvane::Domain::Config {

struct PlayersConfig {
    int count = 0;
    int perTeam = 0;
    std::optional<int> minPlayersAllowed;
    NORVANE_RECORD(PlayersConfig, count, perTeam, minPlayersAllowed)
};

}  // namespace Norvane::Domain::Config
