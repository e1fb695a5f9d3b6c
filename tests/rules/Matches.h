/*
 * Sets up matches for the rule tests and answers for a seat in them. MatchOf turns a mode and
 * teams into the settings a match starts with, BotTeams supplies teams made of bots only, and
 * AnswerFor picks a move from the state that the seat is shown and sends it to the match.
 */
#pragma once

#include "base/json/Serialization.h"
#include "base/time/ManualClock.h"
#include "game/rules/Domino.h"
#include "game/rules/MoveSuggester.h"

namespace Norvane::Games::Tessellar::Vantrel {

/// A match as the training screen describes it; a team id list of bots and, if wanted, people.
inline GameInfo MatchOf(const QString& mode, std::vector<std::vector<QString>> teams, int gamePoints = 100,
                        int matchPoints = 1)
{
    GameInfo info;
    info.teams = std::move(teams);
    info.configuration.mode = mode;
    info.configuration.gamePoints = gamePoints;
    info.configuration.matchPoints = matchPoints;
    // The first team stands for both: there must be one, and the second is taken to be of the same
    // size.
    info.configuration.players.perTeam = static_cast<int>(info.teams.front().size());
    info.configuration.players.count = 2 * info.configuration.players.perTeam;
    // Two players, or block with any number, get 7 tiles; otherwise it is 5. Four players thus
    // take all 28 tiles in block, but 20 in draw, which leaves 8 in the stock.
    info.configuration.tilesToDeal = info.configuration.players.count == 2 || mode == u"block" ? 7 : 5;
    info.configuration.moveDirection = QStringLiteral("ccw");
    info.configuration.firstTileRule = QStringLiteral("any_tile");
    info.configuration.botDifficulty = QStringLiteral("normal");
    info.configuration.timers.endRound = 30;
    return info;
}

/// Answers for a seat whose turn it is, as a bot of that level would, with the messages a table sends.
template <class Sent>
void AnswerFor(Domino& match, const QString& seat, const QString& difficulty, Sent sent)
{
    const auto payload = *match.CreateGameState(seat).payload;
    Domain::Domino::ClientMessage answer{Domain::Domino::ClientMessageType::TILE_DRAW, Base::Json::object()};
    if (payload.tilesToDraw.empty()) {
        const Game& game = match.GetGame();
        const bool isAllFives = game.Config().mode == Mode::AllFives;
        // Without a lead there is no layout to join, so the first tile is chosen by a rule of its
        // own.
        const PlayableTile choice = game.layout.Lead()
                                        ? MoveSuggester::SuggestTile(payload.playableTiles, game.GetNextPlayer().tiles,
                                                                     isAllFives, game.layout, difficulty)
                                        : MoveSuggester::SuggestFirstTile(payload.playableTiles, isAllFives);
        answer = {Domain::Domino::ClientMessageType::TILE_PLAY,
                  Base::ToJson(Domain::Domino::TilePlayData{choice.tileId, choice.moves.front()})};
    }
    // The caller sees the answer before the match acts on it, and so before any message that
    // follows from it.
    sent(answer);
    match.ReceiveMessage(seat, answer);
}

inline std::vector<std::vector<QString>> BotTeams(int players)
{
    const QString a = QStringLiteral("bot0"), b = QStringLiteral("bot1"), c = QStringLiteral("bot2"),
                  d = QStringLiteral("bot3");
    // Any number other than 2 gives two teams of two.
    return players == 2 ? std::vector<std::vector<QString>>{{a}, {b}}
                        : std::vector<std::vector<QString>>{{a, b}, {c, d}};
}

}  // namespace Norvane::Games::Tessellar::Vantrel
