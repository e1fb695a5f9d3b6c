// Plays a new player's first quarter of an hour by itself, and saves a picture of each moment worth seeing.

#include "app/Evening.h"
#include "screens/authentication/LoginView.h"
#include "screens/home/BaseGameBoardView.h"
#include "screens/home/HomeView.h"
#include "screens/match/LevelUpAnimation.h"
#include "screens/match/MatchSummaryView.h"
#include "screens/tutorial/TutorialMatchSummaryView.h"
#include "screens/tutorial/TutorialPickerView.h"
#include "support/Camera.h"

#include <QCommandLineParser>
#include <QGuiApplication>

#include <cstdio>

using namespace Norvane;
using namespace std::chrono_literals;

namespace {

// Drives one game from its first second to a training table. Go is the script: its steps wait for
// a named screen, act on that screen's view and take a picture once things have settled. The steps
// build on each other, since LeaveSummary must bring the player back to Home before a board there
// can be used. The first required screen that does not come in time ends the walk with false.
class Stroll {
public:
    Stroll(const App::Phone& phone, const QString& gameMode, const QString& folder)
        : gameMode_(gameMode), game_(evening_, {}, phone), camera_(game_.window, folder)
    {
    }

    /// False when the player did not get there.
    bool Go()
    {
        Pass(300ms);
        camera_.Take(QStringLiteral("start"));
        if (!game_.ComesTo(QStringLiteral("Login"), 1min))
            return false;
        Pass(2s);
        camera_.Take(QStringLiteral("sign-in"));
        game_.ViewOf<UI::Authentication::LoginView>().Choose(QStringLiteral("mobile"));
        if (!Learn())
            return false;
        Pass(3s);
        camera_.Take(QStringLiteral("lobby"));
        return PlayOnline() && LeaveSummary<Games::Match::MatchSummaryView>(QStringLiteral("summary")) &&
               PlayTraining();
    }

private:
    void Pass(Base::Milliseconds time)
    {
        // The condition never holds, so the game plays on for the whole time given.
        game_.PlayUntil([] { return false; }, time);
    }

    /// The first match, which teaches him how to play.
    bool Learn()
    {
        if (!game_.ComesTo(QStringLiteral("TutorialPicker"), 1min))
            return false;
        Pass(2s);
        camera_.Take(QStringLiteral("picker"));
        game_.ViewOf<UI::Tutorial::TutorialPickerView>().OnChosenTutorial(gameMode_);
        if (!game_.ComesTo(QStringLiteral("Tutorial"), 10s))
            return false;
        const auto& guide = game_.ViewOf<UI::Tutorial::TutorialView>().Guide();
        // Titles that do not show within 20 seconds cost a picture, not the walk.
        if (game_.PlayUntil([&guide] { return guide.titles() > 1; }, 20s))
            camera_.Take(QStringLiteral("titles"));
        QString heard;
        const bool hasLearnt = game_.PlayUntil(
            [this, &guide, &heard] {
                // guide belongs to the Tutorial view, so the screen is asked for first and guide
                // is left alone once another screen is up.
                if (game_.Screen() != u"Tutorial")
                    return true;
                // exchange stores the new text and hands back the old one, so a lesson is pictured
                // once however often this is polled. heard changes only while the guide can go on:
                // a text that was there before that still counts as new.
                if (guide.canGoOn() && std::exchange(heard, guide.text()) != guide.text())
                    camera_.Take(QStringLiteral("lesson"));
                return false;
            },
            10min);
        // Leaving Tutorial for any other screen ends the wait, so it still has to be the summary.
        return hasLearnt && game_.Screen() == u"TutorialMatchSummary" &&
               LeaveSummary<UI::Tutorial::TutorialMatchSummaryView>(QStringLiteral("reward"));
    }

    void PlayAtBoard(int index)
    {
        // A board that is not found is passed over in silence; the caller learns of it when the
        // next screen does not come.
        for (auto* board : game_.ViewOf<UI::Home::HomeView>().findChildren<UI::Home::BaseGameBoardView*>()) {
            if (board->Index() != index)
                continue;
            board->Approach();
            Pass(2s);
            board->Play();
            return;
        }
    }

