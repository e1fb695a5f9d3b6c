/*
 * Lets tests judge a table from outside: whether tiles overlap or leave the board's borders, and
 * whether each tile is in exactly one place. The tiles on the board are gathered first, then
 * turned into flat rectangles seen from above, and these are compared in pairs and with the
 * borders. The result is a text naming the tile at fault, so a failing test can print it directly.
 */
#pragma once

#include "game/table/Gameplay.h"

namespace Norvane::Games::Tessellar {

// The lead comes first and is skipped in the branches, whose joints may hold it too. Listed twice,
// it would seem to lie on itself and would fail the count in AreAllTilesThere.
inline std::vector<const Tile*> TilesOf(const Layout& board)
{
    std::vector<const Tile*> tiles;
    if (board.Lead())
        tiles.push_back(board.Lead());
    for (const auto& [towards, branch] : board.Branches())
        for (const Joint& joint : branch->GetJoints())
            if (joint.tile != board.Lead())
                tiles.push_back(joint.tile);
    return tiles;
}

inline QRectF Footprint(const Tile& tile)
{
    // The long side of a tile runs along its own z axis. Turned into the world, that axis points
    // mostly along x for a tile lying east-west, and the rectangle swaps its sides. This supposes
    // quarter turns; a slanted tile would get a wrong rectangle.
    const QVector3D along = tile.WorldRotation().rotatedVector({0, 0, 1});
    const bool liesEastWest = std::abs(along.x()) > 0.5f;
    const QSizeF size = liesEastWest ? QSizeF(Tile::length, Tile::width) : QSizeF(Tile::width, Tile::length);
    const QVector3D at = tile.WorldPosition();
    return {at.x() - size.width() / 2, at.z() - size.height() / 2, size.width(), size.height()};
}

/// Says what is wrong with how a board at rest lies; empty when nothing is.
inline QString FaultOf(const Layout& board, const CameraStackSystem& cameras)
{
    const std::vector<const Tile*> tiles = TilesOf(board);
    const QRectF borders = board.Borders().adjusted(-1, -1, 1, 1);
    std::vector<QRectF> places;
    for (const Tile* tile : tiles)
        places.push_back(Footprint(*tile));
    for (std::size_t i = 0; i < tiles.size(); ++i) {
        const QRectF& place = places[i];
        for (std::size_t j = i + 1; j < tiles.size(); ++j) {
            const QRectF common = place & places[j];
            // Neighbours may touch: only a common area wider and higher than 0.01 counts, so a
            // shared edge with a rounding error of 0.005 passes.
            if (common.width() > 0.01 && common.height() > 0.01)
                return tiles[i]->id + QStringLiteral(" lies on ") + tiles[j]->id;
        }
        const float height = tiles[i]->WorldPosition().y();
        for (const QPointF& corner : {place.topLeft(), place.bottomRight()})
            if (!borders.contains(
                    cameras.ToCanvas({static_cast<float>(corner.x()), height, static_cast<float>(corner.y())})))
                return tiles[i]->id + QStringLiteral(" lies outside");
    }
    return {};
}

/// Every tile is in one place: the pool, a hand, the pile or the board.
inline bool AreAllTilesThere(const Gameplay& table)
{
    std::vector<const Tile*> tiles = TilesOf(table.layout);
    tiles.insert(tiles.end(), table.boneyard.Tiles().begin(), table.boneyard.Tiles().end());
    for (const PlayerSeat* seat : table.seats.PlayerSeats())
        tiles.insert(tiles.end(), seat->Tiles().begin(), seat->Tiles().end());
    // Sorting brings equal pointers together, so `unique` reaches the end only if no tile is in
    // two places. The sum then finds a lost one: 7 on the board, 14 in the boneyard, 6 in hands
    // and none free make 27, not 28.
    std::sort(tiles.begin(), tiles.end());
    return std::unique(tiles.begin(), tiles.end()) == tiles.end() && tiles.size() + table.tilesPool->FreeTiles() == 28;
}

}  // namespace Norvane::Games::Tessellar
