// The back key and the settings at the table, in the whole game.

#include "app/Evening.h"
#include "domain/persistentdata/MainSettingsPersistentRepository.h"
#include "screens/settings/SensesView.h"

#include <gtest/gtest.h>

namespace Norvane::App {

namespace {

/// In the questions about leaving, "yes" stands first.
void SayYes(Game& game)
{
    ASSERT_TRUE(game.PlayUntil([&] { return game.Sheet() != nullptr; }, 1s));
    game.Sheet()->ClickButton(0);
}

}  // namespace

TEST(Back, AsksAtAnOnlineTableAndLeadsHomeAndOut)
{
    Evening evening;
    Game game(evening, Errand{QStringLiteral("draw"), 2, 50, true});
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Domino"), 1min));
    game.PressEscape();
    game.PlayUntil([] { return false; }, 1s);
    ASSERT_TRUE(game.Sheet());
    game.PressEscape();  // takes the question back
    game.PlayUntil([] { return false; }, 2s);
    EXPECT_FALSE(game.Sheet());
    EXPECT_EQ(game.Screen(), u"Domino");

    game.PressEscape();
    SayYes(game);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 5s));
    EXPECT_TRUE(game.PlayUntil([&] { return evening.backend.rooms.Count() == 0; }, 1min));

    bool hasQuit = false;
    const auto quitting =
        game.Get<UI::Navigation::NavigationService>()->OnQuit().SafeSubscribe([&hasQuit] { hasQuit = true; });
    game.PlayUntil([] { return false; }, 2s);
    game.PressEscape();
    EXPECT_FALSE(hasQuit);
    SayYes(game);
    EXPECT_TRUE(game.PlayUntil([&] { return hasQuit; }, 1s));
}

TEST(Back, LeavesTheSearchAndTheSummaryUnasked)
{
    Evening evening;
    Game game(evening, Errand{QStringLiteral("block"), 2, 50, true});
    for (const QString& screen : {QStringLiteral("Matchmaking"), QStringLiteral("MatchSummary")}) {
        SCOPED_TRACE(screen.toStdString());
        ASSERT_TRUE(game.ComesTo(screen));
        game.PlayUntil([] { return false; }, 500ms);
        game.PressEscape();
        ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 5s));
        EXPECT_TRUE(game.PlayUntil([&] { return evening.backend.rooms.Count() == 0; }, 1min));
        game.errand = {QStringLiteral("block"), 2, 50, true};
    }
    EXPECT_TRUE(game.ComesTo(QStringLiteral("Domino"), 1min));
}

TEST(Back, KeepsATrainingMatch)
{
    Evening evening;
    Game game(evening, Errand{QStringLiteral("block"), 2, 100, false});
    ASSERT_TRUE(game.ComesTo(QStringLiteral("SinglePlayerDomino"), 1min));
    ASSERT_TRUE(game.PlayUntil([&] { return game.TilesOnBoard() > 3; }, 5min));
    game.PressEscape();
    SayYes(game);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 5s));
    game.PlayUntil([] { return false; }, 1s);

    game.errand = {QStringLiteral("block"), 2, 100, false};
    ASSERT_TRUE(game.ComesTo(QStringLiteral("SinglePlayerDomino"), 5s));
    ASSERT_TRUE(game.PlayUntil([&] { return game.Sheet() != nullptr; }, 1s));
    game.Sheet()->ClickButton(1);
    // The bots have played on to the player's turn, perhaps into the next round.
    EXPECT_TRUE(game.PlayUntil([&] { return game.TilesOnBoard() > 0; }, 30s));
}

TEST(InGameSettings, HoldAtOnceAndAfterTheNextStart)
{
    Evening evening;
    const Errand errand{QStringLiteral("block"), 2, 100, false};
    {
        Game game(evening, errand);
        ASSERT_TRUE(game.ComesTo(QStringLiteral("SinglePlayerDomino"), 1min));
        const auto navigation = game.Get<UI::Navigation::NavigationService>();
        navigation->NavigateTo(QStringLiteral("*#InGameSettings")).Forget();
        game.PlayUntil([] { return false; }, 1s);
        auto& sound =
            *navigation->CurrentModalController()->GetView()->findChild<UI::Settings::SensesView*>()->soundToggle();
        EXPECT_TRUE(sound.isChecked());
        sound.Click();
        game.sounds->played.clear();
        EXPECT_TRUE(game.PlayUntil([&] { return game.TilesOnBoard() > 1; }, 5min));
        EXPECT_EQ(game.sounds->played, QStringList());
        game.PressEscape();
        EXPECT_FALSE(navigation->CurrentModalController());
        EXPECT_EQ(game.Screen(), u"SinglePlayerDomino");
    }
    Game game(evening, errand);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("SinglePlayerDomino"), 1min));
    game.PlayUntil([] { return false; }, 10s);
    EXPECT_EQ(game.sounds->played, QStringList());
}

}  // namespace Norvane::App
