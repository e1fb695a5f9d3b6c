/*
 * Turns a tile by its heading and joined half, and puts it one step away from the tile before it.
 * The step starts at that tile's current position, so a branch has to be placed from the lead
 * outwards.
 */
#include "game/table/Joint.h"

namespace Norvane::Games::Tessellar {

namespace {

constexpr float heightOnTable = 0.15f;

}  // namespace

void Joint::Place(const Tile* lead, float tilePositionOffset) const
{
    tile->rotation = Rotation();
    tile->position = Position(lead, tilePositionOffset);
    tile->scale = 1;
}

bool Joint::NeedsToFlip() const
{
    const bool back = direction == Direction::West || direction == Direction::South;
    // Tile 36 heading east and joined by its 6 has that suit at index 1, so it is turned to -90
    // instead of 90.
    return joinedSuit == tile->id[back ? 0 : 1];
}

QQuaternion Joint::Rotation() const
{
    if (tile == previousTile)
        return Yaw(90);
    const bool liesAlongTheRow = direction == Direction::West || direction == Direction::East;
    if (tile->IsDouble())
        return Yaw(liesAlongTheRow ? 0 : 90);
    if (liesAlongTheRow)
        return Yaw(NeedsToFlip() ? -90 : 90);
    return Yaw(NeedsToFlip() ? 180 : 0);
}

QVector3D Joint::Position(const Tile* lead, float tilePositionOffset) const
{
    if (tile == previousTile)
        return {0, heightOnTable, 0};
    const float w = Tile::width + tilePositionOffset;
    const float h = Tile::length + tilePositionOffset;
    const float c = (w + h) / 2;
    const bool afterDouble = previousTile->IsDouble();
    const bool vertical = direction == Direction::North || direction == Direction::South;
    float step = 0, shift = 0;
    // Round a corner a plain tile goes half a width further the old way, towards the outer end of
    // the tile before. A double before it already lies along the new heading, so the tile follows
    // its short end.
    if (isCorner) {
        step = afterDouble ? h : tile->IsDouble() ? w : c;
        shift = afterDouble ? 0 : w / 2;
    } else {
        // Vertical branches leave an upright lead by its short end, hence a full length even after
        // a double.
        const bool leavesLeadUpright = vertical && previousTile == lead;
        step = leavesLeadUpright || (!afterDouble && !tile->IsDouble()) ? h : c;
    }
    QVector3D at = previousTile->position;
    switch (direction) {
    case Direction::West: return at + QVector3D(-step, 0, previousDirection == Direction::North ? shift : -shift);
    case Direction::East: return at + QVector3D(step, 0, previousDirection == Direction::South ? -shift : shift);
    case Direction::North: return at + QVector3D(previousDirection == Direction::West ? -shift : shift, 0, step);
    case Direction::South: return at + QVector3D(previousDirection == Direction::East ? shift : -shift, 0, -step);
    }
    return at;
}

}  // namespace Norvane::Games::Tessellar
