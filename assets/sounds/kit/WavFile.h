#pragma once

#include "kit/Sound.h"

#include <filesystem>
#include <vector>

namespace Norvane::Sounds {

/// Writes the channels as 16 bit samples.
void WriteWav(const std::filesystem::path& path, const std::vector<const Sound*>& channels, int sampleRate);

}  // namespace Norvane::Sounds
