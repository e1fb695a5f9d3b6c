#pragma once

#include "domain/domino/GameMessages.h"
#include "game/scene/Node.h"
#include "game/table/GameDefs.h"

#include <optional>

namespace Norvane::Games::Tessellar {

using Domain::Domino::Direction;
using Domain::Domino::Move;

/// One domino of the table: in a hand, in the boneyard, on the board or in the pool.
class Tile : public Node {
public:
    enum class Tag { Untagged, DraggableTile, BoneyardTile, TableTile };
    enum class Glow { None, Available, Selected };
    enum class Plane { Lower3D, Higher3D };  ///< under or over the players

    /// Of a tile that lies at scale 1 without a turn: wide along x, long along z.
    static constexpr float width = 1.4f;
    static constexpr float length = 2.8f;

    QString id;                              ///< empty for a tile whose face nobody knows
    std::optional<std::vector<Move>> moves;  ///< the legal placements while it can be played
    std::optional<Move> selectedMove;
    Tag tag = Tag::Untagged;
    Plane plane = Plane::Lower3D;
    Glow glow = Glow::None;
    bool collides = true;  ///< a finger can touch it
    bool isActive = true;  ///< bright, not darkened
    bool isSelected = false;
    bool castsShadow = false;
    float flash = 0;   ///< the shine of a tile that scores, from 1 to 0
    float settle = 0;  ///< how far it is still pressed into the table, from 1 to 0

    bool IsDouble() const { return Tessellar::IsDouble(id); }
    int Value() const { return PipsOf(id); }
    bool IsOfSuit(QChar suit) const { return id.contains(suit); }

    /// Darkened tiles have no moves.
    void SetActive(bool active)
    {
        isActive = active;
        if (!active)
            moves.reset();
    }
    void SetEnable(bool collision, bool active)
    {
        collides = collision;
        SetActive(active);
    }

    /// Where its sides are in the world, for fingers that aim at an end.
    QVector3D SidePoint(Direction direction) const;
};

}  // namespace Norvane::Games::Tessellar
