/*
 * Brings finished clips to a common level and a fit length. SetLoudness measures with Loudness,
 * scales the whole clip once and then bends the peaks that are still too high. Trim judges silence
 * against the clip's own peak, so it works at any level. Halve treats its input as a loop, so a
 * clip that doesn't repeat would get its two ends mixed.
 */
#include "kit/Mastering.h"

#include "kit/Filters.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>
#include <numeric>

namespace Norvane::Sounds {

namespace {

constexpr double Ceiling = 0.7;  // -3 dB

double Gain(double decibels) { return std::pow(10, decibels / 20); }

}  // namespace

double Loudness(const Sound& sound, double stretch)
{
    const Sound heard = HighPass(sound, 200);
    const Sound bright = HighPass(heard, 1500);
    const auto length = static_cast<std::size_t>(stretch * SampleRate);
    const auto energy = [&](std::size_t i) {
        const double sample = heard.samples[i] + 0.6 * bright.samples[i];
        return sample * sample;
    };
    double sum = 0;
    // Keeps the logarithm finite for a silent clip.
    double loudest = 1e-12;
    for (std::size_t i = 0; i < heard.samples.size(); ++i) {
        // A running sum: each step adds the newest sample and drops the one that leaves the
        // stretch.
        sum += energy(i);
        if (i >= length)
            sum -= energy(i - length);
        loudest = std::max(loudest, sum);
    }
    // A clip shorter than the stretch is still divided by the full length, so 0.05 seconds of
    // sound measured over 0.2 count 6 dB less.
    return 10 * std::log10(loudest / static_cast<double>(length));
}

void SetLoudness(Sound& sound, double decibels)
{
    constexpr double stretch = 0.2;  // the ear adds up about as much
    constexpr double knee = 0.6 * Ceiling;
    // A clip at -26 dB that should have -20 is scaled by about 2, unless its peak would then pass
    // 1.12.
    const double wanted = Gain(decibels - Loudness(sound, stretch));
    // Short knocks may lean on the ceiling a little; that only makes them rounder.
    sound.Scale(std::min(wanted, 1.6 * Ceiling / sound.Peak()));
    for (float& sample : sound.samples) {
        // Up to 0.42 nothing changes. Above that the curve goes on without a corner and nears 0.7:
        // 1.12 becomes about 0.696.
        const double size = std::abs(sample);
        if (size > knee)
            sample = static_cast<float>(
                std::copysign(knee + (Ceiling - knee) * std::tanh((size - knee) / (Ceiling - knee)), sample));
    }
}

void Trim(Sound& sound)
{
    const double audible = sound.Peak() * Gain(-46);
    const auto isHeard = [audible](float sample) { return std::abs(sample) > audible; };
    auto& samples = sound.samples;
    // base() points just behind the last heard sample. In a silent clip nothing is heard, so this
    // removes everything and the next steps work on an empty one.
    samples.erase(std::find_if(samples.rbegin(), samples.rend(), isHeard).base(), samples.end());
    samples.erase(samples.begin(), std::find_if(samples.begin(), samples.end(), isHeard));
    sound.FadeOut(std::min(0.04, sound.Seconds() / 4));
}

Sound Halve(const Sound& sound)
{
    constexpr int reach = 15;
    std::array<float, 2 * reach + 1> kernel{};
    for (int i = -reach; i <= reach; ++i) {
        const double place = std::numbers::pi * i;
        const double window = 0.5 + 0.5 * std::cos(place / (reach + 1));
        // The middle is the limit of the formula, which would divide 0 by 0 there. The cut lies
        // near 10100 Hz, below the 11025 Hz that half the rate can hold.
        kernel[static_cast<std::size_t>(i + reach)] =
            static_cast<float>(window * (i == 0 ? 0.46 : std::sin(0.46 * place) / place));
    }
    // A loop goes on at its other end.
    const auto& whole = sound.samples;
    // The loop must have at least `reach` samples.
    std::vector<float> around(whole.end() - reach, whole.end());
    around.insert(around.end(), whole.begin(), whole.end());
    around.insert(around.end(), whole.begin(), whole.begin() + reach);
    Sound half;
    half.samples.resize(whole.size() / 2);
    for (std::size_t i = 0; i < half.samples.size(); ++i)
        half.samples[i] =
            std::inner_product(kernel.begin(), kernel.end(), around.begin() + static_cast<std::ptrdiff_t>(2 * i), 0.0f);
    return half;
}

}  // namespace Norvane::Sounds
