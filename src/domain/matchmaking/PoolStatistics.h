#pragma once

#include "base/json/Record.h"

#include <QString>

#include <optional>

namespace Norvane::Domain::Matchmaking {

/// How searches in a pool have gone lately.
struct PoolStatistics {
    double avgAttempts = 0;
    double avgSessionLifetime = 0;  ///< seconds
    int currentSize = 0;
    int maxAttempts = 0;
    double maxAttemptsMmr = 0;
    double maxSessionLifetime = 0;
    int totalMatches = 0;
    NORVANE_RECORD(PoolStatistics, avgAttempts, avgSessionLifetime, currentSize, maxAttempts, maxAttemptsMmr,
                   maxSessionLifetime, totalMatches)
};

struct FindDynamicPoolRoomResult {
    std::optional<PoolStatistics> poolStats;
    QString poolId;  ///< the pool that the search was placed in
    NORVANE_RECORD(FindDynamicPoolRoomResult, poolStats, poolId)
};

}  // namespace Norvane::Domain::Matchmaking
