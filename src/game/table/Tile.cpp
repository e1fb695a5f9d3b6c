/*
 * Finds the middle of a tile's side in world coordinates, whichever way the tile is turned.
 */
#include "game/table/Tile.h"

#include <cmath>

namespace Norvane::Games::Tessellar {

QVector3D Tile::SidePoint(Direction direction) const
{
    const QVector3D along = WorldRotation().rotatedVector({0, 0, 1});
    // Turned by 90 degrees at scale 1, the tile spans 2.8 along x and 1.4 along z: West is then
    // 1.4 from the centre and North 0.7.
    const bool liesEastWest = std::abs(along.x()) > std::abs(along.z());
    const float size = WorldScale();
    const float x = (liesEastWest ? length : width) / 2 * size;
    const float z = (liesEastWest ? width : length) / 2 * size;
    const QVector3D centre = WorldPosition();
    switch (direction) {
    case Direction::West: return centre - QVector3D(x, 0, 0);
    case Direction::East: return centre + QVector3D(x, 0, 0);
    case Direction::North: return centre + QVector3D(0, 0, z);
    case Direction::South: return centre - QVector3D(0, 0, z);
    }
    return centre;
}

}  // namespace Norvane::Games::Tessellar
