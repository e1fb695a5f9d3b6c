#pragma once

#include "base/json/Json.h"
#include "domain/gamesettings/GameModeEnum.h"
#include "domain/gamesetup/player/SimpleProfile.h"
#include "domain/gamesetup/room/RoomSettings.h"

namespace Norvane::Domain::Matchmaking {

/// An invitation to a duel, as the root namespace ("rinvrec") and push messages bring it.
struct InviteReceivedArgs {
    QString roomId;
    GameSetup::Player::Profile profile;  ///< who invites
    QString receiverId;
    int bet = 0;
    GameSetup::Room::PlacementReward reward;
    QString gameName;
    GameSettings::GameModeEnum gameMode = {};
    QString tableId;
    int seatId = 0;
    GameSetup::Room::RoomType roomType = GameSetup::Room::RoomType::SinglePlayer;
    QString description;
    Base::JsonValue payload;
    QString invitationCode;
    NORVANE_RECORD(InviteReceivedArgs, roomId, profile, receiverId, bet, reward, gameName, gameMode, tableId, seatId,
                   roomType, description, payload, invitationCode)
};

}  // namespace Norvane::Domain::Matchmaking
