#pragma once

#include "kit/Sound.h"

#include <string_view>
#include <vector>

namespace Norvane::Sounds {

std::vector<std::string_view> MusicNames();

/// A piece of music that runs from its end into its beginning.
Stereo PlayMusic(std::string_view name);

}  // namespace Norvane::Sounds
