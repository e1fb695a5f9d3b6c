/*
 * Describes the sounds of money, shells and experience, of the breaking vessels, the chests, the
 * level up and the VIP lounge. Helpers build what several clips share: `BrokenVessel` starts from
 * `Vessel`, and piggy bank and clay jar differ only in material and pitch. `Heartbeat` and
 * `VipLounge` are loops, which mix all their layers first and then wrap the result to the loop's
 * length. The six variants of coin and shell are appended by a loop over a list of pitches.
 */
#include "clips/Clip.h"
#include "clips/Things.h"
#include "kit/Filters.h"
#include "kit/Struck.h"
#include "kit/Tune.h"

#include <string>

namespace Norvane::Sounds {

namespace {

/// Money and experience leave in a small cloud.
Sound Leaving(Noise& noise, const Sound& what) { return Whoosh(noise, 0.45, 700, 2600).Add(0.02, what, 0.7); }

/// A vessel with money in it is hit. The more it is cracked, the more of the money is heard.
Sound Vessel(Noise& noise, const Material& material, double pitch, int cracks)
{
    Sound sound = Strike(noise, material, pitch, 5000);
    sound.Add(0, Burst(noise, 0.015, 600, 5000), 0.3);
    // One crack lets 4 coins be heard at a strength of 0.16, two cracks 6 coins at 0.22. With none
    // the vessel stays silent inside, which is how an empty one sounds.
    if (cracks > 0)
        sound.Add(0.03, CoinStream(noise, 2 + 2 * cracks, 0.2), 0.1 + 0.06 * cracks);
    // Three shards for each crack, scattered over the first tenth of a second and pitched 1.8 to 3
    // times as high as the vessel, since small pieces ring higher. With no cracks the loop does
    // nothing.
    for (int i = 0; i < 3 * cracks; ++i)
        sound.Add(noise.Between(0.01, 0.09), Strike(noise, material, pitch * noise.Between(1.8, 3), 9000), 0.25);
    return sound;
}

/// It bursts: shards fall and the coins run out.
Sound BrokenVessel(Noise& noise, const Material& material, double pitch)
{
    // The break begins as a hit with two cracks, so it continues the second hit and needs only the
    // collapse on top.
    Sound sound = Vessel(noise, material, pitch, 2);
    sound.Add(0, Burst(noise, 0.2, 900, 9000), 0.7).Add(0, Slide(160, 80, 0.25), 0.8);
    // The lambda draws a new pitch at each call, so that the shards don't all ring alike. It
    // captures by reference, which is enough because the lambda serves only this call.
    sound.Add(0.05,
              Scatter(noise, 16, 0.5, [&] { return Strike(noise, material, pitch * noise.Between(2, 4), 11000); }),
              0.4);
    // 22 coins over 0.9 seconds outlast the shards' 0.5, so the money is what is heard last.
    return sound.Add(0.08, CoinStream(noise, 22, 0.9), 0.45);
}

/// In through the nose, out through the mouth.
Sound Snore(Noise& noise, double pitch)
{
    // The rattle starts 0.1 seconds into the breath and is 0.2 shorter, which leaves plain air at
    // both ends. For 0.9 seconds it runs from 0.1 to 0.8. A breath must therefore be longer than
    // 0.2 seconds.
    const auto breath = [&noise](double seconds, double hertz, double flutter) {
        Sound sound = Whoosh(noise, seconds, hertz, hertz * 0.8, 2);
        return sound.Add(0.1, Creak(noise, seconds - 0.2, hertz / 1100, flutter, flutter * 0.8), 0.25);
    };
    Sound sound = breath(0.9, 520 * pitch, 34);
    // Breathing out starts at 1.05, a pause of 0.15 after the 0.9 seconds of breathing in. The
    // filter comes last and so dulls both breaths alike.
    return LowPass(sound.Add(1.05, Whoosh(noise, 1, 900 * pitch, 420 * pitch, 1.5), 0.5), 2200);
}

Sound Heartbeat(Noise& noise)
{
    Sound sound = HandDrum(noise);
    // Two double beats start at 0 and 0.9, each with a weaker echo 0.22 later.
    sound.Add(0.22, HandDrum(noise), 0.6).Add(0.9, HandDrum(noise)).Add(1.12, HandDrum(noise), 0.6);
    sound.Add(0, Glitter(noise, 9, 1.8), 0.12);
    // 1.8 is twice the distance of the double beats. The next pass thus starts 0.9 after the
    // second one, and the pulse goes on evenly across the seam.
    return sound.Wrap(1.8);
}

Sound Hinges(Noise& noise)
{
    Sound sound = Strike(noise, Iron, 1.3, 6000);
    // The lid hits its stop at 0.42 while the creak, which runs to 0.55, is still fading.
    sound.Add(0.05, Creak(noise, 0.5, 0.6, 45, 90), 0.5).Add(0.42, Knock(noise, 0.8), 0.9);
    // The chimes start at the same 0.42 as the knock, so the treasure shines at the moment the lid
    // is open. Both times must be moved together.
    sound.Add(0.42, Tune(noise, Chimes, "D5 F#5 A5 D6 F#6", 0.07), 0.5).Add(0.5, Glitter(noise, 16, 0.8), 0.25);
    return Room(sound, 0.6, 0.12);
}

Sound LevelUp(Noise& noise)
{
    // Six steps of 0.12 lead to the last chord, which puts it at 0.72 seconds.
    Sound sound = Tune(noise, Mandolin, "D5 F#5 A5 D6:2 A5 D5+F#5+D6:5", 0.12);
    sound.Add(0, Tune(noise, Concertina, "D4+F#4+A4:4 G4+B4+D5:2 D4+A4+D5:5", 0.12), 0.4);
    // The drum marks step 0, step 3 with the high D6, and step 6 with the last chord, where the
    // glitter joins in.
    sound.Add(0, HandDrum(noise), 0.7).Add(0.36, HandDrum(noise), 0.7).Add(0.72, HandDrum(noise), 0.9);
    return Room(sound.Add(0.72, Glitter(noise, 14, 0.8), 0.2), 0.8, 0.15);
}

Sound VipLounge(Noise& noise)
{
    // The loop has 12 steps, thus 6 seconds. Concertina and chimes each fill exactly 12, the
    // chimes with rests, and the glitter is spread over the same time.
    constexpr double step = 0.5;
    Sound sound = Tune(noise, Concertina, "D4+F#4+A4:4 G3+D4+B4:4 A3+E4+A4:4", step);
    // The scaling stands before the first `Add`, so that it lowers the concertina alone.
    sound.Scale(0.4).Add(0, Tune(noise, Chimes, "D5 F#5 A5 - D5 G5 B5 - E5 A5 E5 -", step), 0.5);
    sound.Add(0, Glitter(noise, 14, 12 * step), 0.08);
    // The room must come before the wrap: its echo runs past the 6 seconds, and only then can it
    // be laid into the beginning, so that the seam isn't heard.
    return Room(sound, 1.2, 0.25).Wrap(12 * step);
}

}  // namespace

std::vector<Clip> RewardClips()
{
    std::vector<Clip> clips{
        // After a match: coins and experience fly to the top bar.
        {"matchSummary_coinEmitStart", [](Noise& noise) { return Leaving(noise, CoinStream(noise, 8, 0.3)); }, -2},
        {"matchSummary_coinCollecting", [](Noise& noise) { return CoinStream(noise, 14, 0.9); }, -2},
        {"matchSummary_experienceEmitStart", [](Noise& noise) { return Leaving(noise, Glitter(noise, 8, 0.3)); }, -3},
        {"matchSummary_experienceCollecting",
         [](Noise& noise) { return Tune(noise, Chimes, "D5 E5 F#5 A5 B5 D6 E6 F#6 A6 D7", 0.085); }, -3},

        // Rewards that fly to a purse.
        {"coinCollection_start", [](Noise& noise) { return Leaving(noise, CoinStream(noise, 6, 0.25)); }, -3},
        {"coinCollection_first_coin",
         [](Noise& noise) { return CoinClink(noise, 0.94).Add(0, Knock(noise, 1.6), 0.3); }, -3},
        {"coinCollection_last_coin",
         [](Noise& noise) { return CoinClink(noise).Add(0.02, Tune(noise, Chimes, "A5 D6", 0.09), 0.7); }, -1},
        {"skippieCollection_start",
         [](Noise& noise) { return Leaving(noise, Scatter(noise, 6, 0.25, [&noise] { return ShellClink(noise); })); },
         -3},
        {"skippiesCollection_first_skippie",
         [](Noise& noise) { return ShellClink(noise, 0.94).Add(0, Knock(noise, 1.6), 0.25); }, -3},
        {"skippieCollection_last_skippie",
         [](Noise& noise) { return ShellClink(noise).Add(0.02, Tune(noise, Chimes, "B5 F#6", 0.09), 0.6); }, -1},

        // The money vessel that three taps break: a piggy bank, or a clay jar. While it is filling, it sleeps.
        {"piggyBank_empty_hit", [](Noise& noise) { return Vessel(noise, Porcelain, 0.9, 0); }, -3},
        {"piggyBank_first_hit", [](Noise& noise) { return Vessel(noise, Porcelain, 0.95, 1); }, -1},
        {"piggyBank_second_hit", [](Noise& noise) { return Vessel(noise, Porcelain, 1.05, 2); }},
        {"piggyBank_third_hit", [](Noise& noise) { return BrokenVessel(noise, Porcelain, 1.1); }, 2},
        {"piggyBank_sleeping_state", [](Noise& noise) { return Snore(noise, 1); }, PlayedInFull - 9},
        {"arabicCashback_empty_hit", [](Noise& noise) { return Vessel(noise, Clay, 0.9, 0); }, -3},
        {"arabicCashback_first_hit", [](Noise& noise) { return Vessel(noise, Clay, 0.95, 1); }, -1},
        {"arabicCashback_second_hit", [](Noise& noise) { return Vessel(noise, Clay, 1.05, 2); }},
        {"arabicCashback_third_hit", [](Noise& noise) { return BrokenVessel(noise, Clay, 1.1); }, 2},
        {"arabicCashback_sleeping_state", [](Noise& noise) { return Snore(noise, 0.75); }, PlayedInFull - 9},

        // The bonus chests.
        {"chest_show",
         [](Noise& noise) {
             // Wood and iron both fall at 0.22, before the whoosh of 0.3 ends, so the chest lands
             // while it is still moving.
             return Whoosh(noise, 0.3, 400, 1500)
                 .Add(0.22, Knock(noise, 0.75))
                 .Add(0.22, Strike(noise, Iron, 1.2, 5000), 0.25);
         },
         -1},
        {"chest_pulse_loop", Heartbeat, PlayedInFull - 6, true},
        {"chest_shake",
         [](Noise& noise) {
             // Seven knocks within 0.45 seconds, each with its own pitch between 0.8 and 1 and
             // with a coin and iron fittings that move along with it.
             return Scatter(noise, 7, 0.45, [&noise] {
                 return Knock(noise, noise.Between(0.8, 1))
                     .Add(0.01, CoinClink(noise), 0.2)
                     .Add(0, Strike(noise, Iron, 1.8, 6000), 0.12);
             });
         },
         -3},
        {"chest_click", [](Noise& noise) { return Knock(noise, 0.9).Add(0.03, Strike(noise, Iron, 1.8, 7000), 0.4); },
         -1},
        {"chest_opening", Hinges, 2},
        {"chest_scale_down",
         [](Noise& noise) { return Whoosh(noise, 0.35, 2200, 500).Add(0.28, Knock(noise, 1.1), 0.4); }, -4},

        {"xp_booster_activated_animation",
         [](Noise& noise) {
             Sound sound = Whoosh(noise, 0.7, 500, 3200);
             sound.Add(0.1, Tune(noise, Chimes, "D5 E5 F#5 A5 B5 D6", 0.08), 0.6);
             // The six chime notes start at 0.1 and take 0.48 seconds, so the mandolin chord at
             // 0.58 comes right where the run ends.
             return Room(sound.Add(0.58, Tune(noise, Mandolin, "D5+A5+D6:5", 0.15), 0.8)
                             .Add(0.6, Glitter(noise, 12, 0.6), 0.25),
                         0.7, 0.15);
         },
         1},
        {"levelUp_show", LevelUp, 2},
        {"levelUp_hide",
         [](Noise& noise) {
             // The notes go down and the parchment sweeps down, as a counterpart to the rising
             // `LevelUp`.
             return Parchment(noise, 0.4, 1400, 500).Add(0.05, Tune(noise, Chimes, "D6 A5 F#5", 0.09), 0.4);
         },
         -3},

        {"vip_explosion",
         [](Noise& noise) {
             // The slide from 150 to 45 is the deep body of the blast and sets its length of 0.7
             // seconds; the burst, the coins and the chord lie on top.
             Sound sound = Slide(150, 45, 0.7);
             sound.Add(0, Burst(noise, 0.5, 150, 4000), 0.6).Add(0.04, CoinStream(noise, 12, 0.6), 0.3);
             return Room(sound.Add(0.06, Tune(noise, Chimes, "D5+F#5+A5+D6:2", 0.2), 0.6)
                             .Add(0.1, Glitter(noise, 14, 0.8), 0.25),
                         0.8, 0.2);
         },
         2},
        {"vip_ambient", VipLounge, PlayedInFull - 9, true},
        {"vip_check",
         [](Noise& noise) { return Strike(noise, Plank, 1.3, 3500).Add(0.02, Tune(noise, Chimes, "D6", 0.1), 0.6); },
         -4},
    };

    // Which of them rings is left to chance, so all go with each other.
    constexpr double pitches[]{0.9, 0.95, 1, 1.06, 1.12, 1.2};
    // Each pitch gives two clips, a coin and a shell with the same number, so both sets stay
    // equally large.
    for (std::size_t i = 0; i < std::size(pitches); ++i) {
        const std::string number = std::to_string(i + 1);
        // The lambdas take a copy of this value, because they are called long after the loop has
        // ended.
        const double pitch = pitches[i];
        clips.push_back(
            {"coinCollection_coins_" + number, [pitch](Noise& noise) { return CoinClink(noise, pitch); }, -5});
        clips.push_back(
            {"skippiesCollection_skippies_" + number, [pitch](Noise& noise) { return ShellClink(noise, pitch); }, -5});
    }
    return clips;
}

}  // namespace Norvane::Sounds
