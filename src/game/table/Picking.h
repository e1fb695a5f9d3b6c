#pragma once

#include "game/scene/CameraStackSystem.h"
#include "game/table/Tile.h"

#include <cmath>

namespace Norvane::Games::Tessellar {

/// Whether a finger at that place of the canvas is on the tile, as it lies.
inline bool IsUnderFinger(const CameraStackSystem& cameras, const Tile& tile, const QPointF& finger)
{
    const QVector3D local = tile.ToLocal(cameras.ToWorld(finger, tile.WorldPosition().y()));
    return std::abs(local.x()) <= Tile::width / 2 && std::abs(local.z()) <= Tile::length / 2;
}

/// Whether the finger has only trembled.
inline bool IsTap(const QPointF& down, const QPointF& up)
{
    constexpr double trembling = 40;  // canvas units
    return std::hypot(up.x() - down.x(), up.y() - down.y()) <= trembling;
}

/// The topmost tile that the finger can touch, or none.
inline Tile* TileUnderFinger(const CameraStackSystem& cameras, const std::vector<Tile*>& tiles, const QPointF& finger)
{
    for (auto tile = tiles.rbegin(); tile != tiles.rend(); ++tile)
        if ((*tile)->collides && (*tile)->IsShown() && IsUnderFinger(cameras, **tile, finger))
            return *tile;
    return nullptr;
}

}  // namespace Norvane::Games::Tessellar
