#pragma once

#include "domain/gamesetup/player/SimpleProfile.h"

namespace Norvane::Domain::Profile {

/// Opens the donations for a player.
struct SendDonationsViewPayload {
    GameSetup::Player::SimpleProfile simpleProfile;
    bool isIngame = false;
};

}  // namespace Norvane::Domain::Profile
