#pragma once

#include "domain/gamesettings/GameModeEnum.h"
#include "domain/gamesetup/player/PlayerData.h"

namespace Norvane::Domain::GameSetup::Duel {

/// Opens the waiting screen of a duel.
struct DuelMatchmakingPayload {
    Player::PlayerData playerData;  ///< the other player
    GameSettings::GameModeEnum gameMode = GameSettings::GameModeEnum::Block;
    bool iAmHost = false;
    int betAmount = 0;  ///< 0: the bet of the match chosen last
};

}  // namespace Norvane::Domain::GameSetup::Duel
