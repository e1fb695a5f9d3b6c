#pragma once

#include "kit/Instruments.h"

#include <string_view>
#include <vector>

namespace Norvane::Sounds {

struct Note {
    int key;  // as on a keyboard: 60 is the middle C, written C4
    double start;
    double length;
};

/// Reads notes such as "D5 F#5:2 -:1 D4+A4:4": the names, what sounds together, and how many steps each lasts.
std::vector<Note> ReadNotes(std::string_view text);

double Hertz(int key);

/// Plays written notes, one step lasting so many seconds.
Sound Tune(Noise& noise, Instrument instrument, std::string_view notes, double step);

}  // namespace Norvane::Sounds
