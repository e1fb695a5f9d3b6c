#pragma once

#include "domain/items/Item.h"
#include "domain/profile/XP.h"

#include <vector>

namespace Norvane::Standin::Levels {

constexpr int highest = 60;

/// The experience at which each level begins, the first at 0.
const std::vector<int>& XpTable();

/// The level that this experience has reached, and its bounds.
Domain::Profile::XP At(int xp);

/// What reaching a level brings.
std::vector<Domain::Items::Item> RewardsFor(int level);

}  // namespace Norvane::Standin::Levels
