/*
 * Keeps the state of a match and settles its rounds. NewRound clears table and hands,
 * ApplyTileMove then moves tiles from the current hand to the layout, and the two end-of-round
 * checks also record or clear which player won. GetRoundEndScore turns the remaining hands into
 * points and records the winning team. GetFirstPlayerInRound reads both recorded winners, so the
 * checks and the settlement have to run before it is asked about the next round.
 */
#include "game/rules/Game.h"

#include "game/rules/RulesExceptions.h"

#include <algorithm>

namespace Norvane::Games::Tessellar::Vantrel {

namespace {

constexpr int scoreMode = 5;  // open ends count when they are a multiple of it

// Whole pips divided by five never end in exactly one half, so no tie has to be broken: 12 gives
// 2.4 and becomes 10, 13 gives 2.6 and becomes 15.
int RoundToNearestFive(int points) { return static_cast<int>(std::nearbyint(points / 5.0)) * 5; }

}  // namespace

int Player::Points() const
{
    int sum = 0;
    for (const Tile tile : tiles)
        sum += tile.Value();
    return sum;
}

// The layout is declared before config_ and so is initialised first; it has to read the parameter,
// because config_ does not hold a value yet at that point.
Game::Game(const GameConfig& config, std::shared_ptr<Base::Random> random)
    : layout(config.mode == Mode::AllFives), config_(config), random_(std::move(random))
{
    for (const std::vector<QString>& team : config_.teams) {
        const QString teamId = QStringLiteral("team%1").arg(teamIds_.size() + 1);
        teamIds_.push_back(teamId);
        teamGameScores[teamId] = 0;
        teamMatchScores[teamId] = 0;
        for (const QString& id : team)
            players_.push_back({id, teamId, id.startsWith(u"bot"), false, false, {}, 0});
    }
    // Partners sit opposite each other.
    if (config_.teams.size() >= 2 && config_.teams[0].size() == 2 && config_.teams[1].size() == 2)
        std::swap(players_[1], players_[2]);
    dominoSet.Shuffle(*random_);
}

Player& Game::GetPlayerById(const QString& id)
{
    for (Player& player : players_) {
        if (player.id == id)
            return player;
    }
    throw RulesException(QStringLiteral("Unknown player id ") + id);
}

int Game::NextIdx(int index) const
{
    const int count = static_cast<int>(players_.size());
    // Going "cw" adds count - 1 instead of subtracting 1, which keeps the left side of % from
    // turning negative: with four players, seat 0 is followed by (0 + 3) % 4 = 3.
    return (index + (config_.moveDirection == u"cw" ? count - 1 : 1)) % count;
}

void Game::SetCurrentPlayerById(const QString& id)
{
    // The reference points into players_, whose elements are contiguous, so the pointer difference
    // is the seat index. An unknown id throws before the index changes.
    currentPlayerIndex = static_cast<int>(&GetPlayerById(id) - players_.data());
}

void Game::NewRound()
{
    dominoSet = DominoSet();
    dominoSet.Shuffle(*random_);
    layout = Layout(config_.mode == Mode::AllFives);
    if (lastTeamWinnerId_.isEmpty())
        ResetWinners();
    for (Player& player : players_) {
        player.tiles.clear();
        player.blocked = false;
    }
    // Scores of a finished game stay readable after its last round and are cleared only here, when
    // the next round begins. ApplyTileMove adds to them during play, so this has to happen before
    // the first move.
    if (TeamHasEnoughScoreForGameEnd()) {
        for (auto& [team, score] : teamGameScores)
            score = 0;
    }
    currentPlayerIndex = 0;
    ++currentRound;
}

// The first rule that applies decides: the player who emptied his hand, a random member of the
// team that won a blocked round, the previous starter in later rounds, and in round 1 the holder
// of the highest double. That last rule looks at the hands, so the tiles must have been dealt.
QString Game::GetFirstPlayerInRound() const
{
    if (!lastPlayerWinnerId_.isEmpty())
        return lastPlayerWinnerId_;
    if (!lastTeamWinnerId_.isEmpty()) {
        std::vector<QString> team;
        for (const Player& player : players_) {
            if (player.teamId == lastTeamWinnerId_)
                team.push_back(player.id);
        }
        return team[static_cast<std::size_t>(random_->Next(static_cast<int>(team.size())))];
    }
    if (currentRound != 1)
        return playerIdWhichStartedRound.isEmpty() ? players_.front().id : playerIdWhichStartedRound;
    const Player* first = nullptr;
    // Starting below zero lets "00" count as a double too; if nobody holds one, the first seat
    // starts.
    int highest = -1;
    for (const Player& player : players_) {
        for (const Tile tile : player.tiles) {
            if (tile.IsDouble() && tile.first > highest) {
                highest = tile.first;
                first = &player;
            }
        }
    }
    return first ? first->id : players_.front().id;
}

void Game::ResetWinners()
{
    lastTeamWinnerId_.clear();
    lastPlayerWinnerId_.clear();
}

void Game::ApplyTileMove(Tile tile, const Move& move)
{
    Player& player = GetCurrentPlayer();
    const auto found = std::find(player.tiles.begin(), player.tiles.end(), tile);
    if (found == player.tiles.end())
        throw RulesException(QStringLiteral("Player tile is missing with id ") + tile.Id());
    // The tile leaves the hand only after it was placed, so a direction that the layout rejects
    // with an exception leaves the hand as it was.
    layout.PlaceTile(tile, move.direction);
    player.tiles.erase(found);
    if (config_.mode == Mode::AllFives) {
        const int score = layout.GetAllFivesScore();
        // Points made during play are credited at once to the mover's team, so the turn must not
        // advance before this: open ends of 10 add 10, while 12 or 0 add nothing.
        if (score >= 1 && score % scoreMode == 0)
            teamGameScores[player.teamId] += score;
    }
}

bool Game::AreAllPlayersBlocked()
{
    if (!std::all_of(players_.begin(), players_.end(), [](const Player& player) { return player.blocked; }))
        return false;
    // Nobody went out, so an earlier player must not open the next round; GetFirstPlayerInRound
    // then falls back to the winning team.
    lastPlayerWinnerId_.clear();
    return true;
}

// An undealt hand is empty as well, so this gives a meaningful answer only once the tiles have
// been dealt.
bool Game::IsTherePlayerWithEmptyHand()
{
    for (const Player& player : players_) {
        if (player.tiles.empty()) {
            lastPlayerWinnerId_ = player.id;
            return true;
        }
    }
    return false;
}

bool Game::TeamHasEnoughScoreForGameEnd() const
{
    return std::any_of(teamGameScores.begin(), teamGameScores.end(),
                       [this](const auto& entry) { return entry.second >= config_.gamePoints; });
}

RoundScore Game::GetRoundEndScore()
{
    QString winner;
    Base::OrderedMap<QString, int> pips;
    for (const QString& team : teamIds_) {
        bool hasEmptyHand = false;
        for (const Player& player : players_) {
            if (player.teamId == team) {
                pips[team] += player.Points();
                hasEmptyHand = hasEmptyHand || player.tiles.empty();
            }
        }
        if (hasEmptyHand)
            winner = team;
    }
    // A team that has reached the game's points wins the round even if another team emptied its
    // hand; the first such team in team order is taken.
    for (const QString& team : teamIds_) {
        if (teamGameScores.Get(team) >= config_.gamePoints) {
            winner = team;
            break;
        }
    }

    int winnersPips = 0;
    int losersPips = 0;
    if (winner.isEmpty()) {  // blocked: the lightest hands win, equal ones nobody
        std::vector<std::pair<QString, int>> sorted(pips.begin(), pips.end());
        std::stable_sort(sorted.begin(), sorted.end(),
                         [](const auto& a, const auto& b) { return a.second < b.second; });
        // With pips of 7 and 12 the first team wins and is credited with 12; with 9 and 9 the
        // winner stays empty and both sums stay 0, so no points are added.
        if (sorted.size() > 1 && sorted[0].second != sorted[1].second) {
            winner = sorted[0].first;
            winnersPips = sorted[0].second;
            losersPips = sorted[1].second;
        }
    } else {
        for (const auto& [team, sum] : pips)
            (team == winner ? winnersPips : losersPips) = sum;
    }

    RoundScore result;
    result.winnerTeamId = winner;
    result.winnerScore = losersPips;
    for (const QString& team : teamIds_) {
        int points = team == winner ? losersPips : 0;
        if (config_.mode == Mode::AllFives)
            points = RoundToNearestFive(points);
        result.tilesScore[team] = team == winner ? winnersPips : losersPips;
        // roundScore takes the score before the settlement and totalScore the one after it, so
        // this copy has to come before the addition below.
        result.roundScore[team] = teamGameScores.Get(team);
        teamGameScores[team] += points;
    }
    result.totalScore = teamGameScores;
    // An empty winner after a tie makes NewRound forget the player winner as well.
    lastTeamWinnerId_ = winner;
    return result;
}

void Game::AddMatchPoint(const QString& teamId)
{
    ++totalGamePoints;
    ++teamMatchScores[teamId];
}

// Returns the last team in order that has at least these points. If none has, the first team comes
// back, so the result alone does not prove that anyone reached them.
QString Game::LastWith(const Base::OrderedMap<QString, int>& scores, int points) const
{
    QString found = teamIds_.front();
    for (const QString& team : teamIds_) {
        if (scores.Get(team) >= points)
            found = team;
    }
    return found;
}

std::vector<TeamStats> Game::GetTeamsSortedByPoints() const
{
    std::vector<TeamStats> teams;
    for (const QString& team : teamIds_)
        teams.push_back({team, teamMatchScores.Get(team)});
    // A stable sort keeps teams with equal scores in team order.
    std::stable_sort(teams.begin(), teams.end(), [](const auto& a, const auto& b) { return a.score > b.score; });
    return teams;
}

}  // namespace Norvane::Games::Tessellar::Vantrel
