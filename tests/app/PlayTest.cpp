// The whole game on its own screens, against the stand-in backend over real sockets.

#include "app/Evening.h"
#include "domain/persistentdata/SinglePlayerGamePersistentRepository.h"
#include "domain/services/AppLifecycleService.h"
#include "game/rules/SavedMatch.h"
#include "screens/match/LevelUpAnimation.h"
#include "screens/match/MatchSummaryView.h"
#include "screens/match/MatchmakingAnimation.h"
#include "screens/match/MatchmakingView.h"

#include <gtest/gtest.h>

namespace Norvane::App {

TEST(OnlinePlay, LeadsFromTheSearchThroughAMatchAndItsRematchHome)
{
    // The capture begins before the game is made and so covers the whole test. Its last line looks
    // there for entries that failed.
    const Base::LogCapture log;
    Evening evening;
    Game game(evening, Errand{QStringLiteral("block"), 2, 50, true});
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Matchmaking"), 1min));
    // The table's own end and the room's word for it come in either order.
    for (const auto& late : {QStringLiteral("gmsg.out"), QStringLiteral("rupd")}) {
        SCOPED_TRACE(late.toStdString());
        // Takes away the rule of the round before, so that in each round just one of the two
        // messages is four seconds late and the other one can come first.
        evening.backend.trouble.Clear();
        Standin::TroubleRule rule;
        rule.what = late;
        rule.ms = 4000;
        rule.times = 0;
        evening.backend.trouble.Add(rule);
        ASSERT_TRUE(game.ComesTo(QStringLiteral("Domino"), 1min));
        ASSERT_TRUE(game.ComesTo(QStringLiteral("MatchSummary")));
        auto& summary = game.ViewOf<Games::Match::MatchSummaryView>();
        // This condition also acts: whenever it finds a new level that can be left, it closes it,
        // as a player would to get to the buttons. PlayUntil asks repeatedly, so the moment at
        // which the level appears does not matter.
        const auto areButtonsShown = [&summary] {
            auto* newLevel = summary.findChild<Games::Match::LevelUpAnimation*>();
            if (newLevel && newLevel->canContinue())
                newLevel->Close();
            return summary.areButtonsShown();
        };
        ASSERT_TRUE(game.PlayUntil(areButtonsShown, 20s));
        EXPECT_TRUE(summary.canRematch());
        // The order of the two names matters here. The first round ends with a rematch, which
        // leads to the Domino screen of the second; the second ends with Continue, which leads
        // home.
        if (late == u"gmsg.out")
            summary.OnRematchButtonClick();
        else
            summary.OnContinueButtonClick();
    }
    EXPECT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
    EXPECT_FALSE(log.Contains(QStringLiteral("Entry failed")));
}

TEST(OnlinePlay, CelebratesANewLevelOfWhichNoEventHasTold)
{
    Evening evening;
    Standin::TroubleRule lost;
    lost.what = QStringLiteral("xpUpdated");
    lost.kind = Standin::TroubleRule::Kind::Drop;
    evening.backend.trouble.Add(lost);
    Game game(evening, Errand{QStringLiteral("block"), 2, 50, true});
    ASSERT_TRUE(game.ComesTo(QStringLiteral("MatchSummary")));
    auto& summary = game.ViewOf<Games::Match::MatchSummaryView>();
    // The animation may not exist yet when the summary opens, so it is looked for at each call,
    // and null means not yet.
    const auto newLevel = [&] { return summary.findChild<Games::Match::LevelUpAnimation*>(); };
    // The animation alone is not enough. Its coins must have come as well, though the event that
    // tells of new experience was dropped.
    ASSERT_TRUE(game.PlayUntil([&] { return newLevel() && !newLevel()->coins().isEmpty(); }, 20s));
    EXPECT_EQ(newLevel()->level(), 2);
}

TEST(OnlinePlay, CountsDownBehindANewLevel)
{
    Evening evening;
    Standin::TroubleRule silence;
    // The answer to the claim never comes, so the animation must let the player go on without it.
    silence.what = Standin::answerPrefix + QStringLiteral("POST /bonus/level-up/claim");
    silence.kind = Standin::TroubleRule::Kind::Drop;
    evening.backend.trouble.Add(silence);
    Game game(evening, Errand{QStringLiteral("block"), 2, 50, true});
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Domino"), 1min));
    evening.backend.timers.summary = 12000;  // this room offers the rematch for less time than it has told
    ASSERT_TRUE(game.ComesTo(QStringLiteral("MatchSummary")));
    auto& summary = game.ViewOf<Games::Match::MatchSummaryView>();
    const auto newLevel = [&] { return summary.findChild<Games::Match::LevelUpAnimation*>(); };
    ASSERT_TRUE(game.PlayUntil([&] { return newLevel() && newLevel()->canContinue(); }, 20s));
    const int secondsLeft = summary.autoLeaveTimer().toInt();
    // For ten seconds the animation covers the summary, and the player must not be taken away from
    // it. The countdown below goes on: from 15 it must have come to 6 or less, where asking for
    // nine seconds leaves room for one that has just begun.
    EXPECT_FALSE(game.PlayUntil([&] { return game.Screen() != u"MatchSummary"; }, 10s));
    EXPECT_LE(summary.autoLeaveTimer().toInt(), secondsLeft - 9);
    // Escape closes the animation and not the summary under it, which is still the screen a second
    // later.
    game.PressEscape();
    EXPECT_FALSE(newLevel()->isOpen());
    for (const auto* seat : game.Table().seats.PlayerSeats())
        EXPECT_FALSE(seat->Avatar().isTalking()) << "there is no rematch any more";
    // The condition is never true, so the full second is played.
    game.PlayUntil([] { return false; }, 1s);
    EXPECT_EQ(game.Screen(), u"MatchSummary");
    EXPECT_TRUE(game.ComesTo(QStringLiteral("Home"), 30s)) << "the countdown stands still";
}

TEST(OnlinePlay, GoesHomeByItselfWhenTheRematchIsRefused)
{
    Evening evening;
    Standin::TroubleRule refusal;
    refusal.what = QStringLiteral("rematch");
    refusal.kind = Standin::TroubleRule::Kind::Refuse;
    refusal.code = QStringLiteral("eInternal");
    evening.backend.trouble.Add(refusal);
    Game game(evening, Errand{QStringLiteral("block"), 2, 50, true});
    ASSERT_TRUE(game.ComesTo(QStringLiteral("MatchSummary")));
    auto& summary = game.ViewOf<Games::Match::MatchSummaryView>();
    ASSERT_TRUE(game.PlayUntil([&] { return summary.canRematch(); }, 5s));
    summary.OnRematchButtonClick();
    ASSERT_TRUE(game.PlayUntil([&] { return !game.Toasts().isEmpty(); }, 5s));
    const auto newLevel = [&] { return summary.findChild<Games::Match::LevelUpAnimation*>(); };
    ASSERT_TRUE(game.PlayUntil([&] { return newLevel() && newLevel()->canContinue(); }, 20s));
    // After this nothing is pressed any more, so the way home within the minute is the game's own
    // doing.
    newLevel()->Close();
    EXPECT_TRUE(game.PlayUntil([&] { return game.Screen() == u"Home"; }, 1min));
}

TEST(OnlinePlay, ShowsTheSearchAndTheWayOutBeforeTheServerAnswers)
{
    Evening evening;
    Standin::TroubleRule rule;
    rule.what = QStringLiteral("rsrch");
    // The message is held back for twenty seconds, so all that is checked before the cancelling
    // has to come from the game itself.
    rule.ms = 20000;
    evening.backend.trouble.Add(rule);
    Game game(evening, Errand{QStringLiteral("draw"), 4, 50, true});
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Matchmaking"), 1min));
    auto& screen = game.ViewOf<Games::Match::MatchmakingView>();
    const auto* search = screen.findChild<Games::Match::MatchmakingAnimation*>();
    EXPECT_TRUE(screen.isSearchShown());
    EXPECT_EQ(search->phase(), QStringLiteral("search"));
    EXPECT_FALSE(search->gameMode().isEmpty());
    EXPECT_TRUE(search->canCancel());
    // The four seats are there before the server has named anybody to sit on them.
    EXPECT_EQ(game.Table().seats.PlayerSeats().size(), 4u);
    screen.Cancel();
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 5s));
    // The minute reaches well past the twenty seconds for which the message is held back. If the
    // cancelled search still counted, the game would leave Home when it arrives.
    EXPECT_FALSE(game.PlayUntil([&] { return game.Screen() != u"Home"; }, 1min)) << "the search went on behind him";
}

