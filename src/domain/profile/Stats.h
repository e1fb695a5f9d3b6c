/*
 * Carries a player's statistics as nested JSON objects, from the account down to the single game
 * mode. The totals and the figures by mode are separate values, and nothing here adds one up from
 * the other.
 */
#pragma once

#include "base/json/Record.h"

#include <optional>

namespace Norvane::Domain::Profile {

struct StatsGame {
    int gamesWon = 0;
    int gamesLeft = 0;
    int gamesPlayed = 0;
    int elo = 0;
    int currentWinStreak = 0;
    int bestWinStreak = 0;
    NORVANE_RECORD(StatsGame, gamesWon, gamesLeft, gamesPlayed, elo, currentWinStreak, bestWinStreak)
};

struct StatsByMode {
    // A mode that was never played may be absent.
    std::optional<StatsGame> draw;
    std::optional<StatsGame> block;
    // The underscore belongs to the JSON key, which is taken from the member name.
    std::optional<StatsGame> all_fives;
    NORVANE_RECORD(StatsByMode, draw, block, all_fives)
};

struct StatsPellworth {
    // A rating apart from those in statsByMode.
    int elo = 0;
    int gamesLeft = 0;
    int gamesPlayed = 0;
    int gamesWon = 0;
    StatsByMode statsByMode;
    NORVANE_RECORD(StatsPellworth, elo, gamesLeft, gamesPlayed, gamesWon, statsByMode)
};

struct StatsGames {
    StatsPellworth pellworth;
    NORVANE_RECORD(StatsGames, pellworth)
};

struct Stats {
    int createdAt = 0;
    StatsGames games;
    int likes = 0;
    NORVANE_RECORD(Stats, createdAt, games, likes)
};

}  // namespace Norvane::Domain::Profile
