#pragma once

#include "domain/profile/Settings.h"

#include <vector>

namespace Norvane::Domain::Profile {

/// One kind of push messages, wanted or not.
struct PushSwitch {
    bool PushNotificationSettings::*kind;
    bool isOn = true;
};

/// Changes the player's settings on the server; only the parts that are set.
struct UpdateSettingsCommand {
    Settings settings;
    /// The server takes the record of all kinds as a whole, so these are changed in the one that it holds by then.
    std::vector<PushSwitch> pushSwitches = {};
};

}  // namespace Norvane::Domain::Profile
