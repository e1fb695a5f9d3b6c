// Plays a new player's first quarter of an hour by itself, and saves a picture of each moment worth seeing.

#include "app/Evening.h"
#include "screens/authentication/LoginView.h"
#include "screens/home/BaseGameBoardView.h"
#include "screens/home/HomeView.h"
#include "screens/match/LevelUpAnimation.h"
#include "screens/match/MatchSummaryView.h"
#include "support/Camera.h"

#include <QCommandLineParser>
#include <QGuiApplication>

#include <cstdio>

using namespace Norvane;
using namespace std::chrono_literals;

namespace {

class Stroll {
public:
    Stroll(const App::Phone& phone, const QString& folder) : game_(evening_, {}, phone), camera_(game_.window, folder)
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
        if (!game_.ComesTo(QStringLiteral("Home"), 1min))
            return false;
        Pass(3s);
        camera_.Take(QStringLiteral("lobby"));
        return PlayOnline() && ComeHome() && PlayTraining();
    }

private:
    void Pass(Base::Milliseconds time)
    {
        game_.PlayUntil([] { return false; }, time);
    }

    void PlayAtBoard(int index)
    {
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

    bool ComeHome()
    {
        auto& summary = game_.ViewOf<Games::Match::MatchSummaryView>();
        const bool canGoOn = game_.PlayUntil(
            [this, &summary] {
                auto* newLevel = summary.findChild<Games::Match::LevelUpAnimation*>();
                if (newLevel && newLevel->canContinue()) {
                    camera_.Take(QStringLiteral("new-level"));
                    newLevel->Close();
                }
                return summary.areButtonsShown();
            },
            30s);
        if (!canGoOn)
            return false;
        Pass(1s);
        camera_.Take(QStringLiteral("summary"));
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

    App::Evening evening_;
    App::Game game_;
    App::Camera camera_;
};

}  // namespace

int main(int argc, char** argv)
{
    qputenv("QSG_RENDER_LOOP", "basic");
    const QGuiApplication application(argc, argv);
    QGuiApplication::setApplicationVersion(QStringLiteral("1.0.0"));
    QCommandLineParser options;
    options.addHelpOption();
    const QCommandLineOption pictures(QStringLiteral("pictures"), QStringLiteral("where they go"),
                                      QStringLiteral("folder"), QStringLiteral("pictures"));
    options.addOption(pictures);
    options.process(application);
    Base::Log::SetTerminalLevel(Base::LogLevel::Error);
    App::Phone phone;
    phone.isSignedIn = false;
    const QString folder = QDir(options.value(pictures)).absolutePath();
    const bool hasArrived = Stroll(phone, folder).Go();
    std::printf("%s; pictures are in %s\n", hasArrived ? "a new player has come in and played" : "the way broke off",
                qPrintable(folder));
    return hasArrived ? 0 : 1;
}
