#pragma once

#include "domain/gamesetup/game/IGameSetupNavigator.h"
#include "ui/navigation/Place.h"

/// After the tutorial; the ways into it are places of the lobby.
namespace Norvane::UI::Tutorial::Places {

inline constexpr Navigation::Place<> afterTutorial{u"MainScene:Main/Tutorial"};
inline constexpr Navigation::Place<Domain::GameSetup::Game::MatchSummaryViewPayload> tutorialMatchSummary{
    u"MainScene:Main/Tutorial/TutorialMatchSummary"};

}  // namespace Norvane::UI::Tutorial::Places
