#pragma once

#include "kit/Sound.h"

namespace Norvane::Sounds {

/// Decibels of the loudest stretch of so many seconds, weighed as the ear (and a phone's speaker) weighs it.
double Loudness(const Sound& sound, double stretch);

/// Brings a clip to a loudness, with its peaks kept below the ceiling.
void SetLoudness(Sound& sound, double decibels);

/// Cuts what can't be heard off both ends and lets the clip end in silence.
void Trim(Sound& sound);

/// A loop at half the sample rate, which is enough for soft music.
Sound Halve(const Sound& sound);

}  // namespace Norvane::Sounds
