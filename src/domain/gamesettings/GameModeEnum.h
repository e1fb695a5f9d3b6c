/*
 * Ties each game mode to its two strings, as AllFives to "AllFives" and "all_fives".
 */
#pragma once

#include "base/json/Record.h"

namespace Norvane::Domain::GameSettings {

enum class GameModeEnum { Block, Draw, AllFives };
NORVANE_ENUM(GameModeEnum, {GameModeEnum::Block, "Block", "block"}, {GameModeEnum::Draw, "Draw", "draw"},
             {GameModeEnum::AllFives, "AllFives", "all_fives"})

}  // namespace Norvane::Domain::GameSettings
