#include "composition/MainScene.h"

#include "game/match/DominoNavigator.h"
#include "game/match/DominoRepository.h"
#include "game/match/MatchmakingNavigator.h"

namespace Norvane::Composition {

UI::Navigation::SceneRoutes MainScene()
{
    UI::Navigation::SceneRoutes scene;
    scene.name = QStringLiteral("MainScene");
    scene.routes = {
        {.path = QStringLiteral("Main")},
        {.path = QStringLiteral("Main/Metagame")},
        {.path = QStringLiteral("Main/Metagame/Home"), .view = QStringLiteral("Doorstep")},
        {.path = QStringLiteral("Main/SinglePlayerGame"), .view = QStringLiteral("SinglePlayerGame")},
        {.path = QStringLiteral("Main/SinglePlayerGame/SinglePlayerDomino"),
         .view = QStringLiteral("SinglePlayerDomino")},
        {.path = QStringLiteral("Main/Game"), .view = QStringLiteral("Game")},
        {.path = QStringLiteral("Main/Game/Matchmaking"), .view = QStringLiteral("Matchmaking")},
        {.path = QStringLiteral("Main/Game/Matchmaking/Domino"), .view = QStringLiteral("Domino")},
        {.path = QStringLiteral("Main/Game/Rematch")},
    };
    scene.install = [](Base::Scope& scope) {
        scope.Bind<Games::Match::DominoNavigator>();
        scope.Bind<Games::Match::MatchmakingNavigator>();
        scope.Bind<Games::Match::DominoRepository>();
    };
    return scene;
}

}  // namespace Norvane::Composition
