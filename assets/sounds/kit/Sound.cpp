/*
 * The basic edits on samples. Those of Sound work in place and return the sound itself, so that
 * calls can be chained; their order counts, as FadeOut works on the end the sound has at that
 * moment.
 */
#include "kit/Sound.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace Norvane::Sounds {

double Sound::Peak() const
{
    float peak = 0;
    for (const float sample : samples)
        peak = std::max(peak, std::abs(sample));
    return peak;
}

Sound& Sound::Add(double at, const Sound& other, double gain)
{
    // The time must not be negative, as it becomes an unsigned index.
    const auto start = static_cast<std::size_t>(std::lround(at * SampleRate));
    samples.resize(std::max(samples.size(), start + other.samples.size()));
    for (std::size_t i = 0; i < other.samples.size(); ++i)
        samples[start + i] += static_cast<float>(gain) * other.samples[i];
    return *this;
}

Sound& Sound::Scale(double gain)
{
    for (float& sample : samples)
        sample *= static_cast<float>(gain);
    return *this;
}

Sound& Sound::FadeOut(double seconds)
{
    const std::size_t count = std::min(samples.size(), static_cast<std::size_t>(seconds * SampleRate));
    // Runs backwards from the last sample, which becomes 0. With a count of 4 the factors are 0,
    // 0.25, 0.5 and 0.75.
    for (std::size_t i = 0; i < count; ++i)
        samples[samples.size() - 1 - i] *= static_cast<float>(i) / static_cast<float>(count);
    return *this;
}

Sound& Sound::Wrap(double seconds)
{
    const auto length = static_cast<std::size_t>(std::lround(seconds * SampleRate));
    // The length must be above 0. With a loop of 100, sample 230 lands on 30.
    for (std::size_t i = length; i < samples.size(); ++i)
        samples[i % length] += samples[i];
    samples.resize(length);
    return *this;
}

void Stereo::Add(double at, const Sound& sound, double gain, double side)
{
    // The squares of both gains add up to 1, so a sound keeps its power wherever it stands; in the
    // middle each side gets 0.71.
    const double angle = (side + 1) * std::numbers::pi / 4;
    left.Add(at, sound, gain * std::cos(angle));
    right.Add(at, sound, gain * std::sin(angle));
}

}  // namespace Norvane::Sounds
