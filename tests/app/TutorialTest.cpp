// A new player learns the game: from the picker over the guided match to its reward.

#include "app/Evening.h"
#include "screens/match/LevelUpAnimation.h"
#include "screens/tutorial/TutorialMatchSummaryView.h"
#include "screens/tutorial/TutorialPickerView.h"

#include <gtest/gtest.h>

namespace Norvane::App {
namespace {

using UI::Tutorial::TutorialMatchSummaryView;
using UI::Tutorial::TutorialPickerView;

const Phone newPlayers{.isNew = true};

// Keeps the evening apart from the games, so that a test can end one game and begin another with
// the same accounts behind it.
struct Lesson : testing::Test {
    Standin::Account& Player(Game& game)
    {
        // The result of Find is used without a check, so a user who has an account must be signed
        // in. The tests wait for a first screen before they ask.
        return *evening.backend.accounts.Find(game.Get<Domain::Users::ICurrentUserDataRepository>()->UserId());
    }
    /// Until the trouble is over.
    void LoseWins()
    {
        Standin::TroubleRule rule;
        rule.what = QStringLiteral("POST /tutorials/complete*");
        rule.kind = Standin::TroubleRule::Kind::Refuse;
        rule.status = 503;
        // With 0 the refusals are not counted out: they last until a test calls trouble.Clear().
        rule.times = 0;
        evening.backend.trouble.Add(rule);
    }
    static bool HasLearnt(const Standin::Account& player) { return !player.completedTutorials.empty(); }

    static bool IsRewarded(Game& game)
    {
        const auto& summary = game.ViewOf<TutorialMatchSummaryView>();
        // The coins are read only after the profile is shown or 5s have passed. The result of the
        // wait is dropped, so a summary without a profile is still judged by its text, where empty
        // means no reward.
        game.PlayUntil([&summary] { return summary.isProfileShown(); }, 5s);
        return !summary.coinsReward().isEmpty();
    }
    static bool GoOnFromSummary(Game& game)
    {
        auto& summary = game.ViewOf<TutorialMatchSummaryView>();
        const bool canGoOn = game.PlayUntil(
            [&summary] {
                // The condition does work too: a level-up animation may appear at some point
                // during the wait, and it is closed here once it can continue. Without one,
                // findChild gives null and only the buttons count.
                auto* newLevel = summary.findChild<Games::Match::LevelUpAnimation*>();
                if (newLevel && newLevel->canContinue())
                    newLevel->Close();
                return summary.areButtonsShown();
            },
            30s);
        // Clicked even when the wait ran out, but then canGoOn is false and the method returns
        // without waiting for Home.
        summary.OnContinueButtonClick();
        return canGoOn && game.ComesTo(QStringLiteral("Home"), 10s);
    }

    Evening evening;
};

TEST_F(Lesson, EndsInTheLobbyAndRewardsTheFirst)
{
    // Created before the game, so that errors during its start are counted as well.
    const Base::LogCapture log;
    Game game(evening, {}, newPlayers);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("TutorialPicker"), 1min));
    const Standin::Account& player = Player(game);
    const int chips = player.wallet.chips;
    // The block lesson comes three times in a row, so repeating one already learnt must also lead
    // to a summary and back home.
    for (const char* mode : {"all_fives", "draw", "block", "block", "block"}) {
        SCOPED_TRACE(mode);
        const QString gameMode = QString::fromLatin1(mode);
        // Read before the lesson starts, since the picker offers no reward afterwards. It is
        // compared with what the summary shows, so from the second round on both must be false.
        const bool isFirst = game.ViewOf<TutorialPickerView>().hasReward();
        game.ViewOf<TutorialPickerView>().OnChosenTutorial(gameMode);
        ASSERT_TRUE(game.ComesTo(QStringLiteral("TutorialMatchSummary"), 10min));
        EXPECT_TRUE(HasLearnt(player));
        // Compared with the chips before the first lesson, not with those of the round before, so
        // later rounds need not add any.
        EXPECT_GT(player.wallet.chips, chips);
        EXPECT_EQ(IsRewarded(game), isFirst);
        ASSERT_TRUE(GoOnFromSummary(game));
        EXPECT_EQ(game.Get<Domain::PersistentData::HomePersistentRepository>()->Data().GameMode.Value(), gameMode);
        game.Navigation().GoTo(UI::Lobby::Places::tutorialPicker).Forget();
        ASSERT_TRUE(game.ComesTo(QStringLiteral("TutorialPicker"), 10s));
        EXPECT_FALSE(game.ViewOf<TutorialPickerView>().hasReward());
    }
    EXPECT_EQ(log.Count(Base::LogLevel::Error), 0) << log.Text().toStdString();
}

