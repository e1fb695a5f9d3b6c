/*
 * Drives the home screen by touch and checks that the room search sent on Play is for what the
 * board in front shows. Tests that need special pools, levels or stored choices set them before
 * Open, then mix touches with Pass, which lets time run for the boards and wheels to move. Results
 * are read from Front(), from the store and from ways, which keeps the searches in their order.
 * ExpectSearchAsShown compares the last search with the front board, so call it after a TapPlay
 * that searched and before anything moves the board again.
 */
#include "screens/home/HomeStage.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Home {
namespace {

const QPointF onBoard(540, 420);  // where no button is
// An index belongs to its tier, not to the place in the row: without the rookies' pools there are
// three boards, yet advanced is still 3. Index 0 is the single-player board, from which Play sends
// no search.
constexpr int beginners = 1, rookies = 2, advanced = 3;

// Needs args with a customPool. A setting that is not in it comes back as a default JsonValue, so
// the comparison with the shown value fails and the test reports it.
Base::JsonValue Searched(const Domain::GameSetup::ActiveRoomProtocol::RoomSearchArgs& args, const char* setting)
{
    for (const auto& option : args.customPool->settings) {
        if (option.id == QLatin1String(setting))
            return option.value;
    }
    return {};
}

struct HomeTest : testing::Test, HomeStage {
    // Closes the screen a test has left open. This runs before the members of HomeStage are
    // destroyed, so the view can still use them while it goes.
    ~HomeTest() override
    {
        if (view)
            Close();
    }

