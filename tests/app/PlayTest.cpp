// The whole game on its own screens, against the stand-in backend over real sockets.

#include "app/DoorstepView.h"
#include "app/Finger.h"
#include "app/GameStarter.h"
#include "app/GuestStart.h"
#include "base/time/ManualClock.h"
#include "composition/ApplicationInstaller.h"
#include "game/match/LevelUpAnimation.h"
#include "game/match/MatchSummaryView.h"
#include "game/match/RegisterTypes.h"
#include "game/match/TableStage.h"
#include "standin/Backend.h"
#include "ui/core/QmlHost.h"
#include "ui/core/RegisterTypes.h"
#include "ui/navigation/NavigationService.h"
#include "ui/popups/SheetPopup.h"

#include <gtest/gtest.h>

#include <QCoreApplication>
#include <QElapsedTimer>
#include <QQmlEngine>
#include <QQuickWindow>
#include <QTemporaryDir>

namespace Norvane::App {

using namespace std::chrono_literals;

namespace {

/// The backend and a device, on which the game is started and ended. All go by one clock, moved by hand.
struct Evening {
    Evening() : backend({}, clock, std::make_shared<Base::Random>(5))
    {
        UI::RegisterTypes();
        Games::Match::RegisterTypes();
        qmlRegisterType<DoorstepView>("Norvane", 1, 0, "DoorstepView");
        backend.Listen(0);
        qputenv("DOMINOES_BACKEND", backend.Address().toUtf8());
    }

    std::shared_ptr<Base::ManualClock> clock = std::make_shared<Base::ManualClock>();
    QTemporaryDir folder;
    Standin::Backend backend;
};

/// The running game.
struct Game {
    Game(Evening& evening, Errand errand) : clock(evening.clock)
    {
        const QString folder = evening.folder.path();
        Composition::InstallApplication(scope, {clock, {}, folder, folder + QStringLiteral("/key")});
        scope.BindInstance(std::make_shared<Errand>(std::move(errand)));
        scope.Bind<GameStarter>();
        window.resize(540, 960);
        scope.Resolve<UI::QmlHost>()->Root().ShowIn(window);
        window.show();
        Begin(std::make_shared<GuestStart>(scope, QStringLiteral("en")), scope.Resolve<GameStarter>()).Forget();
    }

    static Base::Task<> Begin(std::shared_ptr<GuestStart> start, std::shared_ptr<GameStarter> starter)
    {
        const bool isPlaying = co_await start->Run();
        if (!isPlaying)
            co_await starter->StartErrand();
    }

    QString Screen()
    {
        const auto screen = scope.Resolve<UI::Navigation::NavigationService>()->CurrentViewController();
        return screen && screen->GetView() ? screen->ControllerName() : QString();
    }
    template <class View>
    View& ViewOf()
    {
        return *qobject_cast<View*>(
            scope.Resolve<UI::Navigation::NavigationService>()->CurrentViewController()->GetView());
    }
    Games::Tessellar::Gameplay& Table() { return scope.Resolve<Games::Match::TableStage>()->Table(); }

    /// Plays whatever there is to play until it is so.
    bool PlayUntil(const std::function<bool()>& isSo, Base::Milliseconds limit = 1h)
    {
        const Base::Milliseconds end = clock->Now() + limit;
        Base::Milliseconds nextMove = clock->Now();
        while (clock->Now() < end) {
            // The sockets are real: what is on its way arrives before the clock moves on.
            QElapsedTimer arriving;
            for (arriving.start(); arriving.nsecsElapsed() < 300000;)
                QCoreApplication::processEvents();
            if (isSo())
                return true;
            clock->Advance(50ms);
            if (clock->Now() >= nextMove && Screen().endsWith(u"Domino")) {
                Games::Tessellar::Finger(Table(), random).Act();
                nextMove = clock->Now() + 1s;
            }
        }
        return false;
    }
    bool ComesTo(const QString& screen, Base::Milliseconds limit = 1h)
    {
        return PlayUntil([&] { return Screen() == screen; }, limit);
    }

    std::shared_ptr<Base::ManualClock> clock;
    std::shared_ptr<Base::Random> random = std::make_shared<Base::Random>(3);
    Base::Scope scope;
    QQuickWindow window;
};

int TilesOnBoard(Game& game)
{
    int tiles = 0;
    for (const auto& [direction, branch] : game.Table().layout.CurrentState().branches)
        tiles += static_cast<int>(branch.size());
    return tiles;
}

}  // namespace

TEST(OnlinePlay, LeadsFromTheSearchThroughAMatchAndItsRematchHome)
{
    Evening evening;
    Game game(evening, {QStringLiteral("block"), 2, 50, true});
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Matchmaking"), 1min));
    // The table's own end and the room's word for it come in either order.
    for (const auto& late : {QStringLiteral("gmsg.out"), QStringLiteral("rupd")}) {
        SCOPED_TRACE(late.toStdString());
        evening.backend.trouble.Clear();
        Standin::TroubleRule rule;
        rule.what = late;
        rule.ms = 4000;
        rule.times = 0;
        evening.backend.trouble.Add(rule);
        ASSERT_TRUE(game.ComesTo(QStringLiteral("Domino"), 1min));
        ASSERT_TRUE(game.ComesTo(QStringLiteral("MatchSummary")));
        auto& summary = game.ViewOf<Games::Match::MatchSummaryView>();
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

TEST(OnlinePlay, FindsItsWayBackToTheTable)
{
    Evening evening;
    const Errand errand{QStringLiteral("draw"), 4, 50, true};
    {
        Game game(evening, errand);
        ASSERT_TRUE(game.ComesTo(QStringLiteral("Domino"), 1min));
        ASSERT_TRUE(game.PlayUntil([&] { return TilesOnBoard(game) > 6; }, 10min));
        const int before = TilesOnBoard(game);
        evening.backend.sockets.Cut({});
        ASSERT_TRUE(game.PlayUntil([&] { return TilesOnBoard(game) > before; }, 2min));
    }
    // Started again, the game leads straight back.
    Game game(evening, errand);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Domino"), 1min));
    ASSERT_TRUE(game.PlayUntil([&] { return TilesOnBoard(game) > 0; }, 1min));
    EXPECT_TRUE(game.ComesTo(QStringLiteral("MatchSummary")));
}

TEST(Training, GoesOnWhereItWasLeft)
{
    Evening evening;
    const Errand errand{QStringLiteral("all_fives"), 2, 50, false};
    QString lead;
    {
        Game game(evening, errand);
        ASSERT_TRUE(game.ComesTo(QStringLiteral("SinglePlayerDomino"), 1min));
        ASSERT_TRUE(game.PlayUntil([&] { return TilesOnBoard(game) > 4; }, 10min));
        lead = game.Table().layout.CurrentState().lead;
    }
    Game game(evening, errand);
    const auto question = [&game] {
        return game.scope.Resolve<UI::QmlHost>()->Root().findChild<UI::Popups::SheetPopup*>();
    };
    ASSERT_TRUE(game.PlayUntil([&] { return question() != nullptr; }, 1min));
    question()->ClickButton(1);
    ASSERT_TRUE(game.PlayUntil([&] { return TilesOnBoard(game) > 4; }, 10s));
    EXPECT_EQ(game.Table().layout.CurrentState().lead, lead);
    ASSERT_TRUE(game.PlayUntil([&] { return game.Table().endings.canContinue(); }));
    game.scope.Resolve<Games::Match::TableStage>()->View().Continue();
    EXPECT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
}

}  // namespace Norvane::App
