#pragma once

#include "domain/tournaments/Tournament.h"
#include "ui/navigation/Place.h"

namespace Norvane::UI::Tournaments::Places {

/// The rules of a tournament, over its screen.
inline constexpr Navigation::Place<Domain::Tournaments::TournamentResponse> rules{u"*#TournamentRules"};

}  // namespace Norvane::UI::Tournaments::Places
