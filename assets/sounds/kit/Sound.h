#pragma once

#include <cstddef>
#include <vector>

namespace Norvane::Sounds {

inline constexpr double SampleRate = 44100;

/// One channel of sound. It grows as more is laid into it.
struct Sound {
    std::vector<float> samples;

    Sound() = default;
    explicit Sound(double seconds) : samples(static_cast<std::size_t>(seconds * SampleRate)) {}

    double Seconds() const { return static_cast<double>(samples.size()) / SampleRate; }
    double Peak() const;

    Sound& Add(double at, const Sound& other, double gain = 1);
    Sound& Scale(double gain);
    /// Fades the last seconds to nothing.
    Sound& FadeOut(double seconds);
    /// Lays what is longer than a loop over its beginning, so that the end runs into the start.
    Sound& Wrap(double seconds);
};

struct Stereo {
    Sound left;
    Sound right;

    /// `side` goes from -1, left, to 1, right.
    void Add(double at, const Sound& sound, double gain, double side);
};

}  // namespace Norvane::Sounds
