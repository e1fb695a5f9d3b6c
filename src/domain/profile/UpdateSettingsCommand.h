#pragma once

#include "domain/profile/Settings.h"

namespace Norvane::Domain::Profile {

/// Changes the player's settings on the server; only the parts that are set.
struct UpdateSettingsCommand {
    Settings settings;
};

}  // namespace Norvane::Domain::Profile
