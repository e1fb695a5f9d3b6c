/*
 * Drives a scripted domino table with fingers and checks what it sends back. TouchedTable lays a
 * fixed board, makes an offer, turns tile ids and board ends into canvas points and lets clock
 * time pass after each touch. Tests read the answers out of the sent messages, then look at the
 * selection, the places of the tiles or the scores shown. Points come from the cameras as they
 * stand at that moment, so ask for them when the finger moves and not before.
 */
#include "game/BoardFaults.h"
#include "game/ScriptedTable.h"
#include "support/Thumb.h"

#include <gtest/gtest.h>

namespace Norvane::Games::Tessellar {

using namespace Domain::Domino;

namespace {

QString Q(const char* text) { return QString::fromLatin1(text); }

/// The board holds 53; the player may put 63 or 43 at its eastern end, and 65 at either.
struct TouchedTable : ScriptedTable {
    // Of the four tiles in hand Ask offers three, and 00 stays without a move. The long pass comes
    // before the offer, so that a test does not begin while 53 is still being laid.
    TouchedTable() : ScriptedTable(Q("draw"), 2, {Q("63"), Q("43"), Q("65"), Q("00")})
    {
        Tell(ServerMessageType::TILE_PLAY_NOTIFICATION,
             TilePlayNotificationData{Q("bot1"), Q("53"), {Q("53"), Direction::East, 8}});
        Pass(3000);
        Ask();
    }

    // A test may call this again to stand for a server that repeats its question. The offer is
    // written by hand and not worked out from the pips: 65 gets both ends although 53 has a single
    // 5.
    void Ask()
    {
        const auto to = [](Direction direction) { return Domain::Domino::Move{Q("53"), direction, 0}; };
        using enum Direction;
        Tell(ServerMessageType::TILE_PLAY_REQUEST,
             TilePlayRequestData{Q("me"),
                                 std::vector<PlayableTile>{
                                     {Q("63"), {to(East)}}, {Q("43"), {to(East)}}, {Q("65"), {to(East), to(West)}}}});
        Pass(50);
    }

    // Gives the point (0, 0) when the tile is no longer in the hand, so touching a tile that has
    // been played lands in the corner of the canvas and does not fail by itself.
    QPointF At(const char* tileId) const
    {
        for (const Tile* tile : table->seats.MyTiles().Tiles())
            if (tile->id == Q(tileId))
                return table->cameras->ToCanvas(tile->WorldPosition());
        return {};
    }
    // The middle of the last tile's outer side on that branch. It moves outwards when a tile is
    // laid there, and the branch must already hold a tile.
    QPointF End(Direction direction) const
    {
        return table->cameras->ToCanvas(table->layout.Branch(direction)->GetLastJointTile()->SidePoint(direction));
    }
    QPointF East() const { return End(Direction::East); }
    QPointF West() const { return End(Direction::West); }
    // Near the bottom edge and half way across, away from both open ends.
    QPointF Nowhere() const
    {
        return {table->cameras->canvasSize.width() / 2, table->cameras->canvasSize.height() - 20};
    }

    // Each touch is followed by a short pass, so that the table sees a gesture as separate moments
    // and not as one.
    void Down(const QPointF& at, int finger = 0) { table->OnFingerDown(finger, at), Pass(20); }
    void Slide(const QPointF& at, int finger = 0) { table->OnFingerMove(finger, at), Pass(20); }
    void Up(const QPointF& at, int finger = 0) { table->OnFingerUp(finger, at), Pass(20); }
    /// Of a hand's length, with a finger that trembles.
    void Tap(const QPointF& at)
    {
        // The finger goes down on the exact point but leaves from one up to about 15 units off
        // each way, so a tap has to bear a small slide. The pass of 400 at the end keeps two taps
        // apart.
        const QPointF trembling = at + QPointF(hand.Next(-15, 16), hand.Next(-15, 16));
        Down(at), Pass(static_cast<int>(TapTime(hand).count())), Slide(trembling), Up(trembling), Pass(400);
    }
    // Carries the tile to 300 units above the place of 43, off the row, and leaves the finger
    // down. 43 must still be in the hand, because the height is taken from it.
    void Lift(const char* tileId) { Down(At(tileId)), Slide(At("43") - QPointF(0, 300)); }

