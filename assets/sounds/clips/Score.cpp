/*
 * Turns a written score into a stereo loop. The chord names are read into keys for bass and
 * guitar, one chord to a bar; then `Players` plays the accompaniment bar by bar, lays the melody
 * over it and collects it all on one stage. At the end each side is filtered, gets its room and is
 * wrapped to the length of the bars. All players draw on the same noise, so the order of the calls
 * is part of the result.
 */
#include "clips/Score.h"

#include "kit/Filters.h"
#include "kit/Tune.h"

#include <array>
#include <cmath>
#include <sstream>
#include <string>
#include <vector>

namespace Norvane::Sounds {

namespace {

// Keys count half tones, 12 to the octave.
struct Chord {
    int bass;
    int fifth;
    std::array<int, 5> strings;  // upwards
};

/// The first key at or above `lowest` that is the given note of the octave.
int From(int lowest, int note) { return lowest + ((note - lowest) % 12 + 12) % 12; }

// With a root of key 2, a major chord has the tones 2, 6 and 9. The strings become 50, 54, 57, 62
// and 66, the bass 50 and the fifth 45. A letter must stand before any slash.
Chord ReadChord(const std::string& name)
{
    const std::size_t slash = name.find('/');
    // The "0" only completes the note for `ReadNotes`; `From` moves the key to the octave that is
    // needed.
    const auto noteOf = [](const std::string& letter) { return ReadNotes(letter + "0").front().key; };
    std::string root = name.substr(0, slash);
    const bool isMinor = root.back() == 'm';
    if (isMinor)
        root.pop_back();
    const int first = noteOf(root);
    const std::array tones{first, first + (isMinor ? 3 : 4), first + 7};

    constexpr int lowestBass = 40;
    constexpr int lowestString = 50;
    // The fifth belongs to the root, even if the slash names another bass.
    Chord chord{From(lowestBass, slash == std::string::npos ? first : noteOf(name.substr(slash + 1))),
                From(lowestBass, first + 7),
                {}};
    int key = lowestString;
    for (int& string : chord.strings) {
        // An upper bound: some tone of the chord is always found less than 12 above `key`.
        string = key + 12;
        for (const int tone : tones)
            string = std::min(string, From(key, tone));
        // One higher, so that no two strings get the same key.
        key = string + 1;
    }
    return chord;
}

std::vector<Chord> ReadChords(std::string_view text)
{
    std::vector<Chord> chords;
    std::istringstream words{std::string(text)};
    for (std::string word; words >> word;)
        chords.push_back(ReadChord(word));
    return chords;
}

class Players {
public:
    // Two steps to a beat make 30 / tempo seconds for each: 0.25 at 120 beats.
    Players(const Score& score, Noise& noise) : score_(score), noise_(noise), step_(30 / score.beatsPerMinute) {}

    Stereo Play()
    {
        const std::vector<Chord> chords = ReadChords(score_.chords);
        const double bar = score_.stepsPerBar * step_;
        for (std::size_t i = 0; i < chords.size(); ++i)
            PlayBar(static_cast<double>(i) * bar, chords[i]);
        PlayMelody();

        const double length = static_cast<double>(chords.size()) * bar;
        const auto finish = [length](const Sound& side, int spread) {
            // The wrap comes last, so that the echo also sounds into the beginning.
            return Room(LowPass(HighPass(side, 55), 7000), 1.6, 0.22, spread).Wrap(length);
        };
        // A different spread for each side makes the room sound wide.
        return {finish(stage_.left, 0), finish(stage_.right, 23)};
    }

private:
    /// Nobody plays like a clock.
    double Human(double at) { return at + noise_.Between(0, 0.014); }

    void PlayMelody()
    {
        for (const Note& note : ReadNotes(score_.melody)) {
            // Only notes that start a bar get the full touch.
            const bool isAccent = std::fmod(note.start, score_.stepsPerBar) == 0;
            const double touch = isAccent ? 1 : noise_.Between(0.75, 0.9);
            stage_.Add(Human(note.start * step_), score_.lead(noise_, Hertz(note.key), note.length * step_),
                       0.32 * touch, 0.2);
        }
    }

    void PlayBar(double at, const Chord& chord)
    {
        const double bar = score_.stepsPerBar * step_;
        // The three middle strings, placed left, centre and right.
        for (int i = 1; i < 4; ++i) {
            const double hertz = Hertz(chord.strings[static_cast<std::size_t>(i)]);
            stage_.Add(at, Concertina(noise_, hertz, bar), 0.1, i - 2);
        }
        for (int i = 0; i < score_.stepsPerBar; ++i)
            PlayStep(at + i * step_, static_cast<std::size_t>(i), chord);
    }

    void PlayStep(double at, std::size_t i, const Chord& chord)
    {
        const double touch = (i == 0 ? 1 : 0.8) * noise_.Between(0.8, 1);
        // The three patterns are read without a check, so each needs `stepsPerBar` characters.
        const char string = score_.guitar[i];
        if (string == 's') {
            // A strum leaves out the lowest string and takes the others 12 milliseconds apart.
            for (std::size_t k = 1; k < chord.strings.size(); ++k)
                stage_.Add(at + 0.012 * static_cast<double>(k), Guitar(noise_, Hertz(chord.strings[k]), 1.5 * step_),
                           0.14 * touch, -0.35);
        } else if (string != '.') {
            // '1' becomes index 0, so the digits may run from 1 to 5.
            const int key = chord.strings[static_cast<std::size_t>(string - '1')];
            stage_.Add(Human(at), Guitar(noise_, Hertz(key), 4 * step_), 0.26 * touch, -0.35);
        }
        if (score_.bass[i] != '.')
            stage_.Add(at, Bass(noise_, Hertz(score_.bass[i] == 'r' ? chord.bass : chord.fifth), 3 * step_),
                       0.26 * touch, 0);
        switch (score_.drum[i]) {
        case 'd': stage_.Add(Human(at), HandDrum(noise_), 0.16 * touch, 0.1); break;
        case 'r': stage_.Add(Human(at), DrumRim(noise_), 0.2 * touch, 0.15); break;
        case 's': stage_.Add(Human(at), Shaker(noise_), 0.09 * touch, 0.5); break;
        }
    }

    const Score& score_;
    Noise& noise_;
    double step_;
    // Everything is added here, so `Play` is meant for one call per object.
    Stereo stage_;
};

}  // namespace

Stereo Perform(const Score& score, Noise& noise) { return Players(score, noise).Play(); }

}  // namespace Norvane::Sounds