    bool PlayOnline()
    {
        PlayAtBoard(1);
        if (!game_.ComesTo(QStringLiteral("Matchmaking"), 10s))
            return false;
        Pass(2s);
        camera_.Take(QStringLiteral("search"));
        if (!game_.ComesTo(QStringLiteral("Domino"), 1min))
            return false;
        // The pictures of the table and of the round's end are extras with limits of their own.
        // What decides is whether MatchSummary comes.
        if (game_.PlayUntil([this] { return game_.TilesOnBoard() > 6; }, 5min)) {
            Pass(700ms);
            camera_.Take(QStringLiteral("match"));
        }
        if (game_.PlayUntil([this] { return game_.Table().roundEndController.isShown(); }, 10min)) {
            Pass(3s);
            camera_.Take(QStringLiteral("round"));
        }
        return game_.ComesTo(QStringLiteral("MatchSummary"));
    }

    template <class View>
    bool LeaveSummary(const QString& name)
    {
        auto& summary = game_.ViewOf<View>();
        const bool canGoOn = game_.PlayUntil(
            [this, &rewards = static_cast<Games::Match::RewardsView&>(summary)] {
                // Looked up anew at each poll, as the animation may appear late. It is pictured
                // before it is closed, and the wait then goes on for the buttons.
                auto* newLevel = rewards.findChild<Games::Match::LevelUpAnimation*>();
                if (newLevel && newLevel->canContinue()) {
                    camera_.Take(QStringLiteral("new-level"));
                    newLevel->Close();
                }
                return rewards.areButtonsShown();
            },
            30s);
        if (!canGoOn)
            return false;
        Pass(1s);
        camera_.Take(name);
        summary.OnContinueButtonClick();
        return game_.ComesTo(QStringLiteral("Home"), 10s);
    }

    bool PlayTraining()
    {
        Pass(2s);
        PlayAtBoard(0);
        if (!game_.ComesTo(QStringLiteral("SinglePlayerDomino"), 10s) ||
            !game_.PlayUntil([this] { return game_.TilesOnBoard() > 4; }, 5min))
            return false;
        Pass(700ms);
        camera_.Take(QStringLiteral("training"));
        return true;
    }

    QString gameMode_;  ///< that he learns
    // The order counts: game_ is built from evening_, and camera_ from game_.window. Members are
    // built in the order of their declaration and destroyed in reverse.
    App::Evening evening_;
    App::Game game_;
    App::Camera camera_;
};

}  // namespace

int main(int argc, char** argv)
{
    // Qt reads this when it sets up the scene graph, so it must be set before a window exists. The
    // basic loop renders on the main thread.
    qputenv("QSG_RENDER_LOOP", "basic");
    const QGuiApplication application(argc, argv);
    QGuiApplication::setApplicationVersion(QStringLiteral("1.0.0"));
    QCommandLineParser options;
    options.addHelpOption();
    const QCommandLineOption pictures(QStringLiteral("pictures"), QStringLiteral("where they go"),
                                      QStringLiteral("folder"), QStringLiteral("pictures"));
    const QCommandLineOption game(QStringLiteral("game"), QStringLiteral("that he learns: draw, block or all_fives"),
                                  QStringLiteral("mode"), QStringLiteral("draw"));
    const QCommandLineOption language(QStringLiteral("language"), QStringLiteral("en, es, fr, pt or ar"),
                                      QStringLiteral("code"), QStringLiteral("en"));
    const QCommandLineOption size(QStringLiteral("size"), QStringLiteral("of the window"), QStringLiteral("WxH"),
                                  QStringLiteral("540x960"));
    options.addOptions({pictures, game, language, size});
    options.process(application);
    Base::Log::SetTerminalLevel(Base::LogLevel::Error);
    App::Phone phone;
    phone.isSignedIn = false;
    phone.language = options.value(language);
    // 540x960 becomes 540 and 960. A missing or unreadable half becomes 0, since value() then
    // gives an empty string or toInt() fails.
    const QStringList form = options.value(size).split(QLatin1Char('x'));
    phone.size = {form.value(0).toInt(), form.value(1).toInt()};
    const QString folder = QDir(options.value(pictures)).absolutePath();
    const bool hasArrived = Stroll(phone, options.value(game), folder).Go();
    std::printf("%s; pictures are in %s\n", hasArrived ? "a new player has come in and played" : "the way broke off",
                qPrintable(folder));
    return hasArrived ? 0 : 1;
}
