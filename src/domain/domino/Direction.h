#pragma once

#include "base/json/Record.h"

namespace Norvane::Domain::Domino {

/// The direction in which a branch of the line of play grows from the lead.
enum class Direction { West, North, East, South };
NORVANE_ENUM(Direction, {Direction::West, "West", "w"}, {Direction::North, "North", "n"},
             {Direction::East, "East", "e"}, {Direction::South, "South", "s"})

}  // namespace Norvane::Domain::Domino
