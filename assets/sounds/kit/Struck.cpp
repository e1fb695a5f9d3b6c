/*
 * Makes the raw sounds of struck and rubbed things. A Material is a list of modes, each with a
 * frequency, a gain and the seconds until it has sunk to a thousandth, and Strike adds up one
 * fading sine for each mode that fits. Burst and Whoosh shape noise with the filters instead, and
 * Scatter strews whatever clip its caller makes. The same seed gives the same sound only while the
 * draws from Noise keep their order.
 */
#include "kit/Struck.h"

#include "kit/Filters.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace Norvane::Sounds {

const Material Ivory{{2350, 0.6, 0.032}, {3600, 1, 0.028}, {5400, 0.9, 0.022}, {7900, 0.6, 0.016}, {11200, 0.35, 0.01}};
const Material Tabletop{{185, 0.8, 0.12}, {315, 0.9, 0.1}, {520, 0.8, 0.08}, {830, 0.6, 0.06}, {1350, 0.4, 0.05}};
const Material Plank{{430, 1, 0.1}, {980, 0.7, 0.07}, {1710, 0.45, 0.05}, {2650, 0.25, 0.04}};
// The modes at 5230 and 5290 Hz beat 60 times a second, which gives a shimmer.
const Material Coin{{3150, 0.4, 0.5}, {5230, 1, 0.42},   {5290, 0.6, 0.4},
                    {7940, 0.6, 0.3}, {10900, 0.4, 0.2}, {13400, 0.2, 0.12}};
const Material Shell{{1900, 0.5, 0.08}, {3700, 1, 0.16}, {6350, 0.6, 0.12}, {9100, 0.3, 0.08}};
const Material Iron{{640, 0.5, 0.45},  {1130, 0.8, 0.6}, {1870, 1, 0.6},   {2710, 0.8, 0.5},
                    {3930, 0.7, 0.45}, {5450, 0.5, 0.3}, {7300, 0.35, 0.2}};
const Material Brass{{520, 0.7, 0.5}, {1240, 1, 0.6}, {2190, 0.7, 0.45}, {3410, 0.5, 0.3}, {4890, 0.3, 0.2}};
const Material Porcelain{{820, 0.8, 0.12}, {1560, 1, 0.12}, {2890, 0.7, 0.09}, {4700, 0.4, 0.06}, {6900, 0.2, 0.04}};
const Material Clay{{390, 1, 0.14}, {760, 0.8, 0.11}, {1480, 0.5, 0.07}, {2600, 0.25, 0.04}};
// The first column of the two bars holds multiples instead of hertz, so Strike needs the note's
// frequency as their pitch, where the materials above take a factor around 1.
const Material ChimeBar{{1, 1, 1.1}, {2.0, 0.12, 0.7}, {2.76, 0.3, 0.4}, {5.4, 0.15, 0.15}};
const Material WoodenBar{{1, 1, 0.55}, {3.93, 0.3, 0.14}, {9.2, 0.1, 0.05}};

Sound Strike(Noise& noise, const Material& material, double pitch, double hardness)
{
    double longest = 0;
    for (const Mode& mode : material)
        longest = std::max(longest, mode.seconds);
    // A fifth longer than the longest mode, so that the fade at the end cuts off next to nothing.
    Sound sound(longest * 1.2);
    for (const Mode& mode : material) {
        const double hertz = mode.hertz * pitch;
        // Modes above 19845 Hz are dropped, as beyond half the sample rate they would fold back as
        // wrong tones. A dropped mode also draws no noise, which shifts the later draws.
        if (hertz > SampleRate * 0.45)
            continue;
        // A mode at the frequency of `hardness` keeps 0.37 of its gain, one at twice that 0.02.
        const double gain = mode.gain * std::exp(-hertz * hertz / (hardness * hardness)) * noise.Between(0.8, 1.2);
        const double turn = 2 * std::numbers::pi * hertz / SampleRate;
        const double decay = std::pow(10, -3 / (mode.seconds * SampleRate));
        const double twice = 2 * decay * std::cos(turn);
        double before = 0;
        double now = gain * std::sin(turn);
        for (float& sample : sound.samples) {
            sample += static_cast<float>(before);
            // Each value of a fading sine follows from the two before it, which saves a sine for
            // every sample. It starts at 0, so the strike doesn't click.
            const double next = twice * now - decay * decay * before;
            before = now;
            now = next;
        }
    }
    return sound.FadeOut(0.003);
}

Sound Burst(Noise& noise, double seconds, double lowHertz, double highHertz)
{
    Sound sound(seconds);
    // The level is down to a thousandth at the end of the burst.
    const double decay = std::pow(10, -3 / (seconds * SampleRate));
    double level = 1;
    for (float& sample : sound.samples) {
        sample = static_cast<float>(level * noise.Sample());
        level *= decay;
    }
    return LowPass(HighPass(sound, lowHertz), highHertz);
}

Sound Whoosh(Noise& noise, double seconds, double fromHertz, double toHertz, double sharpness)
{
    Sound sound(seconds);
    for (float& sample : sound.samples)
        sample = static_cast<float>(noise.Sample());
    sound = BandPass(sound, fromHertz, toHertz, sharpness);
    // It is heard at once and takes its time to go.
    for (std::size_t i = 0; i < sound.samples.size(); ++i) {
        const double part = static_cast<double>(i) / static_cast<double>(sound.samples.size());
        // The root puts the loudest point at a quarter of the length, and both ends come down to
        // about 0.
        const double swell = std::sin(std::numbers::pi * std::sqrt(part));
        sound.samples[i] *= static_cast<float>(swell * swell);
    }
    return sound;
}

Sound Scatter(Noise& noise, int count, double seconds, const std::function<Sound()>& make)
{
    Sound sound;
    for (int i = 0; i < count; ++i) {
        // Each clip starts in its own slot. With 4 clips in 2 seconds the second starts between
        // 0.5 and 0.95, while the first starts at once, so there is no gap in front. The last may
        // ring on beyond `seconds`.
        const double at = (i + (i == 0 ? 0 : noise.Between(0, 0.9))) * seconds / count;
        sound.Add(at, make(), noise.Between(0.4, 1));
    }
    return sound;
}

}  // namespace Norvane::Sounds