TEST(OnlinePlay, FindsItsWayBackToTheTable)
{
    Evening evening;
    const Errand errand{QStringLiteral("draw"), 4, 50, true};
    {
        // This game lives only inside the block. The evening with its backend outlives it, so the
        // match is still there when the second game starts.
        Game game(evening, errand);
        ASSERT_TRUE(game.ComesTo(QStringLiteral("Domino"), 1min));
        ASSERT_TRUE(game.PlayUntil([&] { return game.TilesOnBoard() > 6; }, 10min));
        // Counted before the cut: only a greater number shows that the match goes on, and is not
        // just displayed as it was.
        const int before = game.TilesOnBoard();
        Standin::TroubleRule lost;  // where he is: the server has too much to do
        lost.what = Standin::answerPrefix + QStringLiteral("getst");
        lost.kind = Standin::TroubleRule::Kind::Drop;
        evening.backend.trouble.Add(lost);
        evening.backend.sockets.Cut({});
        ASSERT_TRUE(game.PlayUntil([&] { return game.TilesOnBoard() > before; }, 2min));
    }
    // Started again, the game leads straight back.
    Game game(evening, errand);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Domino"), 1min));
    ASSERT_TRUE(game.PlayUntil([&] { return game.TilesOnBoard() > 0; }, 1min));
    EXPECT_TRUE(game.ComesTo(QStringLiteral("MatchSummary")));
}

