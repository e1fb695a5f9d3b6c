/*
 * Renders the game's sounds into the folder named on the command line, one WAV file for each clip
 * and each piece of music. The first exception ends the run with exit code 1, and files written
 * before it stay.
 */
#include "clips/Clip.h"
#include "clips/Music.h"
#include "kit/Filters.h"
#include "kit/Mastering.h"
#include "kit/WavFile.h"

#include <cmath>
#include <exception>
#include <filesystem>
#include <iostream>

namespace Norvane::Sounds {

namespace {

using Folder = std::filesystem::path;

void WriteClip(const Folder& folder, const Clip& clip)
{
    constexpr double usualLoudness = -21;
    Noise noise(clip.name);
    Sound sound = clip.make(noise);
    if (!clip.isLoop) {
        sound = HighPass(sound, 35);
        Trim(sound);
    }
    // The loudness is set last, since filtering and trimming change what is measured. The clip's
    // level is an offset in the same unit.
    SetLoudness(sound, usualLoudness + clip.level);
    WriteWav(folder / (clip.name + ".wav"), {&sound}, static_cast<int>(SampleRate));
}

void WriteMusic(const Folder& folder, std::string_view name)
{
    constexpr double loudness = -25;
    Stereo music = PlayMusic(name);
    // Measured on the left channel alone and applied to both, which keeps their balance. A left
    // channel at -19 needs -6, so the factor is 10^(-6 / 20), about 0.5.
    const double gain = std::pow(10, (loudness - Loudness(music.left, music.left.Seconds())) / 20);
    const Sound left = Halve(music.left.Scale(gain));
    const Sound right = Halve(music.right.Scale(gain));
    WriteWav(folder / (std::string(name) + ".wav"), {&left, &right}, static_cast<int>(SampleRate) / 2);
}

void WriteAll(const Folder& folder)
{
    std::filesystem::create_directories(folder);
    for (const auto& clips : {TableClips(), ResultClips(), MenuClips(), RewardClips(), SocialClips()})
        for (const Clip& clip : clips)
            WriteClip(folder, clip);
    for (const std::string_view name : MusicNames())
        WriteMusic(folder, name);
}

}  // namespace

}  // namespace Norvane::Sounds

int main(int count, char** arguments)
{
    if (count != 2) {
        std::cerr << "usage: synthesise OUTPUT_DIR\n";
        return 2;
    }
    try {
        Norvane::Sounds::WriteAll(arguments[1]);
    } catch (const std::exception& error) {
        std::cerr << "synthesise: " << error.what() << '\n';
        return 1;
    }
    return 0;
}
