#pragma once

namespace Norvane::Domain::Bonuses {

enum class BonusesTabs { FreeCoins, LevelUpMap };

/// Opens the bonuses on a tab.
struct BonusesPayload {
    BonusesTabs tab = BonusesTabs::FreeCoins;
};

}  // namespace Norvane::Domain::Bonuses
