/*
 * Each clip is built by laying short layers over each other: Strike gives the ring of a material,
 * Burst the noise of the contact, Whoosh a rubbing sound, and Scatter spreads many small clips
 * over a time. Add puts a layer at a time in seconds and makes the clip longer where needed. All
 * layers draw from the one Noise that is passed in, so one more or one less draw changes what
 * comes later in the clip.
 */
#include "clips/Things.h"

#include "kit/Filters.h"
#include "kit/Struck.h"
#include "kit/Tune.h"

#include <array>
#include <cmath>

namespace Norvane::Sounds {

Sound TileClick(Noise& noise, double pitch)
{
    const double size = pitch * noise.Between(0.96, 1.04);
    return Strike(noise, Ivory, size, 10000).Add(0, Burst(noise, 0.006, 2500, 12000), 0.5);
}

Sound TileOnTable(Noise& noise, double force)
{
    const double size = noise.Between(0.97, 1.03);
    // Hardness decides how much of the high modes sounds. The 11200 Hz mode of Ivory keeps about
    // 0.08 of its gain at force 0 (hardness 7000) and about 0.48 at force 1 (hardness 13000).
    const double hardness = 7000 + 6000 * force;
    Sound sound = Strike(noise, Ivory, size, hardness);
    sound.Add(0, Burst(noise, 0.008, 1800, 12000), 0.9);
    sound.Add(0, Strike(noise, Tabletop, size, 1300 + 1000 * force), 0.3 + 0.25 * force);
    // It lands on an edge, then lies flat.
    const double flat = noise.Between(0.022, 0.03);
    sound.Add(flat, Strike(noise, Ivory, size * 1.08, hardness * 0.8), 0.35);
    return sound.Add(flat, Strike(noise, Tabletop, size * 1.1, 1400), 0.12);
}

Sound TileSlide(Noise& noise, double seconds)
{
    return Whoosh(noise, seconds, 900, 1700, 0.8).Add(0, Whoosh(noise, seconds, 3200, 4800, 1), 0.4);
}

Sound Knock(Noise& noise, double pitch)
{
    return Strike(noise, Plank, 0.85 * pitch, 2200)
        .Add(0, Strike(noise, Tabletop, 1.1 * pitch, 1100), 0.6)
        .Add(0, Burst(noise, 0.012, 300, 2500), 0.5);
}

Sound WoodenButton(Noise& noise, double pitch)
{
    return Strike(noise, Plank, 1.25 * pitch, 3600)
        .Add(0, Burst(noise, 0.006, 1500, 7000), 0.5)
        .Add(0.045, Strike(noise, Plank, 1.8 * pitch, 4200), 0.28);
}

Sound Creak(Noise& noise, double seconds, double pitch, double fromPerSecond, double toPerSecond)
{
    Sound sound;
    // Both rates must be above zero, or `at` would not move forward.
    for (double at = 0; at < seconds;) {
        const double part = at / seconds;
        // The sine runs from 0.1 to 3.1, just short of pi, so the gain stays positive while the
        // creak swells to its middle and sinks again.
        sound.Add(at, Strike(noise, Plank, pitch * (1 + 0.12 * part), 2200),
                  noise.Between(0.5, 1) * std::sin(3 * part + 0.1));
        // The rate glides with the time passed. From 10 to 20 per second it is 15 halfway, so the
        // next knock follows after 0.053 to 0.08 seconds.
        at += noise.Between(0.8, 1.2) / (fromPerSecond + (toPerSecond - fromPerSecond) * part);
    }
    return sound;
}

Sound CoinClink(Noise& noise, double pitch)
{
    const double size = pitch * noise.Between(0.98, 1.02);
    return Strike(noise, Coin, size, 12000)
        .Add(0, Burst(noise, 0.004, 3000, 14000), 0.4)
        .Add(noise.Between(0.05, 0.07), Strike(noise, Coin, size * 1.03, 9000), 0.35);
}

Sound CoinStream(Noise& noise, int count, double seconds)
{
    return Scatter(noise, count, seconds, [&noise] { return CoinClink(noise, noise.Between(0.82, 1.15)); });
}

Sound ShellClink(Noise& noise, double pitch)
{
    const double size = pitch * noise.Between(0.98, 1.02);
    return Strike(noise, Shell, size, 9000)
        .Add(0, Strike(noise, Coin, 1.25 * size, 12000), 0.25)
        .Add(noise.Between(0.04, 0.055), Strike(noise, Shell, 1.1 * size, 7000), 0.3);
}

Sound Parchment(Noise& noise, double seconds, double fromHertz, double toHertz)
{
    // Half a second gets 85 grains. Below 1/170 of a second there are none, and Scatter returns an
    // empty sound.
    const int grains = static_cast<int>(170 * seconds);
    Sound crackle = Scatter(noise, grains, seconds, [&noise] {
        return Burst(noise, noise.Between(0.004, 0.02), 1200, 7000).Scale(noise.Between(0.1, 1));
    });
    return Whoosh(noise, seconds, fromHertz, toHertz, 0.9)
        .Add(0, Whoosh(noise, seconds, fromHertz * 3, toHertz * 3, 0.9), 0.5)
        .Add(0, crackle, 0.35)
        .FadeOut(seconds * 0.3);
}

Sound Glitter(Noise& noise, int count, double seconds)
{
    static constexpr std::array keys{86, 88, 90, 93, 95, 98, 100, 102};
    return Scatter(noise, count, seconds, [&noise] {
        // Between stays below its upper end, so the cast gives 0 to 7 and never runs past the
        // keys.
        const auto any = static_cast<std::size_t>(noise.Between(0, keys.size()));
        return Chimes(noise, Hertz(keys[any]), 0);
    });
}

}  // namespace Norvane::Sounds
