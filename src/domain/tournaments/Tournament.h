#pragma once

#include "domain/config/Config.h"

#include <algorithm>

namespace Norvane::Domain::Tournaments {

struct TournamentTileData {
    Config::PoolSettings poolSettings;
    NORVANE_RECORD(TournamentTileData, poolSettings)
};

struct TournamentInfo {
    TournamentTileData tileData;
    NORVANE_RECORD(TournamentInfo, tileData)
};

struct TournamentResponse {
    QString id;
    TournamentInfo info;
    NORVANE_RECORD(TournamentResponse, id, info)

    /// In one of its periods; Unix seconds.
    bool IsActive(qint64 now) const
    {
        const auto& periods = info.tileData.poolSettings.activeHours;
        return std::any_of(periods.begin(), periods.end(),
                           [now](const Config::TimePeriod& period) { return period.from <= now && now < period.to; });
    }
};

/// What a tournament has brought the player, until he takes it.
struct PromoTournamentReward {
    QString id;
    NORVANE_RECORD(PromoTournamentReward, id)
};

}  // namespace Norvane::Domain::Tournaments
