#pragma once

#include "kit/Noise.h"
#include "kit/Sound.h"

namespace Norvane::Sounds {

/// Two tiles that touch.
Sound TileClick(Noise& noise, double pitch = 1);
/// A tile that is put down flat on the wood. `force` goes from 0, laid, to 1, slammed.
Sound TileOnTable(Noise& noise, double force);
/// A tile that slides over the wood.
Sound TileSlide(Noise& noise, double seconds);

/// A knuckle on a board.
Sound Knock(Noise& noise, double pitch = 1);
/// A carved wooden button that gives way.
Sound WoodenButton(Noise& noise, double pitch = 1);
/// Wood or rope under strain, creaking faster or slower.
Sound Creak(Noise& noise, double seconds, double pitch, double fromPerSecond, double toPerSecond);

Sound CoinClink(Noise& noise, double pitch = 1);
Sound CoinStream(Noise& noise, int count, double seconds);
/// The small silver shell that is the game's second money.
Sound ShellClink(Noise& noise, double pitch = 1);

/// Heavy paper that rolls.
Sound Parchment(Noise& noise, double seconds, double fromHertz, double toHertz);

/// High bells at random: gold dust, magic.
Sound Glitter(Noise& noise, int count, double seconds);

}  // namespace Norvane::Sounds
