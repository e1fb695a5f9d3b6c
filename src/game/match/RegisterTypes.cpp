/*
 * Makes the match views and animations available to QML as elements of the module "Norvane" 1.0,
 * after the registrations of the Tessellar namespace.
 */
#include "game/match/RegisterTypes.h"

#include "game/match/DominoView.h"
#include "game/match/DuelMatchmakingAnimation.h"
#include "game/match/DuelMatchmakingView.h"
#include "game/match/GameView.h"
#include "game/match/LevelUpAnimation.h"
#include "game/match/MatchSummaryView.h"
#include "game/match/MatchmakingAnimation.h"
#include "game/match/MatchmakingView.h"
#include "game/match/SinglePlayerDominoView.h"
#include "game/match/SinglePlayerGameView.h"
#include "game/view/RegisterTypes.h"

#include <QQmlEngine>

namespace Norvane::Games::Match {

// Must run before QML that uses these elements is loaded, since an unregistered name fails to
// resolve there. The last argument of each call is the name that QML files write, so changing it
// breaks them even though the C++ still compiles. qmlRegisterType also needs each class to be
// default-constructible.
void RegisterTypes()
{
    Tessellar::RegisterTypes();
    qmlRegisterType<DominoView>("Norvane", 1, 0, "DominoView");
    qmlRegisterType<DuelMatchmakingAnimation>("Norvane", 1, 0, "DuelMatchmakingAnimation");
    qmlRegisterType<DuelMatchmakingView>("Norvane", 1, 0, "DuelMatchmakingView");
    qmlRegisterType<GameView>("Norvane", 1, 0, "GameView");
    qmlRegisterType<LevelUpAnimation>("Norvane", 1, 0, "LevelUpAnimation");
    qmlRegisterType<MatchSummaryView>("Norvane", 1, 0, "MatchSummaryView");
    qmlRegisterType<MatchmakingAnimation>("Norvane", 1, 0, "MatchmakingAnimation");
    qmlRegisterType<MatchmakingView>("Norvane", 1, 0, "MatchmakingView");
    qmlRegisterType<SinglePlayerDominoView>("Norvane", 1, 0, "SinglePlayerDominoView");
    qmlRegisterType<SinglePlayerGameView>("Norvane", 1, 0, "SinglePlayerGameView");
}

}  // namespace Norvane::Games::Match
