// The back key and the settings at the table, in the whole game.

#include "app/LobbyEvening.h"
#include "domain/persistentdata/MainSettingsPersistentRepository.h"
#include "game/social/PhrasesAndEmojisView.h"
#include "screens/bonuses/StampCardStorePopupView.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/settings/SensesView.h"
#include "screens/store/StoreView.h"
#include "ui/popups/XpBoosterActivatedPopup.h"

#include <gtest/gtest.h>

namespace Norvane::App {

namespace {

/// In the questions about leaving, "yes" stands first.
void SayYes(Game& game)
{
    // The sheet may come a little after the key, so it gets a second to appear.
    ASSERT_TRUE(game.PlayUntil([&] { return game.Sheet() != nullptr; }, 1s));
    game.Sheet()->ClickButton(0);
}

}  // namespace

// Follows the back key from an online table to the lobby and out of the game. At both places the
// key only asks, and it takes a yes to leave; a second press at the table withdraws the question.
TEST(Back, AsksAtAnOnlineTableAndLeadsHomeAndOut)
{
    Evening evening;
    Game game(evening, Errand{QStringLiteral("draw"), 2, 50, true});
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Domino"), 1min));
    game.PressEscape();
    // The condition never holds, so this simply lets a second of the game pass.
    game.PlayUntil([] { return false; }, 1s);
    ASSERT_TRUE(game.Sheet());
    game.PressEscape();  // takes the question back
    game.PlayUntil([] { return false; }, 2s);
    EXPECT_FALSE(game.Sheet());
    EXPECT_EQ(game.Screen(), u"Domino");

    game.PressEscape();
    SayYes(game);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 5s));
    // Leaving has to reach the server as well: its room must be gone within a minute.
    EXPECT_TRUE(game.PlayUntil([&] { return evening.backend.rooms.Count() == 0; }, 1min));

    bool hasQuit = false;
    const auto quitting =
        game.Get<UI::Navigation::NavigationService>()->OnQuit().SafeSubscribe([&hasQuit] { hasQuit = true; });
    game.PlayUntil([] { return false; }, 2s);
    game.PressEscape();
    // The key alone must not quit; only the yes below does.
    EXPECT_FALSE(hasQuit);
    SayYes(game);
    EXPECT_TRUE(game.PlayUntil([&] { return hasQuit; }, 1s));
}

// One game goes through both screens in turn: the first pass leaves during the search, the second
// plays its match to the summary. Neither may ask, and each time the room on the server must be
// gone.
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
        // Sends him off again for the next pass; after the last one it leads to the table that is
        // checked below the loop.
        game.errand = {QStringLiteral("block"), 2, 50, true};
    }
    EXPECT_TRUE(game.ComesTo(QStringLiteral("Domino"), 1min));
}

// Leaves a training match in the middle and asks for the same kind again. The game has to come
// back with a question, whose second button goes on with the match.
TEST(Back, KeepsATrainingMatch)
{
    Evening evening;
    Game game(evening, Errand{QStringLiteral("block"), 2, 100, false});
    ASSERT_TRUE(game.ComesTo(QStringLiteral("SinglePlayerDomino"), 1min));
    // Some tiles have to lie there first, so that there is a match worth keeping.
    ASSERT_TRUE(game.PlayUntil([&] { return game.TilesOnBoard() > 3; }, 5min));
    game.PressEscape();
    SayYes(game);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 5s));
    game.PlayUntil([] { return false; }, 1s);

    game.errand = {QStringLiteral("block"), 2, 100, false};
    ASSERT_TRUE(game.ComesTo(QStringLiteral("SinglePlayerDomino"), 5s));
    // No key was pressed this time: the question has to come by itself.
    ASSERT_TRUE(game.PlayUntil([&] { return game.Sheet() != nullptr; }, 1s));
    game.Sheet()->ClickButton(1);
    // The bots have played on to the player's turn, perhaps into the next round.
    EXPECT_TRUE(game.PlayUntil([&] { return game.TilesOnBoard() > 0; }, 30s));
}

