#pragma once

#include "base/time/Clock.h"

#include <QString>

#include <vector>

namespace Norvane::UI::Tutorial {

/// When something is explained.
enum class Moment {
    Asked,    ///< while the player is to play a tile
    Played,   ///< after a tile was played, by whomever
    Blocked,  ///< when somebody has to pass
    Counted   ///< while the losers' pips are shown at the end of the round
};

/// What stays bright while a bubble speaks.
enum class Light { Everything, Hand, Board, Partner, Nothing };

/// One bubble: it speaks at that moment, about that tile.
struct Lesson {
    Moment moment;
    const char* tile;  ///< null for any
    const char* text;  ///< its key
    Light light;
    Base::Milliseconds delay{0};
};

/// What is explained while that game is learnt, in this order.
const std::vector<Lesson>& LessonsOf(const QString& gameMode);

}  // namespace Norvane::UI::Tutorial
