#pragma once

#include "kit/Instruments.h"

#include <string_view>

namespace Norvane::Sounds {

/// A piece for lead, guitar, concertina, bass and hand drum. Time goes in steps, two to a beat.
struct Score {
    double beatsPerMinute;
    int stepsPerBar;
    std::string_view chords;  // one for each bar: "D", "Bm", "D/F#" with another bass
    std::string_view melody;  // as `ReadNotes` takes it; exactly as long as the chords
    Instrument lead;
    // What each step of a bar brings; '.' is nothing.
    std::string_view guitar;  // the string that is plucked, 1 the lowest, or 's' for a strum
    std::string_view bass;    // 'r' the chord's bass note, 'f' its fifth
    std::string_view drum;    // 'd' the skin, 'r' the rim, 's' a shaker
};

/// Plays it as a loop: what still rings at the end sounds into the beginning.
Stereo Perform(const Score& score, Noise& noise);

}  // namespace Norvane::Sounds
