#pragma once

#include "base/json/OrderedMap.h"
#include "domain/gamesettings/GameModeEnum.h"
#include "game/rules/DominoSet.h"
#include "game/rules/Layout.h"

namespace Norvane::Games::Tessellar::Vantrel {

using Domain::Domino::RoundScore;
using Domain::Domino::State;
using Mode = Domain::GameSettings::GameModeEnum;

struct GameConfig {
    std::vector<std::vector<QString>> teams;
    QString moveDirection;  ///< "cw" or "ccw"
    int gamePoints = 0;
    Mode mode = Mode::Draw;
    int tilesToDeal = 0;
};

struct Player {
    QString id;
    QString teamId;
    bool bot = false;
    bool replacedByBot = false;
    bool blocked = false;     ///< passed on his last turn
    std::vector<Tile> tiles;  ///< in the order in which they came
    int msgId = 0;            ///< of the last message sent to him

    bool IsPlayedByBot() const { return bot || replacedByBot; }
    int Points() const;
};

struct TeamStats {
    QString id;
    int score = 0;
};

/// One match by its rules: whose turn it is, what lies on the table, who won what. Time and messages are the match
/// server's business.
class Game {
public:
    Game(const GameConfig& config, std::shared_ptr<Base::Random> random);

    const GameConfig& Config() const { return config_; }

    // ---- players, in seat order
    std::vector<Player>& Players() { return players_; }
    const std::vector<Player>& Players() const { return players_; }
    Player& GetPlayerById(const QString& id);
    Player& GetCurrentPlayer() { return players_[static_cast<std::size_t>(currentPlayerIndex)]; }
    const Player& GetNextPlayer() const { return players_[static_cast<std::size_t>(NextIdx(currentPlayerIndex))]; }
    int NextIdx(int index) const;
    void AdvancePlayerIndex() { currentPlayerIndex = NextIdx(currentPlayerIndex); }
    void SetCurrentPlayerById(const QString& id);
    const std::vector<QString>& TeamIds() const { return teamIds_; }

    // ---- rounds
    void NewRound();
    QString GetFirstPlayerInRound() const;
    void ResetWinners();

    // ---- play
    /// Takes the tile from the current player's hand to the table.
    void ApplyTileMove(Tile tile, const Move& move);
    bool AreAllPlayersBlocked();
    bool IsTherePlayerWithEmptyHand();
    bool TeamHasEnoughScoreForGameEnd() const;

    // ---- scores
    /// Settles the round; call it once, after the last move.
    RoundScore GetRoundEndScore();
    void AddMatchPoint(const QString& teamId);
    QString GetGameWinnerId(int points) const { return LastWith(teamGameScores, points); }
    QString GetMatchWinnerId(int points) const { return LastWith(teamMatchScores, points); }
    /// By games won, the most first.
    std::vector<TeamStats> GetTeamsSortedByPoints() const;

    State currentState = State::MATCH_INIT;
    DominoSet dominoSet;
    Layout layout;
    int currentPlayerIndex = 0;
    int currentRound = 0;     ///< of the current game, from 1
    int totalGamePoints = 0;  ///< games finished
    Base::OrderedMap<QString, int> teamGameScores;
    Base::OrderedMap<QString, int> teamMatchScores;
    QString playerIdWhichStartedRound;

private:
    QString LastWith(const Base::OrderedMap<QString, int>& scores, int points) const;

    GameConfig config_;
    std::shared_ptr<Base::Random> random_;
    std::vector<Player> players_;
    std::vector<QString> teamIds_;
    QString lastTeamWinnerId_;
    QString lastPlayerWinnerId_;
};

}  // namespace Norvane::Games::Tessellar::Vantrel
