#pragma once

#include <QImage>

namespace Norvane::Games::Tessellar {

/// The pictures of which the table's tiles are made; `length` is a tile's long side in pixels.
namespace TilePainter {

/// A face ("64": six at the bottom, four at the top), or the back for an empty id.
QImage Face(const QString& id, double length, bool isActive);
/// The tile's body, seen under its face.
QImage Side(double length);
/// Soft and black, with room round the tile: `margin` of its short side.
QImage Shadow(double length);
QImage Glow(double length, const QColor& color);
inline constexpr double margin = 0.35;

}  // namespace TilePainter

}  // namespace Norvane::Games::Tessellar