TEST_F(Lesson, IsRewardedLaterWhenTheServerDidNotAnswer)
{
    int chips = 0;
    {
        // The block ends the first game before the second one starts, while the evening and its
        // accounts live on.
        Game game(evening, {}, newPlayers);
        ASSERT_TRUE(game.ComesTo(QStringLiteral("TutorialPicker"), 1min));
        chips = Player(game).wallet.chips;
        LoseWins();
        game.ViewOf<TutorialPickerView>().OnChosenTutorial(QStringLiteral("draw"));
        ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 10min)) << "there is no reward to show";
        EXPECT_FALSE(HasLearnt(Player(game)));
    }
    evening.backend.trouble.Clear();
    // The same options led to the picker before; now that a win is waiting, they must lead to
    // Home.
    Game game(evening, {}, newPlayers);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min)) << "he has won, and need not learn again";
    // The chips were noted before the lesson, so more of them means that the reward has arrived
    // without another lesson.
    EXPECT_TRUE(game.PlayUntil([&] { return Player(game).wallet.chips > chips; }, 10s));
    EXPECT_TRUE(HasLearnt(Player(game)));
}

// The first win is refused and the second lesson begins while the server still refuses. Only then
// is the trouble cleared, so the earlier win can be accepted while the second lesson runs, and
// that lesson must still end with a summary that shows a reward.
TEST_F(Lesson, EndsWellWhenAnEarlierOneIsRewardedMeanwhile)
{
    Game game(evening, {}, newPlayers);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("TutorialPicker"), 1min));
    LoseWins();
    game.ViewOf<TutorialPickerView>().OnChosenTutorial(QStringLiteral("draw"));
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 10min));
    game.Navigation().GoTo(UI::Lobby::Places::tutorialPicker).Forget();
    ASSERT_TRUE(game.ComesTo(QStringLiteral("TutorialPicker"), 10s));
    game.ViewOf<TutorialPickerView>().OnChosenTutorial(QStringLiteral("draw"));
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Tutorial"), 10s));
    evening.backend.trouble.Clear();
    ASSERT_TRUE(game.ComesTo(QStringLiteral("TutorialMatchSummary"), 10min));
    EXPECT_TRUE(IsRewarded(game));
}

TEST_F(Lesson, CanBeLeftAfterAQuestion)
{
    Game game(evening, {}, newPlayers);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("TutorialPicker"), 1min));
    game.ViewOf<TutorialPickerView>().OnChosenTutorial(QStringLiteral("block"));
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Tutorial"), 10s));
    // More than two tiles on the board make sure that the match is under way before it is left.
    ASSERT_TRUE(game.PlayUntil([&] { return game.TilesOnBoard() > 2; }, 1min));
    // Answer 0 keeps the player in the lesson, which the check at the start of the second round
    // confirms; answer 1 leaves it.
    for (int answer : {0, 1}) {
        EXPECT_FALSE(HasLearnt(Player(game))) << "nothing but a yes counts";
        game.PressEscape();
        ASSERT_TRUE(game.PlayUntil([&] { return game.Sheet() != nullptr; }, 5s));
        game.Sheet()->ClickButton(answer);
        // The old sheet must be gone before the next Escape, or the second round would take it for
        // the new question.
        game.PlayUntil([&] { return game.Sheet() == nullptr; }, 5s);
    }
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 10s));
    // Leaving with a yes counts as having learnt, though the match was not played to its end.
    EXPECT_TRUE(game.PlayUntil([&] { return HasLearnt(Player(game)); }, 10s));
}

}  // namespace
}  // namespace Norvane::App
