#pragma once

#include "base/random/Random.h"
#include "game/rules/Tile.h"

#include <vector>

namespace Norvane::Games::Tessellar::Vantrel {

/// The boneyard of one round: the tiles that nobody holds yet.
class DominoSet {
public:
    static constexpr int doubleSix = 6;

    /// All 28 tiles, "66" first and "00" last.
    DominoSet();
    explicit DominoSet(std::vector<Tile> tiles) : tiles_(std::move(tiles)) {}

    void Shuffle(Base::Random& random) { random.Shuffle(tiles_); }
    int TilesLeft() const { return static_cast<int>(tiles_.size()); }
    const std::vector<Tile>& Tiles() const { return tiles_; }

    /// Takes the last tile; fails on an empty set.
    Tile DrawTile();
    /// In drawing order; on request the first double of the set comes first.
    std::vector<Tile> DrawTiles(int count, bool tryDrawOneDouble);

private:
    std::vector<Tile> tiles_;
};

}  // namespace Norvane::Games::Tessellar::Vantrel
