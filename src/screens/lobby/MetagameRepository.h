#pragma once

#include "base/reactive/ReactiveProperty.h"

namespace Norvane::UI::Lobby {

/// What the lobby's frame and its home tab tell each other.
struct MetagameRepository {
    /// Where the home's carousel stands: 0 at its left end, 1 at its right. The room behind slides with it.
    Base::ReactiveProperty<float> carouselScrollX{0};
};

}  // namespace Norvane::UI::Lobby
