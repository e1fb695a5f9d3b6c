#pragma once

#include "ui/navigation/Place.h"

/// Where the game begins, and where it waits while the servers are down.
namespace Norvane::UI::Start::Places {

using Navigation::Place;

inline constexpr Place<> appStart{u"APPLICATION_SCENE:AppStart"};
inline constexpr Place<> maintenance{u"MaintenanceScene:Maintenance"};

}  // namespace Norvane::UI::Start::Places
