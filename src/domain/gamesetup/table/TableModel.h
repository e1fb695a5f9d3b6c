/*
 * Describes a table as data: its seats and settings, what is played there and, once there is one,
 * the result. TableModel is the root into which ClientGameTable merges updates, and the other
 * records hang below it. Teams and the summary name players by id instead of holding them.
 */
#pragma once

#include "domain/domino/DominoInfo.h"
#include "domain/gamesetup/player/Player.h"

namespace Norvane::Domain::GameSetup::Table {

enum class ETableState { Waiting, Ready, Gameplay, Ended };
// A new state needs its entry here too. The last string is not always the name in lower case:
// Ended has "end".
NORVANE_ENUM(ETableState, {ETableState::Waiting, "Waiting", "waiting"}, {ETableState::Ready, "Ready", "ready"},
             {ETableState::Gameplay, "Gameplay", "gameplay"}, {ETableState::Ended, "Ended", "end"})

/// What a table plays.
struct GameInfo {
    QString gameId;
    Room::RoomType roomType = Room::RoomType::SinglePlayer;
    // One inner list for each team: {{a, b}, {c, d}} is two against two.
    std::vector<std::vector<QString>> teams;  ///< player ids
    int bet = 0;
    int reward = 0;
    Domino::DominoInfo configuration;
    QString roomId;
    NORVANE_RECORD(GameInfo, gameId, roomType, teams, bet, reward, configuration, roomId)
};

struct GameStats {
    int duration = 0;
    Base::OrderedMap<QString, int> playerPoints;
    NORVANE_RECORD(GameStats, duration, playerPoints)
};

struct PlayerStat {
    int xp = 0;
    int previousLevelAt = 0;
    int nextLevelAt = 0;
    NORVANE_RECORD(PlayerStat, xp, previousLevelAt, nextLevelAt)
};

struct PlayerBalance {
    int chips = 0;
    int gems = 0;
    NORVANE_RECORD(PlayerBalance, chips, gems)
};

/// By player id.
struct GameSummary {
    // The maps are separate, so a player found in one may be missing from another.
    Base::OrderedMap<QString, PlayerStat> playerStats;
    Base::OrderedMap<QString, int> deltaXp;
    Base::OrderedMap<QString, int> deltaLevel;
    Base::OrderedMap<QString, int> oldLevel;
    Base::OrderedMap<QString, PlayerBalance> playersBalance;
    NORVANE_RECORD(GameSummary, playerStats, deltaXp, deltaLevel, oldLevel, playersBalance)
};

struct GameResult {
    GameStats gameStats;
    std::vector<QString> winners;
    std::vector<QString> losers;
    GameSummary gameSummary;
    NORVANE_RECORD(GameResult, gameStats, winners, losers, gameSummary)
};

struct TableModel {
    QString id;
    ETableState state = ETableState::Waiting;
    std::vector<Player::Seat> seats;
    Game::GameSettings settings;
    GameInfo gameInfo;
    // Nothing in the type ties this to the Ended state, so test it before reading.
    std::optional<GameResult> gameResult;
    int lastModified = 0;
    NORVANE_RECORD(TableModel, id, state, seats, settings, gameInfo, gameResult, lastModified)
};

}  // namespace Norvane::Domain::GameSetup::Table
