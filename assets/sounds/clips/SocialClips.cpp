/*
 * Describes the sounds of gifts, phrases and chat messages. Short layered effects are written in
 * the table itself, while the waiting music has its own function, as it must close as a loop.
 */
#include "clips/Clip.h"
#include "clips/Things.h"
#include "kit/Filters.h"
#include "kit/Struck.h"
#include "kit/Tune.h"

namespace Norvane::Sounds {

namespace {

/// Plays while the player looks for the one who shall have the gift.
Sound WhoGetsIt(Noise& noise)
{
    // Melody and bass both fill 16 steps, so the loop lasts 3.2 seconds.
    constexpr double step = 0.2;
    Sound sound = Tune(noise, Marimba, "D5 - A5 - F#5 - A5 - E5 - A5 - G5 - A5 -", step);
    sound.Add(0, Tune(noise, Bass, "D3:4 A3:4 E3:4 A3:4", step), 0.5);
    // The shaker takes the odd steps, which are the rests of the marimba.
    for (int i = 0; i < 16; i += 2)
        sound.Add(step * (i + 1), Shaker(noise), 0.25);
    // Room before wrap, so that the echo passes over the seam too.
    return Room(sound, 0.5, 0.1).Wrap(16 * step);
}

}  // namespace

std::vector<Clip> SocialClips()
{
    // `PlayedInFull` is -7.5 because that is about a factor of 0.42, the volume of the other
    // clips.
    return {
        {"gift_waitingToChoose", WhoGetsIt, PlayedInFull - 7, true},
        {"gift_move_beginning",
         [](Noise& noise) { return Slide(280, 620, 0.14).Add(0.02, Whoosh(noise, 0.2, 800, 2400), 0.4); }, -3},
        {"gift_move_along", [](Noise& noise) { return Whoosh(noise, 0.75, 500, 1900, 1.6); }, -6},
        {"gift_arrive",
         [](Noise& noise) { return Slide(700, 350, 0.12).Add(0.03, Tune(noise, Chimes, "F#5 A5 D6", 0.06), 0.6); }, -1},

        {"phrases_openning",
         [](Noise& noise) {
             return Parchment(noise, 0.2, 700, 1700).Add(0.08, Tune(noise, Marimba, "A4 D5", 0.07), 0.6);
         },
         -4},
        {"phrases_select",
         [](Noise& noise) { return Slide(380, 640, 0.1).Add(0.04, Tune(noise, Marimba, "A5", 0.1), 0.7); }, -3},

        {"chats_message_recieve", [](Noise& noise) { return Tune(noise, Marimba, "F#5 D6", 0.1); }, -2},
        {"chats_message_sent",
         [](Noise& noise) { return Whoosh(noise, 0.2, 900, 3000).Add(0.03, Tune(noise, Marimba, "A5", 0.1), 0.6); },
         -4},
    };
}

}  // namespace Norvane::Sounds
