#pragma once

#include "base/time/Clock.h"

namespace Norvane::UI {

/// Whatever has appeared so shortly before a tap is not what the player meant: it is the second of a quick pair.
inline constexpr Base::Milliseconds pairOfTaps{300};

}  // namespace Norvane::UI
