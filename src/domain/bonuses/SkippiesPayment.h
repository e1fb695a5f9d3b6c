#pragma once

#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Domain::Bonuses {

/// Whether the player can pay skippies instead of watching a film.
inline bool CanPayWithSkippies(const Users::ICurrentUserDataRepository& user, int cost)
{
    const auto wallet = user.Wallet().Latest();
    return user.SkippiesEnabled() && cost >= 1 && wallet && wallet->skippies >= cost;
}

}  // namespace Norvane::Domain::Bonuses
