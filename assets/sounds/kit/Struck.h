#pragma once

#include "kit/Noise.h"
#include "kit/Sound.h"

#include <functional>
#include <vector>

namespace Norvane::Sounds {

/// One way in which a struck thing rings.
struct Mode {
    double hertz;
    double gain;
    double seconds;  // until it is a thousandth
};
using Material = std::vector<Mode>;

extern const Material Ivory;
extern const Material Tabletop;
extern const Material Plank;
extern const Material Coin;
extern const Material Shell;
extern const Material Iron;
extern const Material Brass;
extern const Material Porcelain;
extern const Material Clay;
/// Tuned: their pitch is the note's frequency.
extern const Material ChimeBar;
extern const Material WoodenBar;

/// A blow. `pitch` scales the thing (higher is smaller); `hardness` is the highest frequency that the blow wakes.
Sound Strike(Noise& noise, const Material& material, double pitch, double hardness);

/// A puff of noise between two frequencies that dies away in some seconds.
Sound Burst(Noise& noise, double seconds, double lowHertz, double highHertz);

/// Air or cloth that passes by: noise that swells and fades while its colour glides.
Sound Whoosh(Noise& noise, double seconds, double fromHertz, double toHertz, double sharpness = 1.2);

/// Many small sounds, roughly even in time, none as loud as the next.
Sound Scatter(Noise& noise, int count, double seconds, const std::function<Sound()>& make);

}  // namespace Norvane::Sounds
