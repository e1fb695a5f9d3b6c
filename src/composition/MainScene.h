#pragma once

#include "ui/navigation/Route.h"

namespace Norvane::Composition {

/// The scene of the signed-in player.
UI::Navigation::SceneRoutes MainScene();

}  // namespace Norvane::Composition
