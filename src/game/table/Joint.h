#pragma once

#include "game/table/Tile.h"

namespace Norvane::Games::Tessellar {

/// How one tile lies on a branch: what it joins, where it heads, and the place that follows from it.
struct Joint {
    Tile* tile = nullptr;
    Tile* previousTile = nullptr;  ///< the one before, or the lead
    QChar joinedSuit;
    QString face;  ///< the tile's pips, the joined half first
    Direction direction = Direction::East;
    Direction previousDirection = Direction::East;
    bool isCorner = false;

    void UpdateFace() { face = tile->id[0] == joinedSuit ? tile->id : QString(tile->id[1]) + tile->id[0]; }
    QChar OpenEnd() const { return face[1]; }

    /// Puts the tile in its place.
    void Place(const Tile* lead, float tilePositionOffset) const;
    QVector3D Position(const Tile* lead, float tilePositionOffset) const;

private:
    bool NeedsToFlip() const;
    QQuaternion Rotation() const;
};

}  // namespace Norvane::Games::Tessellar
