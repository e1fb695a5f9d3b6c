#pragma once

#include "domain/gamesetup/game/CurrentPlayState.h"
#include "domain/membership/Membership.h"
#include "domain/profile/Username.h"

#include <limits>

namespace Norvane::Domain::GameSetup::Player {

/// The short player card that tables, chats and social screens share. Built here, never sent.
struct SimpleProfile {
    QString id;
    Domain::Profile::Username username;
    Membership::Membership vip;
    int level = 0;
    QString avatar;
    bool online = false;
    std::optional<Game::CurrentPlayState> playState;
};

/// Display data of a player at a table.
struct Profile {
    QString id;
    QString username;
    int level = 0;
    QString avatar;
    bool isVip = false;
    NORVANE_RECORD(Profile, id, username, level, avatar, isVip)

    Membership::Membership Vip() const { return {id, isVip ? std::numeric_limits<int>::max() : 0}; }
    SimpleProfile ToSimpleProfile() const { return {id, {username, {}}, Vip(), level, avatar, false, {}}; }
};

}  // namespace Norvane::Domain::GameSetup::Player
