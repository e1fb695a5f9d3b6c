#include "screens/match/RegisterTypes.h"

#include "game/view/RegisterTypes.h"
#include "screens/match/DominoView.h"
#include "screens/match/DuelMatchmakingAnimation.h"
#include "screens/match/DuelMatchmakingView.h"
#include "screens/match/GameView.h"
#include "screens/match/LevelUpAnimation.h"
#include "screens/match/MatchSummaryView.h"
#include "screens/match/MatchmakingAnimation.h"
#include "screens/match/MatchmakingView.h"
#include "screens/match/RewardsView.h"
#include "screens/match/SinglePlayerDominoView.h"
#include "screens/match/SinglePlayerGameView.h"

#include <QQmlEngine>

namespace Norvane::Games::Match {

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
    qmlRegisterUncreatableType<RewardsView>("Norvane", 1, 0, "RewardsView", {});
    qmlRegisterType<SinglePlayerDominoView>("Norvane", 1, 0, "SinglePlayerDominoView");
    qmlRegisterType<SinglePlayerGameView>("Norvane", 1, 0, "SinglePlayerGameView");
}

}  // namespace Norvane::Games::Match
