/*
 * Plays whole matches by dragging tiles with a simulated, imprecise finger and measures how often
 * the table misreads a drop. For each turn the player picks a tile and an end, first drags the
 * tile back to where it came from, then drags it to the chosen end. A wrapped callback records
 * which end the table took. The test repeats this over screen sizes, modes and numbers of players,
 * and bounds the share of errors.
 */
#include "game/TableFixture.h"

#include <gtest/gtest.h>

namespace Norvane::Games::Tessellar {

namespace {

/// Plays matches by dropping tiles, with a hand that misses its aim by some millimetres, and counts what goes wrong.
struct DroppingPlayer {
    QSizeF canvas;
    /// Some lead their finger to the end, others lay the tile, which floats above it, where it fits.
    bool leadsTheTile;
    int drops = 0;
    int strayed = 0;   ///< to the other end, or back into the hand
    int unwanted = 0;  ///< played, though it was put back

    void PlayMatch(const char* mode, int players, quint32 seed)
    {
        PlayedTable played(QString::fromLatin1(mode), players, seed, 0);
        Gameplay& table = *played.table;
        table.SetCanvasSize(canvas);
        std::optional<Direction> chosen;
        // Wraps the table's own handler: `play` copies it before the assignment, so the call below
        // reaches the former handler and not this one again.
        table.tilePlayController.onTilePlaced = [&, play = table.tilePlayController.onTilePlaced](Tile* tile,
                                                                                                  const Move& move) {
            chosen = move.direction;
            play(tile, move);
        };
        played.Play([&] {
            // Turns on which the board is still empty or somebody else is to move are left alone,
            // so there is an end to aim at below.
            if (!table.layout.Lead() || !played.client->server.IsWaitingFor(played.client->MyPlayerId()))
                return;
            played.clock->Advance(Base::Milliseconds(3000));
            const std::vector<Tile*>& hand = table.seats.MyTiles().Tiles();
            const auto playable = std::find_if(hand.begin(), hand.end(),
                                               [](const Tile* tile) { return tile->moves && !tile->moves->empty(); });
            if (playable == hand.end())
                return;
            Tile& tile = **playable;
            // Gives index 0 for a tile with one move, and 0 or 1 for a tile with more.
            const Direction meant = tile.moves->at(played.random->Next(2) % tile.moves->size()).direction;
            const QPointF from = table.cameras->ToCanvas(tile.WorldPosition());
            const QPointF end =
                table.cameras->ToCanvas(table.layout.Branch(meant)->GetLastJointTile()->SidePoint(meant));
            const QPointF place = table.cameras->ToCanvas(table.layout.PlaceOfNext(tile, meant));
            ++drops;
            chosen.reset();
            // Picked up and put back where it was: the table should play nothing. If it does, the
            // turn is spent, so the real drop is left out.
            Drag(played, from, from);
            if (chosen) {
                ++unwanted;
                return;
            }
            played.clock->Advance(Base::Milliseconds(500));
            // The tile floats above the finger, so a player who watches the tile holds the finger
            // 200 lower than the place itself.
            Drag(played, from, leadsTheTile ? place + QPointF(0, 200) : end);
            // An empty `chosen` differs from each direction too, so a tile that went back into the
            // hand counts as strayed.
            strayed += chosen != meant;
        });
    }

private:
    static void Drag(PlayedTable& played, const QPointF& from, const QPointF& to)
    {
        // The sum of two random numbers, less 1, lies between -1 and 1 and is mostly near 0, so
        // the miss is at most 70 each way and usually small. For example 0.9 and 0.8 give 0.7, a
        // miss of 49.
        const auto amiss = [&] { return 100 * (played.random->NextDouble() + played.random->NextDouble() - 1) * 0.7; };
        const QPointF at = to + QPointF(amiss(), amiss());
        const QPointF over(540, 900);
        played.table->OnFingerDown(0, from);
        // Four steps of 60 ms by way of a point over the table, so the table sees a moving finger
        // and not a jump to the goal.
        for (const QPointF& way : {(from + over) / 2, over, (over + at) / 2, at}) {
            played.clock->Advance(Base::Milliseconds(60));
            played.table->OnFingerMove(0, way);
        }
        played.table->OnFingerUp(0, at);
    }
};

}  // namespace

TEST(Drop, LaysATileWhereItIsSeenToFit)
{
    for (const QSizeF& canvas : {QSizeF(1080, 2340), QSizeF(1080, 1920), QSizeF(1080, 1440)})
        for (const bool leadsTheTile : {false, true}) {
            DroppingPlayer player{canvas, leadsTheTile};
            // Modes repeat every three seeds and player counts every two, so twelve seeds play
            // each pairing twice: seed 0 is draw with four, seed 3 is draw with two.
            for (quint32 seed = 0; seed < 12; ++seed)
                player.PlayMatch(std::array{"draw", "block", "all_fives"}[seed % 3], seed % 2 ? 2 : 4, seed);
            const std::string who = (leadsTheTile ? "a tile on " : "a finger on ") + std::to_string(canvas.height());
            // Without enough drops, the shares below would hold for a player who hardly played.
            EXPECT_GT(player.drops, 100) << who;
            // Compares whole numbers instead of dividing: of 200 drops, at most 6 may stray (3 in
            // 100) and at most 4 may be unwanted.
            EXPECT_LE(player.strayed * 100, player.drops * 3) << who << ": " << player.strayed;
            EXPECT_LE(player.unwanted * 100, player.drops * 2) << who << ": " << player.unwanted;
        }
}

}  // namespace Norvane::Games::Tessellar
