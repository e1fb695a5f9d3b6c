/*
 * Notes come from a few models. Pluck sends a wave round a delay line for the strings, Blow reads
 * a stored cycle for the held tones, and Strike rings the bars of Chimes and Marimba. The drums
 * mix Slide, a falling tone, with filtered noise. The pitched instruments share one signature so
 * that they can be swapped, even though the bars take no notice of the seconds and ring as long as
 * their material does.
 */
#include "kit/Instruments.h"

#include "kit/Filters.h"
#include "kit/Struck.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>
#include <span>

namespace Norvane::Sounds {

namespace {

constexpr double FullTurn = 2 * std::numbers::pi;

// What sets one plucked instrument apart from another. Pluck gets it as a bare list of numbers, so
// the order of the fields matters.
struct String {
    double ring;        // seconds until a note is a thousandth
    double brightness;  // highest frequency of the pluck
    double damping;     // 0 keeps the high notes ringing, 0.5 swallows them
    double plucked;     // where, as a part of the length
};

/// The wave runs up and down the string through a delay line, and loses a little at each turn.
Sound Pluck(Noise& noise, const String& string, double hertz, double seconds)
{
    // One turn must last exactly one period. The averaging in the loop already delays the wave by
    // `damping` samples, so that is taken off here.
    const double period = SampleRate / hertz - string.damping;
    // The line holds whole samples, and an all-pass filter makes up the rest, which lies between
    // 0.3 and 1.3. For a guitar at 220 Hz the period is 200.13, the length 199, the rest 1.13 and
    // the tuning about -0.063. Without this, high notes would be clearly out of tune.
    const auto length = static_cast<std::size_t>(period - 0.3);
    const double rest = period - static_cast<double>(length);
    const auto tuning = static_cast<float>((1 - rest) / (1 + rest));
    // The wave makes `hertz` turns a second, so ring * hertz turns bring it to a thousandth. With
    // 3.2 seconds at 220 Hz that is 704 turns at 0.990 each.
    const auto loss = static_cast<float>(std::pow(10, -3 / (string.ring * hertz)));
    const auto damping = static_cast<float>(string.damping);

    Sound shape;
    shape.samples.resize(length);
    for (std::size_t i = 0; i < length; ++i) {
        const bool isNear = static_cast<double>(i) < string.plucked * static_cast<double>(length);
        // The two levels cancel over the length: plucked at 0.22, 0.78 on 22 percent balances
        // -0.22 on 78 percent. The noise makes each pluck a little different.
        shape.samples[i] = static_cast<float>((isNear ? 1 - string.plucked : -string.plucked) + 0.1 * noise.Sample());
    }
    std::vector<float> line = LowPass(LowPass(shape, string.brightness), string.brightness).samples;
    // The low-pass starts from zero and upsets the balance. What is left of the mean would go
    // round the loop as an offset that nobody hears but that raises the peak.
    float mean = 0;
    for (const float sample : line)
        mean += sample / static_cast<float>(length);
    for (float& sample : line)
        sample -= mean;

    constexpr double release = 0.12;
    Sound sound(std::min(seconds, string.ring) + release);
    std::size_t at = 0;
    float last = 0;
    float tunedInput = 0;
    float tuned = 0;
    for (float& sample : sound.samples) {
        const float now = line[at];
        const float damped = loss * ((1 - damping) * now + damping * last);
        last = now;
        // The all-pass needs its input and output of the step before, so `tunedInput` may change
        // only after this line.
        tuned = tuning * (damped - tuned) + tunedInput;
        tunedInput = damped;
        line[at] = tuned;
        at = at + 1 == length ? 0 : at + 1;
        sample = now;
    }
    // A fade-in of just under a millisecond, as the line may start far from zero and would click.
    for (std::size_t i = 0; i < 40; ++i)
        sound.samples[i] *= static_cast<float>(i) / 40;
    sound.FadeOut(release);
    return sound.Scale(1 / sound.Peak());
}

/// A held tone of some overtones that swells and fades, with a slow waver.
Sound Blow(std::span<const double> overtones, double hertz, double seconds, double attack, double release, double waver)
{
    constexpr std::size_t size = 512;
    // One entry more than the cycle has, equal to the first, so that index + 1 is valid at index
    // 511. Overtones from 9000 Hz up are left out: a note at 2000 Hz keeps four.
    std::array<float, size + 1> cycle{};
    for (std::size_t i = 0; i <= size; ++i)
        for (std::size_t k = 0; k < overtones.size() && hertz * static_cast<double>(k + 1) < 9000; ++k)
            cycle[i] += static_cast<float>(overtones[k] * std::sin(FullTurn * static_cast<double>((k + 1) * i) / size));

    Sound sound(seconds + release);
    double phase = 0;
    double advance = 0;
    double level = 0;
    for (std::size_t i = 0; i < sound.samples.size(); ++i) {
        const double time = static_cast<double>(i) / SampleRate;
        const double wanted = time < seconds ? 1 : 0;
        // The level closes in on its goal: after `attack` it has come 95 percent of the way, and
        // `release` seconds after the end less than 1 percent is left. The last short fade removes
        // that.
        level += (wanted - level) * (wanted > level ? 3 / attack : 5 / release) / SampleRate;
        const double place = phase * size;
        const auto index = static_cast<std::size_t>(place);
        const double part = place - static_cast<double>(index);
        sound.samples[i] = static_cast<float>(level * ((1 - part) * cycle[index] + part * cycle[index + 1]));
        // The waver sets in at 0.2 seconds and is full at about 0.53. The first sample sets
        // `advance`, which starts at 0.
        if (i % 64 == 0)
            advance = hertz * (1 + waver * std::clamp((time - 0.2) * 3, 0.0, 1.0) * std::sin(FullTurn * 5.1 * time)) /
                      SampleRate;
        phase += advance;
        // Taking off 1 instead of starting at 0 keeps the overshoot, and with it the pitch.
        if (phase >= 1)
            phase -= 1;
    }
    return sound.FadeOut(0.01);
}

}  // namespace

Sound Guitar(Noise& noise, double hertz, double seconds)
{
    return Pluck(noise, {3.2, 2600, 0.32, 0.22}, hertz, seconds);
}

Sound Mandolin(Noise& noise, double hertz, double seconds)
{
    // Two strings slightly apart beat against each other: at 440 Hz about 0.84 times a second.
    Sound pair = Pluck(noise, {1.5, 5200, 0.2, 0.13}, hertz * 0.9992, seconds);
    return pair.Add(0.004, Pluck(noise, {1.5, 5200, 0.2, 0.13}, hertz * 1.0011, seconds)).Scale(1.15);
}

Sound Bass(Noise& noise, double hertz, double seconds) { return Pluck(noise, {2.2, 900, 0.45, 0.3}, hertz, seconds); }

Sound Concertina(Noise& noise, double hertz, double seconds)
{
    static constexpr std::array overtones{0.25, 0.15, 0.12, 0.07, 0.055, 0.03, 0.025, 0.015};
    // The reeds lie twice this far apart, so a note at 440 Hz beats between 1.06 and 1.58 times a
    // second.
    const double apart = noise.Between(0.0012, 0.0018);
    Sound reeds = Blow(overtones, hertz * (1 - apart), seconds, 0.07, 0.16, 0);
    return LowPass(reeds.Add(0, Blow(overtones, hertz * (1 + apart), seconds, 0.09, 0.16, 0)), 2800);
}

Sound Whistle(Noise& noise, double hertz, double seconds)
{
    static constexpr std::array overtones{0.5, 0.08, 0.035, 0.01};
    Sound breath = Whoosh(noise, seconds + 0.1, hertz * 2, hertz * 2, 2);
    return Blow(overtones, hertz, seconds, 0.06, 0.14, 0.004).Add(0, breath, 0.015);
}

// The modes of ChimeBar are multiples of the note, so the frequency itself goes in as the pitch.
Sound Chimes(Noise& noise, double hertz, double) { return Strike(noise, ChimeBar, hertz, 9000).Scale(0.85); }

Sound Marimba(Noise& noise, double hertz, double) { return Strike(noise, WoodenBar, hertz, 4500).Scale(1.25); }

Sound HandDrum(Noise& noise)
{
    Sound drum = Slide(150, 82, 0.32);
    return drum.Add(0, Slide(260, 215, 0.12), 0.35).Add(0, Burst(noise, 0.05, 300, 1800), 0.4);
}

Sound DrumRim(Noise& noise) { return Burst(noise, 0.04, 900, 4500).Add(0, Slide(410, 370, 0.07), 0.5); }

Sound Shaker(Noise& noise) { return Whoosh(noise, 0.09, 6500, 5500, 1); }

Sound Slide(double fromHertz, double toHertz, double seconds)
{
    Sound sound(seconds);
    // The pitch covers all but e^-4, about 2 percent, of its way in the given time: from 150 to 82
    // Hz it ends near 83.
    const double approach = 4 / (seconds * SampleRate);
    const double decay = std::pow(10, -2.5 / (seconds * SampleRate));
    double hertz = fromHertz;
    double phase = 0;
    double level = 1;
    for (float& sample : sound.samples) {
        sample = static_cast<float>(level * std::sin(FullTurn * phase));
        // Adding up the phase keeps the wave unbroken while the frequency changes.
        phase += hertz / SampleRate;
        hertz += approach * (toHertz - hertz);
        level *= decay;
    }
    return sound.FadeOut(0.005);
}

}  // namespace Norvane::Sounds
