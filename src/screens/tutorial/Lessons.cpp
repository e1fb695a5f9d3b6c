/*
 * Holds the lessons of each game mode. GuideView looks at the next entry alone, so the entries
 * must stand in the order in which the tutorial script reaches their moments and tiles.
 */
#include "screens/tutorial/Lessons.h"

namespace Norvane::UI::Tutorial {

namespace {

using enum Moment;
using Time = Base::Milliseconds;

/// The points of a play fly first.
constexpr Time afterPoints{2000};

const Lesson highestDouble{Asked, "66", "TUTORIAL/STARTS_HIGHEST_DOUBLE", Light::Hand};

// Both tiles are bots' plays that score 15 in the script, hence the delay.
const std::vector<Lesson> allFives{
    highestDouble,
    {Played, "53", "TUTORIAL/PLAYERS_CAN_EARN", Light::Board, afterPoints},
    {Played, "64", "TUTORIAL/FIRST_TILE_PLACED", Light::Board, afterPoints},
};

const std::vector<Lesson> block{
    highestDouble,
    {Asked, "54", "TUTORIAL/TILES_HIGHLIGHT", Light::Hand},
    {Blocked, nullptr, "TUTORIAL/PARTNER_IS_BLOCKED", Light::Partner},
    {Counted, nullptr, "TUTORIAL/POINTS_CALCULATION", Light::Everything},
    {Counted, nullptr, "TUTORIAL/ON_BLOCKED_GAME", Light::Everything},
};

// The two lessons on the 44 follow each other after the same play, as do the two at the count.
const std::vector<Lesson> draw{
    highestDouble,
    {Played, "62", "TUTORIAL/OPPONENT_DRAW", Light::Nothing, Time(200)},
    {Played, "44", "TUTORIAL/BONEYARD_EXPLAIN", Light::Nothing},
    {Played, "44", "TUTORIAL/PLAYER_DRAW", Light::Nothing},
    {Counted, nullptr, "TUTORIAL/WHEN_THE_GAME_ENDS", Light::Everything},
    {Counted, nullptr, "TUTORIAL/IF_A_GAME_ENDS", Light::Everything, Time(500)},
};

}  // namespace

// A name other than the two compared here gets the block lessons.
const std::vector<Lesson>& LessonsOf(const QString& gameMode)
{
    return gameMode == u"all_fives" ? allFives : gameMode == u"draw" ? draw : block;
}

}  // namespace Norvane::UI::Tutorial
