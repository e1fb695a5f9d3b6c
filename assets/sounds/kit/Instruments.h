#pragma once

#include "kit/Noise.h"
#include "kit/Sound.h"

namespace Norvane::Sounds {

/// Plays one note for some seconds; it may ring on. All are about equally loud.
using Instrument = Sound (*)(Noise& noise, double hertz, double seconds);

Sound Guitar(Noise& noise, double hertz, double seconds);
Sound Mandolin(Noise& noise, double hertz, double seconds);
Sound Bass(Noise& noise, double hertz, double seconds);
Sound Concertina(Noise& noise, double hertz, double seconds);
Sound Whistle(Noise& noise, double hertz, double seconds);
Sound Chimes(Noise& noise, double hertz, double seconds);
Sound Marimba(Noise& noise, double hertz, double seconds);

Sound HandDrum(Noise& noise);
Sound DrumRim(Noise& noise);
Sound Shaker(Noise& noise);

/// A soft tone that slides from one pitch to another.
Sound Slide(double fromHertz, double toHertz, double seconds);

}  // namespace Norvane::Sounds
