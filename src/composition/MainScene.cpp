/*
 * Describes the main scene as data: a tree of routes with their views and back behaviour, and a
 * function that binds the scene's own services. Paths build the tree, each child extending its
 * parent's path by one part. Interceptors and services are given as functions that work on a scope
 * passed in later, so building the description creates none of them.
 */
#include "composition/MainScene.h"

#include "application/gifts/HttpGiftsRepository.h"
#include "domain/gifts/GiftsUseCase.h"
#include "game/match/DominoNavigator.h"
#include "game/match/DominoRepository.h"
#include "game/match/MatchSummaryNavigator.h"
#include "game/match/MatchmakingNavigator.h"
#include "ui/navigation/interceptors/CancelDuelMatchmakingInterceptor.h"
#include "ui/navigation/interceptors/CancelMatchmakingInterceptor.h"
#include "ui/navigation/interceptors/LeaveGameConfirmationInterceptor.h"
#include "ui/navigation/interceptors/LeaveSinglePlayerGameConfirmationInterceptor.h"
#include "ui/navigation/interceptors/LeaveSummaryInterceptor.h"
#include "ui/navigation/interceptors/QuitAppConfirmationInterceptor.h"

namespace Norvane::Composition {

namespace {

using namespace UI::Navigation;

// Gives each interceptor class a plain function that a route can store. The interceptor is made
// from the scope it is called with, which supplies what its constructor needs.
template <class Interceptor>
std::shared_ptr<GoBackInterceptor> Back(Base::Scope& scope)
{
    return scope.Instantiate<Interceptor>();
}

}  // namespace

SceneRoutes MainScene()
{
    // A goBackPath carries the scene's name in front, unlike the paths of the routes below, which
    // are relative to the scene.
    const QString home = QStringLiteral("MainScene:Main/Metagame/Home");
    SceneRoutes scene;
    scene.name = QStringLiteral("MainScene");
    // Each parent stands before its children; keep that order when adding a route. Main,
    // Main/Metagame and Main/Game/Rematch have no view. The routes for Game and SinglePlayerGame
    // lie directly under Main, and so name home as the place to go back to. Domino and
    // MatchSummary appear twice, under Matchmaking and under DuelMatchmaking: the views are the
    // same, but the paths differ, so each way into a match keeps its own branch. A modal route is
    // marked by hand here, as its path holds no sign for it.
    scene.routes = {
        {.path = QStringLiteral("Main")},
        {.path = QStringLiteral("Main/Metagame")},
        {.path = QStringLiteral("Main/Metagame/Home"),
         .view = QStringLiteral("Doorstep"),
         .interceptor = Back<QuitAppConfirmationInterceptor>},
        {.path = QStringLiteral("Main/SinglePlayerGame"),
         .view = QStringLiteral("SinglePlayerGame"),
         .goBackPath = home},
        {.path = QStringLiteral("Main/SinglePlayerGame/SinglePlayerDomino"),
         .view = QStringLiteral("SinglePlayerDomino"),
         .interceptor = Back<LeaveSinglePlayerGameConfirmationInterceptor>},
        {.path = QStringLiteral("Main/Game"), .view = QStringLiteral("Game"), .goBackPath = home},
        {.path = QStringLiteral("Main/Game/Matchmaking"),
         .view = QStringLiteral("Matchmaking"),
         .interceptor = Back<CancelMatchmakingInterceptor>},
        {.path = QStringLiteral("Main/Game/Matchmaking/Domino"),
         .view = QStringLiteral("Domino"),
         .interceptor = Back<LeaveGameConfirmationInterceptor>},
        {.path = QStringLiteral("Main/Game/Matchmaking/Domino/MatchSummary"),
         .view = QStringLiteral("MatchSummary"),
         .interceptor = Back<LeaveSummaryInterceptor>},
        {.path = QStringLiteral("Main/Game/DuelMatchmaking"),
         .view = QStringLiteral("DuelMatchmaking"),
         .interceptor = Back<CancelDuelMatchmakingInterceptor>},
        {.path = QStringLiteral("Main/Game/DuelMatchmaking/Domino"),
         .view = QStringLiteral("Domino"),
         .interceptor = Back<LeaveGameConfirmationInterceptor>},
        {.path = QStringLiteral("Main/Game/DuelMatchmaking/Domino/MatchSummary"),
         .view = QStringLiteral("MatchSummary"),
         .interceptor = Back<LeaveSummaryInterceptor>},
        {.path = QStringLiteral("Main/Game/Rematch"), .interceptor = Back<LeaveGameConfirmationInterceptor>},
        {.path = QStringLiteral("InGameSettings"), .view = QStringLiteral("SettingsScrollPopup"), .isModal = true},
    };
    // Captures nothing and binds into whatever scope it is given, so it can serve each new scope
    // of the scene.
    scene.install = [](Base::Scope& scope) {
        scope.Bind<Games::Match::DominoNavigator>();
        scope.Bind<Games::Match::MatchmakingNavigator>();
        scope.Bind<Games::Match::MatchSummaryNavigator>();
        scope.Bind<Games::Match::DominoRepository>();
        // Bound under the interface, so code asking for IGiftsRepository does not depend on the
        // HTTP class.
        scope.BindTo<Domain::Gifts::IGiftsRepository, Application::Gifts::HttpGiftsRepository>();
        scope.Bind<Domain::Gifts::GiftsUseCase>();
    };
    return scene;
}

}  // namespace Norvane::Composition
