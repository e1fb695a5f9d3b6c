/*
 * Ties the C++ classes of the match screens to the names by which QML documents know them. It has
 * to run before a document that uses one of these names is loaded, and a changed string breaks the
 * documents that use it.
 */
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
#include "ui/core/RegisterType.h"

#include <QQmlEngine>

namespace Norvane::Games::Match {

void RegisterTypes()
{
    Tessellar::RegisterTypes();
    UI::RegisterType<DominoView>("DominoView");
    UI::RegisterType<DuelMatchmakingAnimation>("DuelMatchmakingAnimation");
    UI::RegisterType<DuelMatchmakingView>("DuelMatchmakingView");
    UI::RegisterType<GameView>("GameView");
    UI::RegisterType<LevelUpAnimation>("LevelUpAnimation");
    UI::RegisterType<MatchSummaryView>("MatchSummaryView");
    UI::RegisterType<MatchmakingAnimation>("MatchmakingAnimation");
    UI::RegisterType<MatchmakingView>("MatchmakingView");
    // RewardsView is a base: its ShowGains is protected, so a derived view has to start it. QML
    // may name the type but gets an error when it tries to create one.
    qmlRegisterUncreatableType<RewardsView>("Norvane", 1, 0, "RewardsView", {});
    UI::RegisterType<SinglePlayerDominoView>("SinglePlayerDominoView");
    UI::RegisterType<SinglePlayerGameView>("SinglePlayerGameView");
}

}  // namespace Norvane::Games::Match
