/*
 * Chooses a tile by trying rules in a fixed order until one gives a result. In all-fives a move
 * that scores comes first; next, unless the difficulty is "normal", a tile that would leave the
 * next player without a move; last, the heaviest tile. The opening tile has a shorter path that
 * looks only at scores and weight. Trial moves are made on a copy of the layout, so the match
 * itself is not touched.
 */
#include "game/rules/MoveSuggester.h"

#include <algorithm>

namespace Norvane::Games::Tessellar::Vantrel::MoveSuggester {

namespace {

int Weight(const PlayableTile& tile) { return Tile::FromId(tile.tileId).Value(); }
// Zero passes this test too, so callers that want points must also check that the score is above
// zero.
bool IsMultipleOfFive(const Move& move) { return move.score % 5 == 0; }

// Dereferences the result of max_element, so the list must not be empty. Of equally heavy tiles
// the first one is returned.
const PlayableTile& Heaviest(const std::vector<PlayableTile>& tiles)
{
    return *std::max_element(tiles.begin(), tiles.end(),
                             [](const auto& a, const auto& b) { return Weight(a) < Weight(b); });
}

/// The tile with its best counting move as its only one; a tile without moves when nothing counts.
PlayableTile BestAllFivesMove(const std::vector<PlayableTile>& tiles)
{
    std::vector<const PlayableTile*> candidates;
    for (const PlayableTile& tile : tiles) {
        if (std::any_of(tile.moves.begin(), tile.moves.end(),
                        [](const Move& move) { return move.score > 0 && IsMultipleOfFive(move); }))
            candidates.push_back(&tile);
    }
    // A result without moves tells SuggestTile that nothing scores and that it has to go on to its
    // next rule.
    if (candidates.empty())
        return {};
    const PlayableTile* bestTile = candidates.front();
    const Move* best = nullptr;
    for (const Move& move : bestTile->moves) {
        if (IsMultipleOfFive(move) && (!best || move.score < best->score))
            best = &move;
    }
    if (candidates.size() > 1) {
        for (const PlayableTile* tile : candidates) {
            for (const Move& move : tile->moves) {
                // The higher score wins; at equal scores the heavier tile does, which gets rid of
                // more pips. If the weights are equal too, the earlier choice stays.
                const bool isBetter =
                    move.score > best->score || (move.score == best->score && Weight(*tile) > Weight(*bestTile));
                if (IsMultipleOfFive(move) && isBetter) {
                    best = &move;
                    bestTile = tile;
                }
            }
        }
    }
    return {bestTile->tileId, {*best}};
}

/// Whether nothing in that hand could be played after the tile.
bool IsPlayerBlocked(Tile tile, const std::vector<Tile>& hand, Layout& layout, Direction direction)
{
    // Append only lengthens the arm and never changes the lead, so RemoveLast undoes it completely
    // and the same layout can serve the next trial. An empty hand counts as blocked, because
    // any_of finds nothing in it.
    layout.Append(tile, direction);
    const bool hasMove = std::any_of(hand.begin(), hand.end(), [&layout](Tile other) { return layout.HasMove(other); });
    layout.RemoveLast(direction);
    return !hasMove;
}

const PlayableTile* HeaviestBlockingTile(const std::vector<PlayableTile>& tiles, const std::vector<Tile>& hand,
                                         const Layout& layout)
{
    // One copy is enough for all trials, since each of them restores it before the next begins.
    Layout trial = layout;
    const PlayableTile* best = nullptr;
    for (const PlayableTile& tile : tiles) {
        const bool blocks = std::any_of(tile.moves.begin(), tile.moves.end(), [&](const Move& move) {
            return IsPlayerBlocked(Tile::FromId(tile.tileId), hand, trial, move.direction);
        });
        // The strict comparison keeps the first of several equally heavy blocking tiles.
        if (blocks && (!best || Weight(tile) > Weight(*best)))
            best = &tile;
    }
    return best;
}

/// A tile that joins the lead goes to the first arm, in this order, that counts the same.
PlayableTile WithBestMoveForLead(const PlayableTile& tile, const Layout& layout)
{
    const Move& first = tile.moves.front();
    // A move's tileId names the tile on the table that it joins, so this asks whether the first
    // move goes to the lead. With lead 55 alone on the table, 53 scores the same on East and West,
    // and East is taken.
    if (layout.Lead() && first.tileId == layout.Lead()->Id()) {
        for (const Direction direction : {Direction::East, Direction::West, Direction::North, Direction::South}) {
            for (const Move& move : tile.moves) {
                if (move.direction == direction && move.score == first.score)
                    return {tile.tileId, {move}};
            }
        }
    }
    return {tile.tileId, {first}};
}

}  // namespace

PlayableTile SuggestFirstTile(const std::vector<PlayableTile>& playableTiles, bool isAllFives)
{
    const PlayableTile* best = nullptr;
    // Starting at zero with a strict comparison means that a score of 0 never wins and that the
    // first of equal scores is kept.
    int bestScore = 0;
    for (const PlayableTile& tile : playableTiles) {
        for (const Move& move : tile.moves) {
            if (isAllFives && IsMultipleOfFive(move) && move.score > bestScore) {
                best = &tile;
                bestScore = move.score;
            }
        }
    }
    return best ? *best : Heaviest(playableTiles);
}

PlayableTile SuggestTile(const std::vector<PlayableTile>& playableTiles, const std::vector<Tile>& nextPlayersHand,
                         bool isAllFives, const Layout& layout, const QString& difficulty)
{
    // With a single tile there is nothing to weigh up, so it goes back with its moves in their
    // original order.
    if (playableTiles.size() == 1)
        return playableTiles.front();
    if (isAllFives) {
        const PlayableTile counting = BestAllFivesMove(playableTiles);
        if (!counting.moves.empty())
            return counting;
    }
    if (difficulty != u"normal") {
        if (const PlayableTile* blocking = HeaviestBlockingTile(playableTiles, nextPlayersHand, layout))
            return *blocking;
    }
    const PlayableTile& heaviest = Heaviest(playableTiles);
    return isAllFives ? WithBestMoveForLead(heaviest, layout) : heaviest;
}

}  // namespace Norvane::Games::Tessellar::Vantrel::MoveSuggester
