#pragma once

#include <cstdint>
#include <string_view>

namespace Norvane::Sounds {

/// Chance that is the same at every build. Each clip has its own, so that changing one leaves the others alone.
class Noise {
public:
    explicit Noise(std::string_view seed)
    {
        for (const char letter : seed)
            state_ = (state_ ^ static_cast<unsigned char>(letter)) * 16777619u;
    }

    double Between(double low, double high) { return low + (high - low) * Step() / 4294967296.0; }
    double Sample() { return Between(-1, 1); }

private:
    std::uint32_t Step()
    {
        state_ ^= state_ << 13;
        state_ ^= state_ >> 17;
        state_ ^= state_ << 5;
        return state_;
    }

    std::uint32_t state_ = 2166136261u;
};

}  // namespace Norvane::Sounds
