/*
 * Plays the tutorial scripts through as a player who keeps his own record of hand, board and open
 * ends, and fails when a step breaks the rules of dominoes. Watcher follows one run of a script
 * and, when asked for a tile, takes the way given by a list of choices that outlives it.
 * WatchEveryWay repeats the run with a fresh script and an altered list until each combination has
 * been played, and returns how many there were.
 */
#include "base/json/Serialization.h"
#include "screens/tutorial/AllFivesTutorialScript.h"
#include "screens/tutorial/BlockTutorialScript.h"
#include "screens/tutorial/DrawTutorialScript.h"

#include <gtest/gtest.h>

#include <map>
#include <set>

namespace Norvane::UI::Tutorial {
namespace {

using namespace Domain::Domino;

/// Follows a script as somebody who knows the rules, and plays what he is told to choose.
class Watcher {
public:
    explicit Watcher(std::vector<std::size_t>& choices) : choices_(choices) {}

    void Watch(TutorialScript& script)
    {
        while (const std::optional<Step> step = script.PopMsg()) {
            last_ = step->type;
            switch (step->type) {
            case ServerMessageType::DEAL: mine_ = Base::FromJson<DealData>(step->data).tiles; break;
            case ServerMessageType::TILE_PLAY_REQUEST:
                Choose(script, *Base::FromJson<TilePlayRequestData>(step->data).playableTiles);
                break;
            case ServerMessageType::TILE_PLAY_NOTIFICATION: {
                const auto played = Base::FromJson<TilePlayNotificationData>(step->data);
                Play(played.tileId, played.move.direction);
                break;
            }
            // Only the player's own draw matters, since the other's tiles become known when played
            // or at the end of the round. The drawn tile must come with a way to play it, which is
            // taken at once.
            case ServerMessageType::TILE_DRAW_NOTIFICATION:
                if (step->playerId == u"me") {
                    mine_.push_back(step->tileId);
                    Choose(script, {*Base::FromJson<TileDrawNotificationData>(step->data).playableTile});
                }
                break;
            // A double-six set has 7 * 8 / 2 = 28 tiles. Adding the remaining hands to the tiles
            // played must give exactly these; a tile both played and held would leave the set
            // short.
            case ServerMessageType::ROUND_END:
                for (const auto& [player, tiles] : Base::FromJson<RoundEndData>(step->data).playerTiles)
                    lying_.insert(tiles.begin(), tiles.end());
                EXPECT_EQ(lying_.size(), 28u) << "every tile is on the board or in a hand";
                EXPECT_TRUE(mine_.empty());
                break;
            default: break;
            }
        }
        EXPECT_EQ(last_, ServerMessageType::MATCH_END);
    }

private:
    // Turns the offer into a flat list of ways. A question already in the list of choices is
    // answered from it, and a new one gets the last way, which is recorded. There must be at least
    // one way, or at() throws.
    void Choose(TutorialScript& script, const std::vector<PlayableTile>& tiles)
    {
        std::vector<TilePlayData> ways;
        for (const PlayableTile& tile : tiles)
            for (const Move& move : tile.moves)
                if (!ends_.empty() || ways.empty())  // the lead lies the same in every direction
                    ways.push_back({tile.tileId, move});
        if (asked_ == choices_.size())
            choices_.push_back(ways.size() - 1);
        const TilePlayData way = ways.at(choices_[asked_++]);
        EXPECT_EQ(std::erase(mine_, way.tileId), 1u) << way.tileId.toStdString();
        // The tile goes on the watcher's board before the script hears of it and moves on.
        Play(way.tileId, way.move.direction);
        script.OnTilePlaced(way);
    }

    // The first two characters of the id are the halves of the tile. The lead is taken for a
    // double, so its first half opens all four sides.
    void Play(const QString& tile, Direction side)
    {
        EXPECT_TRUE(lying_.insert(tile).second) << tile.toStdString() << " is played twice";
        if (ends_.empty()) {
            for (Direction each : {Direction::West, Direction::North, Direction::East, Direction::South})
                ends_[each] = tile[0];
            return;
        }
        EXPECT_TRUE(tile.contains(ends_[side])) << tile.toStdString() << " does not fit";
        // The half that fits is covered and the other becomes the open end: "63" laid on a 3
        // leaves 6.
        ends_[side] = tile[0] == ends_[side] ? tile[1] : tile[0];
    }

    std::vector<std::size_t>& choices_;  ///< what he takes each time he is asked; the last way first
    std::size_t asked_ = 0;
    std::vector<QString> mine_;
    std::set<QString> lying_;
    std::map<Direction, QChar> ends_;
    ServerMessageType last_ = ServerMessageType::MATCH_INIT;
};

// Counts down like an odometer. With two questions of two ways each, the runs use 1 1, 1 0, 0 1
// and 0 0. Trailing zeros are dropped and the last remaining choice is lowered; the next run fills
// in the rest, which may be other questions than before. A failure stops the loop.
template <class Script>
int WatchEveryWay()
{
    int ways = 0;
    std::vector<std::size_t> choices;
    do {
        Script script(QStringLiteral("me"));
        Watcher(choices).Watch(script);
        ++ways;
        while (!choices.empty() && choices.back() == 0)
            choices.pop_back();
        if (!choices.empty())
            --choices.back();
    } while (!choices.empty() && !testing::Test::HasFailure());
    return ways;
}

TEST(TutorialScript, PlaysByTheRulesWhateverThePlayerChooses)
{
    // A result of 1 means that each question left just one way to play.
    EXPECT_EQ(WatchEveryWay<AllFivesTutorialScript>(), 1);
    EXPECT_EQ(WatchEveryWay<DrawTutorialScript>(), 1);
    EXPECT_EQ(WatchEveryWay<BlockTutorialScript>(), 2 * 2 + 2 * 2 * 2);
}

}  // namespace
}  // namespace Norvane::UI::Tutorial
