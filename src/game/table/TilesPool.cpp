/*
 * Owns all tiles and lends out those listed in free_, the one returned longest ago first. Tiles
 * leave through GetEmptyTile and come back through ReturnTile, which wipes them, so the next
 * borrower gets a blank one; the constructor fills free_ the same way.
 */
#include "game/table/TilesPool.h"

#include <algorithm>

namespace Norvane::Games::Tessellar {

TilesPool::TilesPool(std::shared_ptr<Motion> motion) : motion_(std::move(motion))
{
    store_.visible = false;
    for (std::size_t i = 0; i < GameDefs::TILE_FILE_IDS.size(); ++i) {
        tiles_.push_back(std::make_unique<Tile>());
        ReturnTile(tiles_.back().get());
    }
}

Tile* TilesPool::GetEmptyTile(Node* parent)
{
    if (free_.empty())
        throw Base::Exception(QStringLiteral("Trying to get tile from empty cache"));
    Tile* tile = free_.front();
    free_.pop_front();
    tile->JoinParent(parent);
    return tile;
}

Tile* TilesPool::GetTileById(const QString& id, Node* parent)
{
    Tile* tile = GetEmptyTile(parent);
    tile->id = id;
    return tile;
}

void TilesPool::ReturnTile(Tile* tile)
{
    // A tile listed twice would be lent to two borrowers at once. The search also lets ReturnAll
    // pass over tiles that are here already.
    if (!tile || std::find(free_.begin(), free_.end(), tile) != free_.end())
        return;
    motion_->Kill(*tile);
    tile->SetParent(&store_);
    tile->position = {};
    tile->rotation = {};
    tile->scale = 1;
    tile->visible = true;
    tile->id.clear();
    tile->moves.reset();
    tile->selectedMove.reset();
    tile->tag = Tile::Tag::Untagged;
    tile->plane = Tile::Plane::Lower3D;
    tile->glow = Tile::Glow::None;
    tile->collides = tile->isActive = true;
    tile->isSelected = tile->castsShadow = false;
    tile->flash = tile->settle = 0;
    free_.push_back(tile);
}

void TilesPool::ReturnAll()
{
    for (const auto& tile : tiles_)
        ReturnTile(tile.get());
}

}  // namespace Norvane::Games::Tessellar
