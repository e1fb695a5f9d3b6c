#pragma once

#include "game/scene/Motion.h"
#include "game/table/Tile.h"

#include <deque>

namespace Norvane::Games::Tessellar {

/// The table's one set of 28 tiles. Every tile is here or in exactly one hand, pile or board; none is ever made anew.
class TilesPool {
public:
    explicit TilesPool(std::shared_ptr<Motion> motion);

    /// A tile without a face, standing where it was. An empty pool fails.
    Tile* GetEmptyTile(Node* parent);
    Tile* GetTileById(const QString& id, Node* parent);
    /// Takes a tile back, blank and at rest. One that is here already stays.
    void ReturnTile(Tile* tile);

    /// Takes back all tiles, wherever they are.
    void ReturnAll();

    std::size_t FreeTiles() const { return free_.size(); }
    /// All 28, wherever they are.
    const std::vector<std::unique_ptr<Tile>>& All() const { return tiles_; }

private:
    std::shared_ptr<Motion> motion_;
    std::vector<std::unique_ptr<Tile>> tiles_;
    std::deque<Tile*> free_;
    Node store_;
};

}  // namespace Norvane::Games::Tessellar
