#pragma once

#include "kit/Noise.h"
#include "kit/Sound.h"

#include <functional>
#include <string>
#include <vector>

namespace Norvane::Sounds {

/// One short sound of the game, and how it is made.
struct Clip {
    std::string name;
    std::function<Sound(Noise&)> make;
    double level = 0;  // decibels above or below the other clips
    bool isLoop = false;
};

/// The level of a clip that the game plays at full volume. All others play at 0.42.
inline constexpr double PlayedInFull = -7.5;

std::vector<Clip> TableClips();
std::vector<Clip> ResultClips();
std::vector<Clip> MenuClips();
std::vector<Clip> RewardClips();
std::vector<Clip> SocialClips();

}  // namespace Norvane::Sounds
