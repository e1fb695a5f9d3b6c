/*
 * Plays whole matches against a simulated server and checks that the table agrees with it, loses
 * no tile and reaches the end. PlayedTable moves the clock in steps of 200 ms, lets a finger play
 * and calls the test's look after each step; most checks sit in such a look. A look may move the
 * clock itself, to let the table come to rest before it compares. The server, the line, the finger
 * and the table draw from one seeded random source, so a seed named in a failure plays the same
 * match again.
 */
#include "game/BoardFaults.h"
#include "game/TableFixture.h"

#include <gtest/gtest.h>

namespace Norvane::Games::Tessellar {

namespace {

/// The hands and the pile, and what the player can do with them.
std::string Describe(const Gameplay& table)
{
    Base::Json shown = {{"pile", {table.boneyard.Tiles().size(), table.boneyard.isOpen(), table.boneyard.canDraw}}};
    for (const PlayerSeat* seat : table.seats.PlayerSeats()) {
        Base::Json& tiles = shown["hands"][seat->data.id.toStdString()] = Base::Json::array();
        // A tile without a list of moves and one with an empty list are written alike, since
        // neither can be played.
        for (const Tile* tile : seat->Tiles())
            tiles.push_back(
                {tile->id.toStdString(), tile->collides, Base::WriteJson(tile->moves.value_or(std::vector<Move>()))});
        // Sorted because the order within a hand does not matter: a table laid anew may hold the
        // same tiles in another order.
        std::sort(tiles.begin(), tiles.end());
    }
    return shown.dump();
}

/// Compares the resting table with the server's; empty when they agree.
QString FaultAgainst(Vantrel::Domino& server, const QString& me, const Gameplay& table)
{
    // The checks run in a fixed order and the first fault found is returned. The table must be at
    // rest, as a tile the server has already counted may still be on its way here.
    const auto state = server.CreateGameState(me);
    if (const QString fault = FaultOf(table.layout, *table.cameras); !fault.isEmpty())
        return fault;
    if (!AreAllTilesThere(table))
        return QStringLiteral("a tile is missing");
    if (state.layout.lead != table.layout.CurrentState().lead)
        return QStringLiteral("another tile leads");
    // Compared only in directions where the table has a branch; there the ids must agree in order,
    // too.
    for (const auto& [direction, ids] : state.layout.branches)
        if (const LayoutBranch* branch = table.layout.Branch(direction); branch && branch->GetTileIds() != ids)
            return QStringLiteral("a branch is another one");
    if (state.gameScores.Get(table.seats.MySeat().data.teamId) != table.gameUI.topbar.usScore() ||
        state.gameScores.Get(table.seats.OtherTeamId()) != table.gameUI.topbar.themScore())
        return QStringLiteral("the score is another one");
    return {};
}

}  // namespace

/// Over a line that is slow, repeats and loses messages, and with a player who is late now and then. MATCHES in the
/// environment says how many to play.
TEST(Table, EveryMatchReachesItsEnd)
{
    const char* modes[] = {"draw", "block", "all_fives"};
    // Seeds run from 0 up to this number, so a larger value repeats the default matches and adds
    // new ones. Text that is no number reads as 0 and plays none.
    const quint32 matches = qEnvironmentVariable("MATCHES", QStringLiteral("120")).toUInt();
    for (quint32 seed = 0; seed < matches; ++seed) {
        const char* mode = modes[seed % 3];
        const int players = seed / 3 % 2 ? 2 : 4;
        // The seed picks the mix. Seed 7 gives "block" (7 % 3 = 1), four players (7 / 3 = 2,
        // even), a troubled line (7 / 6 = 1) and 1 match point (7 % 5 = 2). Of every 24 seeds the
        // first six have a clean line, which covers each mode with both table sizes.
        PlayedTable played(QString::fromLatin1(mode), players, seed, seed / 6 % 4 ? 100 : 0, seed % 5 ? 1 : 3);
        const Gameplay& table = *played.table;
        QString fault;
        EXPECT_TRUE(played.Play([&] {
            const QString me = played.client->MyPlayerId();
            // About one look in three at the player's turn goes on to compare, and none after the
            // first fault, so that the message names where things first went wrong.
            if (!fault.isEmpty() || played.random->Next(3) || !played.client->server.IsWaitingFor(me))
                return;
            // Until all that is on its way has come and been shown.
            played.clock->Advance(Base::Milliseconds(15000));
            // Asked again because the turn may have passed on during the 15 s; the table would
            // then be compared in the middle of a move.
            if (played.client->server.IsWaitingFor(me))
                fault = FaultAgainst(played.client->server, me, table);
        })) << mode
            << " for " << players << ", seed " << seed << ", stands at message " << table.messages.LastStarted();
        EXPECT_EQ(fault.toStdString(), "") << mode << " for " << players << ", seed " << seed;
        EXPECT_EQ(table.tilesPool->FreeTiles(), 28u);
    }
}

/// Whenever the player is asked, the table shows what the server has, and a table laid anew from there shows the same.
TEST(Table, ShowsTheServersBoard)
{
    quint32 seed = 100;
    for (const char* mode : {"draw", "block", "all_fives"})
        for (const int players : {2, 4})
            for (int i = 0; i < 10; ++i) {
                // Trouble 0 makes every chance in the client fail: messages arrive in order after
                // 1 ms, none is lost, spoilt or repeated, and no bot takes the player's seat for
                // being late.
                PlayedTable played(QString::fromLatin1(mode), players, ++seed, 0);
                // Both switches are set before the clock first moves, so before any message has
                // arrived. Of ten matches the odd ones are contrary, 0 and 5 have forgotten the
                // others, and 5 is both.
                played.client->isContrary = i % 2;
                played.client->hasForgottenOthers = i % 5 == 0;
                const Gameplay& table = *played.table;
                Vantrel::Domino& server = played.client->server;
                const QString me = played.client->MyPlayerId();
                QString fault;
                int compared = 0;
                EXPECT_TRUE(played.Play([&] {
                    if (!fault.isEmpty() || !server.IsWaitingFor(me))
                        return;
                    played.clock->Advance(Base::Milliseconds(5000));
                    fault = FaultAgainst(server, me, table);
                    // Taken before the server sends its state, so that the table built up move by
                    // move can be held against the one laid from scratch. This also covers hands,
                    // possible moves and the pile, which FaultAgainst does not compare with the
                    // server.
                    const std::string live = Describe(table);
                    server.SendState(me);
                    played.clock->Advance(Base::Milliseconds(1000));
                    if (fault.isEmpty())
                        fault = FaultAgainst(server, me, table);
                    EXPECT_EQ(Describe(table), live) << mode << " for " << players << ", seed " << seed;
                    ++compared;
                })) << seed;
                EXPECT_EQ(fault.toStdString(), "") << mode << " for " << players << ", seed " << seed;
                // Without this a match in which the player was hardly ever asked would pass with
                // nothing compared.
                EXPECT_GT(compared, 3);
            }
}

TEST(Table, StandsThePlayersTilesUpForEachGame)
{
    PlayedTable played(QStringLiteral("draw"), 2, 300, 0, 3);
    const MyHand& hand = played.table->seats.MyTiles();
    // Asserted, since the counts below mean something only for a match that was played to its end.
    ASSERT_TRUE(played.Play([&] { EXPECT_TRUE(hand.isPadUp() || hand.Tiles().empty()); }));
    EXPECT_FALSE(hand.isPadUp());
    const Vantrel::Game& match = played.client->server.GetGame();
    int games = 0;
    // Each game won adds to its team's match score, so the sum is the number of games: a match
    // that ends 3 to 1 must have played the pad's sound four times.
    for (const auto& [team, won] : match.teamMatchScores)
        games += won;
    EXPECT_EQ(played.sounds->played.count(QStringLiteral("tiles_pad_show")), games);
    EXPECT_GE(played.sounds->played.count(QStringLiteral("finalTile_glowShow")), 1);
}

/// Whatever was moving: a state of the whole table leaves no tile behind, and the match goes on.
TEST(Table, CanBeLaidAnewAtAnyMoment)
{
    quint32 seed = 200;
    for (const char* mode : {"draw", "block", "all_fives"})
        for (const int players : {2, 4})
            for (int i = 0; i < 5; ++i) {
                PlayedTable played(QString::fromLatin1(mode), players, ++seed, 0, 3);
                int times = 0;
                EXPECT_TRUE(played.Play([&] {
                    // One look in twelve, on average every 2.4 s of play, so the state lands in
                    // the middle of all sorts of movements.
                    if (played.random->Next(12) != 0 || played.client->server.HasEnded())
                        return;
                    played.client->server.SendState(played.client->MyPlayerId());
                    // The line takes 1 ms, so after 2 ms the state has arrived but hardly any
                    // animation has had time to finish; the table has to be whole at once.
                    played.clock->Advance(Base::Milliseconds(2));
                    const Gameplay& table = *played.table;
                    EXPECT_TRUE(AreAllTilesThere(table)) << mode << " for " << players << ", seed " << seed;
                    EXPECT_EQ(FaultOf(table.layout, *table.cameras).toStdString(), "");
                    EXPECT_FALSE(table.endings.isShown() || table.roundEndController.isShown() ||
                                 table.gameUI.isDimmed());
                    ++times;
                })) << mode
                    << " for " << players << ", seed " << seed;
                EXPECT_GT(times, 5);
            }
}

/// The server has ended the match while the table still shows how it was played.
TEST(Table, CanEndAtAnyMoment)
{
    for (quint32 seed = 400; seed < 440; ++seed) {
        PlayedTable played(QStringLiteral("draw"), 2, seed, 0);
        Gameplay& table = *played.table;
        played.Play({}, 1);
        // Shifts the moment of the end in steps of 40 ms, from 0 for seed 400 to 1560 for seed
        // 439, so that different stages of a move are caught.
        played.clock->Advance(Base::Milliseconds(40 * (seed % 40)));
        // Cuts the server off so that nothing more is told after the end; the 2 ms that follow let
        // a message already on its way arrive first.
        played.client->server.SendMessage = [](const auto&, const auto&) {};
        played.clock->Advance(Base::Milliseconds(2));
        table.ReturnToRematchState(played.client->GameInfo().configuration, table.seats.OtherTeamId(), {});
        played.clock->Advance(Base::Milliseconds(20000));
        EXPECT_TRUE(table.endings.isMatch() && table.endings.canContinue()) << seed;
        EXPECT_FALSE(table.layout.Lead()) << seed;
        EXPECT_EQ(table.tilesPool->FreeTiles(), 28u) << seed;
    }
}

/// On a low screen, where the view has the longest way to go: a tile comes down where nothing lies over it, and not
/// only once its points have been counted.
TEST(Table, MovesTheViewWithThePlayedTile)
{
    for (const char* mode : {"draw", "all_fives"}) {
        PlayedTable played(QString::fromLatin1(mode), 2, 500, 0, 3);
        Gameplay& table = *played.table;
        table.SetCanvasSize({1080, 1440});
        const Tile* lead = nullptr;
        std::size_t tiles = 0;
        int looks = 0;
        EXPECT_TRUE(played.Play([&] {
            // The exchange stores the new count and hands back that of the look before: 5 then 6
            // means a tile was laid in between, while a drop to 0 only resets the count.
            const std::size_t before = std::exchange(tiles, TilesOf(table.layout).size());
            const bool isSpinner = std::exchange(lead, table.layout.Lead()) != lead;
            if (tiles <= before || isSpinner)
                return;
            played.clock->Advance(Base::Milliseconds(800));
            const bool isLastTile =
                table.seats.MyTiles().Tiles().empty() || table.seats.PlayerSeats()[1]->Tiles().empty();
            // If another tile was laid during the 800 ms it may still be moving, so this look is
            // given up. The count still holds the older number, and the next look therefore
            // notices the newer tile.
            if (isLastTile || TilesOf(table.layout).size() != tiles)
                return;
            EXPECT_EQ(FaultOf(table.layout, *table.cameras).toStdString(), "") << mode << " with " << tiles;
            ++looks;
        }));
        EXPECT_GT(looks, 20) << mode;
    }
}

TEST(Table, ShowsItsTilesAsLargeAsTheScreenAllows)
{
    PlayedTable played(QStringLiteral("block"), 2, 1, 0);
    Gameplay& table = *played.table;
    Finger finger(table, played.random);
    const Node& camera = table.cameras->zoomoutCameraContainer;
    // The line counts as long once the camera has moved back by more than 1 from its nearest
    // position; before that, a change of screen size might not move it.
    const auto isLong = [&] { return table.layout.Lead() && camera.position.y() > Layout::zoominCameraPosition + 1; };
    for (int i = 0; i < 600 && !isLong(); ++i) {
        played.clock->Advance(Base::Milliseconds(600));
        finger.Act();
    }
    ASSERT_TRUE(isLong());
    table.SetCanvasSize({1080, 1920});
    const QVector3D before = camera.position;
    // No time passes between the sizes, so the view must follow at once. Going back to 1920 must
    // give exactly the first position: it depends on the size, not on the sizes before.
    table.SetCanvasSize({1080, 700});
    EXPECT_NE(camera.position, before);
    table.SetCanvasSize({1080, 1920});
    EXPECT_EQ(camera.position, before);
}

}  // namespace Norvane::Games::Tessellar
