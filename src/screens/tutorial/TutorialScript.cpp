/*
 * Builds a match in advance as a queue of server messages, each with its data already turned to
 * JSON. The protected methods append at the back and PopMsg takes from the front, so the order in
 * which a script calls them is the order of play. The player and the north bot form one team, the
 * east and west bots the other.
 */
#include "screens/tutorial/TutorialScript.h"

#include "base/json/Serialization.h"

namespace Norvane::UI::Tutorial {

using namespace Domain::Domino;

namespace {

const QString ours = QStringLiteral("team2");
const QString theirs = QStringLiteral("team1");

QString Text(const char* text) { return QString::fromLatin1(text); }

std::vector<QString> Texts(const std::vector<const char*>& texts)
{
    std::vector<QString> all;
    for (const char* text : texts)
        all.push_back(Text(text));
    return all;
}

}  // namespace

TutorialScript::TutorialScript(const QString& myId, const QString& gameMode, int tilesToDeal, int gamePoints) : me(myId)
{
    configuration_.players.count = 4;
    configuration_.players.perTeam = 2;
    configuration_.mode = gameMode;
    configuration_.matchPoints = 1;
    configuration_.gamePoints = gamePoints;
    configuration_.tilesToDeal = tilesToDeal;
    configuration_.moveDirection = QStringLiteral("ccw");
}

template <class Data>
void TutorialScript::Add(ServerMessageType type, const Data& data, const QString& playerId, const QString& tileId)
{
    steps_.push_back({type, playerId, tileId, Base::ToJson(data)});
}

// The step is moved out before its place in the queue is dropped, as pop_front destroys what lies
// there. An empty queue gives nullopt.
std::optional<Step> TutorialScript::PopMsg()
{
    if (steps_.empty())
        return {};
    std::optional<Step> step = std::move(steps_.front());
    steps_.pop_front();
    return step;
}

// Looks at the front without removing it, so it holds only while the very next step ends the round
// or the match. An empty queue counts as undecided.
bool TutorialScript::IsDecided() const
{
    return !steps_.empty() &&
           (steps_.front().type == ServerMessageType::ROUND_END || steps_.front().type == ServerMessageType::MATCH_END);
}

// Starts the queue with match, game, round and deal, in that order. Positions 1 and 3 share a
// team, so partners sit at alternate places.
void TutorialScript::Open(const std::vector<const char*>& myTiles)
{
    MatchInitData match;
    match.playerPositions = {{eastBot, 0}, {northBot, 1}, {westBot, 2}, {me, 3}};
    match.playerTeams = {{eastBot, theirs}, {northBot, ours}, {westBot, theirs}, {me, ours}};
    Add(ServerMessageType::MATCH_INIT, match);
    Add(ServerMessageType::GAME_INIT, GameInitData());
    Add(ServerMessageType::ROUND_INIT, RoundInitData());
    Add(ServerMessageType::DEAL, DealData{Texts(myTiles)});
}

// There is no tile on the table to join yet, so the double six names itself as its joint, once for
// each of the four sides and with the same score.
void TutorialScript::AskForLead(int score)
{
    using enum Direction;
    Ask({{"66", {{"66", West, score}, {"66", East, score}, {"66", North, score}, {"66", South, score}}}});
}

// Needs at least one offer, since the step takes its tile from the first. Offers of "64" and "61"
// put both in the message, but the step is about "64".
void TutorialScript::Ask(const std::vector<Offer>& offers)
{
    std::vector<PlayableTile> tiles;
    for (const Offer& offer : offers) {
        PlayableTile tile{Text(offer.tile), {}};
        for (const Place& place : offer.places)
            tile.moves.push_back({Text(place.joint), place.side, place.score});
        tiles.push_back(tile);
    }
    Add(ServerMessageType::TILE_PLAY_REQUEST, TilePlayRequestData{me, tiles}, me, Text(offers.front().tile));
}

void TutorialScript::Play(const QString& player, const char* tile, Place place)
{
    const TilePlayNotificationData played{player, Text(tile), {Text(place.joint), place.side, place.score}};
    Add(ServerMessageType::TILE_PLAY_NOTIFICATION, played, played.playerId, played.tileId);
}

void TutorialScript::AskToDraw(const char* tile)
{
    const std::vector<QString> tiles{Text(tile)};
    Add(ServerMessageType::TILE_DRAW_REQUEST, TileDrawRequestData{me, tiles}, me, Text(tile));
}

// Without a place the drawn tile has no moves, which tells the table that it cannot be played.
void TutorialScript::Draw(const QString& player, const char* tile, std::optional<Place> place)
{
    PlayableTile drawn{Text(tile), {}};
    if (place)
        drawn.moves.push_back({Text(place->joint), place->side, place->score});
    Add(ServerMessageType::TILE_DRAW_NOTIFICATION, TileDrawNotificationData{player, {}, drawn}, player, drawn.tileId);
}

void TutorialScript::Block(const QString& player)
{
    Add(ServerMessageType::BLOCKED, PlayerBlockedNotificationData{player}, player);
}

// The player's team wins whatever is passed in. With 12 pips, both the tiles' score and the total
// become 12 for it and 0 for the others, while the round score stays 0 for both; winnerScore is
// carried separately.
void TutorialScript::EndRound(const std::vector<std::pair<QString, std::vector<const char*>>>& left, int winnerScore,
                              int pips)
{
    RoundEndData end;
    for (const auto& [player, tiles] : left)
        end.playerTiles[player] = Texts(tiles);
    end.roundEndScore.winnerTeamId = ours;
    end.roundEndScore.winnerScore = winnerScore;
    end.roundEndScore.roundScore = {{theirs, 0}, {ours, 0}};
    end.roundEndScore.tilesScore = end.roundEndScore.totalScore = {{theirs, 0}, {ours, pips}};
    Add(ServerMessageType::ROUND_END, end);
}

void TutorialScript::EndMatch() { Add(ServerMessageType::MATCH_END, MatchEndData{ours, {{theirs, 0}, {ours, 0}}}); }

}  // namespace Norvane::UI::Tutorial
