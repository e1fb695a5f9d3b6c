/*
 * Describes the sounds of the tiles and the table: dealing, the hand, the layout, the last tile,
 * the seats and the boneyard. The helpers build on each other: scattered clicks and landings make
 * a crowd of tiles, `Slam` puts such a crowd under one heavy tile, and `Spin` strings single
 * clicks together ever faster. The clips mix these with whooshes, slides and short tunes.
 * `Clockwork` is the one loop here and is wrapped to its own length.
 */
#include "clips/Clip.h"
#include "clips/Things.h"
#include "kit/Filters.h"
#include "kit/Struck.h"
#include "kit/Tune.h"

namespace Norvane::Sounds {

namespace {

Sound TilesTouching(Noise& noise, int count, double seconds)
{
    // A new pitch is drawn at each call, within 15 percent of the normal one, so that many tiles
    // don't sound like one that repeats.
    return Scatter(noise, count, seconds, [&noise] { return TileClick(noise, noise.Between(0.85, 1.15)); });
}

Sound TilesLanding(Noise& noise, int count, double seconds)
{
    // Here the second value changes from tile to tile, and stays low against the 0.7 of a placed
    // tile and the 1 of a slam.
    return Scatter(noise, count, seconds, [&noise] { return TileOnTable(noise, noise.Between(0, 0.4)); });
}

/// The slam that everybody at the table hears: the tile, the drum of the table top, and the other tiles that jump.
Sound Slam(Noise& noise)
{
    Sound sound = TileOnTable(noise, 1);
    // The slide is added at 1.1, stronger than the tile itself, since the table top should carry
    // the blow.
    sound.Add(0, Slide(170, 75, 0.3), 1.1);
    // The other tiles answer 0.05 seconds later and softly, as they jump only after the hit.
    sound.Add(0.05, TilesTouching(noise, 7, 0.14), 0.14);
    return Room(sound, 0.5, 0.15);
}

/// A tile that turns on its corner, each turn a tick.
Sound Spin(Noise& noise, double seconds, double fromPerSecond, double toPerSecond)
{
    Sound sound = Whoosh(noise, seconds, 500, 1500, 1.5);
    // The loop moves `at` itself, by the gap to the next tick. Both rates must be above zero, or
    // `at` would not move on towards the end.
    for (double at = 0; at < seconds;) {
        const double part = at / seconds;
        // From the first tick to the last the pitch climbs from 0.9 towards 1.1 and the strength
        // from 0.2 towards 0.4.
        sound.Add(at, TileClick(noise, 0.9 + 0.2 * part), 0.2 + 0.2 * part);
        // The rate grows with the part of the time that has passed. From 14 to 30 a second, the
        // first gap is 1/14, about 0.071 seconds, and the gaps shrink towards 1/30, about 0.033.
        at += 1 / (fromPerSecond + (toPerSecond - fromPerSecond) * part);
    }
    return sound;
}

Sound Clockwork(Noise& noise)
{
    // A tick is a plank with a duller tabletop strike beneath it, both moved by the same pitch.
    const auto tick = [&noise](double pitch) {
        return Strike(noise, Plank, 1.9 * pitch, 5000).Add(0, Strike(noise, Tabletop, 1.6 * pitch, 1400), 0.5);
    };
    Sound sound;
    // Four ticks half a second apart change between high and low, as tick and tock. Only the first
    // has full strength, which gives the loop a beginning.
    for (int i = 0; i < 4; ++i)
        sound.Add(0.5 * i, tick(i % 2 == 0 ? 1 : 0.82), i == 0 ? 1 : 0.85);
    // Four times 0.5 seconds make 2, so the first tick returns exactly half a second after the
    // fourth. Another number of ticks needs another length.
    return sound.Wrap(2);
}

Sound Drawer(Noise& noise, double fromHertz, double toHertz)
{
    // The order of the two frequencies tells the direction: opening sweeps from 350 up to 900,
    // closing back down.
    Sound sound = Whoosh(noise, 0.38, fromHertz, toHertz, 0.9);
    sound.Add(0.02, Creak(noise, 0.3, 0.8, 70, 110), 0.12);
    // The knock at 0.34 is the drawer reaching its stop, after the creak has ended at 0.32 and
    // before the whoosh does at 0.38.
    return sound.Add(0.34, Knock(noise), 0.6);
}

}  // namespace

std::vector<Clip> TableClips()
{
    return {
        // Dealing.
        {"tiles_enterInTable",
         [](Noise& noise) {
             // Thirty landings and 24 clicks are spread over nearly the same time, with one slide
             // of 0.85 seconds beneath that holds them together.
             Sound sound = TilesLanding(noise, 30, 0.72);
             sound.Add(0, TilesTouching(noise, 24, 0.8), 0.35);
             return sound.Add(0, TileSlide(noise, 0.85), 0.8);
         }},
        {"tile_deal_toPlayer",
         [](Noise& noise) {
             Sound sound = TileSlide(noise, 0.45);
             return sound.Add(0, TilesTouching(noise, 7, 0.15), 0.3);
         },
         -3},
        {"tile_deal_toBoneyard",
         [](Noise& noise) {
             // Fewer tiles and a shorter time than when they enter the table, but made the same
             // way, so that both sound like the same set.
             Sound sound = TilesLanding(noise, 12, 0.35);
             return sound.Add(0, TileSlide(noise, 0.45), 0.6);
         },
         -2},
        {"tiles_pad_show", [](Noise& noise) { return Whoosh(noise, 0.22, 350, 800).Add(0.17, Knock(noise, 1.2), 0.9); },
         -4},

        // The hand.
        {"tile_inHand_placed",
         [](Noise& noise) {
             Sound sound;
             // The seven tiles follow at 22 milliseconds, the last at 0.132, so they are heard as
             // one row being set down. The changing strength keeps it from sounding like a
             // machine.
             for (int i = 0; i < 7; ++i)
                 sound.Add(0.022 * i, TileOnTable(noise, 0.1), noise.Between(0.6, 1));
             return sound;
         },
         -2},
        {"tile_inHand_jump",
         [](Noise& noise) {
             Sound sound = Tune(noise, Marimba, "D5 A5:2", 0.09);
             // The clicks fall at 0 and 0.09, exactly with the two notes, as the step of the tune
             // is 0.09.
             return sound.Add(0, TileClick(noise), 0.3).Add(0.09, TileClick(noise, 1.1), 0.3);
         },
         -3},
        {"tile_hand_pickup",
         [](Noise& noise) { return TileClick(noise, 1.12).Add(0, Whoosh(noise, 0.12, 1400, 3200), 0.3); }, -4},
        {"tile_flip_enemy",
         [](Noise& noise) { return Whoosh(noise, 0.16, 900, 2600).Add(0.12, TileClick(noise, 0.95), 0.9); }, -4},

        // The layout.
        {"tile_layoutPlacing", [](Noise& noise) { return Room(TileOnTable(noise, 0.7), 0.35, 0.07); }, 1},
        {"spinnerTile_spin", [](Noise& noise) { return Spin(noise, 0.5, 14, 30); }, -2},
        {"spinnerTile_hit", Slam, 2},
        {"layout_break_all5s",
         [](Noise& noise) { return TileSlide(noise, 0.3).Add(0.1, TilesTouching(noise, 6, 0.2), 0.5); }, -4},
        {"layoutScore_show",
         [](Noise& noise) {
             // Chimes and marimba use the same step of 0.08, so their notes start in pairs.
             Sound sound = Tune(noise, Chimes, "A5 D6:3", 0.08);
             return sound.Add(0, Tune(noise, Marimba, "A4 D5", 0.08), 0.7);
         }},
        {"gameTopBar_fill",
         [](Noise& noise) {
             // Eleven notes of 0.15 seconds take 1.65, and the whoosh of 1.9 rises under the whole
             // run and fades after it.
             Sound run = Tune(noise, Marimba, "D4 E4 F#4 A4 B4 D5 E5 F#5 A5 B5 D6", 0.15);
             return run.Add(0, Whoosh(noise, 1.9, 400, 1800, 2), 0.15);
         },
         -4},
        {"gameTopBar_fill_byAllFiveTilePoints",
         [](Noise& noise) {
             Sound run = Tune(noise, Marimba, "D5 E5 F#5 A5 B5 D6 E6 F#6", 0.11);
             // Seven rests hold the chime back until the eighth and last note of the run, at 0.77
             // seconds. The rests must be counted again if the run changes.
             return run.Add(0, Tune(noise, Chimes, "- - - - - - - A6", 0.11), 0.5);
         },
         -3},

        // The last tile of a round.
        {"finalTile_glowShow",
         [](Noise& noise) {
             // The chord holds for three steps of 0.25, thus 0.75 seconds, a little longer than
             // the glitter above it.
             Sound sound = Glitter(noise, 12, 0.6);
             return sound.Add(0, Tune(noise, Concertina, "D5+A5:3", 0.25), 0.5);
         }},
        {"finalTile_spin", [](Noise& noise) { return Spin(noise, 0.7, 12, 40); }},
        {"finalTile_place", [](Noise& noise) { return Slam(noise).Add(0.03, Glitter(noise, 5, 0.2), 0.12); }, 3},

        // The seats. Who can't play knocks on the table.
        {"avatar_blocked",
         [](Noise& noise) { return Room(Knock(noise).Add(0.16, Knock(noise, 0.96), 0.9), 0.3, 0.08); }},
        {"avatar_littleTimeLeft", Clockwork, PlayedInFull - 2, true},

        // The boneyard.
        {"boneyard_openning", [](Noise& noise) { return Drawer(noise, 350, 900); }, -3},
        {"boneyard_closing", [](Noise& noise) { return Drawer(noise, 900, 350); }, -3},
        {"boneyard_tile_select", [](Noise& noise) { return TileClick(noise).Add(0.01, TileSlide(noise, 0.16), 0.5); },
         -2},
        {"boneyard_tilePlacedInBoneyard", [](Noise& noise) { return TileOnTable(noise, 0.25); }, -3},
        {"boneyard_tilePlacedInHand_mine",
         [](Noise& noise) { return TileOnTable(noise, 0.35).Add(0.012, TileClick(noise, 1.1), 0.5); }, -1},
        {"boneyard_tilePlacedInHand_enemy",
         [](Noise& noise) { return Whoosh(noise, 0.18, 1500, 700).Add(0.13, TileOnTable(noise, 0.1), 0.6); }, -5},
    };
}

}  // namespace Norvane::Sounds
