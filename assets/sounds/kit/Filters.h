#pragma once

#include "kit/Sound.h"

namespace Norvane::Sounds {

Sound LowPass(Sound sound, double hertz);
Sound HighPass(Sound sound, double hertz);
/// A band whose middle glides over the length of the sound. The higher `sharpness`, the more it whistles.
Sound BandPass(Sound sound, double fromHertz, double toHertz, double sharpness);

/// The sound in a room that rings for some seconds. Two rooms of other `spread` make left and right.
Sound Room(const Sound& sound, double seconds, double amount, int spread = 0);

}  // namespace Norvane::Sounds
