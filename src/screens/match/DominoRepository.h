#pragma once

#include <optional>

namespace Norvane::Games::Match {

/// What the last match's summary leaves for those who come after it.
struct DominoRepository {
    std::optional<bool> isWinner;
};

}  // namespace Norvane::Games::Match
