#pragma once

#include "game/rules/Layout.h"

namespace Norvane::Games::Tessellar::Vantrel {

/// Picks what a bot plays: the returned tile, with its first move. The "normal" level looks at its own tiles; any other
/// also at the next player's hand. The lists of playable tiles are never empty.
namespace MoveSuggester {

PlayableTile SuggestFirstTile(const std::vector<PlayableTile>& playableTiles, bool isAllFives);

PlayableTile SuggestTile(const std::vector<PlayableTile>& playableTiles, const std::vector<Tile>& nextPlayersHand,
                         bool isAllFives, const Layout& layout, const QString& difficulty);

}  // namespace MoveSuggester

}  // namespace Norvane::Games::Tessellar::Vantrel
