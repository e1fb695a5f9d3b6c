#pragma once

#include "ui/navigation/Place.h"

namespace Norvane::UI::Tournaments::Places {

/// The rules of the tournament with that id, over its screen.
inline constexpr Navigation::Place<QString> rules{u"*#TournamentRules"};

}  // namespace Norvane::UI::Tournaments::Places
