#pragma once

#include <QString>

#include <algorithm>
#include <array>

namespace Norvane::Games::Tessellar {

/// The seats as the local player sees them: he is always south.
enum class GameSeatEnum { SOUTH, EAST, NORTH, WEST };

namespace GameDefs {

/// A double-six set. A tile is named by its pips, the higher first.
inline constexpr std::array<const char*, 28> TILE_FILE_IDS = {
    "00", "10", "11", "20", "21", "22", "30", "31", "32", "33", "40", "41", "42", "43",
    "44", "50", "51", "52", "53", "54", "55", "60", "61", "62", "63", "64", "65", "66"};

inline bool IsTileId(const QString& id)
{
    return std::any_of(TILE_FILE_IDS.begin(), TILE_FILE_IDS.end(),
                       [&id](const char* known) { return id == QLatin1String(known); });
}

}  // namespace GameDefs

namespace GameUtils {

/// The value brought into [min, max) by whole rounds.
constexpr int Wrap(int value, int min, int max)
{
    const int range = max - min;
    return range < 1 ? 0 : ((value - min) % range + range) % range + min;
}

}  // namespace GameUtils

inline bool IsDouble(const QString& tileId) { return tileId.size() == 2 && tileId[0] == tileId[1]; }
inline int PipsOf(const QString& tileId)
{
    return tileId.size() == 2 ? tileId[0].digitValue() + tileId[1].digitValue() : 0;
}
/// Whether an open end of the mode all fives scores.
constexpr bool Scores(int sum) { return sum > 0 && sum % 5 == 0; }

}  // namespace Norvane::Games::Tessellar
