#pragma once

#include "domain/gamesettings/GameModeEnum.h"
#include "game/presentation/InGameAvatar.h"

namespace Norvane::Games::Match {

/// Opens the waiting screen of a duel.
struct DuelMatchmakingPayload {
    Tessellar::PlayerData playerData;  ///< the other player
    Domain::GameSettings::GameModeEnum gameMode = Domain::GameSettings::GameModeEnum::Block;
    bool iAmHost = false;
    int betAmount = 0;  ///< 0: the bet of the match chosen last
};

}  // namespace Norvane::Games::Match
