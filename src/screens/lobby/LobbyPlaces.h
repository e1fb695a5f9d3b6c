#pragma once

#include "screens/lobby/HomeViewPayload.h"
#include "screens/lobby/TournamentViewPayload.h"
#include "ui/navigation/Place.h"

namespace Norvane::UI::Lobby::Places {

using Navigation::Place;

inline constexpr Place<> main{u"MainScene:Main"};
inline constexpr Place<> metagame{u"MainScene:Main/Metagame"};
inline constexpr Place<HomeViewPayload> home{u"MainScene:Main/Metagame/Home"};
inline constexpr Place<TournamentViewPayload> tournament{u"MainScene:Main/Metagame/Events/Tournament"};

}  // namespace Norvane::UI::Lobby::Places
