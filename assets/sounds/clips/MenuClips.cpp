/*
 * Describes the sounds of buttons, toggles, popups, tooltips and lists as a table of clips.
 * Building the table makes no sound: each entry holds a function that works when `make` is called
 * with a noise. Such a function starts from one sound and lays others over it with `Add`, which
 * takes the second at which a layer begins, the layer and often its strength. The number that
 * closes an entry is its level in decibels. The three numbered challenge clips differ only in
 * their notes, so a loop appends them at the end.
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

/// A wooden switch: it leaves one side and falls to the other.
Sound Switch(Noise& noise, double pitch)
{
    // `Scale` stands before `Add`, so it halves only the first, higher strike. The second falls
    // 0.06 seconds later at full strength, and the toggles with a marimba note start that note at
    // 0.06 too, so that it rings as the switch lands.
    return Strike(noise, Plank, 1.3 * pitch, 3500).Scale(0.5).Add(0.06, Strike(noise, Plank, pitch, 3000));
}

// Three moments make the lock: the key at 0, the bolt at 0.09 and the ring of the shackle at 0.17.
Sound Padlock(Noise& noise)
{
    Sound sound = Strike(noise, Iron, 2.4, 9000);
    // Only the iron is halved here, as the burst is added after the scaling and has its own
    // strength.
    sound.Scale(0.5).Add(0, Burst(noise, 0.01, 1500, 8000), 0.4);
    // Iron and wood share the same start, so that they are heard as one heavy blow and not as two.
    sound.Add(0.09, Strike(noise, Iron, 1.6, 8000)).Add(0.09, Strike(noise, Plank, 0.9, 2500), 0.8);
    return sound.Add(0.17, Strike(noise, Brass, 2.2, 6000), 0.25);
}

}  // namespace

std::vector<Clip> MenuClips()
{
    std::vector<Clip> clips{
        {"button_click", [](Noise& noise) { return WoodenButton(noise); }, -3},
        {"navigationButton_click",
         [](Noise& noise) { return WoodenButton(noise, 0.78).Add(0.01, Whoosh(noise, 0.16, 700, 1800), 0.2); }, -3},
        {"infoButton_click",
         [](Noise& noise) { return WoodenButton(noise, 1.2).Add(0.02, Tune(noise, Marimba, "A5", 0.1), 0.25); }, -4},
        {"gameModeStatisticsButton_click",
         [](Noise& noise) { return WoodenButton(noise, 1.1).Add(0.03, Parchment(noise, 0.18, 900, 1800), 0.4); }, -4},
        {"toggleButton_click", [](Noise& noise) { return Switch(noise, 1); }, -4},
        {"soloPartners_toggle",
         [](Noise& noise) { return Switch(noise, 0.85).Add(0.06, Tune(noise, Marimba, "D5", 0.1), 0.3); }, -4},
        {"gameSpeed_toggle",
         [](Noise& noise) { return Switch(noise, 1.1).Add(0.06, Tune(noise, Marimba, "F#5", 0.1), 0.3); }, -4},
        {"leaderboard_toggle",
         [](Noise& noise) { return Switch(noise, 0.95).Add(0, Parchment(noise, 0.15, 900, 1500), 0.4); }, -4},
        {"board_swing",
         [](Noise& noise) {
             // The pitch falls from 500 to 260, and the creak begins a little late, so the board
             // seems to move before its ropes answer.
             return Whoosh(noise, 0.16, 500, 260, 0.5).Add(0.03, Creak(noise, 0.14, 0.8, 60, 45), 0.35);
         },
         -10},
        {"gameModePicker_modeChange",
         [](Noise& noise) { return Strike(noise, Plank, 1.4, 4000).Add(0, TileClick(noise, 0.9), 0.25); }, -6},
        {"likeButton_click",
         [](Noise& noise) { return Tune(noise, Chimes, "F#5 A5 D6", 0.06).Add(0, WoodenButton(noise), 0.4); }, -2},
        {"alreadyLikedButton_click", [](Noise& noise) { return Tune(noise, Marimba, "F#4 F#4", 0.11); }, -4},
        {"padlock_unlock", Padlock, -2},
        {"freeCoins_show",
         [](Noise& noise) { return CoinStream(noise, 6, 0.3).Add(0, Tune(noise, Chimes, "A5 D6", 0.1), 0.6); }, -2},

        // Popups: a parchment that rolls, or a board that hangs on ropes.
        {"popup_scroll_openning",
         [](Noise& noise) { return Parchment(noise, 0.42, 450, 1500).Add(0.36, Strike(noise, Plank, 0.9, 1800), 0.3); },
         -4},
        {"popup_scroll_closing",
         [](Noise& noise) {
             // The sweep runs down from 1500 to 500, against the upward one of the opening. The
             // strike at 0.29 comes just before the parchment ends at 0.34, as the roll shuts.
             return Parchment(noise, 0.34, 1500, 500).Add(0.29, Strike(noise, Plank, 1.1, 2000), 0.35);
         },
         -5},
        {"popup_rope_openning",
         [](Noise& noise) {
             // The air sweeps downwards as the board drops. The knock at 0.36 marks its stop,
             // shortly before the whoosh runs out at 0.4; a change to one time needs a change to
             // the other.
             Sound sound = Whoosh(noise, 0.4, 1600, 600, 0.9);
             return sound.Add(0.05, Creak(noise, 0.4, 0.7, 60, 35), 0.4).Add(0.36, Knock(noise), 0.6);
         },
         -3},
        {"popup_rope_closing",
         [](Noise& noise) {
             // Here the sweep rises and no knock follows, since the board leaves and hits nothing.
             Sound sound = Whoosh(noise, 0.38, 600, 1900, 0.9);
             return sound.Add(0, Creak(noise, 0.32, 0.75, 40, 75), 0.4);
         },
         -4},
        {"popup_dragging", [](Noise& noise) { return Parchment(noise, 0.2, 700, 1100); }, -7},

        {"tooltipNotification_show",
         [](Noise& noise) { return Slide(420, 760, 0.12).Add(0.05, Tune(noise, Marimba, "D6", 0.1), 0.6); }, -4},
        {"tooltipNotification_idle", [](Noise& noise) { return Tune(noise, Marimba, "A5 A5", 0.12); }, -8},
        {"duelTopBar_idle",
         [](Noise& noise) {
             return Room(Strike(noise, Iron, 2.6, 12000).Add(0, Whoosh(noise, 0.25, 2500, 6000, 3), 0.5), 0.5, 0.15);
         },
         -9},

        // Lists. The scrolling tick comes up to 25 times a second.
        {"leaderboard_rows_show",
         [](Noise& noise) {
             Sound sound = Parchment(noise, 0.4, 500, 1200);
             // Five rows land at 0, 0.07, 0.14, 0.21 and 0.28 seconds, with the pitch rising from
             // 0.9 to 1.22. The last still falls within the 0.4 seconds of parchment.
             for (int i = 0; i < 5; ++i)
                 sound.Add(0.07 * i, Strike(noise, Plank, 0.9 + 0.08 * i, 2800), 0.6);
             return sound;
         },
         -4},
        {"leaderboard_scrolling", [](Noise& noise) { return Strike(noise, Plank, 1.7, 4500); }, -11},
        {"challenges_bar",
         [](Noise& noise) {
             // Six notes of 0.115 seconds take 0.69, so the whoosh of 0.75 carries the whole run.
             return Tune(noise, Marimba, "D5 E5 F#5 A5 B5 D6", 0.115).Add(0, Whoosh(noise, 0.75, 500, 1800, 2), 0.15);
         },
         -4},
    };

    const std::string_view challenges[]{"D5 A5", "E5 B5", "F#5 D6"};
    // The names count from 1, so the first pair of notes becomes "challenges_1". A new pair in the
    // array gives one more clip, and a changed order gives the names other notes.
    for (std::size_t i = 0; i < std::size(challenges); ++i)
        clips.push_back({"challenges_" + std::to_string(i + 1),
                         [notes = challenges[i]](Noise& noise) {
                             // `notes` is captured by value because the lambda outlives the array.
                             // The view itself stays valid, as it points to a string literal.
                             return Parchment(noise, 0.2, 700, 1500).Add(0.05, Tune(noise, Marimba, notes, 0.09), 0.7);
                         },
                         -4});
    return clips;
}

}  // namespace Norvane::Sounds
