/*
 * Describes the sounds that tell how a round, a game, a match or a tournament went, and those of
 * finding opponents. The longer results go through `Band`, which plays melody, chords and drum
 * from three texts on one common step, while the short ones layer single strikes, notes and
 * whooshes. In the texts, ":4" holds a note for four steps, "-" is a rest and "+" joins notes that
 * sound together. An entry with no number at its end keeps the level 0. The clips for the tiles
 * turned up in a row are appended by a loop.
 */
#include "clips/Clip.h"
#include "clips/Things.h"
#include "kit/Filters.h"
#include "kit/Struck.h"
#include "kit/Tune.h"

#include <string>
#include <string_view>

namespace Norvane::Sounds {

namespace {

/// The tavern's band: the mandolin leads, the concertina holds the chords, the drum marks the beats ("x").
Sound Band(Noise& noise, std::string_view melody, std::string_view chords, std::string_view beats, double step)
{
    // The three parts are tied together only by `step`, so their texts must be counted against
    // each other. Where melody and chords end on a long chord, both should reach it at the same
    // step.
    Sound sound = Tune(noise, Mandolin, melody, step);
    sound.Add(0, Tune(noise, Concertina, chords, step), 0.3);
    // The place of a character is its step. With "xxx.x" and a step of 0.14 the drum falls at 0,
    // 0.14, 0.28 and 0.56 seconds, the last one together with the closing chord.
    for (std::size_t i = 0; i < beats.size(); ++i)
        if (beats[i] == 'x')
            sound.Add(static_cast<double>(i) * step, HandDrum(noise), 0.4);
    // The room comes after the mixing, so that the three players seem to sit in the same one.
    return Room(sound, 0.7, 0.18);
}

Sound SkullDrop(Noise& noise)
{
    // The three layers start together: clay gives the body, the slide from 190 down to 90 the
    // weight, and the short burst the edge of the impact.
    return Strike(noise, Clay, 1.6, 4500).Add(0, Slide(190, 90, 0.22), 0.7).Add(0, Burst(noise, 0.01, 800, 5000), 0.3);
}

Sound Swords(Noise& noise)
{
    Sound sound = Strike(noise, Iron, 1.9, 12000);
    // The second blade follows 4 milliseconds later, too soon to be heard as a blow of its own.
    // Its pitch of 2.13 against 1.9 makes the two rub against each other.
    sound.Add(0.004, Strike(noise, Iron, 2.13, 12000), 0.8);
    sound.Add(0, Burst(noise, 0.03, 2500, 12000), 0.6);
    return sound;
}

// The glitter enters at 0.1, during the second of the four notes, and so trails after the tune.
Sound GlowUp(Noise& noise) { return Tune(noise, Chimes, "D5 F#5 A5 D6", 0.07).Add(0.1, Glitter(noise, 7, 0.4), 0.25); }

}  // namespace

std::vector<Clip> ResultClips()
{
    std::vector<Clip> clips{
        {"finalGame_announce",
         [](Noise& noise) { return Band(noise, "D4 A4 D5 - F#5+A5:4", "D4+A4:3 - D4+F#4+A4:4", "xxx.x", 0.14); }, 1},

        // A round: its tiles are turned up one after the other, and counted.
        {"roundEnd_start", [](Noise& noise) { return Band(noise, "A4 D5 E5 A5:3", "D4+A4:5", "x..x", 0.12); }},
        {"roundEnd_end",
         [](Noise& noise) { return Whoosh(noise, 0.35, 700, 2200).Add(0.28, Tune(noise, Marimba, "D5+A5", 0.1), 0.8); },
         -3},
        {"roundEnd_win_glow", GlowUp},
        {"roundEnd_winner_glow", GlowUp, -2},
        {"roundEnd_lose_glow", [](Noise& noise) { return Tune(noise, Marimba, "A4 F#4 E4 B3:2", 0.11); }, -2},
        {"roundEnd_tileScoreShow", [](Noise& noise) { return Tune(noise, Marimba, "A5", 0.1); }, -4},
        {"roundEnd_totalScoreIncrease",
         [](Noise& noise) { return Tune(noise, Marimba, "D5+F#5", 0.1).Add(0, CoinClink(noise), 0.15); }, -2},
        {"roundEnd_tileArrangeStart",
         [](Noise& noise) { return TileSlide(noise, 0.35).Add(0.05, TileClick(noise), 0.5); }, -4},

        // A game: one skull on the way to the match.
        {"gameEnd_win",
         [](Noise& noise) { return Band(noise, "D5 F#5 A5 - D5+F#5+D6:4", "D4+F#4+A4:3 - D4+A4+D5:4", "x.x.x", 0.13); },
         2},
        {"gameEnd_lose",
         [](Noise& noise) { return Band(noise, "F#4 E4 D4 - B3+F#4:4", "B3+D4+F#4:8", "x...x", 0.18); }},
        {"gameEnd_skullReachesTopBar", SkullDrop},

        // The match.
        {"matchEnd_win",
         [](Noise& noise) {
             // The melody has 12 steps before its last chord, and the chords have 5 + 2 + 2 + 3,
             // which is 12 as well. The drum has an "x" at that step too, so all three arrive
             // together.
             Sound sound =
                 Band(noise, "D5 D5 F#5 A5:2 F#5 A5 D6 B5 D6 A5:2 D5+F#5+D6:6",
                      "D4+F#4+A4:5 D4+F#4+A4:2 G4+B4+D5:2 A4+C#5+E5:3 D4+A4+D5+F#5:6", "x.xx.xx.x.x.x..x", 0.14);
             // 12 steps of 0.14 are 1.68 seconds, so the glitter starts on the last chord. It must
             // move if the step or the melody changes.
             return sound.Add(1.68, Glitter(noise, 14, 0.9), 0.15);
         },
         3},
        {"matchEnd_lose",
         [](Noise& noise) {
             // Melody and chords both have 8 steps before the final chord, and the drum beats on
             // steps 0, 4 and 8, a slow march to the end.
             return Band(noise, "F#4:2 E4 D4 E4:2 C#4 A3 B3+D4+F#4:5", "B3+D4+F#4:4 A3+C#4+E4:4 B3+D4+F#4:5",
                         "x...x...x", 0.2);
         },
         1},
        {"matchEnd_skullShowing",
         [](Noise& noise) { return SkullDrop(noise).Add(0.02, Tune(noise, Chimes, "D6", 0.1), 0.3); }},

        // Finding opponents, and the swords that cross between them.
        {"matchmaking_start",
         [](Noise& noise) {
             Sound sound = Whoosh(noise, 0.5, 400, 2400);
             // The drum grows from 0.5 over 0.7 to 0.9, and its third beat at 0.28 meets the
             // concertina chord below.
             for (int i = 0; i < 3; ++i)
                 sound.Add(0.14 * i, HandDrum(noise), 0.5 + 0.2 * i);
             return sound.Add(0.28, Tune(noise, Concertina, "D4+A4+D5:2", 0.2), 0.5);
         }},
        {"matchmaking_swordsHit", [](Noise& noise) { return Room(Swords(noise), 0.7, 0.15); }, 1},

        // A tournament.
        {"tournamentSummary_starts",
         [](Noise& noise) {
             return Parchment(noise, 0.5, 500, 1300).Add(0.1, HandDrum(noise), 0.8).Add(0.3, HandDrum(noise));
         },
         -1},
        {"tournamentSummary_win",
         [](Noise& noise) {
             // Seven steps lead to the last chord in both melody and chords, and the drum's
             // closing "xxx" runs into it.
             return Band(noise, "A4 D5 F#5 A5:2 F#5 A5 D6:5", "D4+F#4+A4:5 A4+C#5+E5:2 D4+A4+D5:5", "x.xx.xxx", 0.14);
         },
         2},
        {"tournamentSummary_lose",
         [](Noise& noise) {
             return Band(noise, "A4:2 F#4 E4 D4 B3+F#4:5", "D4+F#4+A4:3 G3+B3+D4:2 B3+D4+F#4:5", "x....x", 0.19);
         }},
        {"tournamentSummary_draw",
         [](Noise& noise) { return Band(noise, "D5 A4 D5 A4 E4+A4+E5:5", "D4+A4:4 D4+E4+A4:5", "x.x.x", 0.16); }},
        {"tournamentSummary_row_hit", [](Noise& noise) { return WoodenButton(noise, 0.8); }, -6},
        {"tournamentSummary_cup_hit",
         [](Noise& noise) { return Strike(noise, Brass, 1.5, 7000).Add(0, CoinClink(noise, 0.9), 0.3); }, -3},
    };

    // One more for each tile that is turned up, a step higher each time.
    const std::string_view rise[]{"D5", "E5", "F#5", "A5", "B5", "D6", "E6"};
    // The seven notes keep to D, E, F#, A and B, so each step up fits the ones before. The numbers
    // in the names start at 1, and the order of the array is what makes the row rise.
    for (std::size_t i = 0; i < std::size(rise); ++i)
        clips.push_back({"roundEnd_tileArrange_" + std::to_string(i + 1),
                         [note = rise[i]](Noise& noise) {
                             // The tile sounds the same way each time; only the captured note
                             // tells how far the row has come.
                             return TileOnTable(noise, 0.4).Add(0, Tune(noise, Marimba, note, 0.1), 0.5);
                         },
                         -3});
    return clips;
}

}  // namespace Norvane::Sounds
