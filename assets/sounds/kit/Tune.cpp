/*
 * Turns a line of written notes into one sound: ReadNotes splits the text into keys with starts
 * and lengths counted in steps, Hertz gives each key its frequency, and Tune scales the steps to
 * seconds and adds up what the instrument plays.
 */
#include "kit/Tune.h"

#include <cmath>
#include <sstream>
#include <stdexcept>
#include <string>

namespace Norvane::Sounds {

namespace {

int ReadKey(std::string_view name)
{
    // The place of a letter in this string is its distance from C in semitones, and the dots hold
    // the black keys. F#5 gives 12 * (5 + 1) + 5 + 1 = 78.
    static constexpr std::string_view letters = "C.D.EF.G.A.B";
    const std::size_t letter = name.empty() ? std::string_view::npos : letters.find(name.front());
    const bool isSharp = name.size() == 3 && name[1] == '#';
    if (letter == std::string_view::npos || name.size() != (isSharp ? 3 : 2))
        throw std::invalid_argument("not a note: " + std::string(name));
    return 12 * (name.back() - '0' + 1) + static_cast<int>(letter) + (isSharp ? 1 : 0);
}

}  // namespace

std::vector<Note> ReadNotes(std::string_view text)
{
    std::vector<Note> notes;
    std::istringstream words{std::string(text)};
    double start = 0;
    for (std::string word; words >> word;) {
        const std::size_t colon = word.find(':');
        const double length = colon == std::string::npos ? 1 : std::stod(word.substr(colon + 1));
        std::istringstream names(word.substr(0, colon));
        // Names joined by + share one start and length. A rest adds no note, but its length still
        // moves the start of what follows.
        for (std::string name; std::getline(names, name, '+');)
            if (name != "-")
                notes.push_back({ReadKey(name), start, length});
        start += length;
    }
    return notes;
}

double Hertz(int key) { return 440 * std::pow(2, (key - 69) / 12.0); }

Sound Tune(Noise& noise, Instrument instrument, std::string_view notes, double step)
{
    Sound sound;
    for (const Note& note : ReadNotes(notes))
        sound.Add(note.start * step, instrument(noise, Hertz(note.key), note.length * step), noise.Between(0.85, 1));
    return sound;
}

}  // namespace Norvane::Sounds
