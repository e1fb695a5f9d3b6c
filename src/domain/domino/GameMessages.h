#pragma once

#include "base/json/AsRead.h"
#include "base/json/Json.h"
#include "base/json/OrderedMap.h"
#include "domain/domino/Direction.h"

#include <optional>

/// The game message stream: what a match server tells one player, and what he answers.
///
/// Tiles are named by their two pip counts, the higher first ("65"). Private fields are filled only in the copy for the
/// player they belong to.
namespace Norvane::Domain::Domino {

enum class ServerMessageType {
    MATCH_INIT,
    MATCH_END,
    FIRST_PLAYER_NOTIFICATION,
    GAME_INIT,
    GAME_END,
    DEAL,
    TILE_PLAY_REQUEST,
    TILE_PLAY_NOTIFICATION,
    TILE_DRAW_REQUEST,
    TILE_DRAW_NOTIFICATION,
    BLOCKED,
    ROUND_INIT,
    ROUND_END,
    PLAYER_TIMEOUT,
    PLAYER_CAMEBACK,
    STATE
};
NORVANE_ENUM(ServerMessageType, {ServerMessageType::MATCH_INIT, "MATCH_INIT"},
             {ServerMessageType::MATCH_END, "MATCH_END"},
             {ServerMessageType::FIRST_PLAYER_NOTIFICATION, "FIRST_PLAYER_NOTIFICATION"},
             {ServerMessageType::GAME_INIT, "GAME_INIT"}, {ServerMessageType::GAME_END, "GAME_END"},
             {ServerMessageType::DEAL, "DEAL"}, {ServerMessageType::TILE_PLAY_REQUEST, "TILE_PLAY_REQUEST"},
             {ServerMessageType::TILE_PLAY_NOTIFICATION, "TILE_PLAY_NOTIFICATION"},
             {ServerMessageType::TILE_DRAW_REQUEST, "TILE_DRAW_REQUEST"},
             {ServerMessageType::TILE_DRAW_NOTIFICATION, "TILE_DRAW_NOTIFICATION"},
             {ServerMessageType::BLOCKED, "BLOCKED"}, {ServerMessageType::ROUND_INIT, "ROUND_INIT"},
             {ServerMessageType::ROUND_END, "ROUND_END"}, {ServerMessageType::PLAYER_TIMEOUT, "PLAYER_TIMEOUT"},
             {ServerMessageType::PLAYER_CAMEBACK, "PLAYER_CAMEBACK"}, {ServerMessageType::STATE, "STATE"})

struct ServerMessage {
    int msgId = 0;  ///< counts from 1 without gaps, for each recipient
    int type = 0;   ///< a ServerMessageType
    Base::JsonValue data;
    NORVANE_RECORD(ServerMessage, msgId, type, data)
};

/// The message's JSON text. Seats that are told the same share the work.
QByteArray Encode(const ServerMessage& message);

struct Move {
    QString tileId;  ///< the tile on the board that the new one joins; for a round's first tile its own id
    Base::AsRead<Direction> direction;
    int score = 0;  ///< the sum of the open ends after the move
    bool operator==(const Move&) const = default;
    NORVANE_RECORD(Move, tileId, direction, score)
};

struct PlayableTile {
    QString tileId;
    std::vector<Move> moves;
    NORVANE_RECORD(PlayableTile, tileId, moves)
};

struct MatchInitData {
    Base::OrderedMap<QString, int> playerPositions;
    Base::OrderedMap<QString, QString> playerTeams;
    NORVANE_RECORD(MatchInitData, playerPositions, playerTeams)
};

struct GameInitData {
    bool isLastGame = false;
    NORVANE_RECORD(GameInitData, isLastGame)
};

struct FirstPlayerNotificationData {
    QString playerId;
    bool isFirstRound = false;
    NORVANE_RECORD(FirstPlayerNotificationData, playerId, isFirstRound)
};

struct DealData {
    std::vector<QString> tiles;  ///< private
    NORVANE_RECORD(DealData, tiles)
};

struct TilePlayRequestData {
    QString playerId;
    std::optional<std::vector<PlayableTile>> playableTiles;  ///< private
    NORVANE_RECORD(TilePlayRequestData, playerId, playableTiles)
};

struct TilePlayNotificationData {
    QString playerId;
    QString tileId;
    Move move;
    NORVANE_RECORD(TilePlayNotificationData, playerId, tileId, move)
};

struct TileDrawRequestData {
    QString playerId;
    std::optional<std::vector<QString>> tilesToDraw;  ///< private; in drawing order
    NORVANE_RECORD(TileDrawRequestData, playerId, tilesToDraw)
};

struct TileDrawNotificationData {
    QString playerId;
    QString tileId;                            ///< private
    std::optional<PlayableTile> playableTile;  ///< private; the tile that can now be played, if any
    NORVANE_RECORD(TileDrawNotificationData, playerId, tileId, playableTile)
};

struct PlayerBlockedNotificationData {
    QString playerId;
    NORVANE_RECORD(PlayerBlockedNotificationData, playerId)
};

struct RoundInitData {
    NORVANE_RECORD(RoundInitData)
};

struct RoundScore {
    QString winnerTeamId;  ///< null when the round has no winner
    int winnerScore = 0;
    Base::OrderedMap<QString, int> roundScore;  ///< each team's game score before this round's points
    Base::OrderedMap<QString, int> tilesScore;  ///< pips counted for each team
    Base::OrderedMap<QString, int> totalScore;  ///< each team's game score after this round
    NORVANE_RECORD(RoundScore, winnerTeamId, winnerScore, roundScore, tilesScore, totalScore)
};

struct RoundEndData {
    Base::OrderedMap<QString, std::vector<QString>> playerTiles;
    bool areAllPlayersBlocked = false;
    RoundScore roundEndScore;
    NORVANE_RECORD(RoundEndData, playerTiles, areAllPlayersBlocked, roundEndScore)
};

struct GameEndData {
    QString winnerTeamId;
    Base::OrderedMap<QString, int> matchPoints;  ///< games won, this one included
    NORVANE_RECORD(GameEndData, winnerTeamId, matchPoints)
};

struct MatchEndData {
    QString winnerTeamId;
    Base::OrderedMap<QString, int> matchPoints;
    NORVANE_RECORD(MatchEndData, winnerTeamId, matchPoints)
};

struct PlayerTimeoutData {
    QString playerId;
    int timebankLeft = 0;  ///< milliseconds
    NORVANE_RECORD(PlayerTimeoutData, playerId, timebankLeft)
};

struct PlayerComebackData {
    QString playerId;
    NORVANE_RECORD(PlayerComebackData, playerId)
};

struct TilePlayPayload {
    QString playerId;
    std::vector<PlayableTile> playableTiles;
    std::vector<QString> tilesToDraw;
    NORVANE_RECORD(TilePlayPayload, playerId, playableTiles, tilesToDraw)
};

struct LayoutState {
    QString lead;
    Base::OrderedMap<Direction, std::vector<QString>> branches;  ///< from the lead outwards
    NORVANE_RECORD(LayoutState, lead, branches)
};

/// Where a match stands.
enum class State { MATCH_INIT, GAME_INIT, ROUND_INIT, DEAL, TILE_PLAY, ROUND_END, GAME_END, MATCH_END };
NORVANE_ENUM(State, {State::MATCH_INIT, "MATCH_INIT"}, {State::GAME_INIT, "GAME_INIT"},
             {State::ROUND_INIT, "ROUND_INIT"}, {State::DEAL, "DEAL"}, {State::TILE_PLAY, "TILE_PLAY"},
             {State::ROUND_END, "ROUND_END"}, {State::GAME_END, "GAME_END"}, {State::MATCH_END, "MATCH_END"})

/// The whole table as one player may see it.
struct GameState {
    State currentState = State::MATCH_INIT;
    Base::OrderedMap<QString, int> playerPositions;
    Base::OrderedMap<QString, QString> playerTeams;
    Base::OrderedMap<QString, int> gameScores;
    Base::OrderedMap<QString, int> matchScores;
    QString playerOnTurn;
    Base::OrderedMap<QString, std::vector<QString>> tilesInHand;  ///< null entries for tiles that are not shown
    int tilesInDominoSet = 0;
    LayoutState layout;
    Base::OrderedMap<QString, bool> blockedPlayers;
    double elapsedTime = 0;   ///< milliseconds of the current turn
    double timebankLeft = 0;  ///< milliseconds
    Base::OrderedMap<QString, bool> replacedUsers;
    std::optional<TilePlayPayload> payload;  ///< the pending request
    NORVANE_RECORD(GameState, currentState, playerPositions, playerTeams, gameScores, matchScores, playerOnTurn,
                   tilesInHand, tilesInDominoSet, layout, blockedPlayers, elapsedTime, timebankLeft, replacedUsers,
                   payload)
};

struct StateData {
    GameState state;
    NORVANE_RECORD(StateData, state)
};

// ---- from the player

enum class ClientMessageType { TILE_PLAY, TILE_DRAW, CAMEBACK };
NORVANE_ENUM(ClientMessageType, {ClientMessageType::TILE_PLAY, "TILE_PLAY"},
             {ClientMessageType::TILE_DRAW, "TILE_DRAW"}, {ClientMessageType::CAMEBACK, "CAMEBACK"})

struct ClientMessage {
    ClientMessageType type = ClientMessageType::TILE_PLAY;
    Base::JsonValue data;
    NORVANE_RECORD(ClientMessage, type, data)
};

struct TilePlayData {
    QString tileId;
    Move move;
    NORVANE_RECORD(TilePlayData, tileId, move)
};

}  // namespace Norvane::Domain::Domino
