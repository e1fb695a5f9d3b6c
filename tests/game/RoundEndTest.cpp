/*
 * Drives a scripted table through the end of a round and checks what it leaves behind. A ROUND_END
 * message goes in through ScriptedTable, and the manual clock then runs until the closing scene is
 * over. The first test looks at the final state for each mode, table size and outcome; the second
 * samples the scene while it runs.
 */
#include "game/BoardFaults.h"
#include "game/ScriptedTable.h"

#include <gtest/gtest.h>

namespace Norvane::Games::Tessellar {

using namespace Domain::Domino;

TEST(RoundEnd, LeavesTheServersScoreAndACleanTable)
{
    const QString us = QStringLiteral("us"), them = QStringLiteral("them"), nobody;
    struct Case {
        const char* what;
        bool isBlocked;
        QString winner;
    };
    for (const char* mode : {"draw", "block", "all_fives"})
        for (const int players : {2, 4})
            for (const Case& one : {Case{"won", false, us}, Case{"lost", false, them}, Case{"blocked", true, us},
                                    Case{"blocked and lost", true, them}, Case{"a draw", true, nobody}}) {
                ScriptedTable t(QString::fromLatin1(mode), players, {QStringLiteral("61"), QStringLiteral("20")});
                t.table->gameUI.SetScores(3, 4);  // whatever was counted on the way
                RoundEndData end;
                end.areAllPlayersBlocked = one.isBlocked;
                for (const PlayerSeat* seat : t.table->seats.PlayerSeats())
                    end.playerTiles[seat->data.id] = {QStringLiteral("61"), QStringLiteral("20")};
                // The totals add 20 points to the earlier 10 and 15, so a win ends at 30 for us or
                // 35 for them, while the loser keeps its number. The bar shows 3 and 4 beforehand,
                // so outside a draw an old score cannot pass for the new one.
                end.roundEndScore = {one.winner,
                                     20,
                                     {{us, 10}, {them, 15}},
                                     {{us, 20}, {them, 20}},
                                     {{us, one.winner == us ? 30 : 10}, {them, one.winner == them ? 35 : 15}}};
                t.Tell(ServerMessageType::ROUND_END, end);
                t.Tell(ServerMessageType::ROUND_INIT, RoundInitData());
                // ROUND_INIT is the last message sent, and it may start only when the scene of
                // ROUND_END is done, so its id marks the end of that scene.
                const auto isOver = [&] { return t.table->messages.LastStarted() == t.lastId; };
                EXPECT_FALSE(isOver()) << "nobody would see it";
                EXPECT_TRUE(t.clock->AdvanceUntil(isOver, std::chrono::seconds(15)))
                    << mode << " " << players << ": " << one.what;
                const bool isDraw = one.winner.isNull();  // nobody has earned anything then
                EXPECT_EQ(t.table->gameUI.topbar.usScore(), isDraw ? 3 : end.roundEndScore.totalScore[us]) << one.what;
                EXPECT_EQ(t.table->gameUI.topbar.themScore(), isDraw ? 4 : end.roundEndScore.totalScore[them])
                    << one.what;
                // All 28 tiles of a double-six set are back in the pool; no DEAL has followed that
                // could take some out again.
                EXPECT_EQ(t.table->tilesPool->FreeTiles(), 28u) << one.what;
                EXPECT_FALSE(t.table->roundEndController.isShown()) << one.what;
            }
}

/// Nobody understands a blocked round who has not seen both totals side by side.
TEST(RoundEnd, LetsTheTeamsTotalsBeCompared)
{
    const QString us = QStringLiteral("us"), them = QStringLiteral("them");
    ScriptedTable t(QStringLiteral("block"), 2, {QStringLiteral("61"), QStringLiteral("20")});
    RoundEndData end;
    end.areAllPlayersBlocked = true;
    end.playerTiles[t.info.teams[1][0]] = {QStringLiteral("10"), QStringLiteral("00")};
    end.roundEndScore = {them, 9, {{us, 0}, {them, 0}}, {{us, 9}, {them, 1}}, {{us, 0}, {them, 9}}};
    t.Tell(ServerMessageType::ROUND_END, end);
    // A hidden badge counts as 0, so it cannot be mistaken for the expected 9 or 1.
    const auto score = [&](const char* team) {
        const auto* badge = t.table->roundEndController.property(team).value<RoundEndScore*>();
        return badge->isShown() ? badge->score() : 0;
    };
    // Our 61 and 20 make 7 + 2 = 9, the others' 10 and 00 make 1. The scene is sampled every 100
    // ms for 15 s, so 12 hits stand for about 1.2 s with both totals in view.
    int seen = 0;
    for (int i = 0; i < 150; ++i, t.Pass(100))
        seen += score("usScore") == 9 && score("themScore") == 1;
    EXPECT_GE(seen, 12);
}

}  // namespace Norvane::Games::Tessellar
