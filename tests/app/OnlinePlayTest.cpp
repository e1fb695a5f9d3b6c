// The whole game on its own screens, against the stand-in backend over real sockets.

#include "app/Evening.h"
#include "game/match/LevelUpAnimation.h"
#include "game/match/MatchSummaryView.h"

#include <gtest/gtest.h>

namespace Norvane::App {

// Plays two matches in one game, holding back a different message in each. The first summary leads
// through the rematch to the next table, the second leads home.
TEST(OnlinePlay, LeadsFromTheSearchThroughAMatchAndItsRematchHome)
{
    Evening evening;
    Game game(evening, Errand{QStringLiteral("block"), 2, 50, true});
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Matchmaking"), 1min));
    // The table's own end and the room's word for it come in either order.
    for (const auto& late : {QStringLiteral("gmsg.out"), QStringLiteral("rupd")}) {
        SCOPED_TRACE(late.toStdString());
        // Without this the delay of the first round would still hold in the second, both messages
        // would be late, and their order would not be turned round.
        evening.backend.trouble.Clear();
        Standin::TroubleRule rule;
        rule.what = late;
        rule.ms = 4000;
        rule.times = 0;
        evening.backend.trouble.Add(rule);
        ASSERT_TRUE(game.ComesTo(QStringLiteral("Domino"), 1min));
        ASSERT_TRUE(game.ComesTo(QStringLiteral("MatchSummary")));
        auto& summary = game.ViewOf<Games::Match::MatchSummaryView>();
        // Asked again and again by PlayUntil, this also clears the way: a level-up animation may
        // appear at some point, and is closed as soon as it allows that.
        const auto areButtonsShown = [&summary] {
            auto* newLevel = summary.findChild<Games::Match::LevelUpAnimation*>();
            if (newLevel && newLevel->canContinue())
                newLevel->Close();
            return summary.areButtonsShown();
        };
        ASSERT_TRUE(game.PlayUntil(areButtonsShown, 20s));
        EXPECT_TRUE(summary.canRematch());
        if (late == u"gmsg.out")
            summary.OnRematchButtonClick();
        else
            summary.OnContinueButtonClick();
    }
    EXPECT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
}

// The connection is lost first, then the whole game. The backend belongs to the evening and
// outlives both, so the match is still there to return to.
TEST(OnlinePlay, FindsItsWayBackToTheTable)
{
    Evening evening;
    const Errand errand{QStringLiteral("draw"), 4, 50, true};
    const auto tilesOnBoard = [](Game& game) {
        int tiles = 0;
        for (const auto& [direction, branch] : game.Table().layout.CurrentState().branches)
            tiles += static_cast<int>(branch.size());
        return tiles;
    };
    {
        // The inner block destroys this game before the next one is made with the same errand.
        Game game(evening, errand);
        ASSERT_TRUE(game.ComesTo(QStringLiteral("Domino"), 1min));
        ASSERT_TRUE(game.PlayUntil([&] { return tilesOnBoard(game) > 6; }, 10min));
        // Counted just before the cut, so a larger number afterwards shows that moves reach the
        // table again.
        const int before = tilesOnBoard(game);
        evening.backend.sockets.Cut({});
        ASSERT_TRUE(game.PlayUntil([&] { return tilesOnBoard(game) > before; }, 2min));
    }
    // Started again, the game leads straight back.
    Game game(evening, errand);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Domino"), 1min));
    // Tiles on the board show that the new game has taken up the state of the match, not just
    // opened its screen.
    ASSERT_TRUE(game.PlayUntil([&] { return tilesOnBoard(game) > 0; }, 1min));
    EXPECT_TRUE(game.ComesTo(QStringLiteral("MatchSummary")));
}

}  // namespace Norvane::App
