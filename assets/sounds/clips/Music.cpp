#include "clips/Music.h"

#include "clips/Score.h"

#include <map>

namespace Norvane::Sounds {

namespace {

// The keys are D major and its neighbours. All have the notes D, E, F#, A and B, to which the tunes of the other clips
// keep as far as they can, so that these don't clash with the music under them.
const std::map<std::string_view, Score>& Scores()
{
    static const std::map<std::string_view, Score> scores{
        // The harbour in the morning.
        {"authentication",
         {76, 8, "D A/C# Bm D/A G D/F# Em A",
          "F#5:3 E5 D5:4    E5:3 C#5 A4:4      D5:3 C#5 B4:2 D5:2  A4:6 -:2 "
          "B4:2 D5:2 G5:4   F#5:3 E5 D5:4      G5:2 F#5:2 E5:2 D5:2  E5:5 -:3",
          Whistle, "13243542", "r...f...", "........"}},

        // The tavern: a slow waltz.
        {"metagame",
         {112, 6, "D D/F# G D Bm G Em A D D/F# G A Bm G A D",
          "F#4:2 A4:2 D5:2   A4:4 F#4:2      G4:2 B4:2 D5:2     A4:4 -:2 "
          "D5:2 C#5:2 B4:2   B4:3 A4 G4:2    G4:2 F#4 G4 B4:2   A4:4 -:2 "
          "F#4:2 A4:2 D5:2   F#5:3 E5 D5:2   E5:2 D5:2 B4:2     C#5:4 A4:2 "
          "B4:2 D5:2 F#5:2   E5:2 D5:2 B4:2  A4:3 G4 E4:2       D4:5 -",
          Mandolin, "..s.s.", "r.....", "d.s.s."}},

        {"ingame_beginners",
         {110, 6, "G G/B C D Em C D D G G/B C D Em C D G",
          "D5:3 B4:3        D5:3 G4:3       E5:3 D5 C5:2     A4:5 - "
          "G4:3 B4:3        E5:2 D5 C5:3    A4:3 B4 C5:2     D5:4 -:2 "
          "B4:3 D5:3        G5:3 D5:3       E5:2 F#5 G5:3    F#5:2 D5 A4:3 "
          "B4:3 G4:3        C5:3 E5:3       D5:2 C5 A4:3     G4:5 -",
          Marimba, "123432", "r..f..", "d..s.s"}},

        {"ingame_rookies",
         {80, 8, "D G D/F# A Bm G Em A",
          "D5:3 A4 F#4:2 A4:2   B4:4 G4:2 B4:2   A4:3 F#4 D4:4   E4:2 A4:2 C#5:4 "
          "D5:3 C#5 B4:2 F#4:2  G4:3 A4 B4:4     E5:3 D5 B4:2 G4:2  A4:5 -:3",
          Guitar, "1.3.2.3.", "r..rf...", "d.s.r.s."}},

        {"ingame_advanced",
         {108, 6, "Bm A G D Em Bm A F#m Bm A G D Em F#m Bm Bm",
          "B4:4 C#5:2      C#5:4 A4:2     B4:4 G4:2    A4:5 - "
          "G4:4 B4:2       F#4:4 B4:2     E4:2 A4:2 C#5:2   C#5:4 -:2 "
          "D5:4 F#5:2      E5:4 C#5:2     D5:4 B4:2    A4:2 D5:2 F#5:2 "
          "E5:2 D5:2 B4:2  A4:2 C#5:4     B4:5 -       -:6",
          Concertina, "124354", "r...f.", "d...r."}},

        // Two players, eye to eye.
        {"ingame_duel",
         {90, 8, "Em D Em A Em G D Bm",
          "E5:2 B4 E5 G5:2 F#5 E5   F#5:3 D5 A4:4   B4:2 G4 B4 E5:4   C#5:3 E5 A4:4 "
          "G4:2 B4 E5 G5:3 F#5      D5:3 B4 G4:4    A4:2 D5:2 F#5:2 E5 D5   B4:6 -:2",
          Mandolin, "1.2s.2s.", "r..r..f.", "d.sd.sr."}},

        // Alone at the table.
        {"ingame_singlePlayer",
         {72, 8, "G D/F# Em D G A Bm A",
          "B4:4 D5:4        A4:6 F#4:2   G4:4 B4:4   A4:6 -:2 "
          "B4:2 C#5:2 D5:4  E5:6 C#5:2   D5:4 B4:4   C#5:6 -:2",
          Chimes, "12354353", "r.......", "........"}},
    };
    return scores;
}

}  // namespace

std::vector<std::string_view> MusicNames()
{
    std::vector<std::string_view> names;
    for (const auto& [name, score] : Scores())
        names.push_back(name);
    return names;
}

Stereo PlayMusic(std::string_view name)
{
    Noise noise(name);
    return Perform(Scores().at(name), noise);
}

}  // namespace Norvane::Sounds
