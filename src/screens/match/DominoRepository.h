#pragma once

#include <QString>

#include <optional>

namespace Norvane::Games::Match {

/// What the last match's summary leaves for those who come after it.
struct DominoRepository {
    std::optional<bool> isWinner;
    QString trackingId;
};

}  // namespace Norvane::Games::Match
