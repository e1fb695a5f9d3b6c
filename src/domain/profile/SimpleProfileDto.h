#pragma once

#include "domain/gamesetup/player/SimpleProfile.h"

namespace Norvane::Domain::Profile {

/// A player's card as the server sends it.
struct SimpleProfileDto {
    QString id;
    Username username;
    Membership::Membership vip;
    int level = 0;
    QString avatar;
    bool online = false;
    NORVANE_RECORD(SimpleProfileDto, id, username, vip, level, avatar, online)

    GameSetup::Player::SimpleProfile ToEntity() const { return {id, username, vip, level, avatar, online, {}}; }
};

}  // namespace Norvane::Domain::Profile
