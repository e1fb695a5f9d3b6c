#pragma once

#include "ui/navigation/Place.h"

namespace Norvane::UI::Settings::Places {

inline constexpr Navigation::Place<> inGameSettings{u"*#InGameSettings"};

}  // namespace Norvane::UI::Settings::Places