    // Made anew with each table, so the trembling in one case does not depend on the cases before
    // it.
    Base::Random hand{1};

    // Reads every sent message as a play, in the order of sending, as in "65 west;65 east;". A
    // direction other than East is written as west, so this suits tests whose offers name just
    // these two.
    std::string Played() const
    {
        std::string played;
        for (const ClientMessage& message : sent) {
            const auto play = Base::FromJson<TilePlayData>(message.data);
            played += play.tileId.toStdString() + (play.move.direction == Direction::East ? " east;" : " west;");
        }
        return played;
    }
};

}  // namespace

TEST(Touch, PlaysAtMostOnceAndOnlyWhatIsOffered)
{
    using T = TouchedTable;
    // The lambdas capture nothing, which lets them be plain function pointers; all they need comes
    // through the table.
    struct Case {
        const char* what;
        void (*touch)(T& t);
        const char* played;
    };
    // The last string is all that may be sent, and an empty one means silence. In "played twice"
    // 65 goes west and 43 is then tapped eastwards, yet "65 west;" is expected, as one request
    // takes one answer.
    const Case cases[] = {
        {"dragged to an end", [](T& t) { t.Lift("65"), t.Slide(t.West()), t.Up(t.West()); }, "65 west;"},
        {"dragged past an end to the other",
         [](T& t) { t.Lift("65"), t.Slide(t.West()), t.Slide(t.East()), t.Up(t.East()); }, "65 east;"},
        {"dropped far from any end, but on the board",
         [](T& t) { t.Lift("63"), t.Up(t.table->cameras->Dropzone().center()); }, "63 east;"},
        {"dropped back", [](T& t) { t.Lift("63"), t.Slide(t.East()), t.Slide(t.Nowhere()), t.Up(t.Nowhere()); }, ""},
        {"dragged, but not offered", [](T& t) { t.Lift("00"), t.Slide(t.East()), t.Up(t.East()); }, ""},
        {"tapped, then an end", [](T& t) { t.Tap(t.At("65")), t.Tap(t.West()); }, "65 west;"},
        {"tapped, then nothing", [](T& t) { t.Tap(t.At("65")), t.Tap(t.Nowhere()), t.Tap(t.West()); }, ""},
        {"tapped twice", [](T& t) { t.Tap(t.At("65")), t.Tap(t.At("65")), t.Tap(t.West()); }, ""},
        {"tapped, then another one, then an end", [](T& t) { t.Tap(t.At("65")), t.Tap(t.At("43")), t.Tap(t.East()); },
         "43 east;"},
        {"tapped, then slid from one end to the other",
         [](T& t) { t.Tap(t.At("65")), t.Down(t.West()), t.Slide(t.East()), t.Up(t.East()); }, ""},
        {"held and let go", [](T& t) { t.Down(t.At("65")), t.Pass(800), t.Up(t.At("65")), t.Tap(t.West()); },
         "65 west;"},
        {"a second finger comes and goes",
         [](T& t) { t.Lift("65"), t.Slide(t.West()), t.Down(t.East(), 1), t.Up(t.East(), 1), t.Up(t.Nowhere()); }, ""},
        {"and the first one drops it",
         [](T& t) { t.Lift("65"), t.Down(t.East(), 1), t.Slide(t.West()), t.Up(t.East(), 1), t.Up(t.West()); },
         "65 west;"},
        {"the touch is taken away",
         [](T& t) { t.Lift("65"), t.Slide(t.West()), t.table->OnFingerCancelled(0), t.Up(t.West()); }, ""},
        {"the time is over in mid-drag",
         [](T& t) {
             t.Lift("65"), t.Slide(t.West());
             // The timeout takes the offer away while the finger is still down. Neither the end of
             // this drag nor the fresh taps after it may send a play.
             t.Tell(ServerMessageType::PLAYER_TIMEOUT, PlayerTimeoutData{Q("me"), 1000});
             t.Slide(t.East()), t.Up(t.East()), t.Tap(t.At("65")), t.Tap(t.West());
         },
         ""},
        {"asked again in mid-drag", [](T& t) { t.Lift("65"), t.Ask(), t.Slide(t.West()), t.Up(t.West()); }, ""},
        {"passed over in mid-drag",
         [](T& t) {
             // Being passed over ends the turn as well, so the drop at an offered end must send
             // nothing.
             t.Lift("65"), t.Tell(ServerMessageType::BLOCKED, PlayerBlockedNotificationData{Q("me")});
             t.Slide(t.West()), t.Up(t.West());
         },
         ""},
        {"played twice", [](T& t) { t.Tap(t.At("65")), t.Tap(t.West()), t.Tap(t.At("43")), t.Tap(t.East()); },
         "65 west;"},
    };
    for (const Case& one : cases) {
        // A new table for each case, so no selection or sent message is carried over.
        TouchedTable t;
        one.touch(t);
        // Gives a tile that was let go the time to return to the hand before its place is
        // measured.
        t.Pass(2000);
        EXPECT_EQ(t.Played(), one.played) << one.what;
        EXPECT_TRUE(AreAllTilesThere(*t.table)) << one.what;
        EXPECT_EQ(t.table->tilePlayController.SelectedTile(), nullptr) << one.what;
        // Whatever is left in the hand lies in its row, or hops there.
        const double row = t.At("00").y();
        for (const Tile* tile : t.table->seats.MyTiles().Tiles())
            EXPECT_NEAR(t.table->cameras->ToCanvas(tile->WorldPosition()).y(), row, 40) << one.what;
    }
}

TEST(Touch, ATileThatCameTooLateIsPlayedAgain)
{
    TouchedTable t;
    t.Tap(t.At("65")), t.Tap(t.West());
    // No notification has come yet: the table lays the tile as soon as the player chooses, ahead
    // of the server.
    EXPECT_TRUE(t.table->layout.ContainsTile(Q("65")));
    // The new request offers 65 again, which tells the table that its play did not count. The tile
    // must come back from the board and be free to go to the other end.
    t.Ask();  // the server has not heard of it
    t.Pass(2000);
    EXPECT_FALSE(t.table->layout.ContainsTile(Q("65")));
    t.Tap(t.At("65")), t.Tap(t.East());
    EXPECT_EQ(t.Played(), "65 west;65 east;");
    EXPECT_TRUE(AreAllTilesThere(*t.table));
}

/// Some servers write "East", others "e", and each gets back what it wrote.
TEST(Touch, AnswersInTheServersWords)
{
    // The quotes belong to the values, since they are pasted into the request as they are and
    // looked for in the answer.
    for (const QByteArray east : {"\"East\"", "\"e\""}) {
        TouchedTable t;
        // Raw text, because the typed request used by Ask holds a Direction and has no room for
        // the server's own spelling.
        const QByteArray request = R"({"playerId":"me","playableTiles":[{"tileId":"63","moves":[)"
                                   R"({"tileId":"53","direction":)" +
                                   east + R"(,"score":0}]}]})";
        // Goes in beside Tell, so the message id has to be counted up by hand.
        t.messages.OnNext(
            {++t.lastId, static_cast<int>(ServerMessageType::TILE_PLAY_REQUEST), Base::ParseJson(request)});
        t.Pass(50);
        t.Tap(t.At("63")), t.Tap(t.East());
        ASSERT_EQ(t.sent.size(), 1u);
        EXPECT_TRUE(Base::JsonText(t.sent[0].data).contains("\"direction\":" + east));
    }
}

/// The view of the board still moves when a quick player takes up his tile.
TEST(Touch, PointsStayBesideTheOpenEnds)
{
    ScriptedTable t(Q("all_fives"), 2, {Q("53"), Q("43")});
    Gameplay& table = *t.table;
    const auto play = [&](const char* tile) {
        t.Tell(ServerMessageType::TILE_PLAY_NOTIFICATION,
               TilePlayNotificationData{t.info.teams[1][0], Q(tile), {Q("55"), Direction::East, 1}});
    };
    play("55");
    t.Pass(5000);
    play("52");
    // Follows the second play with no pass between, so that the offer arrives while the view is
    // still on its way.
    t.Tell(ServerMessageType::TILE_PLAY_REQUEST,
           TilePlayRequestData{Q("me"), std::vector<PlayableTile>{{Q("53"), {{Q("55"), Direction::West, 5}}}}});
    const auto& hand = table.seats.MyTiles().Tiles();
    const auto playable = [&] {
        const auto found = std::find_if(hand.begin(), hand.end(),
                                        [](const Tile* tile) { return tile->moves && !tile->moves->empty(); });
        return found == hand.end() ? nullptr : *found;
    };
    // Stops at the first moment a tile has moves. Waiting a fixed time could let the view come to
    // rest and leave nothing to test.
    ASSERT_TRUE(t.clock->AdvanceUntil([&] { return playable() != nullptr; }, std::chrono::seconds(5)));
    const Tile& tile = *playable();
    table.OnFingerDown(0, table.cameras->ToCanvas(tile.WorldPosition()));
    // Read afresh on each call. With no score shown it gives (0, 0).
    const auto shown = [&] {
        const QVariantMap end = table.gameUI.branchScores().value(0).toMap();
        return QPointF(end[Q("x")].toDouble(), end[Q("y")].toDouble());
    };
    const QPointF before = shown();
    t.Pass(1500);
    // Without this the next check would also pass on a view that stood still, and would prove
    // nothing.
    EXPECT_NE(shown(), before) << "the view did not move";
    EXPECT_EQ(shown(), table.placement.PositionForScore(tile.moves->front(), tile));
}

TEST(Touch, TakesTilesFromThePileAsFastAsFingersGo)
{
    TouchedTable t;
    t.Tell(ServerMessageType::TILE_DRAW_REQUEST,
           TileDrawRequestData{Q("me"), std::vector<QString>{Q("11"), Q("22"), Q("10")}});
    t.Pass(1000);
    // Looks the place up again for each touch, as the pile may change between them. The index must
    // lie within the pile.
    const auto pile = [&](std::size_t index) {
        return t.table->cameras->ToCanvas(t.table->boneyard.Tiles()[index]->WorldPosition());
    };
    // Pressed on one tile and lifted on another. The count of three further down shows that this
    // sent nothing.
    t.Down(pile(0)), t.Up(pile(5));  // slid off: nothing
    // Five quick taps for three offered tiles: three draws are sent and the two taps left over
    // must add none.
    for (int i = 0; i < 5; ++i)
        t.Down(pile(3)), t.Up(pile(3)), t.Pass(100);
    EXPECT_EQ(t.sent.size(), 3u);
    t.Pass(2000);
    EXPECT_FALSE(t.table->boneyard.isOpen());
    const std::vector<Tile*>& hand = t.table->seats.MyTiles().Tiles();
    // Four dealt and three drawn. The loop below needs the full hand to compare its six gaps.
    ASSERT_EQ(hand.size(), 7u);
    for (std::size_t i = 1; i < hand.size(); ++i) {
        // Neighbours stand one tile width and a gap of 0.05 apart in one row, so a drawn tile has
        // neither landed on another nor stopped on its way.
        const QVector3D step = hand[i]->position - hand[i - 1]->position;
        EXPECT_NEAR(step.x(), Tile::width + 0.05, 0.01) << i;
        EXPECT_NEAR(step.z(), 0, 0.01) << i;
    }
}

/// Who draws long holds two rows.
TEST(Touch, ReachesEveryTileOfACrowdedHand)
{
    std::vector<QString> hand;
    for (const char* id : {"00", "10", "11", "20", "21", "22", "30", "31", "32", "33", "40", "41", "42", "43"})
        hand.push_back(Q(id));
    const ScriptedTable t(Q("draw"), 2, hand);
    const double bottom = t.table->cameras->canvasSize.height();
    const double buttons = t.table->avatars[0]->place().y() + 30;  // for talk and gifts, beside his picture
    for (const Tile* tile : t.table->seats.MyTiles().Tiles()) {
        const double y = t.table->cameras->ToCanvas(tile->WorldPosition()).y();
        // Half the tile's height on the canvas, at the scale the hand has been given. The whole
        // tile has to fit between the buttons and the lower edge, not just its middle.
        const double half = Tile::length / 2 * tile->scale * CameraStackSystem::canvasUnitsPerLength;
        EXPECT_TRUE(y - half > buttons && y + half < bottom) << tile->id.toStdString();
    }
}

}  // namespace Norvane::Games::Tessellar
