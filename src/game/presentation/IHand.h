#pragma once

#include "game/table/Tile.h"

namespace Norvane::Games::Tessellar {

using Domain::Domino::PlayableTile;

/// The row of tiles before one seat. All its tiles come from the table's pool and go back there.
class IHand {
public:
    virtual ~IHand() = default;

    virtual const std::vector<Tile*>& Tiles() const = 0;
    virtual void AddTile(Tile* tile, bool instant) = 0;
    /// Takes the tile out; it stays where it is. None when the hand does not hold it. In another player's hand one tile
    /// is turned over and becomes the named one: the last when `removeLast`, else any.
    virtual Base::Task<Tile*> RemoveTile(QString id, bool removeLast) = 0;
    virtual void Clear() = 0;
    virtual void ArrangeTiles(bool instant) = 0;
    /// Shows the tiles that are left, in a row; those of others take the given faces.
    virtual Base::Sequence ArrangeTilesForRoundEnd(const std::vector<QString>& ids, bool skipAnimation) = 0;
};

}  // namespace Norvane::Games::Tessellar
