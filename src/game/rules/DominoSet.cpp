/*
 * Fills the boneyard and hands out tiles from the end of its vector, so the last element is the
 * next one drawn; a double asked for is searched from the front instead.
 */
#include "game/rules/DominoSet.h"

#include "game/rules/RulesExceptions.h"

#include <algorithm>
#include <array>

namespace Norvane::Games::Tessellar::Vantrel {

const QString& Tile::Id() const
{
    static const std::array<QString, 49> ids = [] {
        std::array<QString, 49> names;
        for (int i = 0; i < 49; ++i)
            names[static_cast<std::size_t>(i)] = QString::number(i / 7) + QString::number(i % 7);
        return names;
    }();
    // The table has an entry for both orders of a pair, and returning a reference into it avoids
    // building strings: {6, 4} gives index 46, which the loop filled from 46 / 7 = 6 and 46 % 7 =
    // 4 as "64".
    return ids[static_cast<std::size_t>(first * 7 + second)];
}

DominoSet::DominoSet()
{
    for (qint8 first = doubleSix; first >= 0; --first) {
        for (qint8 second = first; second >= 0; --second)
            tiles_.push_back({first, second});
    }
}

Tile DominoSet::DrawTile()
{
    if (tiles_.empty())
        throw DrawingFromEmptySetError();
    const Tile tile = tiles_.back();
    tiles_.pop_back();
    return tile;
}

std::vector<Tile> DominoSet::DrawTiles(int count, bool tryDrawOneDouble)
{
    std::vector<Tile> drawn;
    if (tryDrawOneDouble) {
        const auto found = std::find_if(tiles_.begin(), tiles_.end(), [](Tile tile) { return tile.IsDouble(); });
        if (found != tiles_.end()) {
            drawn.push_back(*found);
            tiles_.erase(found);
        }
    }
    while (static_cast<int>(drawn.size()) < count)
        drawn.push_back(DrawTile());
    return drawn;
}

}  // namespace Norvane::Games::Tessellar::Vantrel
