/*
 * Names the kinds of room and ties each to its texts.
 */
#pragma once

#include "base/json/Record.h"

namespace Norvane::Domain::GameSetup::Room {

enum class RoomType {
    SinglePlayer,
    Matchmaking,
    Custom,
    BlitzTournament,
    PromoTournament,
    Casino,
    KnockoutTournament,
    CasinoMTT
};
// The last text is the name with a small first letter, so CasinoMTT becomes "casinoMTT". The list
// stands apart from the enum: a new kind has to be added to both.
NORVANE_ENUM(RoomType, {RoomType::SinglePlayer, "SinglePlayer", "singlePlayer"},
             {RoomType::Matchmaking, "Matchmaking", "matchmaking"}, {RoomType::Custom, "Custom", "custom"},
             {RoomType::BlitzTournament, "BlitzTournament", "blitzTournament"},
             {RoomType::PromoTournament, "PromoTournament", "promoTournament"}, {RoomType::Casino, "Casino", "casino"},
             {RoomType::KnockoutTournament, "KnockoutTournament", "knockoutTournament"},
             {RoomType::CasinoMTT, "CasinoMTT", "casinoMTT"})

}  // namespace Norvane::Domain::GameSetup::Room
