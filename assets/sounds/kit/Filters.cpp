/*
 * These filters go through the samples in order and carry a little state from one to the next.
 * LowPass, HighPass and BandPass change their own copy and return it at the same length. Room
 * makes a longer copy: each sample goes through all echoes side by side, their sum goes through
 * the diffusers one after the other, and the result is laid over the dry sound.
 */
#include "kit/Filters.h"

#include <array>
#include <cmath>
#include <numbers>

namespace Norvane::Sounds {

namespace {

// The share of the way a running average moves towards each new sample: about 0.13 for 1000 Hz. It
// stays between 0 and 1 for any positive frequency, which keeps the filters stable.
float Smoothing(double hertz) { return static_cast<float>(1 - std::exp(-2 * std::numbers::pi * hertz / SampleRate)); }

/// An echo that repeats, darker each time.
class Echo {
public:
    // The feedback is chosen so that the passes made in `seconds` multiply to a thousandth. A
    // delay of 1557 over 2 seconds makes about 57 passes at 0.885 each. The delay must not be 0,
    // as Step reads the line at once.
    Echo(std::size_t delay, double seconds)
        : line_(delay),
          feedback_(static_cast<float>(std::pow(10, -3 * static_cast<double>(delay) / (seconds * SampleRate))))
    {
    }

    float Step(float input)
    {
        const float output = line_[at_];
        // This average inside the loop takes a bit off the high tones at every pass, so they die
        // sooner than the low ones.
        damped_ += 0.6f * (output - damped_);
        line_[at_] = input + feedback_ * damped_;
        at_ = at_ + 1 == line_.size() ? 0 : at_ + 1;
        return output;
    }

private:
    std::vector<float> line_;
    std::size_t at_ = 0;
    float feedback_;
    float damped_ = 0;
};

/// Smears echoes into each other and leaves the colour as it is.
class Diffuser {
public:
    explicit Diffuser(std::size_t delay) : line_(delay) {}

    float Step(float input)
    {
        const float delayed = line_[at_];
        const float kept = input + 0.5f * delayed;
        line_[at_] = kept;
        at_ = at_ + 1 == line_.size() ? 0 : at_ + 1;
        // The two factors of 0.5 must stay equal, or some frequencies would come out louder than
        // others. A single 1 comes out as -0.5, then 0.75, 0.375 and so on, one delay apart.
        return delayed - 0.5f * kept;
    }

private:
    std::vector<float> line_;
    std::size_t at_ = 0;
};

}  // namespace

Sound LowPass(Sound sound, double hertz)
{
    const float smoothing = Smoothing(hertz);
    float low = 0;
    for (float& sample : sound.samples)
        sample = low += smoothing * (sample - low);
    return sound;
}

Sound HighPass(Sound sound, double hertz)
{
    const float smoothing = Smoothing(hertz);
    float low = 0;
    for (float& sample : sound.samples) {
        low += smoothing * (sample - low);
        sample -= low;
    }
    return sound;
}

Sound BandPass(Sound sound, double fromHertz, double toHertz, double sharpness)
{
    constexpr std::size_t stride = 32;
    // The factor for one stride, so that the middle moves by equal ratios and arrives at `toHertz`
    // at the end.
    const double glide = std::pow(toHertz / fromHertz, stride / static_cast<double>(sound.samples.size()));
    double low = 0;
    double band = 0;
    double hertz = fromHertz;
    double slope = 0;
    double damping = 0;
    for (std::size_t i = 0; i < sound.samples.size(); ++i) {
        // The tangent is costly, so it is renewed every 32 samples. The first sample already does
        // it, which is why slope and damping may start at 0. The frequency must stay below half
        // the sample rate, where the tangent has its pole.
        if (i % stride == 0) {
            slope = std::tan(std::numbers::pi * hertz / SampleRate);
            damping = 1 / (1 + slope * (slope + 1 / sharpness));
            hertz *= glide;
        }
        const double next = (band + slope * (sound.samples[i] - low)) * damping;
        const double nextLow = low + slope * next;
        band = 2 * next - band;
        low = 2 * nextLow - low;
        // The band peaks at `sharpness` times the input; the division brings its middle back to 1.
        sound.samples[i] = static_cast<float>(next / sharpness);
    }
    return sound;
}

Sound Room(const Sound& sound, double seconds, double amount, int spread)
{
    // The spread shifts every delay, so two rooms echo at different moments. It must stay above
    // -225, or the shortest line would have no length.
    const auto delay = [spread](int samples) { return static_cast<std::size_t>(samples + spread); };
    std::array echoes{Echo(delay(1557), seconds), Echo(delay(1617), seconds), Echo(delay(1491), seconds),
                      Echo(delay(1422), seconds), Echo(delay(1277), seconds), Echo(delay(1116), seconds)};
    std::array diffusers{Diffuser(delay(556)), Diffuser(delay(441)), Diffuser(delay(225))};

    Sound result = sound;
    // The added silence feeds the echoes while they ring out.
    result.samples.resize(sound.samples.size() + static_cast<std::size_t>(seconds * SampleRate));
    for (float& sample : result.samples) {
        float wet = 0;
        for (Echo& echo : echoes)
            wet += echo.Step(sample);
        for (Diffuser& diffuser : diffusers)
            wet = diffuser.Step(wet);
        sample += static_cast<float>(amount / 3) * wet;
    }
    return result;
}

}  // namespace Norvane::Sounds