    /// The last search was for what the board in front shows.
    void ExpectSearchAsShown()
    {
        // A failed ASSERT leaves only this helper, not the test that called it. It must come
        // before back(), which is undefined on an empty list.
        ASSERT_FALSE(ways->searches.empty());
        const auto& args = ways->searches.back();
        const BaseGameBoardView* board = Front();
        ASSERT_TRUE(board && board->selectedTile());
        const GameRoomTileView& tile = *board->selectedTile();
        const auto texts = scope.Resolve<Domain::Localization::ILocalizationService>();
        const auto& pools = config->response.content.matchmaking.pellworth.dynamicPools;
        const auto pool =
            std::find_if(pools.begin(), pools.end(), [&args](const auto& other) { return other.id == args.poolId; });
        ASSERT_NE(pool, pools.end());
        // The tier is the middle part of the id: "domino:rookies:bo3" gives "rookies".
        EXPECT_EQ(args.poolId.section(QLatin1Char(':'), 1, 1), board->tierId());
        // The tile has its bet only as text, so the pool's number is turned into text before the
        // two are compared.
        EXPECT_EQ(texts->GetLocalizedAmount(pool->roomSettings.transactions.bet), tile.betAmountText());
        EXPECT_LE(pool->roomSettings.requirements.minLevel, player->experience.Value().level);
        EXPECT_EQ(Searched(args, "game.gamePoints"), Base::ToJson(tile.pointsToWin()));
        const auto* wheel = board->gameModePicker();
        const auto middle = static_cast<int>(std::lround(wheel->wheelPosition()));
        // The wheel's position is not kept within 0 to 2, and % keeps the sign in C++: -1 % 3 is
        // -1, plus 3 is 2, the last name. The second % 3 brings positive positions back into
        // range, as 2 + 3 = 5 gives 2. Of the name, the part behind the first slash counts, in
        // lower case.
        const QString mode = wheel->names().at(((middle % 3) + 3) % 3).section(QLatin1Char('/'), 1).toLower();
        EXPECT_EQ(Searched(args, "game.mode"), Base::ToJson(mode));
        const auto* players = board->findChild<PlayerCountSwitch*>();
        // The switch stands for two players on the right and for four in any other state.
        EXPECT_EQ(Searched(args, "players.count"),
                  Base::ToJson(players->currentState() == PlayerCountSwitch::RIGHT ? 2 : 4));
        EXPECT_EQ(store->Data().BackboardIndex.Value(), board->Index());
    }
};

TEST_F(HomeTest, BoardsComeToTheFrontByFlickDragAndTap)
{
    // Beginners and advanced have both their halves and rookies has none, so the row holds the
    // boards 0, 1 and 3.
    SetPools({{QStringLiteral("domino:beginners:bo1"), 1, 100},
              {QStringLiteral("domino:beginners:bo3"), 1, 300},
              {QStringLiteral("domino:advanced:bo1"), 10, 10000},
              {QStringLiteral("domino:advanced:bo3"), 12, 25000}});
    Open();
    ASSERT_EQ(Boards().boardCount(), 3);
    const auto expectFront = [this](int index) {
        // Long enough for the boards to come to rest; the stored index must by then agree with the
        // front board.
        Pass(1500);
        EXPECT_EQ(Front()->Index(), index);
        EXPECT_EQ(store->Data().BackboardIndex.Value(), index);
        TapPlay();
        if (index > 0)
            ExpectSearchAsShown();
    };
    expectFront(advanced);
    // One step back from 3 leads to 1, since board 2 is not in the row.
    Drag(onBoard, {200, 0}, 64);  // a flick
    expectFront(beginners);
    Drag(onBoard, {-700, 0}, 800);  // a slow drag, let go without speed
    expectFront(advanced);
    Drag(onBoard, {-300, 0}, 64);  // beyond the end
    expectFront(advanced);
    Tap({20, 800});  // what peeks in at the side
    expectFront(beginners);
    Drag(onBoard, {200, 0}, 64);
    Pass(150);
    // The finger comes down on moving boards and leaves without a move of its own. They must still
    // come to rest on a whole board, here 0, and not stay between two.
    Press(onBoard);  // stopped while it settles, and let go
    Pass(30);
    Release(onBoard);
    expectFront(0);
    // Six boards were checked, and Play on the last one, index 0, adds no search.
    EXPECT_EQ(ways->searches.size(), 5U);
}

// The board that is in front at the moment of the tap must be searched and must also stay in
// front, even if the flick would have carried the row further.
TEST_F(HomeTest, PlayWhileTheBoardsStillMoveTakesTheTappedOne)
{
    Open();
    Pass(500);
    for (const double way : {700.0, -250.0, 500.0}) {
        Drag(onBoard, {way, 0}, 64);
        Pass(120);
        // The boards have moved since the last layout, so it is brought up to date before the
        // button's place is read.
        LayOut(host->Root());
        const BaseGameBoardView* tapped = Front();
        thumb.Tap(PlayButton().toPoint());
        Pass(1500);
        EXPECT_EQ(Front(), tapped);
        if (tapped->Index() > 0)
            ExpectSearchAsShown();
    }
}

TEST_F(HomeTest, OneTurnOfTheWheelChoosesOnce)
{
    Open();
    QStringList modes;
    // The mode that holds at this moment is skipped, so the list has nothing but changes made by
    // the turns below.
    const auto subscription = store->Data().GameMode.SkipLatestValueOnSubscribe().SafeSubscribe(
        [&modes](const QString& mode) { modes << mode; });
    const QPointF wheel = MiddleOf(*Front()->gameModePicker());
    device->played.clear();
    Drag(wheel, {-520, 0}, 1600);
    Pass(1000);
    // The wheel goes over two modes, but only the one where it stops reaches the store. The sound
    // counts each mode passed, hence 2 below.
    EXPECT_EQ(modes, QStringList{QStringLiteral("all_fives")});
    EXPECT_EQ(device->played.count(QStringLiteral("gameModePicker_modeChange")), 2);  // block has passed by
    // On a wheel of three names, 2 and -1 are the same mode: (-1 % 3 + 3) % 3 = 2. The front wheel
    // was turned forward by hand, while the others followed by one step back.
    for (const auto* board : view->findChildren<BaseGameBoardView*>())
        EXPECT_EQ(std::lround(board->gameModePicker()->wheelPosition()), board->isInFront() ? 2 : -1);
    EXPECT_EQ(Boards().selectedBoardIndex(), advanced);  // they have not turned with it

    Press(wheel);  // still turning when he plays
    Move(wheel + QPointF(-40, 0));
    Pass(16);
    Move(wheel + QPointF(-220, 0));
    Release(wheel + QPointF(-220, 0));
    Pass(16);
    // Play comes 16 ms after the release. The search must already have the mode the wheel shows,
    // and the whole second turn may add just one entry to modes.
    TapPlay();
    ExpectSearchAsShown();
    EXPECT_EQ(modes.size(), 2);
}

TEST_F(HomeTest, WhatTheServerLeavesOutLeavesTheRestStanding)
{
    struct Case {
        const char* what;
        std::vector<TestPool> pools;
        int boards;
    };
    const auto id = [](const char* text) { return QString::fromUtf8(text); };
    // The advanced tier is whole in each case but the first, so its board shows that a fault in
    // one tier does not take down another.
    const std::vector<TestPool> whole = {{id("domino:advanced:bo1")}, {id("domino:advanced:bo3")}};
    const auto with = [&whole](std::vector<TestPool> pools) {
        pools.insert(pools.end(), whole.begin(), whole.end());
        return pools;
    };
    // The counts include board 0, which is there even with no pools at all. In the other cases
    // advanced makes it 2: a tier gets a board only if both halves are there, active and with
    // points, and if its id can be read.
    const std::vector<Case> cases = {
        {"nothing", {}, 1},
        {"half a tier", with({{id("domino:rookies:bo1")}}), 2},
        {"a closed half", with({{id("domino:rookies:bo1")}, {id("domino:rookies:bo3"), 0, 100, false}}), 2},
        {"no points", with({{id("domino:rookies:bo1"), 0, 100, true, false}, {id("domino:rookies:bo3")}}), 2},
        {"an id without a tier", with({{id("rookies-bo1")}, {id("rookies-bo3")}}), 2},
        {"training of the server's own", with({{id("singlePlayer")}}), 2},
    };
    for (const Case& test : cases) {
        SCOPED_TRACE(test.what);
        SetPools(test.pools);
        // The stored board is missing in each case. Opening must fall back to 0 and write that to
        // the store, so that the wrong index does not live on.
        store->Data().BackboardIndex = rookies;
        Open();
        EXPECT_EQ(Boards().boardCount(), test.boards);
        EXPECT_EQ(Front()->Index(), 0);
        EXPECT_EQ(store->Data().BackboardIndex.Value(), 0);
        Boards().MoveToBoard(rookies);  // which is not there
        Pass(500);
        EXPECT_EQ(Front()->Index(), 0);
        const auto& pools = config->response.content.matchmaking.pellworth.dynamicPools;
        // The two single-player pools stand first whatever the server sent, even when it sent a
        // pool of that kind itself.
        EXPECT_EQ(pools.at(0).id, u"singlePlayer-bo1");
        EXPECT_EQ(pools.at(1).id, u"singlePlayer-bo3");
        Close();
    }
}

TEST_F(HomeTest, ANewLevelOpensItsBoardBeforeThePlayersEyes)
{
    // Level 3 is one short of the first rookies' pool, which opens at 4, so beginners is the
    // highest open board.
    player->ReachLevel(3);
    Open();
    EXPECT_EQ(Front()->Index(), beginners);
    Close();
    player->ReachLevel(5);  // past the level that opens it
    store->Data().ShowNewUnlockedGameBoardAnimation = true;
    // Closing in the middle must not use up the showing: the second visit starts again from
    // beginners and only then runs to its end.
    for (int visit = 0; visit < 2; ++visit) {  // the first one ends too soon
        Open();
        EXPECT_EQ(Front()->Index(), beginners);
        EXPECT_TRUE(Boards().isShowing());
        if (visit == 0)
            Close();
    }
    Pass(2500);
    EXPECT_EQ(Front()->Index(), rookies);
    EXPECT_FALSE(Boards().isShowing());
    TapPlay();
    ExpectSearchAsShown();

    player->ReachLevel(6);  // opens only the long match of a board that is open
    Pass(2500);
    EXPECT_EQ(Front()->Index(), rookies);
    EXPECT_FALSE(store->Data().ShowNewUnlockedGameBoardAnimation.Value());
    player->ReachLevel(10);  // while he is looking
    // No time passes between the new level and this check, so the showing has to start within
    // ReachLevel itself.
    EXPECT_TRUE(Boards().isShowing());
    Pass(2500);
    EXPECT_EQ(Front()->Index(), advanced);
    // Level 10 opens the short advanced match but not the long one, which needs 12, so the right
    // tile must not be the chosen one.
    EXPECT_FALSE(Front()->rightGameTile() == Front()->selectedTile());
    TapPlay();
    ExpectSearchAsShown();
}

TEST_F(HomeTest, ANewPlayersBoardsTurnSoon)
{
    player->ReachLevel(1);
    onboarding->Data().IsCarouselTutorialDone = false;
    // The store still knows level 1 while the player is at 4, so the rookies' board counts as new
    // when the screen opens.
    store->Data().UserLevel = 1;
    player->ReachLevel(4);
    store->Data().ShowNewUnlockedGameBoardAnimation = true;
    Open();
    Pass(3000);
    EXPECT_TRUE(onboarding->Data().IsCarouselTutorialDone.Value());
    EXPECT_FALSE(Boards().isShowing());
    EXPECT_EQ(scope.Resolve<NotedEvents>()->sent.count(QStringLiteral("TutorialCompleted")), 1);
    // Once the tutorial is over the boards must obey the finger again: one flick leads from
    // rookies back to beginners.
    Drag(onBoard, {200, 0}, 64);
    Pass(1000);
    EXPECT_EQ(Front()->Index(), beginners);
}

TEST_F(HomeTest, WhatIsMissingIsSaidAndPlayStaysAlive)
{
    player->wallet.OnNext({90, 0});
    player->ReachLevel(1);
    store->Data().BackboardIndex = -1;
    Open();
    TapPlay();
    // A bet of 100 with 90 coins leaves 10 missing. No search is sent, so the counts below start
    // from zero.
    EXPECT_EQ(ways->missingCoins, std::vector<int>{10});
    player->wallet.OnNext({100, 0});
    // The task stays open until it is told to fail, which holds the first search under way while
    // Play is tapped again. That second tap must be ignored.
    Base::TaskCompletionSource<> way;
    ways->answer = way.GetTask();
    TapPlay();
    TapPlay();
    EXPECT_EQ(ways->searches.size(), 1U);
    // A failed search must free Play again. The failed task stays in ways->answer, so the next
    // search fails too, but it is still counted.
    way.TrySetException(Base::ApplicationException(QStringLiteral("no way")));
    TapPlay();
    EXPECT_EQ(ways->searches.size(), 2U);
}

/// Whatever the server offers and the player does: what he searches is what he sees.
TEST_F(HomeTest, EverySearchIsForTheBoardInFront)
{
    // The fixed seed gives the same rounds on every run, so a failure can be repeated. Adding or
    // moving a call to random changes all that follows.
    Base::Random random(11);
    int searches = 0;
    // Stops after the first round with a failure; the trace then names that round.
    for (int round = 0; round < 25 && !HasFailure(); ++round) {
        SCOPED_TRACE(round);
        std::vector<TestPool> pools;
        for (const char* tier : {"beginners", "rookies", "advanced"}) {
            for (const char* side : {"bo1", "bo3"}) {
                if (random.Next(0, 8) > 0)
                    pools.push_back({QStringLiteral("domino:%1:%2").arg(QLatin1String(tier), QLatin1String(side)),
                                     random.Next(0, 9), 100 * random.Next(1, 100), random.Next(0, 10) > 0,
                                     random.Next(0, 10) > 0});
            }
        }
        SetPools(pools);
        store->Data().BackboardIndex = random.Next(-1, 4);
        player->ReachLevel(random.Next(0, 9));
        Open();
        Pass(3000);
        for (int step = 0; step < 12; ++step) {
            // Each step reads the layout and the front board afresh, as the step before may have
            // brought another board forward or opened a new one.
            LayOut(host->Root());
            const BaseGameBoardView& front = *Front();
            switch (random.Next(0, 8)) {
            case 0: Drag(onBoard, {random.Next(-900, 900) * 1.0, 0}, 8 * random.Next(1, 60)); break;
            case 1:
                Drag(MiddleOf(*front.gameModePicker()), {random.Next(-600, 600) * 1.0, 0}, 8 * random.Next(1, 40));
                break;
            case 2: Tap(MiddleOf(*front.leftGameTile())); break;
            case 3: Tap(MiddleOf(*front.rightGameTile())); break;
            case 4: Tap({random.Next(0, 2) * 1060.0 + 10, 800}); break;
            case 5: player->ReachLevel(player->experience.Value().level + random.Next(0, 3)); break;
            default: {
                const auto before = ways->searches.size();
                TapPlay();
                Pass(2500);
                // Play need not search: board 0 or too few coins send nothing. Only a new entry is
                // compared, otherwise an old search would be held against the present board.
                if (ways->searches.size() > before) {
                    ++searches;
                    ExpectSearchAsShown();
                }
            }
            }
            // The wait may be too short for the boards to settle, so the next touch often meets
            // them in motion.
            Pass(random.Next(0, 600));
        }
        Close();
    }
    // Without this the test would also pass if Play never searched at all.
    EXPECT_GT(searches, 20);
}

}  // namespace
}  // namespace Norvane::UI::Home
