#pragma once

#include <QVariantList>

namespace Norvane::Games::Tessellar {

/// A place for each game of a match: ours are "us" from the left, theirs "them" from the right, those to come "". None
/// for a single game, nor for more games than the screen has room for.
inline QVariantList MatchPlaces(int games, int ours, int theirs)
{
    constexpr int most = 9;
    QVariantList places;
    for (int i = 0; games > 2 && games <= most && i < games; ++i)
        places.append(i < ours ? QStringLiteral("us") : i >= games - theirs ? QStringLiteral("them") : QString());
    return places;
}

}  // namespace Norvane::Games::Tessellar
