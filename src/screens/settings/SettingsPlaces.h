/*
 * Names the places of the settings screens once, as compile-time constants, so that their users
 * share one spelling.
 */
#pragma once

#include "ui/navigation/Place.h"

namespace Norvane::UI::Settings::Places {

inline constexpr Navigation::Place<> inGameSettings{u"*#InGameSettings"};
inline constexpr Navigation::Place<> blockList{u"*#BlockList"};
inline constexpr Navigation::Place<> changePassword{u"*#ChangePassword"};

}  // namespace Norvane::UI::Settings::Places