/// A phone ends what lies in the background without a word.
TEST(Training, IsKeptInTheMiddleOfDrawing)
{
    Evening evening;
    Game game(evening, Errand{QStringLiteral("draw"), 2, 100, false});
    ASSERT_TRUE(game.ComesTo(QStringLiteral("SinglePlayerDomino"), 1min));
    const auto& hand = game.Table().seats.MyTiles().Tiles();
    std::size_t before = 0;  // he began to draw
    // The size of the hand is noted when drawing becomes possible and set to 0 when it is not.
    // With 7 tiles at first, the condition holds at 8, but only while more can be drawn, so it
    // stops the play between two draws and not after the last.
    const auto hasDrawn = [&] {
        if (before == 0 || !game.Table().boneyard.canDraw)
            before = game.Table().boneyard.canDraw ? hand.size() : 0;
        return before > 0 && hand.size() > before;
    };
    ASSERT_TRUE(game.PlayUntil(hasDrawn));
    // No time is played between the pause and the reading below, so the match must be stored by
    // the time this call returns.
    game.scope.Resolve<Domain::Services::AppLifecycleService>()->SetPaused(true);

    using namespace Games::Tessellar;
    const QString kept =
        game.Get<Domain::PersistentData::SinglePlayerGamePersistentRepository>()->Data().Domino.Value();
    // The stored text is made into a second match, apart from the one on the table, so the checks
    // see only what has been kept.
    const auto match = Vantrel::SavedMatch::Read(kept.toUtf8(), game.clock, game.random);
    const auto state = match->CreateGameState(game.Table().seats.MySeat().data.id);
    // Tiles still to be drawn show that the turn was kept unfinished. The size of the hand shows
    // that the tile already drawn was neither lost nor drawn twice.
    EXPECT_FALSE(state.payload->tilesToDraw.empty());
    EXPECT_EQ(state.tilesInHand.Get(state.playerOnTurn).size(), hand.size());
}

TEST(Training, GoesOnWhereItWasLeft)
{
    Evening evening;
    const Errand errand{QStringLiteral("all_fives"), 2, 50, false};
    // Declared outside the block so that it outlives the first game and can be compared with the
    // second one's board.
    QString lead;
    {
        Game game(evening, errand);
        ASSERT_TRUE(game.ComesTo(QStringLiteral("SinglePlayerDomino"), 1min));
        ASSERT_TRUE(game.PlayUntil([&] { return game.TilesOnBoard() > 4; }, 10min));
        lead = game.Table().layout.CurrentState().lead;
    }
    Game game(evening, errand);
    ASSERT_TRUE(game.Reaches([&] { return game.Sheet() != nullptr; }, 1min));
    // Button 1 of the sheet is the one that goes on with the kept match, as the equal lead below
    // confirms.
    game.Sheet()->ClickButton(1);
    ASSERT_TRUE(game.PlayUntil([&] { return game.TilesOnBoard() > 4; }, 10s));
    EXPECT_EQ(game.Table().layout.CurrentState().lead, lead);
    const auto& endings = game.Table().endings;
    // Being shown is not enough, since the ending on display must also be that of the match.
    ASSERT_TRUE(game.PlayUntil([&] { return endings.isShown() && endings.isMatch(); }));
    game.PressEscape();  // what is over cannot be continued later, so nothing is asked
    EXPECT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
}

}  // namespace Norvane::App