// Each press takes away just one layer: first the tutorial, then the enlarged card, then the
// store. At the table an open panel of phrases goes before any question about leaving.
TEST(Back, ClosesFirstWhatCoversTheScreen)
{
    LobbyEvening evening;
    ASSERT_TRUE(evening.Open<UI::Store::StoreView>(UI::Lobby::Places::store, Domain::Store::StorePayload()));
    auto* card = evening.Find<UI::Bonuses::StampCardStorePopupView>();
    ASSERT_TRUE(card && card->isTutorialShown());
    // Enlarged while the tutorial is still shown, so that the next press has two things to close
    // and must choose the tutorial.
    card->Maximize();
    evening.game.PressEscape();
    EXPECT_FALSE(card->isTutorialShown());
    EXPECT_TRUE(card->isMaximized());
    evening.game.PressEscape();
    EXPECT_FALSE(card->isMaximized());
    const auto navigation = evening.game.Get<UI::Navigation::NavigationService>();
    EXPECT_TRUE(navigation->IsModalActive(QStringLiteral("Store")));
    evening.game.PressEscape();
    evening.Wait(1s);
    EXPECT_FALSE(navigation->CurrentModalController());

    evening.game.errand = {QStringLiteral("draw"), 2, 50, true};
    ASSERT_TRUE(evening.game.ComesTo(QStringLiteral("Domino"), 1min));
    evening.Wait(5s);
    auto* phrases = evening.Find<Games::Tessellar::PhrasesAndEmojisView>();
    ASSERT_TRUE(phrases);
    phrases->Show();
    evening.game.PressEscape();
    EXPECT_FALSE(phrases->isOpen());
    EXPECT_FALSE(evening.game.Sheet()) << "he is not asked whether he wants to leave";
}

// Presses the key twice over a question that lies on the settings. The first press counts as a no;
// the second, while the sheet is leaving, must neither answer again nor close the settings below.
TEST(Back, MeansNoToAQuestionAndMovesNothingElse)
{
    using namespace Domain::Services::NotificationService;
    LobbyEvening evening;
    const auto notifications = evening.game.Get<INotificationService>();
    ASSERT_TRUE(evening.Open<UI::Navigation::View>(UI::Lobby::Places::mainSettings));
    // A no adds 1 and a yes adds 10, so the sum of 1 expected below means exactly one no: two
    // would make 2, and a yes at least 10.
    int answers = 0;
    Confirmation question;
    question.type = ConfirmationType::DeleteChat;
    question.onRejected = [&answers] {
        ++answers;
        return Base::CompletedTask();
    };
    question.onAccepted = [&answers] {
        answers += 10;
        return Base::CompletedTask();
    };
    notifications->ShowConfirmation(question);
    evening.Wait(1s);
    evening.game.PressEscape();
    // Short enough for the second press to fall into the movement of the sheet.
    evening.Wait(150ms);
    evening.game.PressEscape();  // while it rolls up
    evening.Wait(1s);
    EXPECT_FALSE(evening.game.Sheet());
    EXPECT_EQ(answers, 1);
    const auto navigation = evening.game.Get<UI::Navigation::NavigationService>();
    EXPECT_TRUE(navigation->CurrentModalController());

    notifications->ShowXpBoosterActivatedPopup({});
    evening.Wait(1s);
    evening.game.PressEscape();
    evening.Wait(1s);
    EXPECT_FALSE(evening.Find<UI::Popups::XpBoosterActivatedPopup>());
    // The press was used up by the popup, so the settings are still open.
    EXPECT_TRUE(navigation->CurrentModalController());
}

// Switches the sound off in the settings at the table and then reads the list of played sounds.
// Both games share one evening, and the first has ended before the second starts, so the second
// can know of the silence only from what was kept.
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
        // What was heard before the switch does not count.
        game.sounds->played.clear();
        // Waits until at least two tiles lie on the board, so that the silence is measured during
        // play.
        EXPECT_TRUE(game.PlayUntil([&] { return game.TilesOnBoard() > 1; }, 5min));
        EXPECT_EQ(game.sounds->played, QStringList());
        // With the settings open the key closes only them and leaves the player at his table.
        game.PressEscape();
        EXPECT_FALSE(navigation->CurrentModalController());
        EXPECT_EQ(game.Screen(), u"SinglePlayerDomino");
    }
    Game game(evening, errand);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("SinglePlayerDomino"), 1min));
    // Ten seconds of play in the new game, in which the switch is not touched again.
    game.PlayUntil([] { return false; }, 10s);
    EXPECT_EQ(game.sounds->played, QStringList());
}

}  // namespace Norvane::App
