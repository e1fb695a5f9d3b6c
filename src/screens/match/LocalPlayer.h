#pragma once

#include "domain/gamesetup/player/SimpleProfile.h"

namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}
namespace Norvane::Domain::Utils {
class VipUtil;
}

namespace Norvane::Games::Match {

/// The player of this device, as a table shows him.
Domain::GameSetup::Player::Profile LocalPlayer(const Domain::Users::ICurrentUserDataRepository& user,
                                               const Domain::Utils::VipUtil& vipUtil);

}  // namespace Norvane::Games::Match
